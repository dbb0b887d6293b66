#pragma once
// Eyes that look around a little, both the same way. Everything that moves with them stands below.
//
//   <object name="pupils"><EyeMovementEffect/> ...
#include "engine/world/component.h"

class EyeMovementEffect : public Component {
 public:
  float movementSpeed = 2;            // how fast they follow
  float changeDirectionInterval = 2;  // seconds until they look elsewhere
  vec2 farthest{0.2f, 0.02f};
  static void Describe(auto& d) {
    d.Field("movementSpeed", &EyeMovementEffect::movementSpeed);
    d.Field("changeDirectionInterval", &EyeMovementEffect::changeDirectionInterval);
    d.Field("farthest", &EyeMovementEffect::farthest);
  }

  void ResetEyes();  // straight ahead, and still
  void AddEyes() { movement = true; }
  void OnFrame() override;

 private:
  bool movement = true;
  vec2 goal{0};
  double nextDirectionChangeTime = 0;
};
