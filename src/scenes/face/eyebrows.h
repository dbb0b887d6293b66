#pragma once
// Unruly brows, trimmed all over. At one level of the menu the trimmer is locked until a video has
// been watched; who last chose a certain other one there may skip the trimming.
#include "scenes/face/wash_run.h"

class EyeBrownCleaningActivity : public WashRun {
 public:
  int rewardedAtLevel = 20, skippedFromLevel = 11;
  Ref<Object> lock;  // on the trimmer
  static void Describe(auto& d) {
    WashRun::Describe(d);
    d.Field("rewardedAtLevel", &EyeBrownCleaningActivity::rewardedAtLevel);
    d.Field("skippedFromLevel", &EyeBrownCleaningActivity::skippedFromLevel);
    d.Field("lock", &EyeBrownCleaningActivity::lock);
  }

 protected:
  Routine Script() override;

 private:
  void AskForVideo();
  void Unlock();
};
