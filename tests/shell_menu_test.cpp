// The menu as a player meets it: what is locked, what Play and the levels start, the loading bar.
#include <gmock/gmock.h>

#include "finger.h"
#include "shell_support.h"

namespace {

struct MenuTest : ShellTest {
  // Places count from 1, the list from 0. The result is "locked" or the name of the button's
  // picture, with " ticked" added when the tick is on. at() throws for a place that does not
  // exist.
  std::string Look(int place) {  // of a level's button
    const Level_Information& button = *Menu().levels.at(place - 1);
    std::string look =
        button.lockObject->ActiveSelf() ? "locked" : std::string(button.buttonState->picture->Id());
    return button.Tick->ActiveSelf() ? look + " ticked" : look;
  }
};

TEST_F(MenuTest, OfAFreshInstallShowsOneOpenLevelThatPlayStarts) {
  OpenMenu();
  EXPECT_FALSE(BarIsShown());
  EXPECT_EQ(Look(1), "level-current");
  EXPECT_EQ(Look(2), "locked");
  EXPECT_EQ(Look(22), "locked");
  Finger(world).Tap("play/button");
  world.Run(0.5);
  EXPECT_EQ(world.sceneName, "NewCharacter1");
  EXPECT_EQ(kept.Get("LevelIndex"), 1);
  EXPECT_EQ(kept.Get("LevelNumber"), 1);
}

// Remote configuration answered late: the game has been handed over without the question.
TEST_F(MenuTest, AsksForConsentWhenItIsSeenNotInTheMiddleOfALevel) {
  MakeManager(Network::Admob, [](AdsManager& m) {
    m.userConsent = AdsManager::UserConsent::ShowConsent;
    m.consentDialogue = "consent-dialog";
  });
  // Hands the game over before any configuration has come, so the question is still open.
  ads->LoadScene();
  world.Run(3.2);
  Open("NewCharacter1");
  // The answer arrives in the middle of a level. The question has to wait for the menu, and comes
  // up there on the first visit only.
  Announce();
  world.Run(1);
  EXPECT_FALSE(world.FindNamed("ConsentDialogue"));
  for (const bool asks : {true, false}) {
    OpenMenu();
    EXPECT_EQ(bool(world.FindNamed("ConsentDialogue")), asks);
  }
}

TEST_F(MenuTest, BringsStoredProgressIntoRange) {
  kept.Set("Levels", 30);
  kept.Set("PlayButton", 22);  // a replay of the last level leaves this
  kept.Set("levelNumber3", 1);
  OpenMenu();
  // There are 22 levels and Levels counts the played ones, so at 21 the last level is the current
  // one.
  EXPECT_EQ(kept.Get("Levels"), 21);
  // The tick has a key of its own for each level. Level 21 is played as well, but has none.
  EXPECT_EQ(Look(3), "level-played ticked");
  EXPECT_EQ(Look(21), "level-played");
  EXPECT_EQ(Look(22), "level-current");
  Menu().PlayButton();
  // PlayButton counts from 0 and LevelIndex from 1, so 22 would lead to level 23 and is brought
  // back to the last one. Below, -1 leads to level 1 in the same way.
  EXPECT_EQ(kept.Get("LevelIndex"), 22);

  kept.Set("Levels", -5);
  kept.Set("PlayButton", -1);
  OpenMenu();
  EXPECT_EQ(Look(1), "level-current");
  Menu().PlayButton();
  EXPECT_EQ(kept.Get("LevelIndex"), 1);
}

TEST_F(MenuTest, ALevelIsChosenWithTheFingerAndStartsBehindTheBar) {
  // Levels 1 and 2 are played, 3 is the current one and 4 is still locked.
  kept.Set("Levels", 2);
  OpenMenu();
  Finger finger(world);
  finger.Tap("open-levels");
  world.Run(0.6);
  finger.Tap("levels/panel/list/level-4");  // its lock takes the press
  world.Run(0.6);
  EXPECT_FALSE(BarIsShown());
  // Left over from an earlier level, these two must be reset by the time the next one starts.
  flags.isRewardSeen = flags.isActivityShown = true;
  finger.Tap("levels/panel/list/level-2");
  world.Run(0.5);
  EXPECT_TRUE(BarIsShown());
  EXPECT_TRUE(CheckLoadingScreen::isLoadingPanelOpen());
  EXPECT_EQ(kept.Get("LevelIndex"), 0);  // nothing is chosen before the bar is full
  world.Run(3);
  EXPECT_EQ(world.sceneName, "Old_Face_ASMR");
  EXPECT_FALSE(CheckLoadingScreen::isLoadingPanelOpen());
  EXPECT_EQ(kept.Get("LevelIndex"), 2);
  EXPECT_EQ(kept.Get("PlayButton"), 1);
  EXPECT_FALSE(flags.isRewardSeen || flags.isActivityShown);
}

TEST_F(MenuTest, AFingerGetsFromTheFirstStartToALevel) {
  for (const char* file : {"scenes/Start.xml", "settings/simulated.xml"}) {
    std::filesystem::create_directories((folder.path / file).parent_path());
    // The fixture has already written a short Start.xml, so the copy has to overwrite it with the
    // game's own.
    std::filesystem::copy_file(assets / file, folder.path / file,
                               std::filesystem::copy_options::overwrite_existing);
  }
  const auto wait = [&](double seconds, const char* what, std::function<bool()> there) {
    WaitUntil(
        [&] {
          // Runs at each check of the condition, so an ad cannot block the way for longer than
          // that.
          if (Shown()) Shown()->Close();  // ads may come at any time
          return there();
        },
        seconds, what);
  };
  Open("Start");
  wait(5, "the question for the age", [&] { return world.FindNamed("ConsentDialogue"); });
  Finger finger(world);
  finger.Press("ConsentDialogue/panel/slider/knob");
  finger.DragBy({2, 0});
  finger.Release();
  finger.Tap("ConsentDialogue/panel/continue");
  wait(25, "the menu",
       [&] { return world.sceneName == "MainMenu" && LoadingCanvas::instance && !BarIsShown(); });
  finger.Tap("open-levels");
  finger.Hold(0.6f);
  finger.Tap("levels/panel/list/level-1");
  wait(10, "the level", [&] { return world.sceneName == "NewCharacter1"; });
}

TEST_F(MenuTest, ALevelWithoutASceneLeavesThePlayerInTheMenu) {
  std::filesystem::remove(folder.path / "scenes" / "NewCharacter1.xml");
  OpenMenu();
  // Calls the button directly. The bar runs as usual, and only then does the missing scene bring
  // up the notice.
  Menu().levels[0]->OnButtonClicked();
  world.Run(3.2);
  EXPECT_FALSE(BarIsShown());
  EXPECT_TRUE(Menu().notice->Active());
  EXPECT_FALSE(LoadingCanvas::LoadingEvent());  // or the next visit would meet it again
  EXPECT_TRUE(world.Run(5, [&] { return !Menu().notice->Active(); })) << "it goes by itself";
  // The presses are 1.5 seconds apart, so the time of an earlier one may run out during a later
  // one. It must not take the notice away.
  for (int press = 0; press < 3; ++press) {  // each is answered for the whole time
    Menu().PlayButton();
    world.Run(1.5);
    EXPECT_TRUE(Menu().notice->Active());
  }
  EXPECT_EQ(world.sceneName, "MainMenu");
}

TEST_F(MenuTest, TheBarShowsOneInterstitialAtHalfWayWhenAskedTo) {
  Start(Network::Admob);
  // Set after the networks have started and before the menu opens, because the bar takes the
  // request and clears it.
  flags.IsReadyToShowAD = true;
  Open("MainMenu");
  world.Run(1.4);
  // No ad after 1.4 seconds, but one after 1.7: about the middle of the bar's time.
  EXPECT_FALSE(Shown());
  world.Run(0.3);
  ASSERT_TRUE(Shown());
  EXPECT_FALSE(flags.IsReadyToShowAD);
  const float filled = LoadingCanvas::instance->fillbar->fill;
  world.Run(2);
  EXPECT_EQ(LoadingCanvas::instance->fillbar->fill, filled);  // the game waits
  CloseAd();
  world.Run(2);
  EXPECT_FALSE(Shown());
  EXPECT_FALSE(BarIsShown());
  // The bar is emptied for its next use.
  EXPECT_EQ(LoadingCanvas::instance->fillbar->fill, 0);
}

TEST_F(MenuTest, TheBarForgetsARequestThatFindsNoAd) {
  flags.IsReadyToShowAD = true;
  OpenMenu();
  // Cleared although no ad was there, or a later bar would still act on the request.
  EXPECT_FALSE(flags.IsReadyToShowAD);
  EXPECT_FALSE(BarIsShown());
}

}  // namespace
