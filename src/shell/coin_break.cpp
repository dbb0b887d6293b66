/*
 * Pays coins in the middle of a level and runs the interstitial that may follow. Show opens the
 * panel, Collect pays and starts the coin flight, CoinsHaveArrived chooses the way on, and GoOn
 * closes the panel and runs the stored continuation. With waitsForAd the continuation follows the
 * ad; otherwise the countdown runs beside it. Both components register themselves in their
 * constructors, so Live returns the one built last.
 */
#include "shell/coin_break.h"

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "shell/coin_reward.h"
#include "shell/coins_manager.h"
#include "shell/firebase_event_controller.h"
#include "shell/level_runner.h"

namespace {
constexpr float kAfterAd = 0.5f;
constexpr float kLongestWaitForAd = 3;  // of game time, which stands still while an ad is seen

Ref<AdCountdown> countdown;
Ref<CoinBreak> coinBreak;

void Report(void (*event)(int, int)) {
  // Outside a level there are no numbers to report, so nothing is sent.
  if (const LevelRunner* level = LevelRunner::Live())
    event(level->ReportedLevel(), level->ActivityCounter());
}
}  // namespace

AdCountdown::AdCountdown() { countdown = this; }
AdCountdown& AdCountdown::Live() { return *countdown; }

bool AdCountdown::AdIsReady() {
  return AdsManager::Instance && AdsManager::Instance->CheckInterstitialIsAvailable();
}

void AdCountdown::Start() {
  if (AdIsReady()) {
    if (!panel->ActiveSelf()) CountDown();  // else the ad that is on its way will do
  } else if (reportsMissingAds) {
    Report(&FirebaseEventController::ShowAd);
  }
}

Routine AdCountdown::CountDown() {
  panel->SetActive(true);
  // With the default half-second step, 3, 2 and 1 take 1.5 seconds together.
  for (int left = 3; left > 0; --left) {
    digit->SetNumber(left);
    World::Live().sounds->PlayOnce("countdown");
    co_await Seconds(stepSeconds);
  }
  panel->SetActive(false);
  ShowAd({});
}

void AdCountdown::ShowNow(Action next) {
  if (AdIsReady()) {
    ShowAd(std::move(next));
  } else {
    next();
  }
}

Routine AdCountdown::ShowAd(Action next) {
  Report(&FirebaseEventController::ShowAd);
  // Reset before the request, so an answer that comes at once is not wiped out.
  isAdShown = isAdOver = false;
  const TextAction shown{this, [this] { isAdShown = isAdOver = true; }};
  // Serves both other outcomes: the wait ends, but isAdShown stays false and AdShown is not
  // reported.
  const TextAction failed{this, [this] { isAdOver = true; }};
  AdsManager::Instance->ShowInterstitial(shown, failed, failed);
  // An ad that fails to open may tell nobody: then the level goes on after a while.
  const double latest = World::Live().now + kLongestWaitForAd;
  const Until over{[this, latest] { return isAdOver || World::Live().now > latest; }};
  co_await over;
  co_await Seconds(kAfterAd);
  next();
  if (isAdShown) Report(&FirebaseEventController::AdShown);
}

CoinBreak::CoinBreak() { coinBreak = this; }
CoinBreak& CoinBreak::Live() { return *coinBreak; }

void CoinBreak::Show(Action next, bool withAd) {
  this->next = std::move(next);
  this->withAd = withAd;
  rewardText->SetNumber(coins);
  // Goes in after the number is set: a "+" and 20 coins read "+20".
  rewardText->text.insert(0, sign);
  collectText->SetNumber(coins);
  panel->SetActive(true);
}

// The coins come first: no fault in what follows, nor a player who leaves, can lose them.
void CoinBreak::Collect() {
  CoinsManager::AddCoins(coins);
  if (coinSound) coinSound->Play();
  // Locked until GoOn, so a second press cannot pay twice.
  collectButton->interactable = false;
  coinRewardPanel->SetActive(true);
  if (CoinReward* flight = coinRewardPanel->Get<CoinReward>()) {
    flight->OnComplete = {this, &CoinBreak::CoinsHaveArrived};
  } else {
    CoinsHaveArrived();
  }
}

void CoinBreak::CoinsHaveArrived() {
  if (withAd && waitsForAd) {
    AdCountdown::Live().ShowNow({this, &CoinBreak::GoOn});
    return;
  }
  if (withAd) AdCountdown::Live().Start();
  GoOn();
}

void CoinBreak::GoOn() {
  collectButton->interactable = true;
  panel->SetActive(false);
  // Emptied before it runs, so a continuation that calls Show again keeps the new one it stores.
  std::exchange(next, {})();
}
