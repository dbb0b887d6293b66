#pragma once
// Soaked pads are led from a box to the face, where each glides to its own place. After a while
// they are peeled off by their corners, one after the other.
#include "scenes/character/module_step.h"
#include "scenes/character/page_curl.h"

class Character11TonerPadController : public ModuleStep {
 public:
  Ref<HeldTool> box;                                          // the tool is the next pad in it
  Ref<Object> padUpPosition;                                  // out of which it pops up to there
  Ref<TouchSpot> face;                                        // takes pads anywhere
  std::vector<Ref<Object>> tonerPads;                         // as they lie there
  std::vector<Ref<BandageAnimationController>> tonerPatches;  // the same, to be peeled
  Ref<Object> rednessImage;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Needed("box", &Character11TonerPadController::box);
    d.Field("padUpPosition", &Character11TonerPadController::padUpPosition);
    d.Field("face", &Character11TonerPadController::face);
    d.Field("tonerPads", &Character11TonerPadController::tonerPads);
    d.Field("tonerPatches", &Character11TonerPadController::tonerPatches);
    d.Field("rednessImage", &Character11TonerPadController::rednessImage);
  }

 protected:
  Routine Script() override;
  Routine LayOn(Ref<Object> place);
  Routine Peel(Ref<BandageAnimationController> patch);
};
