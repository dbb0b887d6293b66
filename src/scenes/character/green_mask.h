#pragma once
// A brush dips into a bowl and paints a mask on the face. It dries and falls off, and the skin is
// clearer.
#include "scenes/character/module_step.h"

class GreenMaskController : public ModuleStep {
 public:
  Ref<Object> bowl;
  Ref<Object> greenMask;
  Ref<Animator> greenMaskAnimator;    // takes it off
  std::vector<Ref<Object>> darkness;  // half of it goes: tired skin, the marks of pimples
  float share = 0.5f;                 // of the mask that is enough
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("bowl", &GreenMaskController::bowl);
    d.Field("greenMask", &GreenMaskController::greenMask);
    d.Field("greenMaskAnimator", &GreenMaskController::greenMaskAnimator);
    d.Field("darkness", &GreenMaskController::darkness);
    d.Field("share", &GreenMaskController::share);
  }

 protected:
  Routine Script() override;
  Routine DipBrush();
  void Ended() override;
};
