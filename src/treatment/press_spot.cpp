#include "treatment/press_spot.h"

#include "engine/control/controls.h"
#include "engine/touch/contacts.h"
#include "engine/world/world.h"
#include "shell/input_gates.h"

void PressSpot::OnCreate() { SwitchColliders(); }

void PressSpot::Arm() {
  if (!Get<Collider>()) Owner().Add<BoxCollider>();
  armed = true;
  pressed = false;
  SwitchColliders();
}

void PressSpot::Disarm() {
  armed = false;
  SwitchColliders();
  OnRelease();
}

void PressSpot::SwitchColliders() {
  for (Collider* collider : Owner().GetAll<Collider>()) collider->SetEnabled(armed);
}

void PressSpot::OnPress() {
  if (!armed || InputGates::Closed(kLoadingPanel) || Owner().Home().controls->OverControl()) return;
  pressed = held = true;
  onPressed();
}

void PressSpot::OnRelease() {
  if (std::exchange(held, false)) onReleased();
}

void PressSpot::OnDisable() { OnRelease(); }
