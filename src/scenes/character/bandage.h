#pragma once
// A bandage for the eye that is healing, and its end.
#include "scenes/character/module_step.h"
#include "scenes/character/page_curl.h"

class BandageController : public ModuleStep {
 public:
  Ref<TouchSpot> eye;
  Ref<Object> bandage;  // worn from then on
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("eye", &BandageController::eye);
    d.Field("bandage", &BandageController::bandage);
  }

 protected:
  Routine Script() override;
};

// It is pulled off by its corner.
class BandagePeel : public ModuleStep {
 public:
  Ref<BandageAnimationController> bandage;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("bandage", &BandagePeel::bandage);
  }

 protected:
  Routine Script() override;
};
