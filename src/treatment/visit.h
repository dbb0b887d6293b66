#pragma once
// A thing that is pressed, not carried, is in the picture while this lives. It has tweens "NAME
// Come In" and "NAME Come Out".
//
//   const Visit box(lensBox, "Lens Box");
//   co_await Arrive();
#include <string>

#include "engine/motion/tween.h"
#include "treatment/thing.h"

class Visit {
 public:
  Visit(Thing thing, std::string name) : thing(thing), name(std::move(name)) {
    thing->SetActive(true);
    PlayTweens(*thing, this->name + " Come In");
  }
  ~Visit() {
    if (thing) PlayTweens(*thing, name + " Come Out");
  }
  Visit(const Visit&) = delete;

 private:
  Ref<Object> thing;
  std::string name;
};
