/*
 * Picks a random goal within `farthest` of the middle at each interval, and moves the eyes toward
 * it frame by frame.
 */
#include "scenes/character/eye_movement_effect.h"

#include "engine/world/world.h"

void EyeMovementEffect::ResetEyes() {
  movement = false;
  Owner().SetPosition(vec2(0));
}

void EyeMovementEffect::OnFrame() {
  if (!movement) return;
  World& world = Owner().Home();
  if (world.now >= nextDirectionChangeTime) {
    nextDirectionChangeTime = world.now + changeDirectionInterval;
    goal = vec2(world.Random(-farthest.x, farthest.x), world.Random(-farthest.y, farthest.y));
  }
  // Speed 2 and a frame of 0.02 seconds give 0.04 of the way that is left, so the eyes slow down
  // as they arrive.
  const float step = std::clamp(movementSpeed * float(world.frameSeconds), 0.0f, 1.0f);
  Owner().SetPosition(glm::mix(Flat(Owner().Position()), goal, step));
}
