// Progress through the levels: what the ways out of a level leave, and how the next one is started.
#include <gmock/gmock.h>

#include "shell/level_progress.h"
#include "shell_support.h"

namespace {

struct ProgressTest : ShellTest {};

// One way out of a level, with the kept numbers before and after it. A level's number is its place
// in the table, counted from 1.
struct Leaving {
  const char* name;
  void (*leave)();
  int level, newest;  // before
  // Expected values of LevelIndex, Levels and PlayButton, in that order.
  int levelAfter, newestAfter, playAfter;
  bool finished;     // the level that was left
  const char* next;  // the scene behind the menu's bar
};

class LeavingTest : public ShellTest, public testing::WithParamInterface<Leaving> {};

TEST_P(LeavingTest, WritesProgressAndLeadsThroughTheMenu) {
  const Leaving& way = GetParam();
  kept.Set("LevelIndex", way.level);
  kept.Set("Levels", way.newest);
  kept.Set("PlayButton", 0);
  Open("Foot_Asmr");
  way.leave();
  // The kept values are checked before the world steps, so leaving must write them at once; the
  // scene changes only with the step.
  EXPECT_TRUE(flags.IsReadyToShowAD);
  EXPECT_EQ(kept.Get("LevelIndex"), way.levelAfter);
  EXPECT_EQ(kept.Get("Levels"), way.newestAfter);
  EXPECT_EQ(kept.Get("PlayButton"), way.playAfter);
  // The mark belongs to the level that was left, not to the one LevelIndex now names. Where
  // finished is false, the value may be anything but 1.
  EXPECT_EQ(kept.Get("levelNumber" + std::to_string(way.level)) == 1, way.finished);
  world.Step();
  EXPECT_EQ(world.sceneName, "MainMenu");
  // Long enough for the menu's loading bar to end and the next scene to open; after Home the menu
  // simply stays.
  world.Run(3.2);
  EXPECT_EQ(world.sceneName, way.next);
}

using Plays = LevelProgress::PlayButton;
// Levels becomes the left level if that is higher: leaving 5 with 4 gives 5, leaving 2 with 9
// keeps 9. Next adds one to LevelIndex, and 22 wraps to 1. PlayButton follows LevelIndex, except
// with Plays::Newest, where leaving 4 gives LevelIndex 5 but PlayButton 4. The names become parts
// of test names, so they must be unique and hold only letters, digits or underscores.
INSTANTIATE_TEST_SUITE_P(
    Ways, LeavingTest,
    testing::Values(Leaving{"NextAfterTheNewestUnlocks", [] { LevelProgress::Next(); }, 5, 4, 6, 5,
                            6, true, "NewCharacter1"},
                    Leaving{"NextAfterAnOldOneUnlocksNothing", [] { LevelProgress::Next(); }, 2, 9,
                            3, 9, 3, true, "NewCharacter1"},
                    Leaving{"NextAfterTheLastIsTheFirst", [] { LevelProgress::Next(); }, 22, 21, 1,
                            22, 1, true, "NewCharacter1"},
                    Leaving{"NextMayLeadPlayToTheNewest",
                            [] { LevelProgress::Next(Plays::Newest); }, 4, 3, 5, 4, 4, true,
                            "Face_ASMR"},
                    Leaving{"ReplayKeepsTheLevel", [] { LevelProgress::Replay(); }, 8, 7, 8, 8, 8,
                            true, "Foot_Asmr"},
                    Leaving{"HomeWritesNothing", [] { LevelProgress::Home(); }, 8, 7, 8, 7, 0,
                            false, "MainMenu"}),
    [](const auto& info) { return info.param.name; });

TEST_F(ProgressTest, ReplayAtOnceReloadsTheSceneWithoutTheMenu) {
  kept.Set("LevelIndex", 5);
  Open("Face_ASMR");
  // The scene's name is the same before and after, so this reference going empty is what proves
  // that the scene was loaded anew.
  const Ref<LevelRunner> before = LevelRunner::Live();
  LevelProgress::ReplayAtOnce();
  world.Step();
  EXPECT_EQ(world.sceneName, "Face_ASMR");
  EXPECT_FALSE(before);
  EXPECT_TRUE(LevelRunner::Live());
  // Unlike the ways through the menu, this one doesn't make an ad ready, though it still marks the
  // level as finished.
  EXPECT_FALSE(flags.IsReadyToShowAD);
  EXPECT_EQ(kept.Get("levelNumber5"), 1);
}

TEST_F(ProgressTest, EachKindTellsItsSceneWhichLevelToPlay) {
  struct Case {
    sceneName kind;
    const char *scene, *key;
  };
  // A null key means that no kept number is checked for that kind.
  for (const Case& one : {Case{sceneName::NewCharacter, "NewCharacter1", "NewLevelNumber"},
                          Case{sceneName::Face_ASMR, "Face_ASMR", "_currentLevel"},
                          Case{sceneName::Hand_ASMR, "Hand-ASMR", nullptr},
                          Case{sceneName::Foot_Asmr, "Foot_Asmr", nullptr},
                          Case{sceneName::BlackGuy, "BlackGuy", nullptr},
                          Case{sceneName::FemaleGirlMakeUp, "FemaleGirlMakeUp", nullptr}}) {
    StartLevel({one.kind, 7});
    world.Step();
    EXPECT_EQ(world.sceneName, one.scene);
    if (one.key) {
      EXPECT_EQ(kept.Get(one.key), 7);
    }
  }
  // Both old face kinds open the same scene and differ only in the characters flag, which is set
  // at once, before any step.
  StartLevel({sceneName::Old_Face_ASMR_2, 0});
  EXPECT_EQ(flags.OldFaceCharacters, Characters::NewLipsCharacter);
  StartLevel({sceneName::Old_Face_ASMR_1, 0});
  EXPECT_EQ(flags.OldFaceCharacters, Characters::FirstOldCharacter);
  world.Step();
  EXPECT_EQ(world.sceneName, "Old_Face_ASMR");
}

TEST_F(ProgressTest, ActivitiesFindTheirLevelsAtFixedPlaces) {
  const std::vector<Level>& levels = LevelTable::Live().levels;
  // Stops the test on a shorter table, as the places below are used as indices without a check.
  ASSERT_EQ(levels.size(), 22u);
  for (const int place : {5, 12, 20})
    EXPECT_EQ(levels[place - 1].kind, sceneName::Face_ASMR) << place;
  for (const int place : {8, 15}) EXPECT_EQ(levels[place - 1].kind, sceneName::Foot_Asmr) << place;
  EXPECT_EQ(levels[13 - 1].kind, sceneName::Hand_ASMR);
}

TEST_F(ProgressTest, ALevelCanBeChosenWithoutTheMenu) {
  // The number counts from 0 among the levels of that scene, while LevelIndex is the place in the
  // whole table. Face_ASMR has places 5, 12 and 20, so number 2 is place 20.
  ChooseLevel(world, "Old_Face_ASMR", 1);
  EXPECT_EQ(kept.Get("LevelIndex"), 9);
  EXPECT_EQ(flags.OldFaceCharacters, Characters::NewLipsCharacter);
  ChooseLevel(world, "Face_ASMR", 2);
  EXPECT_EQ(kept.Get("LevelIndex"), 20);
  EXPECT_EQ(kept.Get("_currentLevel"), 2);
  // Without a number the level played last stays if it belongs to the scene; otherwise the scene's
  // first is taken, as for Hand-ASMR, where 20 gives way to 13.
  ChooseLevel(world, "Face_ASMR", {});
  EXPECT_EQ(kept.Get("LevelIndex"), 20);  // played last
  ChooseLevel(world, "Hand-ASMR", {});
  EXPECT_EQ(kept.Get("LevelIndex"), 13);  // its first
  ChooseLevel(world, "MainMenu", {});
  EXPECT_EQ(kept.Get("LevelIndex"), 13);
  // Face_ASMR ends at number 2, and the menu has no levels to number.
  EXPECT_THROW(ChooseLevel(world, "Face_ASMR", 3), std::invalid_argument);
  EXPECT_THROW(ChooseLevel(world, "MainMenu", 0), std::invalid_argument);
}

}  // namespace
