/*
 * Turns the object while the Grip beside it is held, by how far it lies from the middle of the
 * view or by the finger's sideways way.
 */
#include "treatment/tilt.h"

#include <algorithm>

#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/grip.h"

void Tilt::OnFrame() {
  const Grip* grip = Get<Grip>();
  const Camera* camera = Camera::Main();
  if (!grip || !grip->IsHeld() || !camera) return;
  const World& world = Owner().Home();
  const float off = Owner().WorldPosition().x - camera->View().Centre().x;
  const float further = off > 0 ? speed : off < 0 ? -speed : 0;
  const float turn = ShortestTurn(0, Owner().Turn().z);
  // At speed 8 and 60 frames a second, part is 0.13: from turn 0, 2 units right, wanted is 10 and
  // this frame gives 1.3.
  float wanted = turn + off + further, part = Clamp01(speed * world.frameSeconds);
  if (toward == Toward::Place) wanted = off + further, part = 1;
  if (toward == Toward::Movement) wanted = turn + world.input->WorldMoved().x * speed, part = 1;
  Owner().SetTurn(glm::mix(turn, std::clamp(wanted, least, most), part));
}
