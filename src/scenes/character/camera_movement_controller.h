#pragma once
// On a module: leads the camera to what is treated, and back. Wired to its tools' events.
#include "engine/world/component.h"

class CameraMovementController : public Component {
 public:
  vec3 cameraPosition{0};
  float cameraSize = 24;
  float animationDuration = 1;
  Event<> onCameraAnimationComplete;  // it has arrived
  static void Describe(auto& d) {
    d.Field("cameraPosition", &CameraMovementController::cameraPosition);
    d.Field("cameraSize", &CameraMovementController::cameraSize);
    d.Field("animationDuration", &CameraMovementController::animationDuration);
    d.Field("onCameraAnimationComplete", &CameraMovementController::onCameraAnimationComplete);
    d.Operation("PlayCameraAnimation", &CameraMovementController::PlayCameraAnimation);
    d.Operation("ResetCameraAnimation", &CameraMovementController::ResetCameraAnimation);
  }
  void PlayCameraAnimation();
  void ResetCameraAnimation();

 private:
  void Lead(vec3 place, float size);
  Routine TellWhenThere();
};
