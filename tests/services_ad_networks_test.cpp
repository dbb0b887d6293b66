// How the two networks' providers load, retry and keep the app-open gate.
#include "services/admob_ads_provider.h"
#include "services/admob_mediation_ads_provider.h"
#include "services/max_ads_provider.h"
#include "services_support.h"

namespace {

using Names = std::vector<std::string>;

// The manager in ads has the providers as components on its own object; FirstProvider may be used
// only when Start has made the AdMob one.
struct AdNetworks : ServicesTest {
  AdMobAdsProvider& FirstProvider() { return *ads->Get<AdMobAdsProvider>(); }
};

TEST_F(AdNetworks, FailedLoadsGoThroughTheIdentifiersAndStopAtTheEnd) {
  // Each load takes the next reply from the queue, and once the queue is empty loads succeed. In
  // the first case the third identifier therefore brings an ad; in the second all three fail.
  const struct {
    std::deque<Reply> replies;
    Names asked;
    bool ready;
  } cases[] = {
      {{Reply::Fail, Reply::Nothing}, {"one", "two", "three"}, true},
      {{Reply::Fail, Reply::Fail, Reply::Fail}, {"one", "two", "three"}, false},
  };
  for (const auto& [replies, asked, ready] : cases) {
    a.interstitial.asked.clear();
    a.interstitial.load.next = replies;
    Start(Network::Admob, [](AdsManager& m) { m.admobInterstitialID = {"one", "two", "three"}; });
    world.Run(10);
    EXPECT_EQ(a.interstitial.asked, asked);
    EXPECT_EQ(ads->CheckInterstitialIsAvailable(), ready);
    FirstProvider().LoadInterstitialAD();  // begins with the first again, or is content
    EXPECT_EQ(a.interstitial.asked.size(), ready ? 3u : 4u);
    EXPECT_EQ(a.interstitial.asked.back(), ready ? "three" : "one");
    // Only one manager may live at a time and a later one removes itself, so the old one has to be
    // gone before the next round starts.
    ads->Owner().Destroy();
    world.Step();
  }
}

TEST_F(AdNetworks, AppOpenIdentifiersTakeTurns) {
  Start(Network::None, [](AdsManager& m) {
    m.appOpenNetworkType = Network::Admob;
    m.admobAppOpenID = {"one", "two"};
  });
  CloseAd();  // the cold start's; the next is loaded
  world.Run(2);
  // The cold start's ad used the first identifier; closing it loads the next ad with the second.
  EXPECT_EQ(a.appOpen.asked, (Names{"one", "two"}));
  EXPECT_FALSE(Shown());  // also when it comes before the hand-over
}

TEST_F(AdNetworks, ConsentFaultsDelayTheStartAndARefusalPreventsIt) {
  a.consentInfo.next = {Reply::Fail};
  Start(Network::Admob);
  EXPECT_FALSE(FirstProvider().CheckADsInitialized());
  // One failed consent request is tried again within three seconds, and only then does the
  // provider count as initialized.
  world.Run(3);
  EXPECT_TRUE(FirstProvider().CheckADsInitialized());
  ads->Owner().Destroy();
  world.Step();
  // Here the consent request itself goes through, but its answer forbids ads, so waiting ten
  // seconds changes nothing.
  a.mayRequestAds = false;
  Start(Network::Admob);
  world.Run(10);
  EXPECT_FALSE(FirstProvider().CheckADsInitialized());
}

TEST_F(AdNetworks, RetriesWaitLongerAndLonger) {
  b.interstitial.load.next.assign(8, Reply::Fail);
  Start(Network::Applovin);
  std::vector<double> waits;
  double last = world.now;
  // The loop has no step of its own: each round runs until the number of load calls grows and
  // notes the time since the last one. The limit of 70 seconds lies just above the longest wait
  // expected.
  for (int calls = b.interstitial.load.calls; waits.size() < 8;) {
    ASSERT_TRUE(world.Run(70, [&] { return b.interstitial.load.calls > calls; }));
    calls = b.interstitial.load.calls;
    waits.push_back(world.now - last);
    last = world.now;
  }
  // The wait doubles from 2 seconds and stays at 64. The eight failures are the first load and
  // seven retries; the eighth retry succeeds, which the check after the loop relies on.
  const double expected[] = {2, 4, 8, 16, 32, 64, 64, 64};
  for (int i = 0; i < 8; ++i) EXPECT_NEAR(waits[i], expected[i], 0.3) << i;
  world.Run(0.1);
  EXPECT_TRUE(ads->CheckInterstitialIsAvailable());
}

// Under an interstitial the game stands still; its end brings the game to the foreground, but no
// app-open ad: the gate opens a second later. A real return to the foreground then shows one.
TEST_F(AdNetworks, AnInterstitialIsNotFollowedByAnAppOpenAd) {
  for (const Network network : {Network::Admob, Network::Applovin}) {
    SCOPED_TRACE(int(network));
    Start(network, [&](AdsManager& m) {
      m.appOpenNetworkType = network;
      // Without the splash scene switch this test is about the gate alone.
      m.splashSceneSwitch = AdsManager::SplashSceneSwitcher::Disable;
    });
    CloseAd();  // the cold start's
    // Gives the providers time to load the next ads after the cold start's has closed.
    world.Run(2);
    std::string told;
    ads->ShowInterstitial([&](const std::string& text) { told = text; });
    const double now = world.now;
    world.Run(10);
    // Ten seconds pass for the phone but none for the game, as its clock stops under the ad.
    EXPECT_EQ(world.now, now);
    CloseAd();
    EXPECT_EQ(told, "Interstitial Shown");
    EXPECT_FALSE(Shown());
    // The two runs bracket the one second: after 0.8 the gate is still shut, after 1.2 it is open.
    world.Run(0.8);
    EXPECT_FALSE(ads->isReadyToShowAppOpen);
    world.Run(0.4);
    EXPECT_TRUE(ads->isReadyToShowAppOpen);
    EXPECT_TRUE(ads->CheckInterstitialIsAvailable());  // loaded again
    Phone::Live().onForeground();
    ASSERT_TRUE(Shown());
    CloseAd();
    ads->Owner().Destroy();
    world.Step();
  }
}

TEST_F(AdNetworks, AnInterstitialThatDoesNotOpenTellsSo) {
  Start(Network::Admob);
  std::string done, failed;
  // Only this one show fails. The last callback must get the message and the first must stay
  // silent, so a caller never takes a failure for a finished ad.
  a.interstitial.show.next = {Reply::Fail};
  ads->ShowInterstitial([&](const std::string& text) { done = text; }, {},
                        [&](const std::string& text) { failed = text; });
  world.Run(0.1);
  EXPECT_FALSE(Shown());
  EXPECT_EQ(done, "");
  EXPECT_EQ(failed, "Interstitial Failed To Show");
}

TEST_F(AdNetworks, BannersComeByThemselvesOrOnRequest) {
  using State = AdsManager::BannerInitState;
  // Lets the world run a moment so that new and removed cards take effect, then counts the active
  // ones. A hidden banner may still exist but counts as none.
  const auto seen = [&] {
    world.Run(0.2);
    int count = 0;
    for (AdCard* card : world.FindEvery<AdCard>()) count += card->Owner().Active();
    return count;
  };
  const struct {
    Network network;
    State state;
    int atFirst;
  } cases[] = {
      {Network::Admob, State::AutoInitialize, 1},
      {Network::Admob, State::ManualInitialize, 0},
      {Network::Admob, State::Disable, 0},
      {Network::Applovin, State::AutoInitialize, 1},
      {Network::Applovin, State::ManualInitialize, 0},
      {Network::Applovin, State::Disable, 0},
  };
  for (const auto& [network, state, atFirst] : cases) {
    SCOPED_TRACE(std::to_string(int(network)) + " " + std::to_string(int(state)));
    Start(Network::None, [&](AdsManager& m) {
      m.bannerNetworkType = network;
      m.bannerInitState = state;
    });
    world.Run(10);  // to the menu
    EXPECT_EQ(seen(), atFirst);
    ads->ShowBanner();
    world.Run(0.1);
    // A second request while a banner is there must not add another.
    ads->ShowBanner();
    // One banner is expected in each state, Disable included: the state decides only what appears
    // at the start, not what a request may show.
    EXPECT_EQ(seen(), 1);
    ads->HideBanner();
    EXPECT_EQ(seen(), 0);
    // The banner was hidden just before, so the toggle has to show it.
    ads->ShowHideBanner();
    EXPECT_EQ(seen(), 1);
    ads->DestroyBanner();
    EXPECT_EQ(seen(), 0);
    ads->Owner().Destroy();
    world.Step();
  }
}

TEST(AdmobMediationAdsProviderTest, DoesNothingButSayThatItIsNotWritten) {
  AdmobMediationAdsProvider provider;
  // Needs no world or manager: the call throws at once, so choosing this provider cannot pass
  // unnoticed.
  EXPECT_THROW(provider.Initialize(), std::logic_error);
}

}  // namespace
