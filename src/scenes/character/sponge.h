#pragma once
// A sponge wipes cream, marks and tiredness off the face. From half of it on, Next says that it is
// enough; lifting the finger says so too.
#include "scenes/character/module_step.h"

class SpongeController : public ModuleStep {
 public:
  WashStep wash;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("wash", &SpongeController::wash);
  }

 protected:
  Routine Script() override;
  Routine OfferNext();
};
