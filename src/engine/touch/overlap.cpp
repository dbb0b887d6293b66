/*
 * Tests convex outlines, given as corners in order either way round, against each other and
 * against rays. Two outlines count as meeting unless some line parts them; a moving one is handled
 * by stretching its extent over the whole way, so nothing is skipped between start and end. A ray
 * is cut at the line of each side, and what remains gives the distance. Both tests ask HasArea
 * first and let a small rounding count as touching.
 */
#include "engine/touch/overlap.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

namespace {
constexpr float kRounding = 1e-5f;  // world units; far less than a pixel
constexpr float kSmallestArea = 1e-8f;

float Cross(vec2 a, vec2 b) { return a.x * b.y - a.y * b.x; }

struct Extent {
  float low, high;
};

// Needs at least one corner, as it starts from the first.
Extent Along(vec2 axis, Outline outline) {
  Extent extent{glm::dot(axis, outline[0]), glm::dot(axis, outline[0])};
  for (const vec2 corner : outline.subspan(1)) {
    const float at = glm::dot(axis, corner);
    extent.low = std::min(extent.low, at);
    extent.high = std::max(extent.high, at);
  }
  return extent;
}

// Whether a line across `side` keeps them apart, wherever on its way the first is.
bool ApartAcross(vec2 side, Outline moving, vec2 from, vec2 to, Outline other) {
  const float length = glm::length(side);
  // A side between two equal corners, or a way that stands still, gives no axis and so cannot part
  // anything.
  if (length == 0) return false;
  // Brought to length 1, so that the extents and the rounding are in world units.
  const vec2 axis = vec2(-side.y, side.x) / length;
  const Extent one = Along(axis, moving), two = Along(axis, other);
  const float start = glm::dot(axis, from), end = glm::dot(axis, to);
  // An extent from 0 to 1 that moves by 0 to 3 covers 0 to 4, and is apart from one that starts at
  // 5.
  return one.high + std::max(start, end) + kRounding < two.low ||
         two.high + kRounding < one.low + std::min(start, end);
}
}  // namespace

bool HasArea(Outline outline) {
  float twice = 0;
  for (size_t i = 2; i < outline.size(); ++i) {
    // Adds up twice the area of the triangles around the first corner: a unit square gives 1 + 1 =
    // 2. Fewer than three corners leave it at 0.
    twice += Cross(outline[i - 1] - outline[0], outline[i] - outline[0]);
  }
  // Either way round will do, hence the absolute value. Corners that are not finite fail here too.
  return std::abs(twice) > 2 * kSmallestArea && std::isfinite(twice);
}

Box BoxAround(Outline outline) {
  if (outline.empty()) return {};
  Box box{outline[0], outline[0]};
  for (const vec2 corner : outline) {
    box.low = {std::min(box.low.x, corner.x), std::min(box.low.y, corner.y)};
    box.high = {std::max(box.high.x, corner.x), std::max(box.high.y, corner.y)};
  }
  return box;
}

bool BoxesMeet(const Box& one, const Box& other) {
  return one.low.x <= other.high.x + kRounding && other.low.x <= one.high.x + kRounding &&
         one.low.y <= other.high.y + kRounding && other.low.y <= one.high.y + kRounding;
}

bool Overlap(Outline one, Outline other) { return OverlapOnWay(one, vec2(0), vec2(0), other); }

bool OverlapOnWay(Outline moving, vec2 from, vec2 to, Outline other) {
  if (!HasArea(moving) || !HasArea(other)) return false;
  // Convex shapes are apart when a line along one of their sides, or along the way, parts them.
  if (ApartAcross(to - from, moving, from, to, other)) return false;
  for (const Outline outline : {moving, other}) {
    for (size_t i = 0; i < outline.size(); ++i) {
      const vec2 side = outline[(i + 1) % outline.size()] - outline[i];
      if (ApartAcross(side, moving, from, to, other)) return false;
    }
  }
  return true;
}

std::optional<float> WayToOutline(vec2 point, vec2 direction, Outline outline) {
  if (!HasArea(outline)) return {};
  // Cut the ray at each side's line; what is left of it lies inside.
  float turn = 0;
  for (size_t i = 2; i < outline.size(); ++i) {
    turn += Cross(outline[i - 1] - outline[0], outline[i] - outline[0]);
  }
  // Starting at 0 leaves out what lies behind the point, and gives 0 for a point inside.
  float enters = 0, leaves = INFINITY;
  for (size_t i = 0; i < outline.size(); ++i) {
    vec2 side = outline[(i + 1) % outline.size()] - outline[i];
    const float length = glm::length(side);
    if (length == 0) continue;
    // Turns the sides of a clockwise outline round, so that inside is positive for both ways.
    side /= turn > 0 ? length : -length;
    const float inside = Cross(side, point - outline[i]) + kRounding;
    const float gains = Cross(side, direction);
    if (gains == 0) {
      // The ray runs along this side, so from outside it never gets in.
      if (inside < 0) return {};
    } else if (gains > 0) {
      // From (-2, 0.5) along (1, 0), the unit square is entered at 2 and left at 3, but for the
      // rounding. Along (2, 0) it would be entered at 1.
      enters = std::max(enters, -inside / gains);
    } else {
      leaves = std::min(leaves, -inside / gains);
    }
  }
  if (enters > leaves) return {};
  return enters;
}
