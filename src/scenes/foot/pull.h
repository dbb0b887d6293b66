#pragma once
// Tweezers take one thing after another, in any order, and carry each to the dish.
#include "scenes/foot/foot_step.h"

class TweezerMovement_FootASMR : public FootStep {
 public:
  Ref<HeldTool> tweezers;
  std::vector<Ref<TouchSpot>> worms;
  vec2 lift{0.2f, 1};
  static void Describe(auto& d) {
    d.Needed("tweezers", &TweezerMovement_FootASMR::tweezers);
    d.Field("worms", &TweezerMovement_FootASMR::worms);
    d.Field("lift", &TweezerMovement_FootASMR::lift);
  }

 protected:
  Routine Script() override;
  Routine PullOut(int number);
};
