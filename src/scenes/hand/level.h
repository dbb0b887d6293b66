#pragma once
// Runs a level of the hand scene. Its activities stand in the scene file.
#include "treatment/activity_level.h"

class ActivityController_HandASMR : public ActivityLevel {
 protected:
  void ActivityIsOver() override;  // the camera goes back
  void LevelIsOver() override;
};
