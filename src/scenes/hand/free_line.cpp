/*
 * Adds the held pointer's world place to the line each frame, skipping moves within the threshold;
 * a new press breaks the line and always adds a point.
 */
#include "scenes/hand/free_line.h"

#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

void DrawLineHandASMR::OnFrame() {
  const Input& input = *Owner().Home().input;
  if (!input.Held()) return;
  const vec2 place = input.WorldPlace();
  if (input.Down()) line->BreakLine();
  else if (glm::distance(place, last) <= threshold) return;
  Log(std::to_string(place.x) + ", " + std::to_string(place.y));
  line->AddPoint(place);
  last = place;
}
