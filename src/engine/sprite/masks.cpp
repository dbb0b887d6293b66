/*
 * Keeps Scenery's lists of mask groups and masks in step with what is enabled, and gathers a
 * stroke's points in one array that `starts` cuts into lines.
 */
#include "engine/sprite/masks.h"

#include "engine/sprite/scenery.h"

void MaskGroup::OnEnable() { Scenery::Live().groups.push_back(this); }
void MaskGroup::OnDisable() { std::erase(Scenery::Live().groups, this); }

void SpriteMask::OnEnable() { Scenery::Live().masks.push_back(this); }
void SpriteMask::OnDisable() { std::erase(Scenery::Live().masks, this); }

void Stroke::AddPoint(vec2 worldPoint) {
  if (starts.empty()) starts.push_back(0);
  points.push_back(worldPoint);
}

void Stroke::BreakLine() {
  // After three points `starts` goes from {0} to {0, 3}; a second break adds nothing, so no line
  // is empty.
  if (starts.empty() || starts.back() != int(points.size())) starts.push_back(int(points.size()));
}

void Stroke::Clear() {
  points.clear();
  starts.clear();
  ++version;
}

void Stroke::Draw(Painter&) {}  // strokes are drawn together: see drawing.cpp
