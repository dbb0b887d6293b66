#pragma once
// Foundation: a dab at three places of the face, then it is blended.
#include "scenes/makeover/makeover_step.h"

class FoundationControllerGirlAsmr : public MakeoverStep {
 public:
  Ref<HeldTool> foundationBottle;
  Ref<PressSpot> tap;                  // on the bottle
  std::vector<Ref<TouchSpot>> places;  // in any order
  std::vector<Ref<Object>> baseSpots;  // the dabs, of the guest
  Ref<Object> foundationDrop;
  WashStep blender;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("foundationBottle", &FoundationControllerGirlAsmr::foundationBottle);
    d.Field("tap", &FoundationControllerGirlAsmr::tap);
    d.Field("places", &FoundationControllerGirlAsmr::places);
    d.Field("baseSpots", &FoundationControllerGirlAsmr::baseSpots);
    d.Field("foundationDrop", &FoundationControllerGirlAsmr::foundationDrop);
    d.Field("blender", &FoundationControllerGirlAsmr::blender);
  }

 protected:
  Routine Script() override;
  Routine Dab(int number);
};
