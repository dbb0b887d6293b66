#pragma once
// What was spread works for a while, with a clock to watch.
#include "scenes/makeover/makeover_step.h"

// A face mask; then a swipe takes it off, and the skin below is better.
class FaceMaskRemovalGirlAsmr : public MakeoverStep {
 public:
  Ref<Object> faceMask;
  Ref<Animator> faceMaskAnimator;                 // it comes off
  Ref<Object> drySkin;                            // fades under it
  std::vector<Ref<Object>> roughFace, cleanFace;  // go, and are seen, when the clock starts
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("faceMask", &FaceMaskRemovalGirlAsmr::faceMask);
    d.Field("faceMaskAnimator", &FaceMaskRemovalGirlAsmr::faceMaskAnimator);
    d.Field("drySkin", &FaceMaskRemovalGirlAsmr::drySkin);
    d.Field("roughFace", &FaceMaskRemovalGirlAsmr::roughFace);
    d.Field("cleanFace", &FaceMaskRemovalGirlAsmr::cleanFace);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};

// Cream fades while the clock runs, and what it heals with it.
class TimerRemovePatchesArmPit : public MakeoverStep {
 public:
  Ref<Object> whiteCreamPatch;
  std::vector<Ref<Object>> patches;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("whiteCreamPatch", &TimerRemovePatchesArmPit::whiteCreamPatch);
    d.Field("patches", &TimerRemovePatchesArmPit::patches);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
