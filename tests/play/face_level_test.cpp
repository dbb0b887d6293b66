// The face scene's levels, from the menu to their finish: by treatment, and by ending every
// activity early.
#include "play/face_level.h"

namespace {

const TreatedBy dust{Face_Activities::FaceDustActivity, [](FaceLevel& play) { play.WashAll(); }};
// The tweezers go out twice: to the hair, then with it to the tray. Lead waits for them to be
// armed again in between.
const TreatedBy redHair{Face_Activities::FaceHairRedDotActivity, [](FaceLevel& play) {
                          play.Lead("FaceTweezerDrag", "red-hair/place/hair");
                          play.Lead("FaceTweezerDrag", "Tools/tray");
                        }};
// Each of the four pimples takes two trips, rim and then tray. Glue comes after all of them, on
// spots 1 to 4.
const TreatedBy pimples{Face_Activities::FacePimpleActivity, [](FaceLevel& play) {
                          for (int i = 1; i <= 4; ++i) {
                            play.Lead("FacePimpleTweezerDrag",
                                      "pimples/" + std::to_string(i) + "/rim");
                            play.Lead("FacePimpleTweezerDrag", "Tools/tray");
                          }
                          play.GlueAndWipe("pimples/glue/", 4);
                        }};
const TreatedBy injuries{Face_Activities::FaceInjuryRepairGlueActivity,
                         [](FaceLevel& play) { play.GlueAndWipe("injuries/glue/", 6); }};

struct WholeFaceLevel : FaceLevel, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, WholeFaceLevel, testing::Values(5, 12, 20),
                         testing::PrintToStringParamName());

TEST_P(WholeFaceLevel, IsTreated) {
  // A kind without a registered treatment makes at() throw, which fails the test instead of
  // passing over the activity.
  Play(GetParam(), [&](Face_Activities kind) { FaceTreatments().at(kind)(*this); });
}

// A skip may come at any moment, also while a tool is at work; nothing of the activity goes on
// after it.
TEST_P(WholeFaceLevel, EveryActivityMayEndEarlyAndOnlyOnce) {
  Play(GetParam(), [&](Face_Activities) {
    Step* activity = Running();
    finger.Hold(0.8f);
    activity->End();
    // Play expects one completed event for each activity and the activities in their order, so a
    // second End that counted would show up there.
    activity->End();
    EXPECT_NE(Running(), activity);
    // Looks at the tools of the whole scene, as one left armed could still be dragged after the
    // skip.
    for (HeldTool* tool : world.FindEvery<HeldTool>())
      EXPECT_FALSE(tool->IsArmed()) << tool->KindName();
  });
}

struct FaceEnd : FaceLevel {
  void EndLevel() {
    // The condition does the work itself: whenever it is asked, it ends the activity that is
    // running, until the finish panel is up.
    const auto isFinished = [&] {
      if (Step* activity = Running()) activity->End();
      return world.FindNamed("Finish")->Active();
    };
    Await(isFinished, 3, "the finish panel");
    finger.Hold(0.8f);
  }
};

TEST_F(FaceEnd, ALevelWithoutActivitiesIsOverAtOnce) {
  StartLevel(5);
  // With no activities there is neither a started event for the level nor one for an activity, yet
  // a completed one for activity 0 is still expected.
  for (LevelData& level : LevelManager::Instance->levels) level.toolsList.clear();
  EndLevel();
  EXPECT_THAT(Events(), testing::ElementsAre("Level_5_Selection_Pressed",
                                             "Activity_Completed_L_5_Activity_0", "L_5_Completed"));
}

TEST_F(FaceEnd, ReplayBeginsTheFinishedLevelAnew) {
  StartLevel(5);
  EndLevel();
  const Ref<GameManager> before = GameManager::instance;
  finger.Tap("Finish/card/replay");
  // The reference turns empty when the old manager is destroyed. Without that check, a step of the
  // old scene could pass for the new beginning.
  Await([&] { return !before && Running(); }, 3, "the level to begin anew");
  EXPECT_EQ(GameManager::instance->ActivityCounter(), 1);
  // Going on by "next" would have saved 6 here; a replay stays at 5.
  EXPECT_EQ(Kept("LevelIndex"), 5);
  EXPECT_EQ(Kept("levelNumber5"), 1);
  EXPECT_EQ(Kept("Levels"), 5);
  EXPECT_EQ(Kept("PlayButton"), 5);
  EXPECT_THAT(Events(), testing::IsSupersetOf({"L_5_Completed", "Replay_Pressed_L_5"}));
}

TEST_F(FaceEnd, ALevelCountsWithoutNextToo) {
  StartLevel(12);
  EndLevel();
  finger.Tap("Finish/card/home");
  Await([&] { return world.sceneName == "MainMenu"; }, 3, "the menu");
  EXPECT_EQ(Events().back(), "Home_Pressed_L_12_Activity_6");
  EXPECT_EQ(Kept("Levels"), 12);
  EXPECT_EQ(Kept("PlayButton"), 12);  // the next one
  EXPECT_EQ(Kept("levelNumber12"), 1);
}

}  // namespace
