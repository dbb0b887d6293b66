// The ads manager: consent, the hand-over to the menu, which network shows what, the internet
// demand.
#include "services/admob_ads_provider.h"
#include "services/consent_manager.h"
#include "services/mrec_banner.h"
#include "services/rewarded_button.h"
#include "services_support.h"

namespace {

// The hand-over is judged by the scene's name: tests load Start first and ask whether MainMenu has
// followed.
struct AdsManagerTest : ServicesTest {
  void LoadStart() {
    world.LoadScene("Start");
    world.Step();
  }
  bool InMenu() const { return world.sceneName == "MainMenu"; }
};

TEST_F(AdsManagerTest, ALaterCopyRemovesItself) {
  MakeManager(Network::Admob);
  AdsManager& copy = Make<AdsManager>();
  // The check comes before any step, so the copy has to give up while it is being made. Instance
  // must still point to the first manager.
  EXPECT_FALSE(copy.Owner().Alive());
  EXPECT_EQ(AdsManager::Instance, ads);
}

TEST_F(AdsManagerTest, RemoteConfigurationChoosesNetworksByValidNumbersOnly) {
  // Banner and app-open begin with a value other than the rest, so a bad entry that reset them to
  // a default would show.
  MakeManager(Network::Admob, [](AdsManager& m) {
    m.bannerNetworkType = m.appOpenNetworkType = Network::Applovin;
  });
  // Only the "2" is taken. 3 is out of range, "two" is no number and -1 is negative, so those
  // three settings keep what they had.
  Announce({{"banner", "3"}, {"interstitial", "2"}, {"reward", "two"}, {"appOpen", "-1"}});
  EXPECT_EQ(ads->bannerNetworkType, Network::Applovin);
  EXPECT_EQ(ads->interstitialNetworkType, Network::Applovin);
  EXPECT_EQ(ads->rewardedNetworkType, Network::Admob);
  EXPECT_EQ(ads->appOpenNetworkType, Network::Applovin);
  // Zero is a valid number and means no network; it must not be mistaken for a missing value.
  Announce({{"reward", "0"}});
  EXPECT_EQ(ads->rewardedNetworkType, Network::None);
}

TEST_F(AdsManagerTest, EveryAnswerIsNoWithoutAnAccount) {
  Start(Network::Admob, [](AdsManager& m) { m.accountName = AdsManager::Account::None; });
  // Errors from the start are dropped, so the last check sees only what the questions themselves
  // log. The interstitial question says no silently, the reward question with a message.
  log.errors.clear();
  EXPECT_FALSE(ads->CheckInterstitialIsAvailable());
  EXPECT_TRUE(log.errors.empty());
  EXPECT_FALSE(ads->CheckRewardIsAvailable());
  EXPECT_EQ(log.errors, std::vector<std::string>{"No Account Selected!"});
}

// ---- the hand-over

TEST_F(AdsManagerTest, TheMenuComesAfterItsTimeAndOnceOnly) {
  LoadStart();
  Start(Network::Admob);
  for (int again = 0; again < 3; ++again) Announce();  // each failed fetch announces again
  // Repeated announcements must neither add a second provider nor, as the times below show, start
  // the wait anew: the menu comes between 8 and 10 seconds.
  EXPECT_EQ(ads->Owner().GetAll<AdMobAdsProvider>().size(), 1u);
  world.Run(8);
  EXPECT_FALSE(InMenu());
  world.Run(2);
  EXPECT_TRUE(InMenu());
  log.lines.clear();
  // A late call after the hand-over must be ignored, or the player would be thrown back to a fresh
  // menu.
  ads->OnLoadSceneOnAppOpenCloseOnStart();
  world.Run(10);
  EXPECT_FALSE(log.Has("Next Scene Loaded..."));
}

TEST_F(AdsManagerTest, TheColdStartsAdBringsTheMenuWhenItCloses) {
  for (const Network network : {Network::Admob, Network::Applovin}) {
    SCOPED_TRACE(int(network));
    LoadStart();
    Start(Network::None, [&](AdsManager& m) { m.appOpenNetworkType = network; });
    ASSERT_TRUE(Shown());
    world.Run(20);  // the game's clock stands still under it
    EXPECT_FALSE(InMenu());
    CloseAd();
    // No time runs between closing the ad and this check: the close itself brings the menu.
    EXPECT_TRUE(InMenu());
    world.Run(0.5);
    EXPECT_FALSE(Shown());
    world.Run(30);
    // Half a minute later the scene has still been loaded once only, so the timed hand-over has
    // not repeated what the ad's end did.
    EXPECT_EQ(std::count(log.lines.begin(), log.lines.end(), "Next Scene Loaded..."), 1);
    log.lines.clear();
    ads->Owner().Destroy();
    world.Step();
  }
}

TEST_F(AdsManagerTest, ASilentRemoteConfigurationDoesNotHoldTheGameUp) {
  LoadStart();
  // No announcement follows, so the manager must stop waiting by itself, which it does between 15
  // and 35 seconds.
  MakeManager(Network::Admob, [](AdsManager& m) { m.internetConnectivityState = true; });
  world.Run(15);
  EXPECT_FALSE(InMenu());
  world.Run(20);
  EXPECT_TRUE(InMenu());
}

// ---- consent

TEST_F(AdsManagerTest, ConsentIsAskedOnceAndStartsTheNetworks) {
  // Shared by both runs below, so that only the stored answer can make the difference between
  // them.
  const auto ask = [](AdsManager& m) {
    m.userConsent = AdsManager::UserConsent::ShowConsent;
    m.consentDialogue = "consent-dialog";
    m.internetConnectivityState = true;  // the hand-over waits for the answer
    m.privacyPolicyLink = "https://example.org/privacy";
  };
  LoadStart();
  Start(Network::Admob, ask);
  // The second announcement must not open a second dialog.
  Announce();
  const auto dialogs = world.FindEvery<ConsentManager>();
  ASSERT_EQ(dialogs.size(), 1u);
  ConsentManager& dialog = *dialogs.front();
  world.Run(30);
  EXPECT_FALSE(InMenu());
  EXPECT_FALSE(dialog.continueButton->interactable);

  Slider& slider = *dialog.Owner().GetBelow<Slider>();
  // The button follows the slider's own value and not the whole years: 0.5 switches it on although
  // the age would round down to 0, and 0 switches it off again. The last case leaves the slider at
  // 25, which the age check after the click expects.
  const struct {
    float value;
    const char* text;
    int age;
    bool on;
  } cases[] = {{0.5f, "0.5 Year(s) old", 0, true},
               {0, "0 Year(s) old", 0, false},
               {25, "25 Year(s) old", 25, true}};
  for (const auto& [value, text, age, on] : cases) {
    slider.SetValue(value);
    EXPECT_EQ(dialog.ageCounter->text, text);
    EXPECT_EQ(dialog.continueButton->interactable, on);
  }
  dialog.Owner().Find("panel/privacy")->Get<Button>()->Click();
  EXPECT_EQ(Phone::Live().opened, std::vector<std::string>{"https://example.org/privacy"});

  dialog.continueButton->Click();
  EXPECT_FALSE(dialog.Owner().Active());
  EXPECT_EQ(ads->GetUserCurrentAge(), 25);
  // The stored answer is what spares the player the question in the next run.
  EXPECT_EQ(world.preferences->Get("consent"), 1);
  world.Run(1);
  EXPECT_TRUE(ads->CheckInterstitialIsAvailable());
  world.Run(10);
  EXPECT_TRUE(InMenu());

  ads->Owner().Destroy();  // the next run
  world.Step();
  // The preferences live in the world, which stays, so the new manager finds the answer, shows no
  // dialog and has ads at once.
  Start(Network::Admob, ask);
  EXPECT_TRUE(world.FindEvery<ConsentManager>().empty());
  EXPECT_TRUE(ads->CheckInterstitialIsAvailable());
}

TEST_F(AdsManagerTest, WhoDoesNotAnswerPlaysWithoutAds) {
  LoadStart();
  Start(Network::Admob, [](AdsManager& m) {  // the hand-over is under way already
    m.userConsent = AdsManager::UserConsent::ShowConsent;
    m.consentDialogue = "consent-dialog";
  });
  // Without an answer the wait ends between 50 and 65 seconds. The dialog goes away and nothing is
  // stored as consent, so no ads are loaded.
  world.Run(50);
  EXPECT_FALSE(InMenu());
  world.Run(15);
  EXPECT_TRUE(InMenu());
  EXPECT_TRUE(world.FindEvery<ConsentManager>().empty());
  EXPECT_FALSE(ads->CheckInterstitialIsAvailable());
  EXPECT_EQ(world.preferences->Get("consent"), 0);
}

// ---- shows

TEST_F(AdsManagerTest, ARewardIsTheLastThingBeforeTheAdCloses) {
  for (const Network network : {Network::Admob, Network::Applovin}) {
    SCOPED_TRACE(int(network));
    Start(network);
    std::string reward;
    const auto take = [&](const std::string& text) { reward = text; };
    ASSERT_TRUE(ads->CheckRewardIsAvailable());
    ads->ShowRewardAd(take);
    // An ad can be shown once only, so it stops being available as soon as it is on the screen.
    EXPECT_FALSE(ads->CheckRewardIsAvailable());
    CloseAd();  // too early
    world.Run(1);
    EXPECT_EQ(reward, "");

    if (!ads->CheckRewardIsAvailable()) {  // the first network loads again later
      ads->Get<AdMobAdsProvider>()->LoadRewardedAD();
      world.Run(0.1);
    }
    ads->ShowRewardAd(take);
    // Just past the time that has to be watched. The reward is checked before the ad is closed,
    // which fixes the order of the two.
    world.Run(AdScreens::Live().secondsToWatch + 0.1);
    EXPECT_EQ(reward, network == Network::Admob ? "Rewarded Completed" : "Reward Received.");
    CloseAd();
    ads->Owner().Destroy();
    world.Step();
  }
}

TEST_F(AdsManagerTest, WithNoRewardedAdANoticeStandsForAMoment) {
  Start(Network::None, [](AdsManager& m) { m.noRewardAdPanel = "no-reward-notice"; });
  bool called = false;
  ads->ShowRewardAd([&](const std::string&) { called = true; });
  // The notice is a child of the manager's object and lasts about a second and a half: it is there
  // after 1.4 seconds and gone after 1.6. The reward callback must not run, since nothing was
  // watched.
  world.Run(1.4);
  EXPECT_EQ(ads->Owner().ChildCount(), 1);
  world.Run(0.2);
  EXPECT_EQ(ads->Owner().ChildCount(), 0);
  EXPECT_FALSE(called);
}

TEST_F(AdsManagerTest, ARewardedButtonUnlocksForGoodAndAsksForOneAdAPress) {
  Start(Network::Applovin);
  const auto make = [&]() -> RewardedButton& {
    Object& object = world.Create("item");
    // Switched off while it is put together, so that the button first wakes when its prefName is
    // set.
    object.SetActive(false);
    object.Add<Image>();
    object.Add<Button>();
    RewardedButton& made = object.Add<RewardedButton>();
    made.prefName = "crown";
    object.SetActive(true);
    return made;
  };
  RewardedButton& button = make();
  // Switching off and on must not attach the click handler again, or one press would ask for
  // several ads.
  for (int again = 0; again < 3; ++again) {
    button.Owner().SetActive(false);
    button.Owner().SetActive(true);
  }
  const int shown = b.rewarded.show.calls;
  button.Get<Button>()->Click();
  EXPECT_EQ(b.rewarded.show.calls, shown + 1);
  CloseAd();
  // An ad closed too early unlocks nothing, and the button can be pressed again.
  EXPECT_TRUE(button.Owner().Active());
  world.Run(0.1);
  button.Get<Button>()->Click();
  Shown()->WatchToTheEnd();
  world.Step();
  CloseAd();
  EXPECT_FALSE(button.Owner().Active());
  // A new button with the same prefName switches itself off, because the unlock was saved under
  // that name.
  EXPECT_FALSE(make().Owner().Active());
}

TEST_F(AdsManagerTest, AMediumRectangleIsThereWhileItsObjectIsOn) {
  Start(Network::None, [](AdsManager& m) { m.mRecAdUnitId = "rectangle"; });
  MRecBanner& banner = Make<MRecBanner>();
  const auto seen = [&] {
    world.Run(0.1);
    return b.rectangle.IsSeen("rectangle");
  };
  for (const bool on : {true, false, true}) {
    banner.Owner().SetActive(on);
    EXPECT_EQ(seen(), on);
  }
  // On, off, on gives two loads: the rectangle is loaded anew each time its object comes back.
  EXPECT_EQ(std::count(log.lines.begin(), log.lines.end(), "MRec Banner Loaded..."), 2);
}

// ---- internet

struct Internet : AdsManagerTest {
  Phone& phone = Phone::Live();
  Object* panel = nullptr;

