#pragma once
// Runs a level of the hand scene. Its activities stand in the scene file.
#include "treatment/activity_level.h"

class ActivityController_HandASMR : public ActivityLevel {
 public:
  View resultView;  // of the picture after
  static void Describe(auto& d) {
    ActivityLevel::Describe(d);
    d.Field("resultView", &ActivityController_HandASMR::resultView);
  }

 protected:
  void ActivityIsOver() override;  // the camera goes back
  void LevelIsOver() override;
  void ShowResult() override;
};
