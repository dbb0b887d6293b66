// Eyes, hair, lips and pops of the face scene: how each is treated, and what may go wrong with it.
#include "play/face_level.h"
#include "services/ads_manager.h"
#include "shell/global_script.h"
#include "simulated/ad_network_a.h"
#include "simulated/ad_network_b.h"
#include "simulated/ad_screen.h"
#include "treatment/indication_manager.h"
#include "treatment/ui_manager.h"

namespace {

using Kind = Face_Activities;

// Accepts the offer that is already open or about to open. The panel's going is taken as the
// reward, and only then is the fixture told of it, so call this after whatever brings up the
// offer.
void WatchVideo(FaceLevel& play) {
  play.finger.Hold(0.5f);
  play.Picture("offer");
  play.finger.Tap("More/reward/card/watch");
  play.Await([&] { return !UiManager::Instance->rewardADPanel->Active(); }, 5, "the reward");
  play.isRewardSeen = true;
}
// Something of this activity that is pressed where it comes to.
PressSpot* AwaitSpot(FaceLevel& play, const std::string& name) {
  // Looked for below the running activity, so a short name such as "box" or "brush" cannot hit the
  // thing of another one.
  PressSpot* spot = play.Running()->Owner().Find(name)->Get<PressSpot>();
  play.Await([&] { return spot->IsArmed(); }, 12, name);
  play.finger.Hold(0.3f);
  play.Picture(name);
  return spot;
}
void Tap(FaceLevel& play, const std::string& name) { play.finger.Tap(*AwaitSpot(play, name)); }

void TreatSwelling(FaceLevel& play) {
  Tap(play, "remedy");
  WatchVideo(play);
}

void TreatLenses(FaceLevel& play) {
  Tap(play, "box");
  play.finger.Hold(0.6f);
  play.Picture("lens-flies");
  // The same box a second time. It has to be armed anew, so this tap waits until the lens has
  // flown.
  Tap(play, "box");
}

void TreatLashes(FaceLevel& play) {
  // At that level the first tap on the tool brings the offer instead of picking it up, so the
  // video is dealt with before any lash is combed.
  if (play.Kept("LevelIndex") == 5) {
    play.AwaitTool("EyeLashesDrag");
    play.finger.Tap(play.Armed("EyeLashesDrag")->Owner());
    WatchVideo(play);
    EXPECT_FALSE(UiManager::Instance->skipButton->Active());
  }
  for (int i = 1; i <= 4; ++i) play.Lead("EyeLashesDrag", "tangled/" + std::to_string(i));
}

void TreatLips(FaceLevel& play) {
  for (int i = 1; i <= 3; ++i) {
    // The thing needs time to come loose: after 0.8 seconds the tweezers are taken up again and
    // led to the tray. The mask comes only after the third.
    play.Lead("FacePimpleTweezerDrag", "hurt-lips/" + std::to_string(i) + "/thing");
    play.finger.Hold(0.8f);
    play.Picture("pulled");
    play.Lead("FacePimpleTweezerDrag", "Tools/tray");
  }
  play.Lead("LipsInjuryMaskDrag", "hurt-lips/place");
}

void TreatTeeth(FaceLevel& play) {
  Tap(play, "tube");
  play.finger.Hold(1);
  play.Picture("squeezed");
  PressSpot* brush = AwaitSpot(play, "brush");
  play.finger.Press(brush->Owner());
  play.finger.Hold(2);
  play.Picture("brushing");
  play.finger.Release();  // the brush waits, and goes on where it was
  play.finger.Hold(1);
  play.Picture("brush-waits");
  // Still armed means not yet clean: two seconds of brushing are not enough, and letting go has
  // not ended it either.
  EXPECT_TRUE(brush->IsArmed());
  play.finger.Press(brush->Owner());
  // The finger stays down during this wait, since the brush works only while it is pressed.
  play.Await([&] { return !brush->IsArmed(); }, 6, "clean teeth");
  play.finger.Release();
  Tap(play, "gift");
  play.isRewardSeen = true;
}

void TreatHair(FaceLevel& play) {
  play.AwaitTool("FacePimpleTweezerDrag");
  const HeldTool* tweezers = play.Armed("FacePimpleTweezerDrag");
  play.Picture("hair");
  play.finger.Press(tweezers->Owner());
  play.finger.Aim(tweezers->tip);
  // Each item that is reached leaves the rubbish, so the first child is always the next one to
  // fetch, and the loop ends when there is none. It relies on that: an item that stayed would be
  // approached again and again.
  const Object* rubbish = play.world.FindNamed("rubbish");
  while (const Object* item = rubbish->Child(0)) play.finger.DragTo(Flat(item->WorldPosition()));
  play.finger.Hold(0.2f);
  play.finger.Release();
  play.finger.Hold(0.3f);
  play.Picture("bunch");
  // The whole bunch goes to the tray in one go. The tweezers were let go before, so Lead takes
  // them up afresh.
  play.Lead("FacePimpleTweezerDrag", "Tools/tray");
  play.Lead("DirtyHairInsectCleanerDrag", "insects/3");
  play.WashAll();
}

void TreatPops(FaceLevel& play) {
  for (int i = 1; i <= 8; ++i) {
    play.Lead("FaceChickenPopPimpleRemovalDrag", "pops/" + std::to_string(i) + "/top");
  }
  play.AwaitTool("FaceChickenPopsEarBudDrag");
  const HeldTool* bud = play.Armed("FaceChickenPopsEarBudDrag");
  play.Picture("bud");
  // One press serves for all eight: the bud is pulled from base to base without being let go, and
  // rests 0.3 seconds on each.
  play.finger.Press(bud->Owner());
  play.finger.Aim(bud->tip);
  for (int i = 1; i <= 8; ++i) {
    play.finger.DragTo("pops/" + std::to_string(i) + "/base");
    play.finger.Hold(0.3f);
    if (i == 4) play.Picture("bud-half");
  }
  play.finger.Release();
  play.Lead("EyeDustSoapMasking", "pops/bowl");
  // The same tool is armed twice, first to be dipped into the bowl and then to paint. Without this
  // wait the hint would be looked for too early.
  play.AwaitTool("EyeDustSoapMasking");
  play.finger.Hold(0.4f);
  EXPECT_TRUE(IndicationManager::Instance->Shows());  // shows what is painted
  play.WashAll();
}

// A member function fits here as well as a free one, since both are called with the level as their
// only argument. Where washing is all there is to do, no function of its own is needed.
const TreatedBy eyeDust{Kind::EyeDustActivity, &FaceLevel::WashAll};
const TreatedBy brows{Kind::EyeBrownActivity, &FaceLevel::WashAll};
const TreatedBy swelling{Kind::EyeChangeRewardedActivity, TreatSwelling};
const TreatedBy lenses{Kind::EyeLenRewardedActivity, TreatLenses};
const TreatedBy lashes{Kind::EyeLashesActivity, TreatLashes};
const TreatedBy lips{Kind::LipsInjuryActivity, TreatLips};
const TreatedBy teeth{Kind::LipsWithTeethActivity, TreatTeeth};
const TreatedBy hair{Kind::HairDirtyActivity, TreatHair};
const TreatedBy pops{Kind::FaceChickenPopActivity, TreatPops};

// PLACE is that of the menu at which a kind is played alone.
struct Alone {
  Kind kind;
  int place;
};
struct FaceKind : FaceLevel, testing::WithParamInterface<Alone> {};
TEST_P(FaceKind, IsTreated) {
  only = {GetParam().kind};
  Play(GetParam().place, [&](Kind kind) { FaceTreatments().at(kind)(*this); });
}
// The dirty hair is played at two places, so the place is part of the name: test names within a
// suite must differ, and 12 and 5 tell these two apart.
INSTANTIATE_TEST_SUITE_P(
    EyesHairLips, FaceKind,
    testing::Values(Alone{Kind::EyeDustActivity, 5}, Alone{Kind::EyeLashesActivity, 5},
                    Alone{Kind::LipsInjuryActivity, 5}, Alone{Kind::HairDirtyActivity, 12},
                    Alone{Kind::HairDirtyActivity, 5},  // without coins before the scissors
                    Alone{Kind::LipsWithTeethActivity, 12},
                    Alone{Kind::EyeChangeRewardedActivity, 20},
                    Alone{Kind::FaceChickenPopActivity, 20}, Alone{Kind::EyeBrownActivity, 5},
                    Alone{Kind::EyeLenRewardedActivity, 20}),
    [](const auto& info) { return NameOf(info.param.kind) + std::to_string(info.param.place); });

// ---- what may go wrong

struct FaceFault : FaceLevel {
  // The level at PLACE, with nothing but this kind. Who came there by Next has chosen another in
  // the menu.
  void Start(Kind kind, int place, int chosen = 0) {
    StartLevel(place);
    // Zero means that the menu's choice is left as StartLevel made it.
    if (chosen) world.preferences->Set("LevelNumber", chosen);
    // Every level gets the list, not only the one at PLACE, so it does not matter which of them is
    // picked. This has to follow StartLevel and come before the steps, after which callers expect
    // the activity to run.
    for (LevelData& level : LevelManager::Instance->levels) level.toolsList = {kind};
    world.Step();
    world.Step();
  }
  void Skip() {
    // The wait is part of the check: a skip that is not offered within five seconds fails here.
    Await([&] { return UiManager::Instance->skipButton->Active(); }, 5, "the skip button");
    finger.Tap("More/skip");
  }
  void AwaitFinish() {
    Await([&] { return world.FindNamed("Finish")->Active(); }, 8, "the finish panel");
  }
};

struct Skipped : FaceFault, testing::WithParamInterface<Alone> {};
TEST_P(Skipped, EndsOnce) {
  Start(GetParam().kind, GetParam().place);
  // Held from before the skip, because Running may have moved on by the time the activity is asked
  // whether it still runs.
  const Ref<Step> activity = Running();
  finger.Hold(1);
  Skip();
  EXPECT_FALSE(activity->Runs());
  EXPECT_FALSE(UiManager::Instance->skipButton->Active());
  for (PressSpot* spot : world.FindEvery<PressSpot>())
    EXPECT_FALSE(spot->IsArmed()) << spot->Owner().Path();
  for (HeldTool* tool : world.FindEvery<HeldTool>())
    EXPECT_FALSE(tool->IsArmed()) << tool->KindName();
  const Object* swelling = world.FindNamed("swelling");
  // Only some places have a swelling; where none is found there is nothing to check.
  EXPECT_FALSE(swelling && swelling->Active());
  AwaitFinish();
  // The event must be there exactly once, so a skip that ended the activity twice would show as 2.
  // For the lashes it reads "Activity_Completed_L_5_Activity_0", with 0 because this kind is the
  // only one in the list.
  EXPECT_EQ(std::ranges::count(Events(), "Activity_Completed_L_" +
                                             std::to_string(GetParam().place) + "_Activity_0"),
            1);
}
INSTANTIATE_TEST_SUITE_P(EyesHairLips, Skipped,
                         testing::Values(Alone{Kind::EyeLashesActivity, 5},
                                         Alone{Kind::LipsWithTeethActivity, 12},
                                         Alone{Kind::EyeChangeRewardedActivity, 20}),
                         [](const auto& info) { return NameOf(info.param.kind); });

// The clip of the tool goes no further: its end would be taken for that of the next activity's.
TEST_F(FaceFault, LashesAreSkippedWhileTheToolIsAtWork) {
  Start(Kind::EyeLashesActivity, 20);
  AwaitTool("EyeLashesDrag");
  // Fetched while the tool is armed, since Armed yields nothing for it afterwards, and the clip
  // has to be looked at after the skip.
  const Animator* combing = Armed("EyeLashesDrag")->Get<Animator>();
  Lead("EyeLashesDrag", "tangled/1");
  Await([&] { return combing->IsPlaying(); }, 3, "the clip");
  Skip();
  EXPECT_FALSE(combing->IsPlaying());
  AwaitFinish();
}

// While the needle is at work on the sixth pop, a skip leaves the others; the cotton bud comes, and
// nothing of the needle goes on.
TEST_F(FaceFault, PopsAreSkippedInTheMiddleOfAPrick) {
  Start(Kind::FaceChickenPopActivity, 20);
  for (int i = 1; i <= 6; ++i)
    Lead("FaceChickenPopPimpleRemovalDrag", "pops/" + std::to_string(i) + "/top");
  Skip();
  AwaitTool("FaceChickenPopsEarBudDrag");
  // Two seconds in which anything left of the sixth prick would show itself, such as the needle
  // being armed again.
  finger.Hold(2);
  EXPECT_FALSE(Armed("FaceChickenPopPimpleRemovalDrag"));
  EXPECT_FALSE(UiManager::Instance->skipButton->Active());
  // The skip has ended the needle's part only; the bud and the washing are still to come.
  EXPECT_TRUE(Running()->Runs());
}

TEST_F(FaceFault, TheTrimmerIsLockedUntilAVideoWasWatched) {
  Start(Kind::EyeBrownActivity, 20);
  AwaitTool("EyeBrownMasking");
  const HeldTool* trimmer = Armed("EyeBrownMasking");
  const vec3 rest = trimmer->Owner().Position();
  finger.Press(trimmer->Owner());
  // A pull of three upwards must not move it at all, hence the exact comparison with where it lay.
  // The press itself is what starts the video.
  finger.DragBy({0, 3});
  EXPECT_EQ(trimmer->Owner().Position(), rest);
  finger.Release();
  Await([] { return GlobalScript::Live().isRewardSeen; }, 8, "the reward");
  isRewardSeen = true;
  WashAll();
  AwaitFinish();
}

// The lock is only a sign there.
TEST_F(FaceFault, WhoCameFromTheEleventhLevelMaySkipTheBrows) {
  // Place 12 with 11 set as the level chosen in the menu. The lock is shown, but the tool can be
  // taken and no video is awaited.
  Start(Kind::EyeBrownActivity, 12, 11);
  AwaitTool("EyeBrownMasking");
  const Ref<Object> lock = Armed("EyeBrownMasking")->Owner().Find("lock");
  EXPECT_TRUE(lock->Active());
  Picture("brows-may-be-skipped");
  Take("EyeBrownMasking");
  EXPECT_FALSE(lock->Active());
  finger.Release();
  Skip();
  AwaitFinish();
}

// A video that is closed early gives nothing; when there is no other, the trimming may be skipped.
TEST_F(FaceFault, TheLevelEndsWithoutAnyVideo) {
  Start(Kind::EyeBrownActivity, 20);
  AwaitTool("EyeBrownMasking");
  // No network can load a new video from here on. One that was loaded earlier may still open, so
  // each round closes a screen only if there is one.
  AdNetworkB::Live().rewarded.load.chance = AdNetworkA::Live().rewarded.load.chance = 0;
  for (int i = 0; i < 2; ++i) {
    finger.Tap(Armed("EyeBrownMasking")->Owner());
    if (AdScreen* ad = AdScreens::Live().shown.Get()) ad->Close();
    finger.Hold(2);
  }
  // Two taps without a reward must not have ended the trimming by themselves; only the skip does.
  EXPECT_TRUE(Running()->Runs());
  Skip();
  AwaitFinish();
}

// The tool of the lashes offers a video at its first press, waits for the answer, and works
// without.
TEST_F(FaceFault, LashesAreStraightenedWithoutAVideo) {
  Start(Kind::EyeLashesActivity, 5);
  Take("EyeLashesDrag");
  const Object& offer = *UiManager::Instance->rewardADPanel;
  EXPECT_TRUE(offer.Active());
  // The press went to the offer: the tool stays armed but is not in the finger, so it has to be
  // taken again once the offer is closed.
  EXPECT_FALSE(Armed("EyeLashesDrag")->IsHeld());
  finger.Release();
  finger.Hold(0.5f);
  finger.Tap("More/reward/card/close");
  for (int i = 1; i <= 4; ++i) {
    Lead("EyeLashesDrag", "tangled/" + std::to_string(i));
    EXPECT_FALSE(offer.Active());
    // The skip is on offer after the first three and gone after the fourth, when nothing is left
    // to skip. The offer of a video must not come back in between.
    EXPECT_EQ(UiManager::Instance->skipButton->Active(), i < 4);
  }
  AwaitFinish();
  EXPECT_TRUE(std::ranges::count(Events(), "L_5_Completed"));
}

TEST_F(FaceFault, WithoutAnyVideoTheLashToolIsTakenAtOnce) {
  Start(Kind::EyeLashesActivity, 5);
  // Set before the first press, because that is when the tool decides whether to offer a video.
  AdsManager::Instance->rewardedNetworkType = AdsManager::NetworkType::None;
  Take("EyeLashesDrag");
  EXPECT_FALSE(UiManager::Instance->rewardADPanel->Active());
  EXPECT_TRUE(Armed("EyeLashesDrag")->IsHeld());
}

}  // namespace
