#include <algorithm>
#include <cmath>

#include "engine/control/controls.h"
#include "engine/world/world.h"

namespace {
constexpr float kBeyondEnd = 0.35f;  // how far it gives way where there is no more to see
constexpr float kSlowing = 4;        // shares of its speed lost in a second
constexpr float kReturn = 12;        // the same for what was pulled beyond an end
constexpr float kSlowest = 5;        // units a second
}  // namespace

void ScrollRow::OnStart() { LayOut(); }

void ScrollRow::OnLateFrame() {
  const float seconds = Owner().Home().frameSeconds;
  if (!dragged && seconds > 0) {
    const float end = std::clamp(scrolled, 0.0f, farthest);
    if (scrolled != end) {
      speed = 0;
      scrolled = end + (scrolled - end) * std::exp(-kReturn * seconds);
      if (std::abs(scrolled - end) < 0.5f) scrolled = end;
    } else if (speed != 0) {
      scrolled += speed * seconds;
      speed *= std::exp(-kSlowing * seconds);
      if (std::abs(speed) < kSlowest) speed = 0;
    }
  }
  LayOut();
}

void ScrollRow::Drag(vec2 moved, float seconds) {
  const float by = vertical ? moved.y : -moved.x;
  const float from = by > 0 ? std::max(scrolled, farthest) : std::min(scrolled, 0.0f);
  scrolled += by;
  const bool beyond = by > 0 ? scrolled > from : scrolled < from;
  if (beyond) scrolled = from + (scrolled - from) * kBeyondEnd;
  // The speed of the last moments, so that a finger that rests before it leaves throws nothing.
  constexpr float kMemory = 0.06f;
  if (seconds > 0) speed += (by / seconds - speed) * std::min(1.0f, seconds / kMemory);
}

void ScrollRow::LayOut() {
  struct Place {
    Object* child;
    Box area;
    vec2 room;
  };
  const int along = vertical ? 1 : 0, across = 1 - along;
  const Box window = Area();
  std::vector<Place> places;
  for (Object* child : Owner().Children()) {
    if (!child->ActiveSelf()) continue;
    const Control* control = child->Get<Control>();
    const Box area = control ? control->Area() : Box{};
    const vec2 room{cell.x > 0 ? cell.x : area.Size().x, cell.y > 0 ? cell.y : area.Size().y};
    places.push_back({child, area, room});
  }

  const size_t line = size_t(std::max(1, perLine));
  float length = -spacing;
  std::vector<float> depths;  // of each line, along the way of scrolling
  for (size_t first = 0; first < places.size(); first += line) {
    float depth = 0;
    for (size_t i = first; i < std::min(first + line, places.size()); ++i) {
      depth = std::max(depth, places[i].room[along]);
    }
    depths.push_back(depth);
    length += depth + spacing;
  }
  const float shown = window.Size()[along];
  farthest = std::max(0.0f, length - shown);

  // From the left, or from the top; what is short stands in the middle.
  const float direction = vertical ? -1 : 1;
  const float start = vertical ? window.high.y : window.low.x;
  float at = start + direction * (std::max(0.0f, shown - length) / 2 - scrolled);
  for (size_t first = 0; first < places.size(); first += line) {
    const size_t last = std::min(first + line, places.size());
    const float depth = depths[first / line];
    // A line that is not full keeps the places of a full one.
    float breadth = -spacing;
    for (size_t i = first; i < first + line; ++i) {
      breadth += places[std::min(i, last - 1)].room[across] + spacing;
    }
    float side = window.Centre()[across] + direction * breadth / 2;
    for (size_t i = first; i < last; ++i) {
      vec2 middle;
      middle[along] = at + direction * depth / 2;
      middle[across] = side - direction * places[i].room[across] / 2;
      side -= direction * (places[i].room[across] + spacing);
      places[i].child->SetPosition(middle - places[i].area.Centre());
    }
    at += direction * (depth + spacing);
  }
}

void ScrollRow::ScrollTo(const Object& child) {
  LayOut();
  const float off = child.Position()[vertical ? 1 : 0] - Area().Centre()[vertical ? 1 : 0];
  scrolled = std::clamp(scrolled + (vertical ? -off : off), 0.0f, farthest);
  speed = 0;
  LayOut();
}
