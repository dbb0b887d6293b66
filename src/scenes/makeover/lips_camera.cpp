#include "scenes/makeover/lips_camera.h"

namespace {
constexpr float kMoves = 1;
}

void LipsCamera::OnEnable() {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition({.place = Position, .size = OrthoSize}, kMoves);
}

void LipsCamera::OnDisable() {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition(camera->rest, kMoves);
}
