// What every play scene carries: settings, offers for a video, locks, the finish panel. Played by
// finger in a scene of one runner and the shared panels.
#include <gmock/gmock.h>

#include "finger.h"
#include "services/analytics_manager.h"
#include "shell/ad_not_avaliable.h"
#include "shell/final_screen.h"
#include "shell/item_lock_status.h"
#include "shell/nail_step_lock.h"
#include "shell/reward_panel_controller.h"
#include "shell/setting_panel.h"
#include "shell/vibration_manager.h"
#include "shell_support.h"
#include "simulated/analytics_service.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Stands in for a level's runner and notes which of its operations the panels call, and in which
// order. Describe gives them the names by which the scene below reaches them, such as
// /Driver.Home.
struct PanelsRunner : TestLevel {
  std::vector<std::string> pressed;
  static void Describe(auto& d) {
    d.Operation("Home", &PanelsRunner::Home);
    d.Operation("Next", &PanelsRunner::Next);
    d.Operation("Replay", &PanelsRunner::Replay);
  }
  void Home() { pressed.push_back("home"); }
  void Next() { pressed.push_back("next"); }
  void Replay() { pressed.push_back("replay"); }
};

// A template for the scene: OpenLevel replaces FINISH with attributes for the shared panels and
// THINGS with further objects. Both words are six letters long, which is the length it cuts out.
constexpr const char* kScene = R"(<scene layers="Back Default Tools Effects Hints">
  <object name="Camera"><Camera main="true" size="10"/></object>
  <object name="Driver"><PanelsRunner/></object>
  <include file="common/play" home="/Driver.Home" next="/Driver.Next" replay="/Driver.Replay" FINISH/>
  THINGS
</scene>)";

struct PanelsTest : ShellTest {
  Finger finger{world};
  Phone& phone = Phone::Live();
  std::vector<std::string>& sent = AnalyticsService::Live().sent;

  // Has to happen before a scene that names the runner is opened.
  PanelsTest() { Register<PanelsRunner>(); }

  void OpenLevel(const std::string& finish = "", const std::string& things = "") {
    std::string scene = kScene;
    scene.replace(scene.find("FINISH"), 6, finish);
    scene.replace(scene.find("THINGS"), 6, things);
    // Each call writes the file anew, so a test can open the level several times with different
    // contents. Preferences are kept between the calls.
    folder.Write("scenes/Foot_Asmr.xml", scene);
    kept.Set("LevelIndex", 7);
    Open("Foot_Asmr");
    world.Step();
  }
  // Rewarded ads are ready, events are recorded.
  void StartAds() {
    Make<AnalyticsManager>([](AnalyticsManager& m) {
      m.analyticsEnvironment = AnalyticsManager::AnalyticsEnvironment::Release;
      // The level is opened after this, and the manager has to outlive that change of scenes to go
      // on recording.
      m.Owner().KeepAcrossScenes();
    });
    Start(Network::Applovin,
          [](AdsManager& m) { m.splashSceneSwitch = AdsManager::SplashSceneSwitcher::Disable; });
    world.Run(1);
  }
  void WatchAd() {
    ASSERT_TRUE(Shown());
    // The video has to be watched to its end before it is closed, for the reward depends on it.
    Shown()->WatchToTheEnd();
    CloseAd();
  }
  PanelsRunner& Runner() { return *world.FindAny<PanelsRunner>(); }
  // The path has to exist, since the result of Find is not checked.
  Object& At(const char* path) { return *world.Find(path); }
  const std::string& Look(const char* path) { return At(path).Get<Image>()->picture->name; }
};

// ---- settings

