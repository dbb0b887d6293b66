// Whoever does what the hand of a hint shows gets on, in every level.
#include "play/knowing_finger.h"
#include "play/restless_finger.h"
#include "play/trusting_finger.h"
#include "treatment/step.h"

namespace {

struct Hints : RestlessFinger, testing::WithParamInterface<int> {
  TrustingFinger trusting{world, finger};
  KnowingFinger knowing{world, finger};

  bool IsOver() {
    const Object* tattooed = world.FindNamed("closing");  // it has a panel of its own
    return world.sceneName == "MainMenu" || world.Find("/Finish")->Active() ||
           (tattooed && tattooed->Active());
  }
  void FindOut() {  // what no hand shows
    const bool isTold = knowing.AnyArmed<HeldTool>() || knowing.AnyArmed<PressSpot>();
    if (isTold && Any(0, 1) < 0.8f) return knowing.Act();
    finger.Release();
    PressAnyButton();
    Fumble();
  }
};

TEST_P(Hints, LeadOn) {
  StartLevel(GetParam());
  drawnEvery = 10;
  const double tooLong = world.now + 2400;
  for (int inVain = 0; !IsOver();) {
    trusting.hold = {Any(-1, 1), Any(-1, 1)};
    const std::string step = Step::Live() ? Step::Live()->Name() : "nobody";
    if (!trusting.SeesHand()) FindOut(), inVain = 0;
    else inVain = trusting.Follow() ? 0 : inVain + 1;
    ASSERT_LT(inVain, 3) << "the hand of " << step << " leads nowhere";
    ASSERT_LT(world.now, tooLong) << step << " hangs";
    CloseAds();
  }
}
INSTANTIATE_TEST_SUITE_P(At, Hints, testing::Range(1, 23), testing::PrintToStringParamName());

}  // namespace
