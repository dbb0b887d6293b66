/*
 * Keeps the actions behind two offers, skipping a step and a reward for a video, and runs the one
 * that the player's choice calls for. Offering stores the actions and shows the button or panel;
 * accepting or declining hides it and uses its action up.
 */
#include "scenes/face/ui_manager.h"

#include "engine/log.h"
#include "scenes/face/game_manager.h"
#include "services/ads_manager.h"
#include "shell/ad_not_avaliable.h"
#include "shell/coin_break.h"
#include "shell/coins_manager.h"
#include "shell/watch_ad.h"

void UiManager::UpdateCoinBarText() {
  if (coinBarText) coinBarText->SetNumber(CoinsManager::GetCoins());
}

void UiManager::OfferSkip(SkipFor what, Action then) {
  skipFor = what;
  skip = std::move(then);
  skipBadge->SetActive(what == SkipFor::Ad);
  skipButton->SetActive(true);
}

void UiManager::OfferReward(Action then, Action otherwise) {
  reward = std::move(then);
  declined = std::move(otherwise);
  rewardADPanel->SetActive(true);
}

void UiManager::WithdrawOffers() {
  skip = reward = declined = {};
  if (skipButton) skipButton->SetActive(false);
  if (rewardADPanel) rewardADPanel->SetActive(false);
}

void UiManager::OnSkipPressed() {
  if (skipFor == SkipFor::Ad) {
    if (!AdCountdown::AdIsReady()) {
      // The offer stays as it was, so the button can be pressed again once an ad is ready.
      AdNotAvaliable::instance->OpenAdNotAvailablePanel();
      return;
    }
    GameManager::instance->ShowAd();
  }
  skipButton->SetActive(false);
  // The member is emptied before the action runs, so an action that makes a new offer does not
  // have it wiped afterwards.
  std::exchange(skip, {})();
}

void UiManager::ShowRewardAD() {
  if (!WatchAd::IsAvailable()) {
    Log("No reward Available!");
    return;
  }
  AdsManager::Instance->ShowRewardAd(
      {this, [this] { After(WatchAd::kDelay, [this] { OnRewardUser(); }); }});
}

void UiManager::OnRewardUser() {
  rewardADPanel->SetActive(false);
  // The two outcomes exclude each other: taking one drops the other, here and in
  // OnSkipButtonPressed.
  declined = {};
  std::exchange(reward, {})();
}

void UiManager::OnSkipButtonPressed() {
  rewardADPanel->SetActive(false);
  reward = {};
  std::exchange(declined, {})();
}