TEST_F(PanelsTest, TheSettingsSwitchSoundsMusicAndVibration) {
  OpenLevel();
  finger.Tap("Buttons/settings");
  EXPECT_TRUE(SettingPanel::settingPanelOpen());
  finger.Hold(0.5f);
  for (const char* line : {"sound", "music"}) {
    const std::string path = "/Settings/panel/card/" + std::string(line) + "/switch";
    // The comparison with a std::string compares the text. Two plain literals would be compared by
    // address.
    const char* group = line == std::string("sound") ? "GameSound" : "GameMusic";
    finger.Tap(path);
    // Off is a group volume of -80 and on is 0, not a muted flag.
    EXPECT_EQ(world.sounds->GroupVolume(group), -80);
    EXPECT_EQ(Look(path.c_str()), "controls:switch-off");
    finger.Tap(path);
    EXPECT_EQ(world.sounds->GroupVolume(group), 0);
    EXPECT_EQ(Look(path.c_str()), "controls:switch-on");
  }
  VibrationManager& haptics = *VibrationManager::instance;
  // Vibration is off at first, so this has no effect.
  haptics.VibrateHeavy();
  EXPECT_THAT(phone.impacts, IsEmpty());
  finger.Tap("vibration/switch");
  haptics.VibrateHeavy();
  // Switching it on gives a light impact by itself, before the heavy one that was asked for.
  EXPECT_THAT(phone.impacts, ElementsAre(Impact::Light, Impact::Heavy));
  finger.Tap("vibration/switch");
  haptics.VibrateMedium();
  // Off again: neither the switch nor the call has added an impact.
  EXPECT_EQ(phone.impacts.size(), 2u);

  for (const char* link : {"rate", "more-games", "privacy"})
    finger.Tap("card/" + std::string(link));
  ASSERT_EQ(phone.opened.size(), 3u);
  // The link for rating ends with the game's own package name.
  EXPECT_TRUE(phone.opened[0].ends_with(phone.ownPackage));
  finger.Tap("Settings/panel/card/close");
  EXPECT_FALSE(SettingPanel::settingPanelOpen());
  EXPECT_FALSE(At("/Settings/panel").Active());
}

TEST_F(PanelsTest, TheSwitchesOfTheNextSceneShowWhatIsOn) {
  VibrationManager& haptics = Make<VibrationManager>();
  haptics.Owner().KeepAcrossScenes();
  for (const bool on : {false, true}) {
    // Sound and vibration are set before the level opens, so its switches must read the state that
    // is there and not assume a default. Music is left alone and stays on in both rounds.
    world.sounds->SetGroupVolume("GameSound", on ? 0 : -80);
    haptics.SetVibrationState(on);
    OpenLevel();
    EXPECT_EQ(Look("/Settings/panel/card/sound/switch"),
              on ? "controls:switch-on" : "controls:switch-off");
    EXPECT_EQ(Look("/Settings/panel/card/music/switch"), "controls:switch-on");
    EXPECT_EQ(Look("/Settings/panel/card/vibration/switch"),
              on ? "controls:switch-on" : "controls:switch-off");
  }
}

TEST_F(PanelsTest, LeavingWithOpenSettingsFreesTheNextScenesTools) {
  OpenLevel();
  SettingPanel::instance->OpenSettingPanel();
  // While one panel exists, a second one removes its own object on waking. Its end must not reset
  // the shared open state, even after the step that completes the removal.
  EXPECT_FALSE(Make<SettingPanel>().Owner().Alive());  // a spare one goes and changes nothing
  world.Step();
  EXPECT_TRUE(SettingPanel::settingPanelOpen());
  Open("MainMenu");
  // The state is static and outlives the scene. If leaving did not reset it, the next scene would
  // start as if its settings were open.
  EXPECT_FALSE(SettingPanel::settingPanelOpen());
}

TEST_F(PanelsTest, VibrationStaysOnAcrossScenes) {
  // This local name hides the fixture's member kept within the test.
  VibrationManager& kept = Make<VibrationManager>();
  kept.Owner().KeepAcrossScenes();
  kept.SetVibrationState(true);
  OpenLevel();
  // The manager that came first remains the instance, so the vibration switched on before the
  // scene stays on. The scene's own manager gives way.
  EXPECT_EQ(VibrationManager::instance, &kept);
  EXPECT_TRUE(world.Find("/Haptics"));  // only the spare component has gone
  VibrationManager::instance->VibrateMedium();
  EXPECT_THAT(phone.impacts, ElementsAre(Impact::Medium));
}

// ---- the offer of a reward for a video

