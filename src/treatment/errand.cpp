#include "treatment/errand.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/view/camera.h"

namespace {
std::vector<const Errand*> begun;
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
  const auto way = [from = tool->Handle()](vec2 place) { return glm::distance(from, place); };
  const auto nearest = std::ranges::min_element(places, {}, way);
  return nearest == places.end() ? std::nullopt : std::optional(*nearest);
}

vec2 Errand::FingerFor(vec2 place) const {
  return by == By::Finger || !tool ? place : tool->FingerFor(place);
}
