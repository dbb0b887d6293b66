#pragma once
// Something grows and shrinks to show that it is next, as long as this lives.
//
//   Pulse pulse(*pimple);
//   co_await Touch(tweezers, pimple);
#include "engine/tween.h"

class Pulse {
 public:
  explicit Pulse(Object& object, float growth = 0.1f) : object(&object), size(object.Scale()) {
    tween = Scale(object, vec3(Flat(size) + growth, size.z), 0.5f).Loops(-1, Loop::PingPong);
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
