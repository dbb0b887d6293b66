// Characters 2 to 13, from the menu to their finish panels.
#include "play/character_treatments.h"
#include "play/restless_finger.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"
#include "shell/coin_break.h"

namespace {

using testing::Contains;

struct Guest {
  // This is not the character's number: place 3, for instance, holds character-2.
  int place;  // in the menu
  std::string character;
};
void PrintTo(const Guest& guest, std::ostream* out) { *out << guest.character; }

struct Guests : RestlessFinger, testing::WithParamInterface<Guest> {
  Guests() {
    drawnEvery = 5;  // character 1 is drawn more often
    StartLevel(GetParam().place);
  }
};

TEST_P(Guests, AreTreatedToTheFinish) {
  world.Step();
  const NewLevelManager& level = *NewLevelManager::Instance;
  // Makes sure that the place has led to the expected character before anything is played, as the
  // modules below are read from the same level.
  ASSERT_EQ(level.Level().character, "character/" + GetParam().character);
  // The middle part of the event names. With a reported level of 3, the first activity logs
  // Activity_Started_L_3_Activity_0.
  const std::string of = "_L_" + std::to_string(level.ReportedLevel()) + "_Activity_";
  for (int i = 0; i < int(level.Level().modules.size()); ++i) {
    const auto& activity = level.Level().modules[i];
    // Both halves are needed, because the number already goes up while the next activity is still
    // to come.
    Await([&] { return level.activityNumber == i && level.currentActivity; }, 5, activity.module);
    // False means that no way to play this activity was found, so there is no point in waiting for
    // the next one.
    ASSERT_TRUE(PlayTreatment(*this, level.currentActivity->name)) << activity.module;
    // The gift comes before the coins and holds them back until it is closed, so the two blocks
    // must stay in this order.
    if (activity.showPremiumFreeBundle) {
      Await([&] { return world.Find("/Gifts")->Active(); }, 5, "the gift");
      finger.Hold(0.6f);
      TakePicture("gift");
      finger.Tap("close");
    }
    if (activity.showActivityProgressPanel) {
      Await([&] { return CoinBreak::Live().IsShown(); }, 5, "the coins");
      finger.Hold(0.6f);
      // Read before the tap, since the check below compares the balance after the payment with
      // this one.
      const int coins = Kept("Coins");
      finger.Tap("CoinBreak/panel/card/collect");
      Await([&] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
      EXPECT_EQ(Kept("Coins"), coins + CoinBreak::Live().coins);
    }
    EXPECT_THAT(Events(), Contains("Activity_Started" + of + std::to_string(i)));
    EXPECT_THAT(Events(), Contains("Activity_Completed" + of + std::to_string(i)));
  }
  Await([&] { return world.FindNamed("Finish")->Active(); }, 5, "the finish panel");
  finger.Hold(0.8f);
  TakePicture("finish");
}

// The make-up is the same for all; the toddler plays it with character 1.
TEST_P(Guests, AreTreatedByAToddler) {
  world.Step();
  PlayUntil([] { return NewCharacterManager::Instance->makeUpCharacter->Active(); });
}

INSTANTIATE_TEST_SUITE_P(Characters, Guests,
                         testing::Values(Guest{3, "character-2"}, Guest{6, "character-3"},
                                         Guest{10, "character-4"}, Guest{17, "character-5"},
                                         Guest{18, "character-6"}, Guest{19, "character-7"},
                                         Guest{21, "character-11"}, Guest{22, "character-13"}),
                         [](const auto& guest) {
                           std::string name = guest.param.character;
                           // Test names may not contain a dash, so character-2 becomes character2.
                           std::erase(name, '-');
                           return name;
                         });

}  // namespace
