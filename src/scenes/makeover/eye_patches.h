#pragma once
// Patches against dark circles: pressed on, left to work, swiped off to their sides.
#include "scenes/makeover/makeover_step.h"

class DarkCirclesPatchesControllerGirlAsmr : public MakeoverStep {
 public:
  Ref<PressSpot> rightPatch, leftPatch;
  Ref<Object> rightPatchMainPos, leftPatchMainPos;  // under the eyes
  Ref<Object> darkCircles;
  Ref<Object> dullLids, cleanLids;  // of the guest: what shut eyes show before and afterwards
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("rightPatch", &DarkCirclesPatchesControllerGirlAsmr::rightPatch);
    d.Field("leftPatch", &DarkCirclesPatchesControllerGirlAsmr::leftPatch);
    d.Field("rightPatchMainPos", &DarkCirclesPatchesControllerGirlAsmr::rightPatchMainPos);
    d.Field("leftPatchMainPos", &DarkCirclesPatchesControllerGirlAsmr::leftPatchMainPos);
    d.Field("darkCircles", &DarkCirclesPatchesControllerGirlAsmr::darkCircles);
    d.Field("dullLids", &DarkCirclesPatchesControllerGirlAsmr::dullLids);
    d.Field("cleanLids", &DarkCirclesPatchesControllerGirlAsmr::cleanLids);
  }

 protected:
  Routine Script() override;
  void PutOn(Object& patch);
  Routine SwipeOff(Ref<Object> patch, Way way);
  void Ended() override;
};
