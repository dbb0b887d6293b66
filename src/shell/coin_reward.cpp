/*
 * Flies coins between two places while a number counts, then hides the panel and runs OnComplete.
 * Enabling a panel creates the coins, starts the count and sets the timer for the end; disabling
 * it stops the count. The balance has been changed beforehand, so the labels begin near the old
 * balance and work towards the current one.
 */
#include "shell/coin_reward.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "shell/coins_manager.h"

namespace {
constexpr float kRewardSeconds = 2;
constexpr float kSecondsEach = 0.1f;  // of the growing number,
constexpr float kCounted = 1.6f;      // which has grown by then, however much it is
}  // namespace

void CoinFlight::EndAfter(float seconds) {
  // Drops a timer left from an earlier showing, which would otherwise close the panel too soon.
  CancelCalls("EndAnimation");
  CallLater("EndAnimation", seconds);
}

void CoinFlight::EndAnimation() {
  Log("End Animation");
  // The panel goes first: what follows may show it again.
  const Action next = std::exchange(OnComplete, {});
  Owner().SetActive(false);
  next();
}

void CoinFlight::FlyCoin(float aside, float delay, float seconds) {
  Ref<Object> coin = World::Live().Instantiate(animatedCoinPrefab, &Owner());
  // Without a coin there is just no flight; the timer still ends the panel.
  if (!coin) return;
  coin->SetWorldPosition(startPosition->WorldPosition() + vec3(aside, 0, 0));
  MoveWorld(*coin, target->WorldPosition(), seconds)
      .Easing(easeType)
      .After(delay)
      .Then(this, [coin] { coin->Destroy(); });
}

void CoinReward::OnEnable() {
  World& world = World::Live();
  for (int i = 0; i < maxCoins; ++i) {
    FlyCoin(world.Random(-spread, spread), 0, world.Random(minAnimDuration, maxAnimDuration));
  }
  ShowCount(0);
  // 5 coins count for 0.5 seconds; 20 would need 2 but are held to 1.6, so the number is complete
  // before the panel goes at 2.
  const float seconds = std::min(float(coinAddAmount) * kSecondsEach, kCounted);
  counting = Value(*this, 0, float(coinAddAmount), seconds, {this, &CoinReward::ShowCount})
                 .Easing(Ease::Linear);
  EndAfter(kRewardSeconds);
}

void CoinReward::ShowCount(float count) {
  // After winning 20 with a balance now of 120, it runs from 100 to 120.
  if (coinsText) coinsText->SetNumber(CoinsManager::GetCoins() - coinAddAmount + int(count));
}

void CoinReward::OnDisable() { counting.Stop(); }

void CoinRemoveReward::OnEnable() {
  for (int i = 0; i < maxCoins; ++i) FlyCoin(0, float(i) * delayAddition, duration);
  counting = Value(*this, 0, float(coinRemoveAmount), float(maxCoins) * delayAddition,
                   {this, &CoinRemoveReward::ShowCount})
                 .Easing(Ease::Linear);
  // The last coin sets the end: by default it leaves after 9 * 0.1 seconds and flies 0.5, which
  // makes 1.4. The max keeps the delay from going negative without coins.
  EndAfter(float(std::max(0, maxCoins - 1)) * delayAddition + duration);
}

void CoinRemoveReward::ShowCount(float count) {
  if (count < 1) return;
  // After paying 20 with 80 left, it runs from 99 down to 80.
  if (coinsText) coinsText->SetNumber(CoinsManager::GetCoins() + coinRemoveAmount - int(count));
  if (selectionCoinText) selectionCoinText->SetNumber(int(count));
}

void CoinRemoveReward::OnDisable() { counting.Stop(true); }
