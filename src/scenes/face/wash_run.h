#pragma once
// An activity of nothing but washing, told by data: see treatment/wash.h. The activity's object is
// a MaskGroup, so that its strokes cut only its own pictures.
#include "scenes/face/activity_run.h"

struct FaceWashStep : WashStep {
  int coinsAtLevel = 0;          // at this place of the menu coins follow
  std::vector<std::string> log;  // lines written at its end
  static void Describe(auto& d) {
    WashStep::Describe(d);
    d.Field("coinsAtLevel", &FaceWashStep::coinsAtLevel);
    d.Field("log", &FaceWashStep::log);
  }
};

class WashRun : public ActivityRun {
 public:
  std::vector<FaceWashStep> steps;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("steps", &WashRun::steps);
  }

 protected:
  Routine Script() override;
  Routine WashOff(const FaceWashStep* step);
};
