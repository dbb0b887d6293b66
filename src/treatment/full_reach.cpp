/*
 * Draws a tool's tip towards the finger as the finger nears the edge behind it, and solves the
 * same sum backwards for the finger; both use the room that Nearer widens on the way.
 */
#include "treatment/full_reach.h"

#include <glm/common.hpp>

namespace {
constexpr Box kFingers{{-540, -820}, {540, 960}};  // where they go: not under the banner
constexpr float kEarliest = 1.5f, kLatest = 0.5f;  // of the distance: not too soon, not too fast
}  // namespace

FullReach::FullReach(vec2 finger, vec2 tip) : beside(tip - finger), room(Behind(finger)) {}

vec2 FullReach::Behind(vec2 place) const {
  return glm::mix(kFingers.high - place, place - kFingers.low, glm::greaterThan(beside, vec2(0)));
}

vec2 FullReach::Begins() const {
  const vec2 far = glm::abs(beside);
  // The small addition keeps begins above 0 on an axis without distance, as it is divided by.
  return glm::clamp(room, far * kLatest, far * kEarliest) + 0.001f;
}

vec2 FullReach::Nearer(vec2 finger) {
  room = glm::max(room, Behind(finger));
  const vec2 begins = Begins(), from = glm::min(room, begins);
  // With 200 from finger to tip and 600 of room it begins at 300; a finger 150 from the edge draws
  // the tip 100 nearer.
  return -beside * glm::clamp((from - Behind(finger)) / begins, 0.0f, 1.0f);
}

vec2 FullReach::FingerFor(vec2 tip) const {
  const vec2 far = glm::abs(beside), begins = Begins(), from = glm::min(room, begins);
  const vec2 toEdge = Behind(tip);
  // Backwards for that tool: a tip 250 from the edge gives 250 / (1 + 200 / 300) = 150.
  const vec2 nearTheEdge = (toEdge - far * (1.0f - from / begins)) / (1.0f + far / begins);
  const vec2 behind = glm::max(glm::max(toEdge - far, nearTheEdge), 0.0f);
  return tip + (toEdge - behind) * glm::mix(vec2(1), vec2(-1), glm::greaterThan(beside, vec2(0)));
}
