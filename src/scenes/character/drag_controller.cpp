/*
 * Turns a carried tool by one of three rules, chosen by `tilt`, and keeps the angle between
 * minRotation and maxRotation. Place and Movement set the angle directly, while TiltToSide eases
 * toward it.
 */
#include "scenes/character/drag_controller.h"

#include <algorithm>
#include <cmath>

#include "engine/camera.h"
#include "engine/input.h"
#include "engine/world.h"

void DragController::Carried() {
  const Camera* camera = Camera::Main();
  if (!isRotationEnable || !camera) return;
  const Box view = camera->View();
  if (tilt == Tilt::Side) {
    TiltToSide(view);
    return;
  }
  if (tilt == Tilt::Place) {
    const float x = Owner().WorldPosition().x;
    // With the middle at 0 and speed 8, a tool at x = 3 turns to 11 and one at -3 to -11.
    _rotationZ = x > view.Centre().x ? x + speed : x - speed;
  } else {
    _rotationZ += Owner().Home().input->WorldMoved().x * speed;
  }
  _rotationZ = std::clamp(_rotationZ, minRotation, maxRotation);
  Owner().SetTurn(_rotationZ);
}

void DragController::TiltToSide(const Box& view) {
  const float middle = view.Centre().x;
  const float right = view.high.x - margin.x, left = view.low.x + margin.x;
  const float x = Owner().WorldPosition().x;
  const float turn = ShortestTurn(0, Owner().Turn().z);
  // The bracket is how far the tool is from the middle, up to the margin. With the middle at 0,
  // right at 4, x at 3 and speed 8 it is 4 - 1 = 3, so the goal lies 11 degrees beyond the present
  // turn. It moves on with the turn until the clamp stops it.
  if (x > middle) _rotationZ = turn + (std::abs(middle - right) - std::abs(x - right)) + speed;
  else if (x < middle)
    _rotationZ = turn - ((std::abs(middle - right) - std::abs(x - left)) + speed);
  else return;
  _rotationZ = std::clamp(_rotationZ, minRotation, maxRotation);
  // Speed 8 and a frame of 0.02 seconds give 0.16 of the way; the limit of 1 prevents overshoot in
  // a long frame.
  const float part = Clamp01(speed * Owner().Home().frameSeconds);
  Owner().SetTurn(turn + (_rotationZ - turn) * part);
}
