#include "treatment/errand.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/view/camera.h"

namespace {
std::vector<const Errand*> begun;
// Shares of the view's height. So short a way tells nobody anything; the longest there is.
constexpr float kHardlySeen = 0.06f, kFarthest = 2;

float OfView(float share) { return share * Camera::Main()->View().Size().y; }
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
  const auto isSeen = [&](vec2 place) { return view.Holds(place); };
  if (std::ranges::any_of(places, isSeen)) std::erase_if(places, std::not_fn(isSeen));
  const auto way = [this, from = tool->Handle()](vec2 place) {
    const float far = glm::distance(from, FingerFor(place));
    return far < OfView(kHardlySeen) ? OfView(kFarthest) - far : far;
  };
  const auto nearest = std::ranges::min_element(places, {}, way);
  return nearest == places.end() ? std::nullopt : std::optional(*nearest);
}

vec2 Errand::FingerFor(vec2 place) const {
  if (!tool) return place;
  const bool isUnderHandle = glm::distance(place, tool->Handle()) < OfView(kHardlySeen);
  return by == By::Finger && !isUnderHandle ? place : tool->FingerFor(place);
}
