#include "scenes/hand/free_line.h"

#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

void DrawLineHandASMR::OnFrame() {
  World& world = Owner().Home();
  const vec2 place = world.input->WorldPlace();
  const bool begins = world.input->Down();
  if (begins) {
    line = &world.Create("line", lineParent ? lineParent.Get() : &Owner()).Add<Stroke>();
    line->asMask = false;
    line->colour = colour;
    line->width = width;
  }
  if (!world.input->Held()) line = nullptr;
  if (!line || (!begins && glm::distance(place, last) <= threshold)) return;
  Log(std::to_string(place.x) + ", " + std::to_string(place.y));
  line->AddPoint(place);
  last = place;
}
