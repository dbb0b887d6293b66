/*
 * Notes one touch for each arming.
 */
#include "treatment/touch_spot.h"

#include "treatment/held_tool.h"

void TouchSpot::Arm() {
  touched = false;
  Spot::Arm();
}

void TouchSpot::OnContactEnter(Collider& other) {
  if (HeldTool::WithTip(other)) Touch();
}

void TouchSpot::Touch() {
  if (!armed) return;
  touched = true;
  // Disarmed before the event, so that a handler may arm it again.
  Disarm();
  onTouched();
}
