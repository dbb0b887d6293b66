#pragma once
// Hands massage the face, one after the other, as long as a finger is down. Then the screen turns
// black for a moment, and there she is.
#include "scenes/character/module_step.h"

class FaceMassageController : public ModuleStep {
 public:
  std::vector<Ref<Object>> hands;     // each stands where it massages
  std::vector<Ref<Animator>> moving;  // what moves under them: cream, skin, lids
  Ref<Object> indication;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("hands", &FaceMassageController::hands);
    d.Field("moving", &FaceMassageController::moving);
    d.Field("indication", &FaceMassageController::indication);
  }

 protected:
  Routine Script() override;
  Routine Massage(Ref<Object> hand);
  void Rest();  // all that moves under the hands
};
