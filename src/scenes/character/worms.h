#pragma once
// Worms that live in the skin: tweezers pull one after the other out. Cream closes their holes, see
// Character2WormTubeController in assets/kinds/character.xml.
#include "scenes/character/module_step.h"

class Character2WormsController : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> worms;
  vec2 pull{1.5f, 4};  // the way on which a worm gives in
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("worms", &Character2WormsController::worms);
    d.Field("pull", &Character2WormsController::pull);
  }

 protected:
  Routine Script() override;
  Routine PullOut(int number);
};
