#pragma once
// What the face scene shows over its person, besides the panels that all play scenes share: the
// balance, a button that skips a long step, and the offer of a reward for a video.
//
//   // Hidden again at the step's end.
//   UiManager::Instance->OfferSkip(SkipFor::Ad, {this, &Step::End});
//   UiManager::Instance->OfferReward({this, &EyeSwellRewardManager::Heal}, {this, &Step::End});
#include "engine/controls.h"
#include "services/sole_instance.h"

enum class SkipFor { Free, Ad };  // an ad must be ready, and is shown

class UiManager : public Sole<UiManager> {
 public:
  Ref<Text> coinBarText;
  Ref<Object> skipButton, skipBadge;  // the badge says that an ad comes with it
  Ref<Object> rewardADPanel;
  static void Describe(auto& d) {
    d.Field("coinBarText", &UiManager::coinBarText);
    d.Field("skipButton", &UiManager::skipButton);
    d.Field("skipBadge", &UiManager::skipBadge);
    d.Field("rewardADPanel", &UiManager::rewardADPanel);
    d.Operation("OnSkipPressed", &UiManager::OnSkipPressed);
    d.Operation("ShowRewardAD", &UiManager::ShowRewardAD);
    d.Operation("OnSkipButtonPressed", &UiManager::OnSkipButtonPressed);
  }

  void UpdateCoinBarText();
  // One at a time; every activity's end withdraws it.
  void OfferSkip(SkipFor what, Action skip);
  // The panel offers a video. `reward` follows it; `declined` when the player closes the panel.
  void OfferReward(Action reward, Action declined);
  void WithdrawOffers();

  // ---- buttons
  void OnSkipPressed();
  void ShowRewardAD();
  void OnSkipButtonPressed();  // of the reward panel

 private:
  void OnRewardUser();
  SkipFor skipFor = SkipFor::Free;
  Action skip, reward, declined;
};
