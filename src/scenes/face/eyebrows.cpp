#include "scenes/face/eyebrows.h"

#include "services/ads_manager.h"
#include "shell/global_script.h"
#include "shell/level_progress.h"
#include "shell/watch_ad.h"

Routine EyeBrownCleaningActivity::Script() {
  const int level = LevelProgress::LevelIndex();
  if (level == skippedAtLevel) OfferSkip();
  if (level == rewardedAtLevel && !GlobalScript::Live().isRewardSeen) {
    lock->SetActive(true);
    steps.at(0).tool->locked = {this, &EyeBrownCleaningActivity::AskForVideo};
  }
  co_await WashRun::Script();
}

void EyeBrownCleaningActivity::AskForVideo() {
  StopHint();
  if (!WatchAd::IsAvailable()) {  // else the level could never end
    OfferSkip();
    return;
  }
  AdsManager::Instance->ShowRewardAd(
      {this, [this] { After(WatchAd::kDelay, [this] { Unlock(); }); }});
}

void EyeBrownCleaningActivity::Unlock() {
  GlobalScript::Live().isRewardSeen = true;
  lock->SetActive(false);
  WithdrawOffers();
  steps.at(0).tool->locked = {};
}
