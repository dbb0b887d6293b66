#pragma once
// Insects are sprayed away, one a second. Only spray that is moved counts.
#include "scenes/makeover/makeover_step.h"

class SprayInsectRemoval : public MakeoverStep {
 public:
  Ref<HeldTool> spray;
  std::vector<Ref<Object>> insects;  // of the guest, in the order in which they leave
  std::vector<vec2> insectsJumpPos;  // so far from where they sit; then they fall
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("spray", &SprayInsectRemoval::spray);
    d.Field("insects", &SprayInsectRemoval::insects);
    d.Field("insectsJumpPos", &SprayInsectRemoval::insectsJumpPos);
  }

 protected:
  Routine Script() override;
  Routine Spray();
  void Leave(size_t number);
  void Ended() override;
};
