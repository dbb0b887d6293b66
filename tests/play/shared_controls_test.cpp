// What lies over the person in all play scenes: things to choose, Skip and Next, a clock, the black
// moment.
#include "engine/view/camera.h"
#include "play/play_test.h"
#include "services/ads_manager.h"
#include "shell/ad_not_avaliable.h"
#include "shell/coins_manager.h"
#include "simulated/ad_screen.h"
#include "treatment/black_screen.h"
#include "treatment/choice_bar.h"
#include "treatment/clock.h"
#include "treatment/indication_manager.h"
#include "treatment/ui_manager.h"
#include "treatment/wear.h"

namespace {

// Offer passes this without the last number; choices are kept counting from 0, though the row and
// the callback count from 1. So this is the key of "row/1".
constexpr const char* kKey = "New Level 0 Hair 0";
// The table below lies around it: 60 coins leave 35, and 24 are one too few.
constexpr int kPrice = 25;

// Each test begins in a running level. taken stays 0 until the bar reports a choice, whose numbers
// start at 1.
struct SharedControls : PlayTest {
  int taken = 0;
  SharedControls() {
    StartLevel(1);
    finger.Hold(0.5f);
  }
  // Replaces the row on show; whichever choice is taken later lands in taken. The short hold lets
  // the bar come in before anything is pressed.
  void Offer(std::vector<Choice> choices) {
    ChoiceBar::Instance->Offer(std::move(choices), "New Level 0 Hair",
                               [this](int n) { taken = n; });
    finger.Hold(0.2f);
  }
  static bool IsOffered() { return AdNotAvaliable::instance->warningPanel->Active(); }
};

enum class Given { Nothing, Bought, Gift, NoVideos };  // before the choice is pressed
enum class Ends { Locked, Taken, Kept };               // kept: taken, and open from now on
// One way to meet a locked choice: what the player has before the press, and what must be left
// after it.
struct Lock {
  const char* name;
  SelectionItemState state;
  Given given;
  int coins, coinsLeft;
  Ends ends;
  std::vector<const char*> answers = {};  // to the offered video
};
struct LockedChoice : SharedControls, testing::WithParamInterface<Lock> {};
// Sets up the purse and the given state, presses the only choice, answers each video offer in
// turn, then looks twice: at once for what is stored, and five seconds later for what is shown and
// reported.
TEST_P(LockedChoice, OpensForItsPrice) {
  const Lock& lock = GetParam();
  world.preferences->Set("Coins", lock.coins);
  if (lock.given == Given::Bought) world.preferences->Set(kKey, 1);
  if (lock.given == Given::NoVideos) AdsManager::Instance = nullptr;
  ChoiceBar::Instance->videosAreFree = lock.given == Given::Gift;
  Offer({{nullptr, lock.state, kPrice}});
  finger.Tap("Choices/bar/row/1");
  // The offer must be open before each answer. So in NoVideoReady "watch" has to leave it
  // standing, for "close" to find it there.
  for (const std::string answer : lock.answers) {
    ASSERT_TRUE(IsOffered());
    finger.Hold(0.5f);
    finger.Tap("Offers/video/card/" + answer);
    finger.Hold(0.5f);
    Await([] { return !AdScreens::Live().shown; }, 8, "the end of the video");
    finger.Hold(0.5f);
  }
  // Checked before the world runs on: key and coins must be settled already while the lock is
  // still opening, so that leaving the game then costs the player nothing.
  EXPECT_FALSE(IsOffered());
  EXPECT_EQ(Kept(kKey), lock.ends == Ends::Kept) << "it is kept before the lock has opened";
  EXPECT_EQ(Kept("Coins"), lock.coinsLeft);
  world.Run(5);
  // Taken and Kept both report choice 1. They differ only in the stored key, which a free choice
  // or a gift does not set.
  EXPECT_EQ(taken, lock.ends == Ends::Locked ? 0 : 1);
  EXPECT_EQ(world.Find("Choices/bar/row/1/chosen")->Active(), taken == 1);
}
using enum SelectionItemState;
INSTANTIATE_TEST_SUITE_P(
    Choice, LockedChoice,
    testing::Values(
        Lock{"Free", Free, Given::Nothing, 0, 0, Ends::Taken},
        Lock{"EnoughCoins", Coins, Given::Nothing, 60, 35, Ends::Kept},
        Lock{"TooFewCoins", Coins, Given::Nothing, 24, 24, Ends::Locked},
        Lock{"BoughtBefore", Coins, Given::Bought, 0, 0, Ends::Kept},
        Lock{"VideoWatched", RewardAd, Given::Nothing, 0, 0, Ends::Kept, {"watch"}},
        Lock{"VideoRefused", RewardAd, Given::Nothing, 0, 0, Ends::Locked, {"close"}},
        Lock{"NoVideoReady", RewardAd, Given::NoVideos, 0, 0, Ends::Locked, {"watch", "close"}},
        Lock{"GiftClaimed", RewardAd, Given::Gift, 0, 0, Ends::Taken}),
    [](const auto& info) { return info.param.name; });

// Choice 2 is free and taken at once; choice 3 costs 30 of the 60 coins and takes time to unlock.
// During that time a cover must lie over the other choices and over Next, and only afterwards may
// taken change from 2 to 3.
TEST_F(SharedControls, NothingElseCanBePressedWhileAChoiceIsUnlocked) {
  CoinsManager::AddCoins(60);
  const Object& person = *world.FindNamed("character-1");
  person.Find("treated")->SetActive(false);
  Object& madeUp = *person.Find("made-up");
  madeUp.SetActive(true);
  std::vector<Choice> hairs;
  const SelectionItemState states[] = {Free, Free, Coins, RewardAd, Coins};
  for (int n = 1; n <= 5; ++n) {
    hairs.push_back(
        {FindPicture("guests:character-" + std::to_string(n) + "-after"), states[n - 1], n * 10});
  }
  Offer(hairs);
  // This routine runs until Next is pressed. It is held here to show that the unlocking does not
  // end it, and that the tap further down does.
  const Routine next = UiManager::Instance->PressNext();
  TakePicture("choices");
  finger.Tap("Choices/bar/row/2");
  EXPECT_EQ(taken, 2);
  Wear(madeUp, "hair-#", taken);
  TakePicture("chosen");
  finger.Tap("Choices/bar/row/3");
  // Six looks, half a second apart, from 0 to 2.5.
  for (float seconds = 0; seconds < 3; seconds += 0.5f) {
    for (const char* other : {"Choices/bar/row/1", "More/next"}) {
      const vec2 place = world.Find(other)->Get<Control>()->ViewPlace();
      EXPECT_EQ(world.controls->At(place)->Owner().name, "cover");
    }
    finger.Hold(0.5f);
    TakePicture("unlocking-" + std::to_string(int(seconds * 10)));
  }
  // The new choice is not reported before its lock has opened.
  EXPECT_EQ(taken, 2);
  finger.Hold(2);
  EXPECT_EQ(taken, 3);
  EXPECT_TRUE(next.Running());
  finger.Tap("More/next");
  EXPECT_FALSE(next.Running());
  EXPECT_FALSE(world.Find("More/next")->Active());
  ChoiceBar::Instance->PutAway();
  EXPECT_FALSE(world.Find("Choices/bar")->Active());
}

// The hand waits before it shows, goes for good once a choice is taken, and comes again with the
// next offer.
TEST_F(SharedControls, AHandTapsTheFirstChoiceUntilOneIsTaken) {
  const std::vector<Choice> choices(3, {FindPicture("guests:character-1-after")});
  Offer(choices);
  const Object& hand = *world.Find("Choices/bar/hand");
  EXPECT_FALSE(hand.Active()) << "who knows what to do is left alone";
  finger.Hold(2);
  EXPECT_TRUE(hand.Active());
  TakePicture("beckoning");
  // The picture's origin is the fingertip, so the control found there is the one the hand seems to
  // tap.
  const vec2 tip = Flat(hand.GetBelow<Image>()->Owner().WorldPosition());
  EXPECT_EQ(world.controls->At(tip)->Owner().name, "1");
  finger.Tap("Choices/bar/row/2");
  EXPECT_EQ(taken, 2);
  // Longer than the two seconds after which it came before, so its absence is no mere delay.
  finger.Hold(3);
  EXPECT_FALSE(hand.Active());
  Offer(choices);
  finger.Hold(2);
  EXPECT_TRUE(hand.Active()) << "it is another row";
}

TEST_F(SharedControls, AHandTapsNextWhenNothingElseLeadsOn) {
  // Switched off, so that no other hint can take the place of the hand at Next.
  IndicationManager::Instance->SetEnabled(false);
  UiManager::Instance->PressNext();
  const Object& hand = *world.Find("More/next-hand");
  // The two holds put its coming between 2.8 and 3.2 seconds.
  finger.Hold(2.8f);
  EXPECT_FALSE(hand.Active());
  finger.Hold(0.4f);
  TakePicture("next");
  const vec2 tip = Flat(hand.GetBelow<Image>()->Owner().WorldPosition());
  // The hand lies among the controls, in view units, while the finger taps at places in the world.
  finger.Tap(Camera::Main()->ToWorld(tip));
  EXPECT_FALSE(world.Find("More/next")->Active());
  finger.Hold(0.1f);
  EXPECT_FALSE(hand.Active());
}

TEST_F(SharedControls, AClockRunsEmpty) {
  const Routine wait = Clock::Instance->Run(3);
  UiManager::Instance->OfferSkip(SkipFor::Ad, {});
  world.Run(1.5);
  EXPECT_NEAR(Clock::Instance->rest->fill, 0.5f, 0.02f);
  TakePicture("clock");
  EXPECT_TRUE(wait.Running());
  world.Run(1.6);
  EXPECT_FALSE(wait.Running());
  EXPECT_FALSE(Clock::Instance->dial->Active());
}

TEST_F(SharedControls, AChangeIsHiddenByBlack) {
  float black = 0;
  const Image& picture = *BlackScreen::Instance->picture;
  // The callback is where a scene would make its change. It notes how dark the screen is at that
  // moment, which has to be fully black.
  const Routine change = BlackScreen::Instance->Cover([&] { black = picture.colour.a; });
  world.Run(0.4);
  // Nothing but the callback could raise this, and until full black it has not been called.
  EXPECT_EQ(black, 0);
  // Presses are held off from the start, while the picture is still darkening.
  EXPECT_TRUE(world.controls->OverControl({0, 0}));
  world.Run(0.2);
  EXPECT_EQ(black, 1);
  world.Run(0.5);
  EXPECT_FALSE(change.Running());
  EXPECT_FALSE(picture.Owner().Active());
}

}  // namespace
