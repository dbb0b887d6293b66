#pragma once
// Panels in which coins fly. Showing one starts it; it hides itself at the end.
//
//   panel->SetActive(true);
//   panel->Get<CoinReward>()->OnComplete = {this, &Runner::GoOn};   // right after showing it
#include <string>
#include <vector>

#include "engine/control/controls.h"
#include "engine/motion/tween.h"
#include "engine/world/component.h"

// What both kinds of flight have in common.
class CoinFlight : public Component {
 public:
  std::string animatedCoinPrefab;     // template of one coin
  Ref<Object> startPosition, target;  // from where to where
  int maxCoins = 10;
  Ease easeType = Ease::InQuad;
  Ref<Text> coinsText;  // the balance in the coin bar
  Action OnComplete;    // runs once, when the panel has gone
  static void Describe(auto& d) {
    d.Field("animatedCoinPrefab", &CoinFlight::animatedCoinPrefab);
    d.Field("startPosition", &CoinFlight::startPosition);
    d.Field("target", &CoinFlight::target);
    d.Field("maxCoins", &CoinFlight::maxCoins);
    d.Field("easeType", &CoinFlight::easeType);
    d.Field("coinsText", &CoinFlight::coinsText);
    d.Operation("EndAnimation", &CoinFlight::EndAnimation);
  }
  void EndAnimation();

 protected:
  void EndAfter(float seconds);
  void FlyCoin(float aside, float delay, float seconds);
};

// Coins won: they fly to the coin bar while its number grows.
class CoinReward : public CoinFlight {
 public:
  float minAnimDuration = 0.7f, maxAnimDuration = 1.4f;  // of one flight
  float spread = 0;                                      // how far to the sides coins begin
  int coinAddAmount = 0;  // how far the number grows; they are paid already
  static void Describe(auto& d) {
    CoinFlight::Describe(d);
    d.Field("minAnimDuration", &CoinReward::minAnimDuration);
    d.Field("maxAnimDuration", &CoinReward::maxAnimDuration);
    d.Field("spread", &CoinReward::spread);
    d.Field("coinAddAmount", &CoinReward::coinAddAmount);
  }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowCount(float count);
  Tween counting;
};

// Coins spent: they fly from the coin bar to what was bought, one after the other.
class CoinRemoveReward : public CoinFlight {
 public:
  float duration = 0.5f;        // of one flight
  float delayAddition = 0.1f;   // between two coins
  Ref<Text> selectionCoinText;  // counts up to the price
  int coinRemoveAmount = 0;     // the price; it has been paid already
  static void Describe(auto& d) {
    CoinFlight::Describe(d);
    d.Field("duration", &CoinRemoveReward::duration);
    d.Field("delayAddition", &CoinRemoveReward::delayAddition);
    d.Field("selectionCoinText", &CoinRemoveReward::selectionCoinText);
    d.Field("coinRemoveAmount", &CoinRemoveReward::coinRemoveAmount);
  }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowCount(float count);
  Tween counting;
};
