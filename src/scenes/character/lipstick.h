#pragma once
// A lipstick opens and paints her lips, the upper one first.
#include "scenes/character/makeup_step.h"

class LipstickManager : public MakeupStep {
 public:
  Ref<HeldTool> lipstick;
  Ref<Sprite> mainLipstick;  // the stick, in the chosen colour
  static void Describe(auto& d) {
    MakeupStep::Describe(d);
    d.Needed("lipstick", &LipstickManager::lipstick);
    d.Field("mainLipstick", &LipstickManager::mainLipstick);
  }

 protected:
  Routine Script() override;
};
