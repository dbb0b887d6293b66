/*
 * While the tool is held, pans the main camera to the side of the border on which it is; letting
 * go stops the pan halfway.
 */
#include "treatment/sideways_pan.h"

#include "engine/view/camera.h"
#include "engine/world/world.h"
#include "treatment/grip.h"

void SidewaysPan::OnFrame() {
  const Grip* grip = Get<Grip>();
  Camera* camera = Camera::Main();
  if (!grip || !grip->IsHeld() || !camera) {
    pan.Stop();
    return;
  }
  const float side = Owner().WorldPosition().x > border ? right : left;
  // Under way the goal counts, since the camera isn't there yet; otherwise its own place does.
  if (pan.Running() ? goal == side : camera->Owner().Position().x == side) return;
  pan.Stop();
  goal = side;
  pan = MoveX(*camera, side, seconds);
}
