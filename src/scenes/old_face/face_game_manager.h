#pragma once
// Runs the old-face scene for the guest whom the menu has chosen: the first of `levels` is the old
// woman's, the second the Black Lady's.
#include "treatment/activity_level.h"

class Face_Game_Manager : public ActivityLevel {
 public:
  void OnStart() override;

 protected:
  int LevelNumber() const override;
};
