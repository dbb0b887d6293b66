#pragma once
// A clipper is led to the hair once and cuts by itself, from stop to stop; the hair falls.
#include "scenes/makeover/makeover_step.h"

class HairCuttingController : public MakeoverStep {
 public:
  Ref<HeldTool> Machine;
  Ref<TouchSpot> hair;                       // where it begins
  std::vector<Ref<Object>> PrefabPos;        // its stops
  std::vector<Ref<Object>> prefab;           // a piece of hair for each, of the guest
  Ref<Object> DuplicateHairCut, NewHairCut;  // the hair that is cut; how it looks then
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("Machine", &HairCuttingController::Machine);
    d.Field("hair", &HairCuttingController::hair);
    d.Field("PrefabPos", &HairCuttingController::PrefabPos);
    d.Field("prefab", &HairCuttingController::prefab);
    d.Field("DuplicateHairCut", &HairCuttingController::DuplicateHairCut);
    d.Field("NewHairCut", &HairCuttingController::NewHairCut);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
