// The old woman's level, from the menu on.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "play/old_face_level.h"

namespace {

using testing::Contains;

TEST_F(OldFaceLevel, OldWoman) {
  StartLevel(2);
  for (const char* treatment :
       {"pimples", "worms", "worm-holes", "swollen-eye", "hair-cream", "hair-brush", "hair-shampoo",
        "hair-soap", "hair-shower", "hair-tissue", "cotton-bud", "eye-drops", "lenses", "brows",
        "foundation", "massage"}) {
    PlayTreatment(treatment);
    if (HasFatalFailure()) return;
  }
  EXPECT_EQ(coinBreaks, 5);
  PlayDressUp();
  if (HasFatalFailure()) return;
  // Read after all coin breaks are paid, to show below that going on to the next level neither
  // pays nor costs anything.
  const int coins = Kept("Coins");
  finger.Tap("Finish/card/next");
  Await([&] { return world.sceneName == "MainMenu"; }, 8, "the way to the next level");
  EXPECT_EQ(Kept("Coins"), coins);
  // StartLevel(2) has set this to 1, so finishing the level must have raised it.
  EXPECT_EQ(Kept("Levels"), 2);
  EXPECT_EQ(Kept("levelNumber2"), 1);
  EXPECT_EQ(Kept("LevelIndex"), 3);
  // The hair brush reports nothing.
  std::vector<std::string> expected{"Level_2_Selection_Pressed", "L_2_Started"};
  for (int i = 0; i < 15; ++i) {
    expected.push_back("Activity_Started_L_2_Activity_" + std::to_string(i));
    expected.push_back("Activity_Completed_L_2_Activity_" + std::to_string(i));
  }
  std::vector<std::string> events = Events();
  EXPECT_THAT(events, Contains("Interstitial_Shown_6_L_2_Activity_22"));
  std::erase_if(events, [](const std::string& event) { return event.starts_with("Interstitial"); });
  // The end is compared apart from the beginning, because the events of the dress-up lie between
  // them and are not checked one by one. This must come before the list is cut.
  EXPECT_EQ(std::vector(events.end() - 2, events.end()),
            (std::vector<std::string>{"L_2_Completed", "Next_Pressed_L_3"}));
  // Cuts the list to the 32 events expected first: two for the start and a pair for each of 15
  // activities. Were there fewer, it would be filled up with empty strings and the comparison
  // would fail.
  events.resize(expected.size());
  EXPECT_EQ(events, expected);
}

TEST_F(OldFaceLevel, EveryTreatmentMayEndEarlyAndOnlyOnce) {
  StartLevel(2);
  GoToDressUp(1.3f);
  EXPECT_EQ(endedEarly, 16);
  EXPECT_EQ(coinBreaks, 5);
}

TEST_F(OldFaceLevel, HomeLeadsOutWhileHerNoseIsTreated) {
  StartLevel(2);
  GoToDressUp();
  // Looked up once, before the wait: the object has to exist already, even while it is not active.
  const Object* cross = world.Find(kCross);
  Await([&] { return cross->Active(); }, 8, "the crown");
  finger.Tap(kCross);
  finger.Hold(1);
  finger.Tap("Buttons/home");
  Await([&] { return world.sceneName == "MainMenu"; }, 8, "the menu");
}

TEST_F(OldFaceLevel, AFingerThatStaysDownPopsAllPimples) {
  StartLevel(2);
  // Each Lead takes the needle anew, drags it to the spot and lets go. The step must still be live
  // after three spots, or the long press below would prove nothing.
  for (const char* spot : {"spots/1", "spots/2", "spots/3"}) Lead("needle", spot);
  const Ref<Step> pimples = Step::Live();
  ASSERT_TRUE(pimples && pimples->Name() == "pimples");
  finger.Hold(1.5f);
  finger.Press(Camera::Main()->View().Centre());
  finger.Hold(8);
  // Either way of being over counts: the step is gone, or it is there and no longer runs.
  EXPECT_FALSE(pimples && pimples->Runs());
}

TEST_F(OldFaceLevel, ACarelessFingerTreatsTheOldWoman) {
  StartLevel(2);
  PlayToTheEnd(900);
}

}  // namespace
