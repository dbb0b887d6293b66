/*
 * Moves the main camera between a resting view and close views. One tween carries the place and
 * another the size, and a new move stops both before it starts its own. A CloseUp looks the camera
 * up again when it ends, and goes back to whatever `rest` is then, not to the view from before it.
 */
#include "treatment/camera_transition_manager.h"

#include <algorithm>

namespace {
constexpr float kTransition = 0.5f;
constexpr float kFromEdge = 0.32f;  // of the view's half height
}  // namespace

CameraTransitionManager* CameraTransitionManager::Live() {
  Camera* camera = Camera::Main();
  if (!camera) return nullptr;
  if (CameraTransitionManager* own = camera->Get<CameraTransitionManager>()) return own;
  return &camera->Owner().Add<CameraTransitionManager>();
}

void CameraTransitionManager::OnCreate() {
  rest = whole = {Flat(Owner().Position()), Get<Camera>()->Size()};
}

Tween CameraTransitionManager::DoCameraPosition(View view, float duration) {
  way.Stop();
  zoom.Stop();
  way = Move(*this, view.place, duration);
  // The size 0 of a View means the resting size, so a View with only a place pans and undoes any
  // zoom.
  zoom = Zoom(Owner(), view.size > 0 ? view.size : rest.size, duration);
  return zoom;
}

void CameraTransitionManager::ResetCameraPosition() { DoCameraPosition(rest, kTransition); }

View CameraTransitionManager::Near(const Object& spot, float size) const {
  // How far the spot may lie from the new centre. With size 5 that is (1 - 0.32) * 5 = 3.4
  // upwards; for a spot 5 above the resting place the camera therefore moves up by only 1.6, and
  // for one 3 above it not at all.
  const vec2 reach = (vec2(Camera::kAspect, 1) - kFromEdge) * size;
  const vec2 way = Flat(spot.WorldPosition()) - rest.place;
  return {rest.place + way - glm::clamp(way, -reach, reach), size};
}

float CameraTransitionManager::SameOnScreen() const {
  // If the scene began with size 10, a camera at size 4 gives 0.4; a wider view than at first
  // still gives 1.
  return std::min(1.0f, Get<Camera>()->Size() / whole.size);
}

CloseUp::CloseUp(View view, float seconds) {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition(view, seconds);
}
CloseUp::CloseUp(Thing spot, float size) {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition(camera->Near(*spot, size), kTransition);
}
CloseUp::~CloseUp() {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->ResetCameraPosition();
}
