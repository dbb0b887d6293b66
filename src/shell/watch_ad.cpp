/*
 * Shows a rewarded video and hands out its reward. Availability is checked first, then the showing
 * is reported and the ad started. When the ad calls back, the reward is scheduled on the live
 * level and the shown event is reported, so the report goes out before the reward runs.
 */
#include "shell/watch_ad.h"

#include "engine/base/log.h"
#include "services/ads_manager.h"
#include "shell/ad_not_avaliable.h"
#include "shell/firebase_event_controller.h"
#include "shell/level_progress.h"
#include "shell/level_runner.h"

bool WatchAd::IsAvailable() {
  // True also means that the ads manager exists; ShowAd relies on this when it uses the instance
  // without a check.
  if (AdsManager::Instance && AdsManager::Instance->CheckRewardIsAvailable()) return true;
  if (AdNotAvaliable::instance) AdNotAvaliable::instance->OpenAdNotAvailablePanel();
  return false;
}

void WatchAd::ShowAd(TextAction rewardCallBack) {
  if (!IsAvailable()) {
    Log("Ads Not Available Yet!");
    return;
  }
  ReportShowing();
  AdsManager::Instance->ShowRewardAd([rewardCallBack](const std::string&) {
    InvokeCallBackWithDelay(rewardCallBack);
    ReportShown();
  });
}

void WatchAd::InvokeCallBackWithDelay(TextAction rewardCallBack) {
  if (LevelRunner* level = LevelRunner::Live()) {
    // The reward gets an empty text, whatever the ad's own callback was given.
    level->After(kDelay, [rewardCallBack] { rewardCallBack(""); });
  }
}

void WatchAd::ReportShowing() {
  if (const LevelRunner* level = LevelRunner::Live()) {
    FirebaseEventController::ShowRewardedAd(LevelProgress::LevelIndex(), level->ActivityCounter());
  }
}

void WatchAd::ReportShown() {
  if (const LevelRunner* level = LevelRunner::Live()) {
    FirebaseEventController::RewardedAdShown(LevelProgress::LevelIndex(), level->ActivityCounter());
  }
}
