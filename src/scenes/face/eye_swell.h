#pragma once
// A swollen eye. A remedy comes in, which heals it at once for a video. Who skips it finds the eye
// healed, too.
#include "scenes/face/activity_run.h"

class EyeSwellRewardManager : public ActivityRun {
 public:
  Ref<Object> eyeSwellParent;   // the swelling
  Ref<PressSpot> rewardButton;  // the remedy
  Gift gift;                    // what its offer says and shows
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("eyeSwellParent", &EyeSwellRewardManager::eyeSwellParent);
    d.Field("rewardButton", &EyeSwellRewardManager::rewardButton);
    d.Field("gift", &EyeSwellRewardManager::gift);
  }

 protected:
  Routine Script() override;
  void Ended() override;

 private:
  void OnRewardADCompleted();
};
