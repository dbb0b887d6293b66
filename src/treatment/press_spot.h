#pragma once
// Something that the finger presses or holds, without a tool. Without a collider of its own it gets
// a box around its picture.
#include "engine/world/component.h"

class PressSpot : public Component {
 public:
  Event<> onPressed, onReleased;
  static void Describe(auto& d) {
    d.Field("onPressed", &PressSpot::onPressed);
    d.Field("onReleased", &PressSpot::onReleased);
  }

  void Arm();
  void Disarm();  // also ends a press
  bool IsArmed() const { return armed; }
  bool WasPressed() const { return pressed; }  // since it was armed last
  bool IsHeld() const { return held; }

  void OnCreate() override;
  void OnPress() override;
  void OnRelease() override;
  void OnDisable() override;

 private:
  void SwitchColliders();
  bool armed = false, pressed = false, held = false;
};
