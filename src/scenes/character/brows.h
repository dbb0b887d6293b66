#pragma once
// A razor takes off her old brows, a brush paints the new ones: first the right, then the left,
// which may be skipped.
#include "scenes/character/makeup_step.h"

class EyeBrowManager : public MakeupStep {
 public:
  // Her old brows were trimmed and stay under the new ones.
  bool eyeBrowsCuttingSkipCheckForCharacter6 = false;
  // Their places are those at the right brow; the left ones mirror them.
  Ref<HeldTool> razor, brush;
  static void Describe(auto& d) {
    MakeupStep::Describe(d);
    d.Field("eyeBrowsCuttingSkipCheckForCharacter6",
            &EyeBrowManager::eyeBrowsCuttingSkipCheckForCharacter6);
    d.Needed("razor", &EyeBrowManager::razor);
    d.Needed("brush", &EyeBrowManager::brush);
  }

 protected:
  Routine Script() override;
  Routine Shape(std::string side);
  Routine Shave(std::string side);
  void Wear() override;
};