TEST_F(PanelsTest, WithoutAVideoAnOfferSaysSoForASecond) {
  OpenLevel();
  // No video is there, so the reward must not be given: calling it fails the test.
  AdNotAvaliable::instance->Offer({}, [] { FAIL(); });
  finger.Hold(0.5f);
  finger.Tap("video/card/watch");
  EXPECT_TRUE(log.Has("Ads Not Available Yet!"));
  EXPECT_TRUE(At("/Offers/no-video").Active());
  world.Run(1.1);
  EXPECT_FALSE(At("/Offers/no-video").Active());
  // The message goes after about a second, but the offer stays open, so the player can try again.
  EXPECT_TRUE(At("/Offers/video").Active());
}

TEST_F(PanelsTest, TheRewardComesAMomentAfterTheVideo) {
  StartAds();
  OpenLevel();
  int rewards = 0, declined = 0;
  AdNotAvaliable::instance->Offer(
      {},
      [&] {
        ++rewards;
        // Thrown to show that a faulty reward is logged and the offer still closes.
        throw std::runtime_error("a fault of the reward");
      },
      [&] { ++declined; });
  finger.Hold(0.5f);
  // Drops what the start of analytics and the level have sent.
  sent.clear();
  finger.Tap("video/card/watch");
  // Showing is sent at the press and Shown once the video is over. The 7 is the stored LevelIndex.
  EXPECT_THAT(sent, ElementsAre("R_Showing_L_7_A_3"));
  WatchAd();
  EXPECT_THAT(sent, ElementsAre("R_Showing_L_7_A_3", "R_Shown_L_7_A_3"));
  // The reward does not come with the closing of the ad, but within the next 0.15 seconds.
  EXPECT_EQ(rewards, 0);
  world.Run(0.15);
  EXPECT_EQ(rewards, 1);
  EXPECT_TRUE(log.HasError("a fault of the reward"));
  EXPECT_FALSE(At("/Offers/video").Active());

  // What the player refuses is the new offer, not the last one.
  AdNotAvaliable::instance->Offer({}, [&] { ++rewards; });
  finger.Hold(0.5f);
  finger.Tap("video/card/close");
  // The earlier offer's refusal must not be left behind: the new offer has none, so nothing is
  // called.
  EXPECT_EQ(declined, 0);
  EXPECT_FALSE(AdNotAvaliable::WatchAdCallBack());
  EXPECT_FALSE(At("/Offers/video").Active());
}

TEST_F(PanelsTest, ARewardIsLostWithItsLevel) {
  StartAds();
  OpenLevel();
  bool rewarded = false;
  AdNotAvaliable::instance->Offer({}, [&] { rewarded = true; });
  AdNotAvaliable::instance->ShowWatchVideoAd();
  WatchAd();
  // The scene changes in the moment between video and reward. The reward must not come then, as it
  // might reach for objects of the level that has gone.
  Open("MainMenu");
  world.Run(0.5);
  EXPECT_FALSE(rewarded);
}

// ---- steps and items behind a video

constexpr const char* kNails = R"(
  <object name="cutter"><BoxCollider enabled="false"/></object>
  <object name="skip"/><object name="paint"/><object name="nails" on="false"/>
  <object name="lock" at="0 -4"><BoxCollider size="2 2"/>
    <KIND colliderActivate="/cutter" hides="/paint, /skip" shows="/nails"/>
    <onOpen call="/Driver.Next"/>
  </object>)";

TEST_F(PanelsTest, AVideoOpensTheNailStep) {
  StartAds();
  for (const std::string kind :
       {"RewardPanelActivationFootASMR", "RewardPanelActivationHandASMR"}) {
    std::string nails = kNails;
    // Puts the component's name in place of the four letters of KIND, so foot and hand go through
    // the same steps.
    nails.replace(nails.find("KIND"), 4, kind);
    OpenLevel("", nails);
    // As long as the gate of the loading panel is set, a press on the lock does nothing. Once it
    // is lifted, the same press opens the offer.
    InputGates::Set(kLoadingPanel, true);
    finger.Tap("lock");
    EXPECT_FALSE(At("/Offers/reward").Active());
    InputGates::Set(kLoadingPanel, false);
    finger.Tap("lock");
    ASSERT_TRUE(At("/Offers/reward").Active());
    finger.Hold(0.5f);
    sent.clear();
    finger.Tap("reward/offer/card/watch");
    WatchAd();
    // Here Shown is sent together with the reward, not yet when the video closes.
    EXPECT_THAT(sent, ElementsAre("R_Showing_L_7_A_3"));
    world.Run(0.15);
    EXPECT_THAT(sent, ElementsAre("R_Showing_L_7_A_3", "R_Shown_L_7_A_3"));
    // The video hides the lock itself, whatever hides names, and the offer. It also shows the
    // nails, enables the cutter's collider and calls the lock's onOpen.
    for (const char* gone : {"/lock", "/paint", "/skip", "/Offers/reward"})
      EXPECT_FALSE(At(gone).Active()) << gone;
    EXPECT_TRUE(At("/nails").Active());
    EXPECT_TRUE(At("/cutter").Get<Collider>()->Enabled());
    EXPECT_THAT(Runner().pressed, ElementsAre("next"));
    const RewardPanelController& offer = *RewardPanelController::InScene();
    // Both marks are cleared again, or the next offer would take its video for this step.
    EXPECT_FALSE(offer.secondaryReward || offer.secondaryRewardHand);
    world.Run(3);  // the next video is loaded
  }
}

