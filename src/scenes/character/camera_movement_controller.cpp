/*
 * Moves and zooms the camera together, either to the module's own view or back to the resting one.
 * Only the way there ends with an event.
 */
#include "scenes/character/camera_movement_controller.h"

#include "engine/motion/tween.h"
#include "engine/view/camera.h"

namespace {
constexpr vec3 kRestingPlace{0, 0, -10};
constexpr float kRestingSize = 24;
}  // namespace

void CameraMovementController::PlayCameraAnimation() {
  Lead(cameraPosition, cameraSize);
  // Runs beside the movement and waits for the same animationDuration instead of asking the
  // camera.
  TellWhenThere();
}

void CameraMovementController::ResetCameraAnimation() { Lead(kRestingPlace, kRestingSize); }

void CameraMovementController::Lead(vec3 place, float size) {
  Camera& camera = *Camera::Main();
  Move(camera.Owner(), place, animationDuration).Easing(Ease::Linear);
  Zoom(camera, size, animationDuration).Easing(Ease::Linear);
}

Routine CameraMovementController::TellWhenThere() {
  co_await Seconds(animationDuration);
  onCameraAnimationComplete();
}
