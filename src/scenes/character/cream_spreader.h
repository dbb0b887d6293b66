#pragma once
// Dabs of cream are rubbed in one by one; then the cream has soaked in and the skin has calmed.
#include "scenes/character/module_step.h"

class Character11PricklyTubeSpreaderController : public ModuleStep {
 public:
  std::vector<Ref<RubFade>> dabs;   // what appears in their place is the rubbed cream
  std::vector<Ref<Object>> soothed;  // half of it goes: prickly heat
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("dabs", &Character11PricklyTubeSpreaderController::dabs);
    d.Field("soothed", &Character11PricklyTubeSpreaderController::soothed);
  }

 protected:
  Routine Script() override;
};
