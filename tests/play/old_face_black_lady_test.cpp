// The Black Lady's level, from the menu on.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "play/old_face_level.h"

namespace {

using testing::Contains;

TEST_F(OldFaceLevel, BlackLady) {
  StartLevel(9);
  for (const char* treatment :
       {"lip-worms", "lip-mask", "pimples", "wounds", "shaving-foam", "comb", "razor", "trimmer",
        "soap", "shower", "foundation", "sponge"}) {
    PlayTreatment(treatment);
    // A failed ASSERT inside PlayTreatment leaves only that function, so the test has to ask and
    // stop by itself, or it would wait for each remaining treatment in vain.
    if (HasFatalFailure()) return;
  }
  EXPECT_EQ(coinBreaks, 4);
  PlayDressUp();
  if (HasFatalFailure()) return;
  finger.Tap("Finish/card/next");
  Await([&] { return world.sceneName == "MainMenu"; }, 8, "the way to the next level");
  EXPECT_EQ(Kept("LevelIndex"), 10);
  std::vector<std::string> expected{"Level_9_Selection_Pressed", "L_9_Started"};
  for (int i = 0; i < 20; ++i) {
    expected.push_back("Activity_Started_L_9_Activity_" + std::to_string(i));
    expected.push_back("Activity_Completed_L_9_Activity_" + std::to_string(i));
  }
  expected.insert(expected.end(), {"L_9_Completed", "Next_Pressed_L_10"});
  std::vector<std::string> events = Events();
  // Counted before the next statement erases them. The number is fixed because StartLevel sets the
  // chance of loading an ad to 1. What remains is compared whole and in order, so one additional
  // event anywhere in the level fails the test.
  EXPECT_EQ(
      std::ranges::count_if(
          events, [](const std::string& event) { return event.starts_with("Interstitial_Shown"); }),
      6);
  std::erase_if(events, [](const std::string& event) { return event.starts_with("Interstitial"); });
  EXPECT_EQ(events, expected);
}

TEST_F(OldFaceLevel, EveryTreatmentOfTheBlackLadyMayEndEarly) {
  StartLevel(9);
  GoToDressUp(1.3f);
  // As many as the treatments named in the test above: GoToDressUp returns at the dress-up without
  // ending or counting it.
  EXPECT_EQ(endedEarly, 12);
  EXPECT_EQ(coinBreaks, 4);
}

TEST_F(OldFaceLevel, ACarelessFingerTreatsTheBlackLady) {
  StartLevel(9);
  PlayToTheEnd(900);
}

}  // namespace
