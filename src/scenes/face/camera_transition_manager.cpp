/*
 * Zooms the main camera and shifts it just far enough to show a given place; without a camera
 * nothing happens and onComplete isn't called.
 */
#include "scenes/face/camera_transition_manager.h"

#include "engine/camera.h"
#include "engine/tween.h"

namespace {
constexpr float kRestingSize = 6.4f, kWayBack = 0.5f;
constexpr float kFromEdge = 1.2f;
}  // namespace

void CameraTransitionManager::DoCameraPosition(float size, float duration, Action onComplete,
                                               vec2 seen) {
  Camera* camera = Camera::Main();
  if (!camera) return;
  const Box view = camera->View();
  // Half the view at the new size, less a margin of 1.2. In a square view of size 3 that is 1.8: a
  // place at x = 2.5 shifts the camera to 0.7, one at 1 leaves it at 0.
  const vec2 reach =
      vec2((view.high.x - view.low.x) / (view.high.y - view.low.y), 1) * size - kFromEdge;
  Zoom(*camera, size, duration).Then(std::move(onComplete));
  Move(*camera, seen - glm::clamp(seen, -reach, reach), duration);
}

void CameraTransitionManager::ResetCameraPosition() { DoCameraPosition(kRestingSize, kWayBack); }
