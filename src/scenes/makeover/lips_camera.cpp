#include "scenes/makeover/lips_camera.h"

namespace {
constexpr float kMoves = 1, kAfterOthers = 0.05f;
}

void LipsCamera::OnEnable() {
  After(kAfterOthers, [this] {  // the treatment before may have been here, too, and lets go now
    if (CameraTransitionManager* camera = CameraTransitionManager::Live())
      camera->DoCameraPosition({.place = Position, .size = OrthoSize}, kMoves);
  });
}

void LipsCamera::OnDisable() {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition(camera->rest, kMoves);
}
