#include "scenes/face/eye_swell.h"

#include "engine/tween.h"
#include "scenes/face/ui_manager.h"
#include "shell/global_script.h"
#include "shell/watch_ad.h"

namespace {
constexpr float kPressedAgainAfter = 1;
constexpr float kUsedUp = 0.8f;  // how much of the remedy is still seen
}  // namespace

Routine EyeSwellRewardManager::Script() {
  const Visit remedy(*rewardButton, "Swell Eye");
  UiManager::Instance->OfferSkip(SkipFor::Free, {this, &Step::End});
  co_await Arrive("Swell Eye");
  for (;;) {
    co_await Press(rewardButton);
    if (WatchAd::IsAvailable()) {
      UiManager::Instance->OfferReward({this, &EyeSwellRewardManager::OnRewardADCompleted}, {});
    }
    co_await Seconds(kPressedAgainAfter);
    Hint("Swell Eye");
  }
}

void EyeSwellRewardManager::OnRewardADCompleted() {
  GlobalScript::Live().isRewardSeen = true;
  for (Sprite* sprite : rewardButton->Owner().GetAllBelow<Sprite>()) Fade(*sprite, kUsedUp, 0);
  eyeSwellParent->SetActive(false);
  Cheer(*eyeSwellParent);
  End();
}
