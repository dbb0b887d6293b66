// The hand scene's levels, from the menu to their finish. ONLY="Back-0/worms Palm-0/glass" in the
// environment plays these activities alone, for their pictures.
#include <sstream>

#include "play/hand_treatments.h"
#include "play/restless_finger.h"
#include "shell/vibration_manager.h"
#include "simulated/phone.h"

namespace {

// Plays the hand scene's levels as a whole. Play starts a level from the menu, hands each live
// step to the function it is given, and meanwhile builds the list of events that the game should
// have logged; at the end it compares events, coins and kept progress. One test treats the steps
// properly, another ends them early. The smaller fixtures below check vibration, the reach of the
// tweezers, an unknown level and a restless finger.
struct WholeHandLevel : HandTreatments, testing::WithParamInterface<int> {
  int Place() const { return GetParam(); }
  void Play(const std::function<void(Step&)>& treat) {
    const std::string level = std::to_string(Place());
    StartLevel(Place());
    if (const char* only = std::getenv("ONLY")) {
      // Drops the activities that ONLY doesn't name. Names are split at blanks and compared with a
      // slash put before them: "Back-0/worms" keeps the activity at "/Back-0/worms".
      std::erase_if(Plan(Place()), [only](const Activity& activity) {
        std::istringstream names(only);
        for (std::string name; names >> name;) {
          if (activity.object->Path() == "/" + name) return false;
        }
        return true;
      });
    }
    std::vector<std::string> expected{"Level_" + level + "_Selection_Pressed",
                                      "L_" + level + "_Started"};
    // Counted after the thinning, so with two names in ONLY the loop runs twice and expects two
    // pairs of events.
    const int count = int(Plan(Place()).size());
    for (int i = 0; i < count; ++i) {
      Await([] { return Step::Live(); }, 6, "the activity");
      const Ref<Step> step = Step::Live();
      SCOPED_TRACE(step->Owner().Path());
      treat(*step);
      // A fatal failure in treat leaves only the function it happened in. Without this check the
      // loop would go on to wait for steps that can't come.
      if (HasFatalFailure()) return;
      // For the first activity of level 13 this gives "_L_13_Activity_0"; the count starts at 0.
      const std::string number = "_L_" + level + "_Activity_" + std::to_string(i);
      expected.push_back("Activity_Started" + number);
      expected.push_back("Activity_Completed" + number);
    }
    expected.push_back("L_" + level + "_Completed");
    AwaitFinish();
    std::vector<std::string> events = Events();
    // The comparison below is exact, in number and order, so the advertising and R_ events have to
    // go first.
    std::erase_if(events, [](const std::string& event) {
      return event.starts_with("Interstitial") || event.starts_with("R_");
    });
    EXPECT_THAT(events, testing::ElementsAreArray(expected));
    // Each payment is worth the same: 8 payments of 10 coins would have to leave 80.
    EXPECT_EQ(Kept("Coins"), coinsPaid * CoinBreak::Live().coins);
    finger.Tap("Finish/card/next");
    Await([&] { return world.sceneName == "MainMenu"; }, 8, "the way to the next level");
    EXPECT_EQ(Kept("levelNumber" + level), 1);
    // The next level is already chosen here: after 13 the index is 14.
    EXPECT_EQ(Kept("LevelIndex"), Place() + 1);
  }
};
INSTANTIATE_TEST_SUITE_P(At, WholeHandLevel, testing::Values(13, 16),
                         testing::PrintToStringParamName());

TEST_P(WholeHandLevel, IsTreated) {
  Play([&](Step& step) { Treat(step); });
  // The numbers of payments hold for a whole level, not for a choice made with ONLY.
  if (!std::getenv("ONLY")) {
    EXPECT_EQ(coinsPaid, Place() == 13 ? 8 : 6);
  }
}

// A skip may come at any moment; nothing of the activity goes on after it.
TEST_P(WholeHandLevel, EveryStepMayEndEarlyAndOnlyOnce) {
  Play([&](Step& first) {
    const Ref<Object> activity = &first.Owner();
    // The steps of an activity sit on one object and are ended in turn. Each is awaited first,
    // because a step may start later than the end of the one before it.
    for (const Ref<Step> step : activity->GetAll<Step>()) {
      Await([&] { return step->Runs(); }, 3, "the next step");
      finger.Hold(0.7f);
      step->End();
      // Ended twice on purpose: the list in Play has room for one completion of each activity.
      step->End();
    }
    for (HeldTool* tool : world.FindEvery<HeldTool>())
      EXPECT_FALSE(tool->IsArmed()) << tool->Name();
  });
}

struct Felt {
  int place;
  const char* activity;
  int times;  // of two presses
};
struct BlackHeadPress : HandTreatments, testing::WithParamInterface<Felt> {};
TEST_P(BlackHeadPress, IsFeltOnTheBackOfTheHand) {
  const auto [place, activity, times] = GetParam();
  StartWith(place, {activity});
  // Switched on here, so that the 0 expected on the palm can't come from a setting.
  VibrationManager::instance->SetVibrationState(true);
  // The first four letters of the activity give the side: "Back-0/blackheads" becomes
  // "Back/blackheads".
  LeadToNext("remover", std::string(activity, 4) + "/blackheads", 0.3f);
  const std::vector<Impact>& impacts = Phone::Live().impacts;
  // Kept as a number and not as an iterator, since the vector grows with the taps and may move.
  // Impacts from before the taps are left out of the count.
  const size_t before = impacts.size();
  for (int i = 0; i < 2; ++i) finger.Tap(vec2(0, -4));
  EXPECT_EQ(std::count(impacts.begin() + before, impacts.end(), Impact::Light), times);
}
INSTANTIATE_TEST_SUITE_P(Hand, BlackHeadPress,
                         testing::Values(Felt{13, "Back-0/blackheads", 2},
                                         Felt{16, "Palm-1/blackheads", 0}),
                         [](const auto& info) { return "At" + std::to_string(info.param.place); });

// Who points at a worm with the finger, and not with the jaws, sees these take it.
TEST_F(HandTreatments, TheJawsComeToTheWormAtTheFinger) {
  StartWith(16, {"Back-1/wound-2"});
  Pick("tweezers");
  AwaitTool("tweezers");
  const Ref<HeldTool> tweezers = Armed("tweezers");
  finger.Hold(0.5f);
  finger.Press(*tweezers);
  finger.DragBy({0, 1.7f});  // the jaws stay above the wound
  finger.DragTo("Back/wound-2/worms/3");
  finger.Release();
  finger.Hold(0.8f);
  // What the tweezers hold hangs below their grasp. It must be there, and the tip must lie within
  // its bounds, though the finger pointed at the worm and not the jaws.
  const Object* worm = tweezers->grasp->Child(0);
  ASSERT_TRUE(worm) << "nothing hangs there";
  EXPECT_TRUE(BoundsOf(*worm).Holds(Flat(tweezers->tip->WorldPosition())));
}

TEST_F(HandTreatments, AnUnknownLevelStartsNothingAndHomeLeadsOut) {
  StartLevel(13);
  Await([] { return Step::Live(); }, 5, "the level");
  // There is no such level in the scene. Loading it must log exactly one error and start no step,
  // yet the home button still has to work.
  world.preferences->Set("ActivityLevel", 7);
  world.LoadScene("Hand-ASMR");
  finger.Hold(2);
  EXPECT_FALSE(Step::Live());
  EXPECT_THAT(log.errors, testing::SizeIs(1));
  log.errors.clear();
  finger.Tap("Buttons/home");
  Await([&] { return world.sceneName == "MainMenu"; }, 8, "the menu");
}

struct RestlessHand : RestlessFinger, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, RestlessHand, testing::Values(13, 16),
                         testing::PrintToStringParamName());

TEST_P(RestlessHand, ComesToTheEnd) {
  StartLevel(GetParam());
  PlayToTheEnd(1500);
}

}  // namespace
