// Home and Replay may be pressed at any time: whatever a treatment has begun is put right, and a
// level that is over counts.
#include "play/knowing_finger.h"
#include "play/play_test.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_ui_manager.h"
#include "shell/coin_break.h"
#include "shell/level_progress.h"
#include "shell/level_table.h"
#include "shell/main_menu.h"
#include "treatment/step.h"

namespace {

struct Leaving : PlayTest, testing::WithParamInterface<int> {
  KnowingFinger player{world, finger};

  // Coins are collected, and the gift is refused that comes before the make-up; the treatment that
  // shows who gets it has ended too early for that.
  void ClosePanels() {
    if (CoinBreak::Live().IsShown()) CoinBreak::Live().Collect();
    if (const Object* gifts = world.Find("/Gifts"); gifts && gifts->Active()) {
      NewCharacterManager::Instance->SwitchCharacter();
      NewUiManager::Instance->OnCrossPressedOfPremiumFreeBundle();
    }
  }
  // False when no treatment follows.
  bool AwaitTreatment() {
    for (const double end = world.realNow + 12; !Step::Live(); world.Step(0.1f)) {
      if (world.realNow > end) return false;
      ClosePanels();
    }
    return true;
  }
  // Those before it end as they begin.
  bool GoTo(int treatment) {
    for (; AwaitTreatment(); Step::Live()->End()) {
      if (treatment-- == 0) return true;
    }
    return false;
  }
};

TEST_P(Leaving, IsPossibleInEveryTreatment) {
  for (const float seconds : {1, 15}) {  // as it has begun, and in its midst
    ::StartLevel(LevelTable().levels.at(GetParam() - 1));
    world.Step();
    const std::string scene = world.sceneName;
    int treatments = 0;
    for (; GoTo(treatments); ++treatments) {
      const std::string name = Step::Live()->Name();
      const double end = world.realNow + seconds;
      while (world.realNow < end && Step::Live()) player.Act();
      world.LoadScene(scene);
      world.Step();
      finger.Release();
      EXPECT_THAT(std::exchange(log.errors, {}), testing::IsEmpty()) << name;
    }
    EXPECT_GT(treatments, 5);
  }
}
INSTANTIATE_TEST_SUITE_P(At, Leaving, testing::Range(1, 23), testing::PrintToStringParamName());

// One level of each runner. Behind Next the game is closed before the loading bar is full.
struct LeavingTheEnd : Leaving {};
TEST_P(LeavingTheEnd, NeitherLosesNorSkipsALevel) {
  const int place = GetParam();
  for (void (*leave)() : {+[] { LevelProgress::Home(); }, +[] { LevelProgress::Next(); }}) {
    world.preferences->RemoveAll();
    world.preferences->Set("Levels", place - 1);
    world.preferences->Set("LevelIndex", place);
    ::StartLevel(LevelTable().levels.at(place - 1));
    world.Step();
    const auto isOver = [&] {
      if (Step* treatment = Step::Live()) treatment->End();
      ClosePanels();
      return Kept("Levels") == place;
    };
    EXPECT_TRUE(world.Run(200, isOver));
    EXPECT_FALSE(world.Find("/Finish")->Active());
    EXPECT_EQ(Kept("levelNumber" + std::to_string(place)), 1);
    leave();
    world.Step();
    EXPECT_EQ(Kept("Levels"), place);
    UiManager_MainMenu::Instance->PlayButton();
    EXPECT_EQ(Kept("LevelIndex"), place + 1);
  }
}
INSTANTIATE_TEST_SUITE_P(At, LeavingTheEnd, testing::Values(1, 2, 4, 5, 8, 9, 13, 14),
                         testing::PrintToStringParamName());

}  // namespace
