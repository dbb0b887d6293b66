#pragma once
// The panel at the end of a level: a slider wipes between the pictures of before and after, and the
// coins are collected, or twice as many for a video.
#include "engine/control/controls.h"
#include "engine/sound/sound.h"
#include "engine/world/component.h"
#include "shell/video_offer.h"

class FinalScreen : public Component {
 public:
  Ref<Image> afterImage;
  Ref<Image> beforeImage;  // where it does not show; it must not shine through the other
  int coins = 0;           // 0 to 100
  Ref<Text> collectCoinText;
  Ref<Object> coinRewardPanel;  // with a CoinReward
  Ref<Button> collectButton, claim2xButton;
  Gift twice;  // what the video is offered for
  Ref<AudioSource> addCoins;
  Event<> nextButton;  // the coins are paid
  static void Describe(auto& d) {
    d.Field("afterImage", &FinalScreen::afterImage);
    d.Field("beforeImage", &FinalScreen::beforeImage);
    d.Field("coins", &FinalScreen::coins);
    d.Field("collectCoinText", &FinalScreen::collectCoinText);
    d.Field("coinRewardPanel", &FinalScreen::coinRewardPanel);
    d.Field("collectButton", &FinalScreen::collectButton);
    d.Field("claim2xButton", &FinalScreen::claim2xButton);
    d.Field("twice", &FinalScreen::twice);
    d.Field("addCoins", &FinalScreen::addCoins);
    d.Field("nextButton", &FinalScreen::nextButton);
    d.Operation("OnFinalScreenSliderValueChanged", &FinalScreen::OnFinalScreenSliderValueChanged);
    d.Operation("OnPressingCollectButton", &FinalScreen::OnPressingCollectButton);
    d.Operation("OnPressingClaim2xButton", &FinalScreen::OnPressingClaim2xButton);
  }

  void OnFinalScreenSliderValueChanged(float value);
  void OnPressingCollectButton();
  void OnPressingClaim2xButton();
  void OpenCoinRewardPanel(Action onComplete);
  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 private:
  void Pay(int amount);
  void CoinsHaveArrived();
  void LetPress(bool on);
  bool paying = false;  // the coins are flying; further presses are late
};
