#pragma once
// Something is seen as long as this lives, such as a hand that shows what to do.
//
//   const Shown hand(pimple->handIndication);
//   co_await Squeeze();
#include "engine/object.h"

class Shown {
 public:
  explicit Shown(Ref<Object> object) : object(std::move(object)) {
    if (this->object) this->object->SetActive(true);
  }
  ~Shown() {
    if (object) object->SetActive(false);
  }
  Shown(const Shown&) = delete;

 private:
  Ref<Object> object;
};
