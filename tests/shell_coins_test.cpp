// Coins: the purse, the flights, the break in the middle of a level with the ad after it.
#include <gmock/gmock.h>

#include "shell/ad_not_avaliable.h"
#include "shell/coin_break.h"
#include "shell/coin_reward.h"
#include "shell/coins_manager.h"
#include "shell/reward_coin_manager.h"
#include "shell_support.h"
#include "simulated/analytics_service.h"

namespace {

using testing::ElementsAre;

struct CoinsTest : ShellTest {
  TestLevel& level = world.Create("level").Add<TestLevel>();
  int done = 0;
  // The action refers to the fixture, so one counter adds up the calls over a whole test.
  Action Count() {
    return [this] { ++done; };
  }
  template <class T>
  T& Child(Object& parent, const char* name, bool on = true) {
    Object& child = world.Create(name, &parent);
    child.SetActive(on);
    return child.Add<T>();
  }
};

TEST_F(CoinsTest, APurchaseNeedsThePriceAndNoMore) {
  Object& notice = world.Create("notice");
  notice.SetActive(false);
  Make<AdNotAvaliable>([&](AdNotAvaliable& panels) { panels.notEnoughCoin = &notice; });
  CoinsManager::AddCoins(50);
  EXPECT_EQ(level.coinsShown, 50);
  // One coin short: the notice appears, the purse stays at 50 and the action is not called. The
  // exact price of 50 passes below and leaves 0.
  CoinsManager::SubtractCoins(51, Count());
  EXPECT_TRUE(notice.Active());
  EXPECT_TRUE(log.Has("Not Enough Coins"));
  EXPECT_EQ(CoinsManager::GetCoins(), 50);
  EXPECT_EQ(done, 0);
  CoinsManager::SubtractCoins(50, Count());
  EXPECT_EQ(CoinsManager::GetCoins(), 0);
  EXPECT_EQ(done, 1);
}

TEST_F(CoinsTest, ABoughtItemStaysBought) {
  // Used for two items, which thus share the name under which the purchase is stored.
  const auto lock = [](RewardCoinManager& item) {
    item.amount = 30;
    item.prefName = "hat";
  };
  CoinsManager::AddCoins(40);
  RewardCoinManager& item = Make<RewardCoinManager>(lock);
  item.PurchaseItem();
  EXPECT_FALSE(item.Owner().Active());
  EXPECT_EQ(level.coinsShown, 10);
  // The second item finds the purchase under "hat" and switches itself off as soon as it wakes.
  EXPECT_FALSE(Make<RewardCoinManager>(lock).Owner().Active());
}

TEST_F(CoinsTest, WonCoinsCountUpToAllOfThemAndAreDoneAfterTwoSecondsEachTime) {
  Text& label = world.Create("bar").Add<Text>();
  CoinReward& reward = Make<CoinReward>([&](CoinReward& r) {
    r.maxCoins = 0;
    r.coinsText = &label;
  });
  // Both labels start at 100. After 0.95 seconds they are still short of the sum, after 1.65 they
  // have reached it, whatever the number of coins.
  const struct {
    int coins;
    const char *soon, *atLast;
  } cases[] = {{10, "109", "110"}, {100, "159", "200"}};
  for (int showing = 1; showing <= 2; ++showing) {
    const auto& [coins, soon, atLast] = cases[showing - 1];
    // Each showing begins with being switched on, so the panel is switched off first and its
    // amount set in between.
    reward.Owner().SetActive(false);
    // The purse already holds the new coins, so the label starts at the purse less the amount: 110
    // - 10 = 100, and 200 - 100 = 100.
    kept.Set("Coins", 100 + coins);  // they are paid
    reward.coinAddAmount = coins;
    reward.Owner().SetActive(true);
    EXPECT_EQ(label.text, "100") << "never all of them at once";
    reward.OnComplete = Count();
    world.Run(0.95);
    EXPECT_EQ(label.text, soon);
    world.Run(0.7);
    EXPECT_EQ(label.text, atLast);
    world.Run(0.3);
    // After 1.95 seconds the action is still due, after 2.05 it has run. The second showing must
    // take just as long as the first.
    EXPECT_EQ(done, showing - 1);
    world.Run(0.1);
    EXPECT_EQ(done, showing);
    EXPECT_FALSE(reward.Owner().Active());
  }
}

TEST_F(CoinsTest, SpentCoinsEndWithTheLastOneAndBothLabelsRight) {
  // The purse is already at 60, so the balance counts down from 60 + 40 = 100 while the price
  // counts up from 0 to 40. Half of the 40 coins have moved after 0.51 seconds, which gives 80 and
  // 20.
  kept.Set("Coins", 60);  // 40 have been paid
  Text& balance = world.Create("bar").Add<Text>();
  Text& price = world.Create("item").Add<Text>();
  CoinRemoveReward& spent = Make<CoinRemoveReward>([&](CoinRemoveReward& r) {
    r.coinRemoveAmount = 40;
    r.coinsText = &balance;
    r.selectionCoinText = &price;
    r.startPosition = &balance.Owner();
    r.target = &price.Owner();
    r.animatedCoinPrefab = "plate-button";
  });
  spent.OnComplete = Count();
  world.Run(0.51);
  EXPECT_EQ(balance.text, "80");
  EXPECT_EQ(price.text, "20");
  world.Run(0.87);
  // The panel stays for the last flight, until between 1.38 and 1.48 seconds.
  EXPECT_TRUE(spent.Owner().Active());
  world.Run(0.1);
  EXPECT_EQ(done, 1);
  EXPECT_EQ(balance.text, "60");
  EXPECT_EQ(price.text, "40");
  world.Run(0.1);
  EXPECT_EQ(spent.Owner().ChildCount(), 0);  // no coin is left behind
}

// Builds the break by hand, with its panels switched off and no ads manager. A test that wants ads
// calls Ready or Start, so without them the break finds no ad.
struct CoinBreakTest : CoinsTest {
  Object& top = world.Create("break");
  AdCountdown& countdown = top.Add<AdCountdown>();
  CoinBreak& coinBreak = top.Add<CoinBreak>();
  CoinBreakTest() {
    kept.Set("LevelIndex", 7);
    countdown.digit = &Child<Text>(top, "countdown", false);
    // The digit is its own panel, and so is the collect button below, which saves separate
    // objects.
    countdown.panel = &countdown.digit->Owner();
    coinBreak.collectButton = &Child<Button>(top, "panel", false);
    coinBreak.panel = &coinBreak.collectButton->Owner();
    coinBreak.rewardText = &Child<Text>(*coinBreak.panel, "reward");
    coinBreak.collectText = &Child<Text>(*coinBreak.panel, "collect");
    CoinReward& flight = Child<CoinReward>(top, "flight", false);
    flight.maxCoins = 0;
    coinBreak.coinRewardPanel = &flight.Owner();
  }
  void Ready() { Start(Network::Admob); }
  static int Reported() { return UiManager_MainMenu::InterstitialCount(); }  // ads as shown
};

TEST_F(CoinBreakTest, WithoutAnAdPaysAndGoesOn) {
  coinBreak.sign = "+";
  coinBreak.Show(Count());
  EXPECT_EQ(coinBreak.rewardText->text, "+20");
  coinBreak.Collect();
  // Locked while the coins fly, so that a second press cannot collect again. It is released for
  // the next break.
  EXPECT_FALSE(coinBreak.collectButton->interactable);
  world.Run(2.1);
  EXPECT_EQ(done, 1);
  EXPECT_EQ(CoinsManager::GetCoins(), 20);
  EXPECT_FALSE(coinBreak.IsShown());
  EXPECT_TRUE(coinBreak.collectButton->interactable);
  EXPECT_FALSE(countdown.panel->Active());
}

TEST_F(CoinBreakTest, CountsDownBesideTheLevelThatGoesOn) {
  Ready();
  coinBreak.Show(Count());
  coinBreak.Collect();
  world.Run(2.1);
  EXPECT_EQ(done, 1);
  // The level goes on when the flight ends, and the countdown begins then. It takes half a second
  // a digit, so the ad opens 1.5 seconds later.
  EXPECT_EQ(countdown.digit->text, "3");
  world.Run(0.5);
  EXPECT_EQ(countdown.digit->text, "2");
  // A start while it is running changes nothing: the digit stays at 2 and does not go back to 3.
  countdown.Start();
  EXPECT_EQ(countdown.digit->text, "2");
  world.Run(0.5);
  EXPECT_EQ(countdown.digit->text, "1");
  EXPECT_FALSE(Shown());
  world.Run(0.5);
  EXPECT_TRUE(Shown());
  EXPECT_FALSE(countdown.panel->ActiveSelf());
  // An ad is counted some time after it was closed, not when it opens.
  EXPECT_EQ(Reported(), 0);
  CloseAd();
  world.Run(0.6);
  EXPECT_EQ(Reported(), 1);
}

TEST_F(CoinBreakTest, PaysBeforeTheAdThatItMayWaitFor) {
  coinBreak.waitsForAd = true;
  Ready();
  coinBreak.Show(Count());
  coinBreak.Collect();
  // Just past the two seconds of the flight: when the level waits for the ad, there is no
  // countdown before it.
  world.Run(2.2);
  ASSERT_TRUE(Shown());
  EXPECT_EQ(CoinsManager::GetCoins(), 20);  // the player may leave here
  EXPECT_EQ(done, 0);
  CloseAd();
  world.Run(0.4);
  EXPECT_EQ(done, 0);
  // The action follows between 0.4 and 0.7 seconds after the ad was closed.
  world.Run(0.3);
  EXPECT_EQ(done, 1);
}

TEST_F(CoinBreakTest, MayPayWithoutAnAd) {
  Ready();
  for (const bool waitsForAd : {false, true}) {
    coinBreak.waitsForAd = waitsForAd;
    coinBreak.Show(Count(), false);
    coinBreak.Collect();
    // Outlasts the flight and the countdown, 2 + 1.5 seconds, so an ad would have shown by now.
    world.Run(5);
    EXPECT_EQ(done, waitsForAd ? 2 : 1);
    EXPECT_FALSE(Shown());
  }
}

TEST_F(CoinBreakTest, GoesOnWhenTheAdNeverOpens) {
  Start(Network::Applovin, [](AdsManager& m) {
    m.interstitialAdUnitId = "unit";
    m.splashSceneSwitch = AdsManager::SplashSceneSwitcher::Disable;
  });
  for (const bool waitsForAd : {true, false}) {
    coinBreak.waitsForAd = waitsForAd;
    b.interstitial.show.next = {Reply::Fail};  // that network tells nobody
    coinBreak.Show(Count());
    coinBreak.Collect();
    // The failed show brings no callback, so the break has to stop waiting by itself. Either way
    // the action runs once a round, and no ad is counted.
    world.Run(7);
    EXPECT_EQ(done, waitsForAd ? 1 : 2);
    EXPECT_EQ(Reported(), 0);
  }
}

TEST_F(CoinBreakTest, WhatFollowsMayShowTheSamePanelsAgain) {
  // The action shows the break again from within its own end. The break must therefore be done
  // with its panels before it calls the action, or it would hide the new showing. Two collections
  // of 20 make the 40 coins.
  coinBreak.Show([this] { coinBreak.Show(Count()); });
  coinBreak.Collect();
  world.Run(2.1);
  EXPECT_TRUE(coinBreak.IsShown());
  coinBreak.Collect();
  world.Run(2.1);
  EXPECT_EQ(done, 1);
  EXPECT_EQ(CoinsManager::GetCoins(), 40);
}

}  // namespace
