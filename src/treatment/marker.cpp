#include "treatment/marker.h"

#include <algorithm>

#include "engine/sprite.h"
#include "engine/world.h"

namespace {
constexpr float kRingMargin = 1.3f, kSmallestRing = 0.45f, kWidestRing = 0.85f;
}  // namespace

Marker::Marker(Object& place) : ring(place.Home().Instantiate("hints/marker", &place)) {
  const Sprite* picture = place.GetBelow<Sprite>();
  if (!ring || !picture) return;
  const vec2 size = picture->Size() * kRingMargin;
  const float wanted = std::clamp(std::max(size.x, size.y), kSmallestRing, kWidestRing);
  ring->SetPosition(vec3(0));
  ring->SetScale(vec3(vec2(wanted / ring->GetBelow<Sprite>()->Size().x), 1));
}
Marker::~Marker() {
  if (ring) ring->Destroy();
}
