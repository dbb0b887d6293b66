#include "treatment/errand.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/view/camera.h"

namespace {
// Shares of the view's height: a shorter way looks like a tap, or like none.
constexpr float kClear = 0.15f, kNone = 0.06f;

std::vector<const Errand*> begun;

// Only those of them; all when there is none.
void Prefer(std::vector<vec2>& places, const std::function<bool(vec2)>& which) {
  if (std::ranges::any_of(places, which)) std::erase_if(places, std::not_fn(which));
}
}  // namespace

Errand::Errand(Ref<HeldTool> tool, Places left, By by)
    : tool(tool), by(by), inHand(tool), left(std::move(left)) {
  begun.push_back(this);
}

Errand::~Errand() { std::erase(begun, this); }

const Errand* Errand::Live() { return begun.empty() ? nullptr : begun.back(); }

std::optional<vec2> Errand::Next() const {
  if (!tool) return {};
  std::vector<vec2> places = left();
  const Box view = Camera::Main()->View();
  const auto way = [&](vec2 place) { return glm::distance(tool->Handle(), FingerFor(place)); };
  Prefer(places, [&](vec2 place) { return view.Holds(place); });
  Prefer(places, [&](vec2 place) { return way(place) > kClear * view.Size().y; });
  const auto nearest = std::ranges::min_element(places, {}, way);
  return nearest == places.end() ? std::nullopt : std::optional(*nearest);
}

vec2 Errand::FingerFor(vec2 place) const {
  if (!tool) return place;
  const float away = glm::distance(place, tool->Handle());
  const bool isBroughtThere = tool->IsHeld() && tool->IsLedAway();
  const bool isUnderHandle = !isBroughtThere && away < kNone * Camera::Main()->View().Size().y;
  return by == By::Finger && !isUnderHandle ? place : tool->FingerFor(place);
}
