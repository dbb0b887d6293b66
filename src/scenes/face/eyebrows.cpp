/*
 * Sets a lock, a video and a skip around an ordinary WashRun, whose first step must hold the
 * trimmer. A press on the locked trimmer leads to AskForVideo, and Unlock frees it after the
 * video.
 */
#include "scenes/face/eyebrows.h"

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "shell/global_script.h"
#include "shell/level_progress.h"
#include "shell/watch_ad.h"

Routine EyeBrownCleaningActivity::Script() {
  const Ref<HeldTool> trimmer = steps.at(0).tool;
  const bool isLocked =
      LevelProgress::LevelIndex() == rewardedAtLevel && !GlobalScript::Live().isRewardSeen;
  // Equality, not a lower bound: with 11, a stored 12 offers no skip.
  const bool canSkip = Owner().Home().preferences->Get("LevelNumber") == skippedFromLevel;
  if (isLocked) trimmer->locked = {this, &EyeBrownCleaningActivity::AskForVideo};
  if (canSkip) OfferSkip();
  lock->SetActive(isLocked || canSkip);
  // Only the picture of the lock goes at the first press; the trimmer itself stays locked until
  // Unlock.
  trimmer->mouseDown.Add(this, [this] { lock->SetActive(false); });
  co_await WashRun::Script();
}

void EyeBrownCleaningActivity::AskForVideo() {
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
