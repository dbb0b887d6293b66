#pragma once
// Flakes on chapped lips: tweezers pull one after the other off. Cream and balm follow, see
// Character2LipsTubeController and LipBalmController in assets/kinds/character.xml.
#include "scenes/character/module_step.h"

class Character2LipsTweezerController : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> flakes;  // each beside the clip with which it comes off
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("flakes", &Character2LipsTweezerController::flakes);
  }

 protected:
  Routine Script() override;
  Routine PullOff(int number);
};
