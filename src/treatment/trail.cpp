/*
 * Adds a point to a Stroke whenever the tip has gone far enough; with whileHeld, the Grip beside
 * it begins and ends the line.
 */
#include "treatment/trail.h"

#include <glm/geometric.hpp>

#include "engine/motion/tween.h"
#include "engine/world/world.h"
#include "treatment/grip.h"

void Trail::OnLateFrame() {
  if (whileHeld) {
    const Grip* grip = Get<Grip>();
    const bool held = grip && grip->IsHeld();
    if (held && !drawing) InitLine();
    if (!held && drawing) ResetLine();
  }
  if (drawing) DrawLine();
}

void Trail::InitLine() {
  drawing = true;
  begun = false;
}

void Trail::ResetLine() {
  drawing = false;
  // The Stroke is kept for the next line, so Clear and Spread reach all lines at once.
  if (stroke) stroke->BreakLine();
}

void Trail::Clear() {
  if (stroke) stroke->Owner().Destroy();
  stroke = nullptr;
  // Cleared in the middle of a line, drawing goes on: the next frame lays a first point in a new
  // Stroke.
  begun = false;
}

void Trail::Spread(float by, float seconds) {
  if (!stroke) return;
  const auto widen = [line = stroke](float width) { line->width = width; };
  Value(*stroke, stroke->width, stroke->width + by, seconds, {stroke.Get(), widen});
}

void Trail::DrawLine() {
  const vec2 place = Flat((tip ? *tip : Owner()).WorldPosition());
  if (begun && glm::distance(place, last) <= threshold) return;
  if (!stroke) {
    Object& line = Owner().Home().Create("line", lineParent ? lineParent.Get() : Owner().Parent());
    stroke = &line.Add<Stroke>();
    stroke->width = width;
  }
  stroke->AddPoint(place);
  begun = true;
  last = place;
}
