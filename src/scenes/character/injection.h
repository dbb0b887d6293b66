#pragma once
// The boil on a swollen eye: pricked, then squeezed and cleaned, twice. Its clips stand beside its
// spot.
#include "scenes/character/module_step.h"

class InjectionController : public ModuleStep {
 public:
  Ref<TouchSpot> boil;
  Ref<Object> dotLayer;  // where it was pricked
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("boil", &InjectionController::boil);
    d.Field("dotLayer", &InjectionController::dotLayer);
  }

 protected:
  Routine Script() override;
};

// A touch anywhere, and pus comes out.
class PimplePusController : public ModuleStep {
 public:
  Ref<Animator> boil;
  std::string animationName;
  Ref<Object> pimplePusIndication;      // arrows that press the boil
  Ref<Object> pimplePusHandIndication;  // until the touch
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("boil", &PimplePusController::boil);
    d.Field("animationName", &PimplePusController::animationName);
    d.Field("pimplePusIndication", &PimplePusController::pimplePusIndication);
    d.Field("pimplePusHandIndication", &PimplePusController::pimplePusHandIndication);
  }

 protected:
  Routine Script() override;
};

// A cotton bud wipes it off.
class PimplePusCleaningController : public ModuleStep {
 public:
  Ref<Object> pus;
  Ref<Sprite> dirtyCottonBud;  // as dirty as the eye is clean
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("pus", &PimplePusCleaningController::pus);
    d.Field("dirtyCottonBud", &PimplePusCleaningController::dirtyCottonBud);
  }

 protected:
  Routine Script() override;
  Routine TakeUp();
};
