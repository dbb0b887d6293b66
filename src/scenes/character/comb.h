#pragma once
// Dandruff is combed out, one patch of hair after the other; at the end all of it is gone.
#include "scenes/character/module_step.h"

class Character11CombController : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> dandruffColliders;  // each where the comb begins
  std::vector<Ref<Object>> dandruffLayer;         // all that lies in the hair
  std::string clip;                               // of the comb
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("dandruffColliders", &Character11CombController::dandruffColliders);
    d.Field("dandruffLayer", &Character11CombController::dandruffLayer);
    d.Field("clip", &Character11CombController::clip);
  }

 protected:
  Routine Script() override;
  Routine Comb(int patch);
};
