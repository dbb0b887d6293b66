#pragma once
// Scissors cut a seam's stitches: the first cut with the finger, the others by themselves.
#include "scenes/foot/foot_step.h"

class ScissorController_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> Scissor;
  Ref<TouchSpot> Stiches;
  int cuts = 10;
  static void Describe(auto& d) {
    d.Field("tray", &ScissorController_FootASMR::tray);
    d.Needed("Scissor", &ScissorController_FootASMR::Scissor);
    d.Field("Stiches", &ScissorController_FootASMR::Stiches);
    d.Field("cuts", &ScissorController_FootASMR::cuts);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
