#pragma once
// Something grows and shrinks to show that it is next, as long as this lives.
//
//   const Pulse pulse(pimple);
//   co_await Touch(tweezers, pimple);
#include "engine/motion/tween.h"
#include "treatment/thing.h"

class Pulse {
 public:
  explicit Pulse(Thing thing, float growth = 0.1f) : object(thing), size(thing->Scale()) {
    tween = Scale(*thing, vec3(Flat(size) + growth, size.z), 0.5f).Loops(-1, Loop::PingPong);
  }
  ~Pulse() {
    tween.Stop();
    if (object) object->SetScale(size);
  }
  Pulse(const Pulse&) = delete;

 private:
  Ref<Object> object;
  vec3 size;
  Tween tween;
};
