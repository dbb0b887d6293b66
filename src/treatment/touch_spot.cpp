#include "treatment/touch_spot.h"

#include "engine/touch/contacts.h"
#include "treatment/held_tool.h"

void TouchSpot::OnCreate() { SwitchColliders(); }

void TouchSpot::Arm() {
  if (!Get<Collider>()) Owner().Add<BoxCollider>();
  armed = true;
  touched = false;
  SwitchColliders();
}

void TouchSpot::Disarm() {
  armed = false;
  SwitchColliders();
}

void TouchSpot::SwitchColliders() {
  for (Collider* collider : Owner().GetAll<Collider>()) collider->SetEnabled(armed);
}

void TouchSpot::OnContactEnter(Collider& other) {
  if (HeldTool::WithTip(other)) Touch();
}

void TouchSpot::Touch() {
  if (!armed) return;
  touched = true;
  Disarm();
  onTouched();
}