TEST_F(PanelsTest, WithoutAVideoOnlyTheHandRemembersThePress) {
  for (const std::string kind :
       {"RewardPanelActivationFootASMR", "RewardPanelActivationHandASMR"}) {
    std::string nails = kNails;
    nails.replace(nails.find("KIND"), 4, kind);
    OpenLevel("", nails);
    // StartAds was not called, so there is no video. The press brings up the message in place of
    // the offer.
    finger.Tap("lock");
    EXPECT_TRUE(At("/Offers/no-video").Active());
    EXPECT_FALSE(At("/Offers/reward").Active());
    EXPECT_FALSE(RewardPanelController::InScene()->secondaryReward);
    // The two kinds differ here: the hand sets its mark before it knows whether there is a video,
    // the foot does not.
    EXPECT_EQ(RewardPanelController::InScene()->secondaryRewardHand,
              kind == "RewardPanelActivationHandASMR");
  }
}

// The names along the path matter: joined together, Root, Panel, Items and Hat1 are the key under
// which the unlocking is stored.
constexpr const char* kItem = R"(
  <object name="Root"><Canvas/><object name="Panel"><object name="Items">
    <object name="Hat1" tag="Temporary">
      <Image size="200 200"/><ItemLockStatus_personal/><Button onClick=".OpenRewardPanel"/>
    </object>
  </object></object></object>)";

TEST_F(PanelsTest, AnItemIsUnlockedForEverAlsoAfterAnotherOfferWasClosed) {
  StartAds();
  OpenLevel("", kItem);
  // The mark of another offer is still set. The video must count for the item that was pressed, so
  // isNoseChangeReward has to stay false.
  RewardPanelController::InScene()->noseChangeReward =
      true;  // its panel was closed without a video
  finger.Tap("Hat1");
  finger.Hold(0.5f);
  finger.Tap("reward/offer/card/watch");
  WatchAd();
  world.Run(0.15);
  EXPECT_FALSE(At("/Root/Panel/Items/Hat1").Active());
  EXPECT_FALSE(At("/Offers/reward").Active());
  EXPECT_FALSE(flags.isNoseChangeReward);
  EXPECT_EQ(kept.Get("RootPanelItemsHat1"), 1);
  // A newly opened scene reads the stored key, and the item is switched off from the start.
  OpenLevel("", kItem);
  EXPECT_FALSE(At("/Root/Panel/Items/Hat1").Active());
}

TEST_F(PanelsTest, TheNoseChangeHearsOfVideoAndCross) {
  StartAds();
  OpenLevel();
  int changed = 0, closed = 0;
  RewardPanelController::OnNoseChange().Add([&] { ++changed; });
  RewardPanelController::OnCross().Add([&] { ++closed; });
  RewardPanelController& offer = *RewardPanelController::InScene();
  // Set only once: closing the offer leaves the mark in place, so the second showing is still
  // about the nose.
  offer.noseChangeReward = true;
  offer.Owner().SetActive(true);
  finger.Hold(0.5f);
  finger.Tap("reward/offer/card/close");
  // The cross raises its own event and does not count as a change. The video below raises the
  // other one.
  EXPECT_EQ(closed, 1);
  offer.Owner().SetActive(true);
  finger.Hold(0.5f);
  finger.Tap("reward/offer/card/watch");
  WatchAd();
  world.Run(0.15);
  EXPECT_EQ(changed, 1);
  EXPECT_TRUE(flags.isNoseChangeReward);
}

