#pragma once
// The player can use something while this lives; what was armed before stays so.
//
//   const Armed inHand(tissue);           // from one patch to the next it needn't be taken anew
//   const auto armedSpots = ArmAll(spots);
#include <memory>
#include <vector>

#include "engine/base/ref.h"

template <class T>
class Armed {
 public:
  explicit Armed(Ref<T> thing) : thing(std::move(thing)), was(this->thing->IsArmed()) {
    this->thing->Arm();
  }
  ~Armed() {
    if (thing && !was) thing->Disarm();
  }
  Armed(const Armed&) = delete;

 private:
  Ref<T> thing;
  bool was;
};

template <class T>
std::vector<std::unique_ptr<Armed<T>>> ArmAll(const std::vector<Ref<T>>& things) {
  std::vector<std::unique_ptr<Armed<T>>> armed;
  for (const Ref<T>& thing : things) armed.push_back(std::make_unique<Armed<T>>(thing));
  return armed;
}
