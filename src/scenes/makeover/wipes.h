#pragma once
// A wipe that is made wet before it is rubbed.
#include "scenes/makeover/rubbing.h"

class BottleControllerWipesGirlAsmr : public MaskingControllerGirlAsmr {
 public:
  Ref<Object> bottle;  // its origin is its mouth
  Ref<PressSpot> lid;  // tapped open; then a swipe pours
  Ref<Object> drop;
  Ref<Object> simpleWipe, liquidWipe;  // dry, and wet
  static void Describe(auto& d) {
    MaskingControllerGirlAsmr::Describe(d);
    d.Field("bottle", &BottleControllerWipesGirlAsmr::bottle);
    d.Field("lid", &BottleControllerWipesGirlAsmr::lid);
    d.Field("drop", &BottleControllerWipesGirlAsmr::drop);
    d.Field("simpleWipe", &BottleControllerWipesGirlAsmr::simpleWipe);
    d.Field("liquidWipe", &BottleControllerWipesGirlAsmr::liquidWipe);
  }

 protected:
  Routine Script() override;
  Routine Open();
  Routine Pour();
};