  void SetUp() override {
    LoadStart();
    Start(Network::None,
          [](AdsManager& m) { m.internetConnectivityPanelPrefab = "internet-panel"; });
    world.Run(10);
    ASSERT_TRUE(InMenu());
    panel = world.FindNamed("InternetPanel");
    ASSERT_TRUE(panel);
    ads->internetConnectivityState = true;
  }
  // Takes the connection away and gives the manager 2.1 seconds to notice.
  void Lose() {
    phone.reachability = Reachability::None;
    world.Run(2.1);
  }
  void TryAgain() { panel->GetBelow<Button>()->Click(); }
};

TEST_F(Internet, LosingItStopsTheGameUntilTryAgainFindsIt) {
  world.Run(5);
  EXPECT_FALSE(panel->Active());
  Lose();
  EXPECT_TRUE(panel->Active());
  EXPECT_EQ(world.timeScale, 0);
  // The line that says there is still no connection appears only after a failed press, not with
  // the panel.
  EXPECT_FALSE(panel->Find("still-none")->Active());
  TryAgain();
  EXPECT_TRUE(panel->Active());
  EXPECT_TRUE(panel->Find("still-none")->Active()) << "the press is answered";
  phone.reachability = Reachability::MobileData;
  world.Run(5);
  EXPECT_TRUE(panel->Active());  // only the player's press goes on
  TryAgain();
  EXPECT_FALSE(panel->Active());
  EXPECT_EQ(world.timeScale, 1);
  // The second loss shows that the watch goes on after a successful press.
  Lose();
  EXPECT_TRUE(panel->Active());
}

TEST_F(Internet, AGameThatStoodStillBeforeStandsStillAfter) {
  world.timeScale = 0;
  Lose();
  phone.reachability = Reachability::LocalNetwork;
  TryAgain();
  EXPECT_FALSE(panel->Active());
  // The panel has to give back the time scale it found and not simply set 1, or a paused game
  // would start to run.
  EXPECT_EQ(world.timeScale, 0);
}

TEST_F(Internet, ADemandThatWasDroppedHoldsNobodyUp) {
  Lose();
  Announce({{"internetConnectivity", "false"}});
  // The phone is still offline here. The press succeeds only because the demand was withdrawn
  // while the panel was open.
  TryAgain();
  EXPECT_FALSE(panel->Active());
  EXPECT_EQ(world.timeScale, 1);
}

}  // namespace
