#pragma once
// Cotton buds and drops for sick eyes.
#include "scenes/makeover/makeover_step.h"

// A tool is led there; each swipe then wipes some of it off, until it is gone.
class MucusRemoval : public MakeoverStep {
 public:
  Ref<HeldTool> bud;
  Ref<TouchSpot> spot;
  std::vector<Ref<Object>> mucus;                // of the guest: as it is, then less and less
  Ref<Object> dirt;                              // seen on the tool afterwards
  bool swipesRight = false, swipesDown = false;  // else left
  vec2 stroke{-0.8f, 0};
  std::string sound = "EyeMucusRemove";
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("bud", &MucusRemoval::bud);
    d.Field("spot", &MucusRemoval::spot);
    d.Field("mucus", &MucusRemoval::mucus);
    d.Field("dirt", &MucusRemoval::dirt);
    d.Field("swipesRight", &MucusRemoval::swipesRight);
    d.Field("swipesDown", &MucusRemoval::swipesDown);
    d.Field("stroke", &MucusRemoval::stroke);
    d.Field("sound", &MucusRemoval::sound);
  }

 protected:
  Routine Script() override;
  Routine Stroke(int number);
  void Ended() override;
};

// Led to the eye and tapped once, it lets two drops fall. The eye heals.
class EyedropsControllerGirlAsmr : public MakeoverStep {
 public:
  Ref<HeldTool> bottle;
  Ref<PressSpot> tap;  // on the bottle
  Ref<TouchSpot> rightEye;
  Ref<Object> drop;
  Ref<Object> sickEye, correctRightEye;  // without the second the first only goes
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("bottle", &EyedropsControllerGirlAsmr::bottle);
    d.Field("tap", &EyedropsControllerGirlAsmr::tap);
    d.Field("rightEye", &EyedropsControllerGirlAsmr::rightEye);
    d.Field("drop", &EyedropsControllerGirlAsmr::drop);
    d.Field("sickEye", &EyedropsControllerGirlAsmr::sickEye);
    d.Field("correctRightEye", &EyedropsControllerGirlAsmr::correctRightEye);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
