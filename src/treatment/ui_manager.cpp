/*
 * Keeps what a step offers as Actions and runs them when the player answers. The offers store an
 * Action and show its button or panel; the button handlers take it out, hide what was shown and
 * run it. WithdrawOffers drops what a step has left open. Next is a flag instead, for which
 * PressNext waits.
 */
#include "treatment/ui_manager.h"

#include "engine/base/log.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "shell/ad_not_avaliable.h"
#include "shell/coin_break.h"
#include "shell/watch_ad.h"
#include "treatment/indication_manager.h"
#include "treatment/shown.h"

namespace {
constexpr float kHesitates = 3;
}

void UiManager::OfferSkip(SkipFor what, Action then) {
  skipFor = what;
  skip = std::move(then);
  skipBadge->SetActive(what == SkipFor::Ad);
  skipButton->SetActive(true);
}

void UiManager::OfferReward(const Gift& gift, Action then, Action otherwise) {
  reward = std::move(then);
  declined = std::move(otherwise);
  VideoOffer::Show(*rewardADPanel, gift);
}

void UiManager::WithdrawOffers(const Component& step) {
  // Only this step's own offers go; one that another step has made since stays.
  if (skip.BelongsTo(step)) {
    skip = {};
    skipButton->SetActive(false);
  }
  if (reward.BelongsTo(step)) {
    reward = declined = {};
    rewardADPanel->SetActive(false);
  }
}

Routine UiManager::PressNext() {
  const Shown button(nextButton);
  // A press from before this wait must not count.
  isNextPressed = false;
  const Until pressed{[this] { return isNextPressed; }};
  co_await pressed;
}

void UiManager::OnFrame() {
  const World& world = Owner().Home();
  const bool isShown = IndicationManager::Instance && IndicationManager::Instance->Shows();
  const bool waits = nextButton->Active() && !isShown && !world.input->Held();
  // Any break starts the count again: the hand needs more than three seconds of waiting without
  // one.
  hesitates = waits ? hesitates + world.frameSeconds : 0;
  if (nextHand) nextHand->SetActive(hesitates > kHesitates);
}

void UiManager::OnSkipPressed() {
  if (skipFor == SkipFor::Ad) {
    if (!AdCountdown::AdIsReady()) {
      AdNotAvaliable::instance->OpenAdNotAvailablePanel();
      // The offer stays open, so the button can be pressed again.
      return;
    }
    AdCountdown::Live().Start();
  }
  skipButton->SetActive(false);
  // Emptied before it runs, so that an offer made by the action itself is not wiped.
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
  declined = {};
  std::exchange(reward, {})();
}

void UiManager::OnSkipButtonPressed() {
  rewardADPanel->SetActive(false);
  reward = {};
  std::exchange(declined, {})();
}
