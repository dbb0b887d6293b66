/*
 * Takes a press only while armed and not covered by a panel or control; letting go, disarming and
 * disabling all end it through OnRelease.
 */
#include "treatment/press_spot.h"

#include "engine/control/controls.h"
#include "engine/world/world.h"
#include "shell/input_gates.h"

void PressSpot::Arm() {
  pressed = false;
  Spot::Arm();
}

void PressSpot::Disarm() {
  Spot::Disarm();
  OnRelease();
}

void PressSpot::OnPress() {
  if (!armed || InputGates::Closed(kLoadingPanel) || Owner().Home().controls->OverControl()) return;
  pressed = held = true;
  onPressed();
}

void PressSpot::OnRelease() {
  // Cleared before the event, so a handler that disarms the spot doesn't release it twice.
  if (std::exchange(held, false)) onReleased();
}

void PressSpot::OnDisable() { OnRelease(); }
