// How the character scene goes from one activity to the next, whatever the player does meanwhile.
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "play/play_test.h"
#include "scenes/character/new_level_manager.h"
#include "scenes/character/new_ui_manager.h"
#include "shell/coin_break.h"
#include "shell/screen_shot_manager_new.h"
#include "shell/setting_panel.h"
#include "simulated/ad_screen.h"
#include "treatment/tilt.h"

namespace {

using testing::ElementsAre;
using Modules = std::vector<NewLevelManager::ModulesData>;

struct CharacterRunner : PlayTest {
  // Empty until Open has run, so each test has to open the scene before it uses this.
  Ref<NewLevelManager> level;

  // The scene with levels of pinching alone; ads and analytics are not there.
  void Open(std::vector<Modules> levels, int number = 0, double seconds = 0.8) {
    // The preferences must be there before the scene loads, as it starts from them.
    world.preferences->Set("NewLevelNumber", number);
    world.preferences->Set("LevelIndex", 1);
    world.LoadScene("NewCharacter1");
    world.Step();
    level = NewLevelManager::Instance;
    // This has to be a copy: assign replaces the very elements that a reference would point to.
    // Each new level keeps the other data of the first one and differs only in its modules.
    const NewLevelManager::NewLevelAssets first = level->levels.front();
    level->levels.assign(levels.size(), first);
    for (size_t i = 0; i < levels.size(); ++i) level->levels[i].modules = std::move(levels[i]);
    world.Run(seconds);
  }
  Object& Tool() { return *world.FindNamed("tool"); }
};

const char* const kPinch = "character/pinch";

TEST_F(CharacterRunner, TakesOneEndOfEachActivity) {
  Open({{{kPinch}, {kPinch}, {kPinch}}});
  // Two ends in a row count as one, so the number goes from 0 to 1 and not to 2. A third call,
  // while no activity is there yet, changes nothing either.
  level->CheckAndLoadNextActivity();
  level->CheckAndLoadNextActivity();
  EXPECT_EQ(level->activityNumber, 1);
  EXPECT_FALSE(level->currentActivity);
  level->CheckAndLoadNextActivity();  // nothing runs in between
  // Long enough for the next activity to appear, and for a wrongly counted end to show in the
  // number.
  world.Run(1.1);
  EXPECT_EQ(level->activityNumber, 1);
  EXPECT_TRUE(level->currentActivity);
}

TEST_F(CharacterRunner, SkipsActivitiesWithoutATemplateAndPlaysTheLastLevelForLaterNumbers) {
  // There are two levels, so number 7 plays the second, yet it is reported as 8, one more than the
  // stored number. Its first module has no template, so play begins at activity 1.
  Open({{{kPinch}}, {{""}, {kPinch}, {""}}}, 7);
  EXPECT_EQ(level->activityNumber, 1);
  EXPECT_EQ(level->ReportedLevel(), 8);
  ASSERT_TRUE(level->currentActivity);
  // Only a module without a template is left, so this end leads straight to the finish panel.
  level->CheckAndLoadNextActivity();
  // The panel is due between 1.9 and 2.1 seconds after the end, so a change of that delay in the
  // scene has to be followed here.
  world.Run(1.9);
  EXPECT_FALSE(world.Find("Finish")->Active());
  world.Run(0.2);
  EXPECT_TRUE(world.Find("Finish")->Active());
  EXPECT_EQ(world.Find("Character")->ChildCount(), 0);
}

TEST_F(CharacterRunner, OffersTheGiftFirstAndThenPaysTheCoins) {
  // The two flags ask for both the gift and the coins after the first activity; the second
  // activity has neither.
  Open({{{kPinch, true, true}, {kPinch}}});
  const Ref<Object> gift = world.Find("Gifts/women");
  level->CheckAndLoadNextActivity();
  world.Run(1.5);
  TakePicture("gift");
  EXPECT_TRUE(gift->Active());
  EXPECT_FALSE(CoinBreak::Live().IsShown());
  finger.Tap("Gifts/women/offer/card/watch");
  finger.Hold(0.5f);
  // Without ads there is no video to watch. Pressing again must do no harm: the notice shows and
  // the offer can still be closed.
  for (int press = 0; press < 2; ++press) finger.Tap("Offers/video/card/watch");
  TakePicture("no-video");
  EXPECT_TRUE(world.Find("Offers/no-video")->Active());
  finger.Tap("Offers/video/card/close");
  // Closing the video offer leads back to the gift, which has a close button of its own.
  EXPECT_TRUE(gift->Active());
  finger.Tap("Gifts/women/offer/card/close");
  world.Run(1.5);
  EXPECT_FALSE(gift->Active());
  // The next activity waits for the coins to be collected, not just for the gift to be closed.
  EXPECT_EQ(level->activityNumber, 0);
  finger.Tap("CoinBreak/panel/card/collect");
  Await([&] { return level->currentActivity && level->activityNumber == 1; }, 6,
        "the second activity");
  EXPECT_EQ(Kept("Coins"), 20);
}

TEST_F(CharacterRunner, TheClaimedGiftIsPaidWithAVideoAndTheCoinsAreFollowedByAnAd) {
  StartLevel(1);  // with ads
  Open({{{kPinch, true, true}, {kPinch}}});
  level->CheckAndLoadNextActivity();
  world.Run(1.5);
  finger.Tap("Gifts/women/offer/card/watch");
  finger.Hold(0.5f);
  TakePicture("claim");
  finger.Tap("Offers/video/card/close");  // who thinks again still has the gift before him
  finger.Tap("Gifts/women/offer/card/watch");
  finger.Hold(0.5f);
  finger.Tap("Offers/video/card/watch");
  EXPECT_TRUE(AdScreens::Live().shown);
  Await([&] { return !world.Find("Gifts/women")->Active(); }, 8, "the end of the video");
  // The claim counts once the video has ended and the gift has gone.
  EXPECT_TRUE(level->premiumFreeBundleClaimed);
  Await([] { return CoinBreak::Live().IsShown(); }, 2, "the coins");
  finger.Hold(0.5f);
  finger.Tap("CoinBreak/panel/card/collect");
  // The ad has to come up within five seconds of the coins being collected; the second activity is
  // awaited after it.
  EXPECT_TRUE(world.Run(5, [] { return bool(AdScreens::Live().shown); }));
  Await([&] { return level->currentActivity && level->activityNumber == 1; }, 8, "the next");
}

TEST_F(CharacterRunner, GoesOnWhateverThePlayerPresses) {
  Open({{{kPinch}, {kPinch}}});
  // Where the tool rests before any touch; the checks below measure from here.
  const vec2 waiting = Flat(Tool().WorldPosition());
  Finger second(world);

  finger.Tap("Buttons/settings");  // a control never takes the tool along
  finger.Hold(0.5f);
  EXPECT_TRUE(SettingPanel::settingPanelOpen());
  SettingPanel::instance->CloseSettingPanel();
  EXPECT_EQ(Flat(Tool().WorldPosition()), waiting);

  finger.Press(vec2(0, -15));  // anywhere: the tool keeps its distance
  finger.DragBy({-3, 2});
  second.Tap("Buttons/settings");  // only the first finger counts
  EXPECT_FALSE(SettingPanel::settingPanelOpen());
  // The finger went 3 to the left and so did the tool, though it was pressed far from it and a
  // second finger tapped meanwhile.
  EXPECT_NEAR(Tool().WorldPosition().x, waiting.x - 3, 0.1f);
  finger.Release();
  finger.Press(vec2(0, 15));
  finger.DragBy({0, -37});
  EXPECT_NEAR(Tool().WorldPosition().y, -23.5f, 0.01f);  // just inside the view
  finger.Release();
  finger.Hold(1);  // it comes out from under the banner by itself

  finger.Press("tool");
  finger.Aim("tool");
  finger.DragTo("pimples/1/pimple");
  finger.Hold(0.3f);
  const vec2 held = Flat(Tool().WorldPosition());
  // The finger moves about 7 units, 5 each way, but the tool may follow by less than 2 while the
  // pimple has it.
  finger.DragBy({5, 5}, 0.1f);  // the pimple has the tool now
  EXPECT_LT(glm::distance(Flat(Tool().WorldPosition()), held), 2);
  finger.Release();
  finger.Hold(2);
  // When the pimple is done with it, the tool has to hang below its own activity again.
  EXPECT_EQ(Tool().Parent()->name, "Pinch");

  finger.Tap("Buttons/home");
  Await([&] { return world.sceneName == "MainMenu"; }, 1, "the menu");
  // Going home in the middle of a level must not count it as played: both numbers are as they were
  // at the start.
  EXPECT_EQ(Kept("LevelIndex"), 1);
  EXPECT_EQ(Kept("levelNumber1"), 0);
}

TEST_F(CharacterRunner, AnImpatientFingerTakesTheToolAsSoonAsItIsThere) {
  for (const bool stays : {true, false}) {
    // Only 0.2 seconds pass, so that the finger is down before the tool can be held.
    Open({{{kPinch}}}, 0, 0.2);
    const HeldTool& tool = *Tool().Get<HeldTool>();
    finger.Press(vec2(0, -15));
    finger.Hold(0.1f);
    EXPECT_FALSE(tool.IsHeld());
    // A finger that stays gets the tool without pressing again; one that has left by then must not
    // find the tool held.
    if (!stays) finger.Release();
    finger.Hold(0.5f);
    EXPECT_EQ(tool.IsHeld(), stays);
    finger.Release();
  }
}

// Some shut their eyes for the first treatment.
TEST_F(CharacterRunner, ThePictureBeforeShowsOpenEyes) {
  screen = std::make_unique<Screen>();
  for (const int number : {0, 6}) {
    world.preferences->Set("NewLevelNumber", number);
    world.LoadScene("NewCharacter1");
    world.Step();
    const Image& shown = *world.Find("Finish/card/pictures/before")->Get<Image>();
    // Remembers the picture the panel had at first and asks for an update on every try; the
    // picture counts as taken once it differs from that one.
    const auto isTaken = [&, none = shown.picture] {
      ScreenShotManagerNew::instance->UpdateFinishPanel();
      return shown.picture != none;
    };
    Await(isTaken, 2, "the picture");
    // Looks at the face just when the picture has been taken. Shut lashes may exist, but they must
    // not be active.
    for (const Sprite* sprite : world.Find("Character")->GetAllBelow<Sprite>()) {
      const bool isShut = sprite->picture->Id().ends_with("lashes-shut");
      EXPECT_FALSE(isShut && sprite->Owner().Active()) << "level " << number;
    }
  }
}

TEST_F(CharacterRunner, AToolLeansToItsSideWithinItsBounds) {
  Open({{{kPinch}}});
  Tilt& tilt = *Tool().Get<Tilt>();
  // The bounds differ on purpose in size, so that a mix-up of the two sides would show.
  tilt.least = -42;
  tilt.most = 20;
  finger.Press("tool");
  finger.DragBy({9, 0});
  finger.Hold(1);
  EXPECT_NEAR(Tool().Turn().z, 20, 0.5f);
  finger.DragBy({-18, 0});
  finger.Hold(1);
  // The turn may be given as 318 degrees instead of -42; the shortest turn from 0 makes both the
  // same.
  EXPECT_NEAR(ShortestTurn(0, Tool().Turn().z), -42, 0.5f);
}

}  // namespace
