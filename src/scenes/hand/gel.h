#pragma once
// Cooling gel over the holes that worms have left: it comes out of its tube while the finger holds,
// and the finger spreads it.
#include "scenes/hand/hand_step.h"

class GelController : public HandStep {
 public:
  Ref<Animator> GelAnimator;  // the tube's, whose clip Squeeze lets the blob grow
  Ref<HeldTool> spreader;     // without a picture, under the finger
  std::vector<Ref<TouchSpot>> points;
  Ref<Sprite> Gel, ExpandedGel;  // the blob; spread
  std::vector<Ref<Object>> heals;
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Field("GelAnimator", &GelController::GelAnimator);
    d.Needed("spreader", &GelController::spreader);
    d.Field("points", &GelController::points);
    d.Field("Gel", &GelController::Gel);
    d.Field("ExpandedGel", &GelController::ExpandedGel);
    d.Field("heals", &GelController::heals);
  }

 protected:
  Routine Treat() override;
  void Ended() override;

 private:
  Routine SqueezeOut();
  void Spread();
  float fadevalue = 1, fadevalue2 = 0;  // of the blob, and of the spread gel
};