// ---- the end of a level

TEST_F(PanelsTest, TheFinishPanelWipesBetweenItsPicturesAndLeadsOn) {
  OpenLevel();
  At("/Finish").SetActive(true);
  finger.Hold(0.5f);
  const Image& before = *At("/Finish/card/pictures/before").Get<Image>();
  const Image& after = *At("/Finish/card/pictures/after").Get<Image>();
  // A quarter of the picture's width, turned into world units at 10 for 960, where 10 is the
  // camera's size in the scene.
  const float quarter = before.size.x / 4 * 10 / 960;  // in the world
  finger.Press("pictures/slider");
  finger.DragBy({-quarter, 0});
  finger.Release();
  // Dragging left by a quarter of the width takes the first picture from a half to 0.25, and the
  // other fills the rest, 0.75.
  EXPECT_NEAR(before.fill, 0.25f, 0.01f);
  EXPECT_NEAR(after.fill, 0.75f, 0.01f);
  for (const char* button : {"next", "replay", "home"})
    finger.Tap("Finish/card/" + std::string(button));
  EXPECT_THAT(Runner().pressed, ElementsAre("next", "replay", "home"));
}

TEST_F(PanelsTest, CoinsArePaidOnceHoweverOftenTheButtonsArePressed) {
  StartAds();
  // Collecting pays the 25 coins of the scene, claiming pays them twice after a video.
  const struct {
    const char* name;
    bool twice;
    int coins;
  } cases[] = {{"collect", false, 25}, {"claim", true, 50}};
  for (const auto& [name, twice, coins] : cases) {
    OpenLevel(R"(finish="collect" finishCoins="25")");
    // The purse outlasts the scene, so the second round would otherwise start with the coins of
    // the first.
    kept.Set("Coins", 0);
    At("/Finish").SetActive(true);
    finger.Hold(0.5f);
    if (twice) {
      finger.Tap("card/claim");
      finger.Hold(0.5f);
      EXPECT_EQ(At("/Offers/video/card/frame/ribbon/title").Get<Text>()->text, "Twice the coins!");
      // Refusing the offer must release the claim button again, or the player could not change his
      // mind.
      finger.Tap("video/card/close");  // no, after all
      EXPECT_TRUE(At("/Finish/card/claim").Get<Button>()->interactable);
      finger.Tap("card/claim");
      finger.Hold(0.5f);
      finger.Tap("video/card/watch");
      WatchAd();
      world.Run(0.15);
    } else {
      finger.Tap("card/collect");
    }
    // Both buttons are pressed again after the payment. They must neither open an offer nor pay a
    // second time.
    finger.Tap("card/collect");
    finger.Tap("card/claim");
    EXPECT_FALSE(At("/Offers/video").Active());
    EXPECT_EQ(kept.Get("Coins"), coins) << name;  // they only fly yet
    // The labels reach the full amount first. The level goes on only after the flight, about two
    // seconds after the payment, and does so once.
    world.Run(1.7);
    for (const char* seen : {"/Hud/coins/amount", "/Finish/card/amount"})
      EXPECT_EQ(At(seen).Get<Text>()->text, std::to_string(coins)) << seen;
    world.Run(0.4);
    EXPECT_EQ(kept.Get("Coins"), coins) << name;
    EXPECT_THAT(Runner().pressed, ElementsAre("next"));
  }
}

TEST_F(PanelsTest, WithoutACoinFlightALevelStillEnds) {
  OpenLevel();
  Object& empty = world.Create("empty");
  int ended = 0;
  FinalScreen& screen = Make<FinalScreen>([&](FinalScreen& s) {
    s.coins = 5;
    // The panel is there but carries no CoinReward that could report its end. The coins must then
    // be paid and the next step called at once, within the press.
    s.coinRewardPanel = &empty;
    s.nextButton.Add([&] { ++ended; });
  });
  screen.OnPressingCollectButton();
  EXPECT_EQ(ended, 1);
  EXPECT_EQ(kept.Get("Coins"), 5);
}

}  // namespace
