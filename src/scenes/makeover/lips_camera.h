#pragma once
// The camera is near the lips as long as its object is on.
#include "treatment/camera_transition_manager.h"

class LipsCamera : public Component {
 public:
  float OrthoSize = 4.2f;
  vec2 Position{0, -1.2f};
  static void Describe(auto& d) {
    d.Field("OrthoSize", &LipsCamera::OrthoSize);
    d.Field("Position", &LipsCamera::Position);
  }
  void OnEnable() override;
  void OnDisable() override;
};
