#include "treatment/trail.h"

#include <glm/geometric.hpp>

#include "engine/world.h"
#include "treatment/grip.h"

void Trail::OnLateFrame() {
  if (whileHeld) {
    const Grip* grip = Get<Grip>();
    const bool held = grip && grip->IsHeld() && !grip->isAnimationPlaying;
    if (held && !drawing) InitLine();
    if (!held && drawing) ResetLine();
  }
  if (drawing) DrawLine();
}

void Trail::InitLine() {
  drawing = true;
  inside = false;
}

void Trail::ResetLine() {
  drawing = false;
  if (stroke) stroke->BreakLine();
}

void Trail::Clear() {
  if (stroke) stroke->Owner().Destroy();
  stroke = nullptr;
  inside = false;
}

void Trail::DrawLine() {
  const vec2 place = Flat((tip ? *tip : Owner()).WorldPosition());
  if (bl && tr) {
    const vec2 low = Flat(bl->WorldPosition()), high = Flat(tr->WorldPosition());
    if (place.x <= low.x || place.y <= low.y || place.x >= high.x || place.y >= high.y) {
      if (inside && stroke) stroke->BreakLine();
      inside = false;
      return;
    }
  }
  if (inside && glm::distance(place, last) <= threshold) return;
  if (!stroke) {
    Object& line = Owner().Home().Create("line", lineParent ? lineParent.Get() : Owner().Parent());
    stroke = &line.Add<Stroke>();
    stroke->width = width;
  }
  stroke->AddPoint(place);
  inside = true;
  last = place;
}
