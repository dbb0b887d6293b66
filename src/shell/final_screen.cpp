/*
 * Pays the level's coins once per press and holds the end of the level back until the coin
 * animation is over. Both buttons lead to Pay, which adds the coins, blocks further presses and
 * opens the reward panel; CoinsHaveArrived then lifts the block and raises nextButton.
 */
#include "shell/final_screen.h"

#include "shell/ad_not_avaliable.h"
#include "shell/coin_reward.h"
#include "shell/coins_manager.h"

void FinalScreen::OnStart() {
  if (collectCoinText) collectCoinText->SetNumber(coins);
}

void FinalScreen::OnFinalScreenSliderValueChanged(float value) {
  // The two fills add up to 1: at 0.3 the after picture covers 0.7 and the before picture the
  // remaining 0.3.
  afterImage->fill = 1 - value;
  if (beforeImage) beforeImage->fill = value;
}

void FinalScreen::OnPressingCollectButton() { Pay(coins); }

void FinalScreen::OnPressingClaim2xButton() {
  if (paying) return;
  // Pay checks `paying` again, because the collect button may have started a payment while the
  // offer was open.
  AdNotAvaliable::instance->Offer(twice, {this, [this] { Pay(2 * coins); }},
                                  {this, [this] { LetPress(true); }});
}

void FinalScreen::LetPress(bool on) {
  for (const Ref<Button>& button : {collectButton, claim2xButton}) {
    if (button) button->interactable = on;
  }
}

void FinalScreen::Pay(int amount) {
  if (paying) return;
  paying = true;
  CoinsManager::AddCoins(amount);  // they are his, even if he leaves while they fly
  LetPress(false);
  if (addCoins) addCoins->Play();
  if (collectCoinText) collectCoinText->SetNumber(amount);
  // The amount is handed over first, so that it is in place when the panel becomes active.
  if (CoinReward* flight = coinRewardPanel ? coinRewardPanel->Get<CoinReward>() : nullptr)
    flight->coinAddAmount = amount;
  OpenCoinRewardPanel({this, &FinalScreen::CoinsHaveArrived});
}

void FinalScreen::CoinsHaveArrived() {
  paying = false;
  LetPress(true);
  nextButton();
}

void FinalScreen::OpenCoinRewardPanel(Action onComplete) {
  if (coinRewardPanel) coinRewardPanel->SetActive(true);
  if (CoinReward* flight = coinRewardPanel ? coinRewardPanel->Get<CoinReward>() : nullptr) {
    flight->OnComplete = std::move(onComplete);
  } else {
    onComplete();  // no coins to be seen, but the level must not end here
  }
}

void FinalScreen::OnCheck(std::vector<std::string>& faults) const {
  if (coinRewardPanel && !coinRewardPanel->Get<CoinReward>())
    faults.emplace_back("coinRewardPanel has no CoinReward");
}
