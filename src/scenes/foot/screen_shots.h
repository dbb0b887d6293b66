#pragma once
// The pictures of before and after a foot's treatment. At one place of the menu the foot was laid
// down the other way round.
#include "shell/screen_shot_manager_new.h"

class ScreenShotManagerNewFootASMR : public ScreenShotManagerNew {
 public:
  int upsideDownAtLevel = 10, uprightAtLevel = 12;  // the picture before
  static void Describe(auto& d) {
    ScreenShotManagerNew::Describe(d);
    d.Field("upsideDownAtLevel", &ScreenShotManagerNewFootASMR::upsideDownAtLevel);
    d.Field("uprightAtLevel", &ScreenShotManagerNewFootASMR::uprightAtLevel);
  }
  void UpdateFinishPanel() override;
};
