#pragma once
// Scissors sweep over long locks. Each falls as soon as it is touched, and the finger goes on.
#include "scenes/character/module_step.h"

class Character4HairCuttingController : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> locks;  // with particles beside each, that fly as it is cut
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("locks", &Character4HairCuttingController::locks);
  }

 protected:
  Routine Script() override;
  void Cut(Object& lock);
};
