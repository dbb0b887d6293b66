#pragma once
// Something that the finger presses or holds, without a tool.
#include "treatment/spot.h"

class PressSpot : public Spot {
 public:
  Event<> onPressed, onReleased;
  static void Describe(auto& d) {
    d.Field("onPressed", &PressSpot::onPressed);
    d.Field("onReleased", &PressSpot::onReleased);
  }

  void Arm() override;
  void Disarm() override;                      // also ends a press
  bool WasPressed() const { return pressed; }  // since it was armed last
  bool IsHeld() const { return held; }

  void OnPress() override;
  void OnRelease() override;
  void OnDisable() override;

 private:
  bool pressed = false, held = false;
};
