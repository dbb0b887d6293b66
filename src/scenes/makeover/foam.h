#pragma once
// A tool is led to its first place and goes on by itself, from place to place; then what it has
// left there is worked in: foam is shaved off.
#include "scenes/makeover/makeover_step.h"

class ShavingFoamController : public MakeoverStep {
 public:
  Ref<HeldTool> shavingFoam;
  Ref<TouchSpot> dropsParent;           // where it begins
  std::vector<Ref<Object>> dropPoints;  // patches of the guest, in their order
  Ref<Object> foam;                     // what the patches run into; else they stay
  Ref<Object> drop;
  std::string sound = "foamdrops";
  std::vector<WashStep> shaving;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("shavingFoam", &ShavingFoamController::shavingFoam);
    d.Field("dropsParent", &ShavingFoamController::dropsParent);
    d.Field("dropPoints", &ShavingFoamController::dropPoints);
    d.Field("foam", &ShavingFoamController::foam);
    d.Field("drop", &ShavingFoamController::drop);
    d.Field("sound", &ShavingFoamController::sound);
    d.Field("shaving", &ShavingFoamController::shaving);
  }

 protected:
  Routine Script() override;
  void RunTogether();
};
