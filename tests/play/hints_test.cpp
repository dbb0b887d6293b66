// Whoever does what the hints show gets on, in every level, and never has to guess.
#include "play/knowing_finger.h"
#include "play/restless_finger.h"
#include "play/trusting_finger.h"
#include "treatment/errand.h"
#include "treatment/step.h"

namespace {
constexpr int kFewest = 25;    // hands that a level shows
constexpr float kTooLong = 5;  // to be told nothing while something waits
constexpr float kStill = 20;   // no script goes on so long by itself
constexpr int kInVain = 8;     // rounds to the same place; some dirt wants many
constexpr float kElsewhere = 0.3f;

struct Hints : RestlessFinger, testing::WithParamInterface<int> {
  TrustingFinger trusting{world, finger};

  bool IsOver() {
    const Object* tattooed = world.FindNamed("closing");  // it has a panel of its own
    return world.sceneName == "MainMenu" || world.Find("/Finish")->Active() ||
           (tattooed && tattooed->Active());
  }
  static bool SomethingWaits() {
    const Errand* errand = Errand::Live();
    return errand && (!errand->tool || !errand->Way().empty());
  }
  // Until a hand comes; false when the player must guess.
  bool IsTold() {
    const auto isTold = [this] {
      CloseAds();
      return !SomethingWaits() || trusting.SeesHand() || IsInPanel();
    };
    return world.Run(kTooLong, isTold);
  }
};

TEST_P(Hints, LeadOn) {
  StartLevel(GetParam());
  drawnEvery = 10;
  int followed = 0, inVain = 0, errandBefore = 0;
  vec2 placeBefore{0};
  double acted = world.now;
  while (!IsOver()) {
    trusting.hold = {Any(-1, 1), Any(-1, 1)};
    const std::string step = Step::Live() ? Step::Live()->Name() : "nobody";
    ASSERT_TRUE(IsTold()) << step << " tells nothing";
    if (trusting.SeesHand()) {
      const int errand = Errand::Live() ? Errand::Live()->number : 0;
      const vec2 place = trusting.Follow();
      const bool isSame = std::exchange(errandBefore, errand) == errand &&
                          glm::distance(std::exchange(placeBefore, place), place) < kElsewhere;
      inVain = isSame ? inVain + 1 : 0;
      ++followed;
      acted = world.now;
    } else {
      finger.Hold(0.2f);
      if ((!SomethingWaits() || IsInPanel()) && PressAnyButton(true)) acted = world.now;
    }
    ASSERT_LT(inVain, kInVain) << "the hand of " << step << " leads nowhere";
    ASSERT_LT(world.now, acted + kStill) << step << " shows neither a hand nor a button";
  }
  EXPECT_GE(followed, kFewest);
}
INSTANTIATE_TEST_SUITE_P(At, Hints, testing::Range(1, 23), testing::PrintToStringParamName());

}  // namespace
