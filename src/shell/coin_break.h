#pragma once
// Coins in the middle of a level, and the interstitial that follows them. All play scenes use these
// two, with their own values; `common/coin-break` puts both into a scene.
//
//   CoinBreak::Live().Show({this, &Runner::EndActivity});   // goes on once the coins are collected
//   AdCountdown::Live().Start();   // 3, 2, 1, ad; nothing when there is no ad
#include "engine/control/controls.h"
#include "engine/sound/sound.h"
#include "engine/world/component.h"

// 3, 2, 1, and an interstitial. The level goes on meanwhile; the ad stops it when it comes.
class AdCountdown : public Component {
 public:
  Ref<Object> panel;
  Ref<Text> digit;
  float stepSeconds = 0.5f;
  bool reportsMissingAds = false;  // the event that an ad is asked for is sent also without any
  static void Describe(auto& d) {
    d.Field("panel", &AdCountdown::panel);
    d.Field("digit", &AdCountdown::digit);
    d.Field("stepSeconds", &AdCountdown::stepSeconds);
    d.Field("reportsMissingAds", &AdCountdown::reportsMissingAds);
    d.Operation("Start", &AdCountdown::Start);
  }
  AdCountdown();
  static AdCountdown& Live();  // the scene's; throws when it has none

  static bool AdIsReady();
  void Start();
  // At once, without counting; `next` comes half a second after the ad has closed, or has failed.
  void ShowNow(Action next);

 private:
  Routine CountDown();
  Routine ShowAd(Action next);
  bool isAdShown = false, isAdOver = false;  // what the ad has answered
};

// The panel with coins to collect.
class CoinBreak : public Component {
 public:
  int coins = 20;
  Ref<Object> panel;
  Ref<Text> rewardText, collectText;  // both show the coins
  std::string sign;                   // before the first
  Ref<Button> collectButton;
  Ref<Object> coinRewardPanel;  // with a CoinReward
  Ref<AudioSource> coinSound;
  // What follows the coins: the countdown beside the level that goes on, or the ad first.
  bool waitsForAd = false;
  static void Describe(auto& d) {
    d.Field("coins", &CoinBreak::coins);
    d.Field("panel", &CoinBreak::panel);
    d.Field("rewardText", &CoinBreak::rewardText);
    d.Field("sign", &CoinBreak::sign);
    d.Field("collectText", &CoinBreak::collectText);
    d.Field("collectButton", &CoinBreak::collectButton);
    d.Field("coinRewardPanel", &CoinBreak::coinRewardPanel);
    d.Field("coinSound", &CoinBreak::coinSound);
    d.Field("waitsForAd", &CoinBreak::waitsForAd);
    d.Operation("Collect", &CoinBreak::Collect);
  }
  CoinBreak();
  static CoinBreak& Live();  // the scene's; throws when it has none

  // A later call replaces what follows.
  void Show(Action next, bool withAd = true);
  void Collect();  // its button
  bool IsShown() const { return panel && panel->ActiveSelf(); }

 private:
  void CoinsHaveArrived();
  void GoOn();
  Action next;
  bool withAd = true;
};
