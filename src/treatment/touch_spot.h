#pragma once
// A place that waits for a tool. Armed, it notices the tip of the first armed HeldTool that meets
// it, once, and is disarmed by that.
#include "treatment/spot.h"

class TouchSpot : public Spot {
 public:
  Event<> onTouched;
  bool ringBehind = false;  // at worms and beside them: no ring crosses out a face
  static void Describe(auto& d) {
    d.Field("onTouched", &TouchSpot::onTouched);
    d.Field("ringBehind", &TouchSpot::ringBehind);
  }

  void Arm() override;
  void Touch();                                // a tool is there
  bool WasTouched() const { return touched; }  // since it was armed last

  void OnContactEnter(Collider& other) override;
  void OnContactStay(Collider& other) override { OnContactEnter(other); }  // it lay there untaken

 private:
  bool touched = false;
};
