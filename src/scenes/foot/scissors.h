#pragma once
// Scissors cut a seam's stitches: the first cut with the finger, the others by themselves.
#include "scenes/foot/foot_step.h"

class ScissorController_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> Scissor;
  Ref<TouchSpot> Stiches;
  vec2 begins{0};  // at the first stitch, from their middle; the clip goes on from there
  int cuts = 10;
  static void Describe(auto& d) {
    d.Field("tray", &ScissorController_FootASMR::tray);
    d.Needed("Scissor", &ScissorController_FootASMR::Scissor);
    d.Field("Stiches", &ScissorController_FootASMR::Stiches);
    d.Field("begins", &ScissorController_FootASMR::begins);
    d.Field("cuts", &ScissorController_FootASMR::cuts);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
