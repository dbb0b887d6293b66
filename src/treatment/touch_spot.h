#pragma once
// A place that waits for a tool. Armed, it notices the tip of the first armed HeldTool that meets
// it, or the finger that lets one go on it, once, and is disarmed by that. Without a collider of
// its own it gets a box around its picture.
#include "engine/world/component.h"

class TouchSpot : public Component {
 public:
  Event<> onTouched;
  static void Describe(auto& d) { d.Field("onTouched", &TouchSpot::onTouched); }

  void Arm();
  void Disarm();
  bool IsArmed() const { return armed; }
  bool WasTouched() const { return touched; }  // since it was armed last
  void Touch();                                // a tool is there

  void OnCreate() override;
  void OnContactEnter(Collider& other) override;
  void OnContactStay(Collider& other) override { OnContactEnter(other); }  // it lay there untaken

 private:
  void SwitchColliders();
  bool armed = false, touched = false;
};
