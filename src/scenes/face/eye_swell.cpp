/*
 * Brings the remedy and offers a reward for pressing it, as often as the player likes. The reward
 * dims the remedy and ends the step, and Ended takes the swelling away.
 */
#include "scenes/face/eye_swell.h"

#include "engine/motion/tween.h"
#include "shell/global_script.h"
#include "shell/watch_ad.h"

namespace {
constexpr float kPressedAgainAfter = 1;
constexpr float kUsedUp = 0.8f;  // how much of the remedy is still seen
}  // namespace

Routine EyeSwellRewardManager::Script() {
  const Visit remedy(rewardButton, "Swell Eye");
  OfferSkip();
  co_await Arrive();
  // Has no exit of its own: End() in OnRewardADCompleted stops it from outside. A press while no
  // video is available only leads to the pause.
  for (;;) {
    co_await Press(rewardButton);
    if (WatchAd::IsAvailable())
      OfferReward(gift, {this, &EyeSwellRewardManager::OnRewardADCompleted});
    co_await Seconds(kPressedAgainAfter);
  }
}

void EyeSwellRewardManager::OnRewardADCompleted() {
  GlobalScript::Live().isRewardSeen = true;
  for (Sprite* sprite : rewardButton->Owner().GetAllBelow<Sprite>()) Fade(*sprite, kUsedUp, 0);
  Cheer(eyeSwellParent);
  End();
}

void EyeSwellRewardManager::Ended() {
  eyeSwellParent->SetActive(false);
  ActivityRun::Ended();
}
