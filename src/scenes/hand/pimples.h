#pragma once
// Pimples. A needle pricks one, and a touch anywhere squeezes it out.
#include "scenes/hand/hand_step.h"

class NeedleController_HandASMR : public HandStep {
 public:
  Ref<HeldTool> Needle;
  std::vector<Ref<TouchSpot>> Pimples;
  Ref<Object> NeedleMark;    // where it was pricked
  bool mayBeSkipped = true;  // for an ad after the first, when one is ready
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("Needle", &NeedleController_HandASMR::Needle);
    d.Field("Pimples", &NeedleController_HandASMR::Pimples);
    d.Field("NeedleMark", &NeedleController_HandASMR::NeedleMark);
    d.Field("mayBeSkipped", &NeedleController_HandASMR::mayBeSkipped);
  }

 protected:
  Routine Treat() override;
  Routine Remove(int number);
  void Ended() override;

 private:
  int PimpleCount = 0;
};
