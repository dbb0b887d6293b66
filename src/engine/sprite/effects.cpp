#include "engine/sprite/effects.h"

#include <algorithm>
#include <cmath>

#include "engine/world/world.h"

float Shine::Place() const {
  constexpr float kBefore = -0.2f,
                  kBehind = 1.55f;  // the band leans: it leaves later at the bottom
  const float round = std::max(0.01f, seconds + pause);
  const float time = float(std::fmod(Owner().Home().now, round));
  return kBefore + (kBehind - kBefore) * std::min(1.0f, time / std::max(0.01f, seconds));
}

void Shine::SetBelow(Object& group, bool shines) {
  for (Shine* shine : group.GetAllBelow<Shine>()) shine->SetEnabled(shines);
}

Box Jelly::Wobble(Box box) const {
  // Wider and lower in turn, as if its mass stayed the same.
  const float swing = strength * float(std::sin(Owner().Home().now * speed));
  return Box::Around(box.Centre(), box.Size() * vec2(1 + swing, 1 - swing));
}
