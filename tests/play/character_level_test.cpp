// The character scene, from the menu to the next level's loading.
#include "play/character_treatments.h"
#include "play/restless_finger.h"
#include "scenes/character/new_level_manager.h"
#include "shell/coin_break.h"

namespace {

using testing::ElementsAreArray;

struct CharacterLevel : RestlessFinger {
  // Empty while there is no level or no running activity, so a caller can wait for a name to
  // appear.
  std::string Activity() const {
    const NewLevelManager* level = NewLevelManager::Instance.Get();
    return level && level->currentActivity ? level->currentActivity->name : "";
  }
};

TEST_F(CharacterLevel, LevelOneIsPlayedToTheNext) {
  StartLevel(1);
  world.Step();
  const NewLevelManager& level = *NewLevelManager::Instance;
  int ads = 0;
  // Grows along with the play and is compared with the recorded events at the end, order included.
  // A line added in the wrong place fails as much as a missing one.
  std::vector<std::string> expected{"Level_1_Selection_Pressed", "L_1_Started"};
  for (int i = 0; i < int(level.Level().modules.size()); ++i) {
    const std::string number = std::to_string(i);
    // The number alone is not enough, since it may change before the next activity is there to be
    // played.
    Await([&] { return !Activity().empty() && level.activityNumber == i; }, 5,
          "activity " + number);
    ASSERT_TRUE(PlayTreatment(*this, Activity())) << "nobody knows how to play " << Activity();
    expected.push_back("Activity_Started_L_1_Activity_" + number);
    expected.push_back("Activity_Completed_L_1_Activity_" + number);
    // The gift has to be closed before the play goes on. It comes ahead of the coins if the module
    // has both.
    if (level.Level().modules[i].showPremiumFreeBundle) {
      Await([&] { return world.Find("Gifts/women")->Active(); }, 3, "the gift");
      finger.Hold(0.6f);
      TakePicture("gift");
      finger.Tap("Gifts/women/offer/card/close");
    }
    // Without the panel there are neither coins nor an ad, so neither of the two ad events is
    // expected.
    if (!level.Level().modules[i].showActivityProgressPanel) continue;
    Await([&] { return CoinBreak::Live().IsShown(); }, 5, "the coins");
    finger.Hold(0.6f);
    TakePicture("coins-" + number);
    EXPECT_TRUE(world.Find("CoinBreak/panel/card/before")->Active());
    // Read before the tap, to be compared when the panel has gone and the coins are paid.
    const int coins = Kept("Coins");
    finger.Tap("CoinBreak/panel/card/collect");
    Await([&] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
    EXPECT_EQ(Kept("Coins"), coins + CoinBreak::Live().coins);
    // If the first panel follows activity 0, the two lines end in Showing_L_1_Activity_0 and
    // Shown_0_L_1_Activity_1. The ads have a count of their own, which skips modules without a
    // panel.
    expected.push_back("Interstitial_Showing_L_1_Activity_" + number);
    // Told when the next activity has its number already.
    expected.push_back("Interstitial_Shown_" + std::to_string(ads++) + "_L_1_Activity_" +
                       std::to_string(i + 1));
  }
  Await([&] { return world.FindNamed("Finish")->Active(); }, 5, "the finish panel");
  finger.Hold(0.8f);
  TakePicture("finish");
  const int coins = Kept("Coins");
  finger.Tap("Finish/card/collect");
  Await([&] { return world.sceneName == "MainMenu"; }, 8, "the way to the next level");
  EXPECT_EQ(Kept("Coins"), coins + 50);
  EXPECT_EQ(Kept("Levels"), 1);
  EXPECT_EQ(Kept("levelNumber1"), 1);
  EXPECT_EQ(Kept("LevelIndex"), 2);
  EXPECT_EQ(Kept("PlayButton"), 1);
  for (const char* last : {"L_1_Completed", "Next_Pressed_L_1", "Next_Pressed_L_2"})
    expected.push_back(last);
  EXPECT_THAT(Events(), ElementsAreArray(expected));
}

TEST_F(CharacterLevel, AToddlerGetsThereToo) {
  StartLevel(1);
  PlayToTheEnd(900);  // it is the longest level
}

}  // namespace
