#pragma once
// Tweezers take the braces off the teeth. Under them is a mouth that smiles.
#include "scenes/character/module_step.h"

class Character6TeethBracesController : public ModuleStep {
 public:
  Ref<TouchSpot> braces;
  Ref<Object> mouth, teeth;  // as it rests, and wide open, with the braces
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("braces", &Character6TeethBracesController::braces);
    d.Field("mouth", &Character6TeethBracesController::mouth);
    d.Field("teeth", &Character6TeethBracesController::teeth);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
