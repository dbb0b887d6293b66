#pragma once
// Looks of a single sprite, switched on and off with the component.
#include "engine/world/component.h"

class Shine : public Component {  // a band of light that moves over the sprite beside it
 public:
  float seconds = 1.5f, pause = 0.6f;
  static void Describe(auto& d) {
    d.Field("seconds", &Shine::seconds);
    d.Field("pause", &Shine::pause);
  }
  float Place() const;  // of the band now; the picture goes from 0 to 1
  static void SetBelow(Object& group, bool shines);  // every one that stands there
};

class Jelly : public Component {  // the sprite beside it wobbles
 public:
  float strength = 0.05f, speed = 6;
  static void Describe(auto& d) {
    d.Field("strength", &Jelly::strength);
    d.Field("speed", &Jelly::speed);
  }
  Box Wobble(Box box) const;  // the sprite's box now
};
