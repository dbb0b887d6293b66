/*
 * Hangs a ring below a place, sizes it from the place's picture within limits taken from the
 * camera's resting view, and destroys it at the end. The radius found on the way tells Follow
 * later whether the ring may stay.
 */
#include "treatment/marker.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "treatment/camera_transition_manager.h"
#include "treatment/touch_spot.h"

namespace {
constexpr float kRingMargin = 1.3f;
constexpr float kSmallestRing = 0.07f, kWidestRing = 0.133f;  // of the resting view's half height
}  // namespace

Marker::Marker(Thing place, float room)
    : ring(place->Home().Instantiate("hints/marker", place.Get())) {
  const Sprite* picture = place->GetBelow<Sprite>();
  const CameraTransitionManager* camera = CameraTransitionManager::Live();
  if (!ring || !picture || !camera) return;
  const vec2 size = picture->Bounds().Size() * kRingMargin;
  const float smallest = kSmallestRing * camera->rest.size;
  // With a resting size of 5 the ring is 0.35 to 0.665 wide. Clamping room first keeps widest from
  // falling below smallest, which std::clamp requires in the next line.
  const float widest = std::clamp(room, smallest, kWidestRing * camera->rest.size);
  const float wanted = std::clamp(std::max(size.x, size.y), smallest, widest);
  Sprite& circle = *ring->GetBelow<Sprite>();
  const float usual = circle.Bounds().Size().x;
  const TouchSpot* spot = place->Get<TouchSpot>();
  if (spot && spot->ringBehind) circle.LieUnder(*picture);
  ring->SetPosition(vec3(0));
  if (usual > 0) ring->SetScale(vec3(vec2(wanted / usual), 1));
  radius = wanted / 2;
}

Marker::~Marker() {
  if (ring) ring->Destroy();
}

void Marker::Follow(const std::vector<vec2>& left) {
  if (!ring || left.empty()) return;
  const auto way = [here = Flat(ring->WorldPosition())](vec2 place) {
    return glm::distance(here, place);
  };
  const vec2 nearest = *std::ranges::min_element(left, {}, way);
  // A place still within the radius holds the ring where it is, so it doesn't jump after each
  // small change of the list.
  if (way(nearest) > radius) ring->SetWorldPosition(nearest);
}
