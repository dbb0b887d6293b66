#pragma once
// Dabs of cream are rubbed in one by one; then the cream has soaked in and the skin has calmed.
#include "scenes/character/wipe_run.h"

class Character11PricklyTubeSpreaderController : public WipeRun {
 public:
  std::vector<Ref<Object>> soothed;  // half of it goes: prickly heat
  static void Describe(auto& d) {
    WipeRun::Describe(d);
    d.Field("soothed", &Character11PricklyTubeSpreaderController::soothed);
  }

 protected:
  Routine Script() override;
};
