#pragma once
// Tests between convex outlines. Touching edges overlap; an outline without area meets nothing.
#include <optional>
#include <span>

#include "engine/base/maths.h"

using Outline = std::span<const vec2>;

bool HasArea(Outline outline);
Box BoxAround(Outline outline);
bool BoxesMeet(const Box& one, const Box& other);
bool Overlap(Outline one, Outline other);
// The first goes straight from one shift to the other.
bool OverlapOnWay(Outline moving, vec2 from, vec2 to, Outline other);
// How many times `direction` it is from the point to the outline; 0 when the point is inside.
std::optional<float> WayToOutline(vec2 point, vec2 direction, Outline outline);
