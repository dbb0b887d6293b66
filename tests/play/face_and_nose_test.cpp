// Pus, rings, black heads and all that a nose can have: each treated by itself, and skipped.
#include "engine/view/input.h"
#include "play/face_level.h"
#include "scenes/face/black_heads.h"
#include "treatment/indication_manager.h"

namespace {

// Treats the troubles of skin and nose one kind at a time, by leading tools to named things and
// checking what is armed, shown or heard afterwards. Small helpers do one pimple, ring or smear;
// the Treat functions string them together in the order the activity asks for, mostly ending with
// the glue. A table ties each kind to its function, and the tests look it up through
// FaceTreatments while the level plays. The later tests leave that path to skip in the middle, to
// listen for sounds or to alter the glue.
std::string Path(const std::string& root, int n, const std::string& part = "") {
  return root + std::to_string(n) + part;
}

// FROM and TO are both included. Each round waits for the remover to be armed again, because it
// has to empty itself into the tray before the next head can be pressed.
void PressOut(FaceLevel& play, const std::string& root, int from, int to) {
  for (int i = from; i <= to; ++i) {
    play.AwaitTool("FacePimpleRemovalDrag");
    // Measured in every round and not once, so that the tray is checked each time it is needed.
    // Both corners within the view mean that the whole tray is.
    const Box view = Camera::Main()->View(), tray = BoundsOf(play.world.FindAny<Tray>()->Owner());
    EXPECT_TRUE(view.Holds(tray.low) && view.Holds(tray.high)) << "the tray is cut off";
    play.Lead("FacePimpleRemovalDrag", Path(root, i, "/head"));
    play.Lead("FacePimpleRemovalDrag", "Tools/tray");
  }
}

void WipeOff(FaceLevel& play, const std::string& dirt) {
  play.AwaitTool("FacePusTissueDrag");
  HeldTool* tissue = play.Armed("FacePusTissueDrag");
  play.Picture("tissue");
  play.finger.Press(tissue->Owner());
  // From here on it is the tissue's tip that is brought to the dirt, not the point where the
  // finger took hold.
  play.finger.Aim(tissue->tip);
  play.finger.DragTo(dirt);
  play.finger.Hold(0.5f);
  play.Picture("wipe");
  // Wiping goes on for at most 30 times 0.1, about three seconds, and stops as soon as the tissue
  // is disarmed, which is the sign that the dirt has gone. The finger stays down meanwhile.
  for (int i = 0; i < 30 && tissue->IsArmed(); ++i) play.finger.Hold(0.1f);
  play.finger.Release();
  EXPECT_FALSE(tissue->IsArmed()) << dirt << " is still there";
}

void PrickAndPress(FaceLevel& play, int i) {
  Object* hand = play.world.FindNamed("pus")->Find(Path("", i, "/hand"));
  play.Lead("FacePusPimpleRemovalDrag", Path("pus/", i, "/head"));
  play.Await([&] { return hand->Active(); }, 4, "the hand that asks for a touch");
  play.finger.Hold(0.2f);
  play.Picture("squeeze");
  // The tap goes to the middle of the screen and not to the hand: the hand only asks, and a touch
  // elsewhere serves. It must vanish at once, so no time passes before the check.
  play.finger.Tap(vec2(0, 0));
  EXPECT_FALSE(hand->Active());
  play.finger.Hold(0.5f);
  play.Picture("squeezed");
}

void PullRing(FaceLevel& play, int i) {
  Object* hand = play.world.FindNamed("rings")->Find(Path("", i, "/hand"));
  play.Lead("FacePiercingTweezerDrag", Path("rings/", i, "/ring"));
  play.Await([&] { return hand->Active(); }, 6, "the hand that asks for two fingers");
  play.Picture("press-together");
  play.finger.Tap(vec2(0, 0));
  EXPECT_TRUE(hand->Active()) << "one finger is not enough";
  // The third ring is pulled by the key, which leaves out the two touches and their check; the
  // tissue that WipeOff waits for shows that it worked.
  if (i == 3) return play.world.input->Key('S');  // which does for two fingers
  // Two touches with numbers of their own, both down before either is lifted. One after the other
  // they would be two single taps, which were just shown not to be enough.
  play.world.input->TouchDown(101, {-100, 0});
  play.world.input->TouchDown(102, {100, 0});
  play.finger.Hold(0.1f);
  play.world.input->TouchUp(101, {-100, 0});
  play.world.input->TouchUp(102, {100, 0});
  play.finger.Hold(0.1f);
  EXPECT_FALSE(hand->Active());
}

void TreatBlackHeads(FaceLevel& play) {
  PressOut(play, "black-heads/", 1, 10);
  // The marks are counted first, since the loop below would pass without checking anything if none
  // were found.
  const auto holes = play.world.FindNamed("black-heads")->Find("marks")->GetAllBelow<Sprite>();
  EXPECT_EQ(holes.size(), 10u);
  play.Glue("black-heads/glue/", 6);
  play.finger.Hold(1.2f);
  for (const Sprite* hole : holes) EXPECT_LT(hole->colour.a, 0.5f) << hole->Name();
}

void TreatNoseBlackHeads(FaceLevel& play) {
  PressOut(play, "nose-black-heads/", 1, 7);
  play.Glue("nose-black-heads/glue/", 2);
}

void TreatPus(FaceLevel& play) {
  for (int i = 1; i <= 3; ++i) {
    PrickAndPress(play, i);
    WipeOff(play, Path("pus/", i, "/dirt-2"));
  }
  // The coins come between the last wipe and the glue, and have to be collected before the glue is
  // used.
  play.Await([&] { return CoinBreak::Live().IsShown(); }, 3, "the coins");
  play.CollectCoins();
  play.Glue("pus/glue/", 3);
}

void TreatRings(FaceLevel& play) {
  for (int i = 1; i <= 3; ++i) {
    PullRing(play, i);
    WipeOff(play, Path("rings/", i, "/dirt"));
  }
  play.Glue("rings/glue/", 2);
  play.WipeGlue("rings/glue/", 2);
}

void TreatNosePimples(FaceLevel& play) {
  for (int i = 1; i <= 3; ++i) {
    play.Lead("FacePimpleTweezerDrag", Path("nose-pimples/", i, "/rim"));
    play.Lead("FacePimpleTweezerDrag", "Tools/tray");
  }
  play.Glue("nose-pimples/glue/", 3);
  play.WipeGlue("nose-pimples/glue/", 3);
}

// A single goal, so the tool is led there directly and not through the numbered spots that Glue
// goes through.
void TreatNoseCuts(FaceLevel& play) { play.Lead("FaceBlackHeadRepairGlueDrag", "nose-cuts/glue"); }

void PutOnNoseMask(FaceLevel& play) {
  const Object* mask = play.world.FindNamed("nose-mask")->Find("place/mask");
  // Looked up at each call, because the hint is not there until the mask is in place; until then
  // the result is null and the wait below goes on.
  const auto hand = [] { return IndicationManager::Instance->Owner().Find("hint"); };
  play.AwaitTool("NoseMaskDrag");
  play.finger.Press("nose-mask/strip");
  play.finger.Hold(0.6f);
  play.Picture("how-to");
  // Let go short of its place on purpose: the strip must be ready to be taken again by the Lead
  // that follows.
  play.finger.Release();
  play.Lead("NoseMaskDrag", "nose-mask/place");
  play.Await([&] { return mask->Active() && hand(); }, 4, "the hand that asks for a tap");
  play.Picture("placed");
  play.finger.Tap(Flat(hand()->WorldPosition()));
  play.finger.Hold(1.2f);
  play.Picture("peel");
}

using Kind = Face_Activities;
const TreatedBy treatments[] = {{Kind::FaceBlackHeadActivity, TreatBlackHeads},
                                {Kind::FacePusActivity, TreatPus},
                                {Kind::FacePiercingActivity, TreatRings},
                                {Kind::NoseMaskActivity, PutOnNoseMask},
                                {Kind::NoseRepairGlueActivity, TreatNoseCuts},
                                {Kind::NoseBlackHeadActivity, TreatNoseBlackHeads},
                                {Kind::NosePimpleActivity, TreatNosePimples}};

struct FaceAndNose : FaceLevel, testing::WithParamInterface<Face_Activities> {};

TEST_P(FaceAndNose, IsTreated) {
  only = {GetParam()};
  Play(20, [&](Face_Activities kind) { FaceTreatments().at(kind)(*this); });
}
// This list is separate from the table above: a kind added there is played alone only if it is
// named here too.
INSTANTIATE_TEST_SUITE_P(Kinds, FaceAndNose,
                         testing::Values(Kind::FaceBlackHeadActivity, Kind::FacePusActivity,
                                         Kind::FacePiercingActivity, Kind::NoseMaskActivity,
                                         Kind::NoseRepairGlueActivity, Kind::NoseBlackHeadActivity,
                                         Kind::NosePimpleActivity),
                         [](const auto& kind) { return NameOf(kind.param); });

// The skip comes while the remover is at work: nothing of that goes on, and tray and remover serve
// the next activity as if they were new.
struct BlackHeadSkip {
  Face_Activities kind;
  std::string root;
  // AFTER is how many are pressed out before the skip; the next one is under the remover when it
  // comes. GLUESPOTS is how many spots wait for glue afterwards.
  int after, glueSpots;
};
struct BlackHeadsAreSkipped : FaceLevel, testing::WithParamInterface<BlackHeadSkip> {};
TEST_P(BlackHeadsAreSkipped, WhileOneIsPressedOut) {
  const BlackHeadSkip& skip = GetParam();
  // The second kind is there only to follow the skipped one, and is played in its usual way.
  only = {skip.kind, Kind::FaceHairRedDotActivity};
  Play(20, [&](Face_Activities kind) {
    if (kind != skip.kind) return FaceTreatments().at(kind)(*this);
    Object* button = UiManager::Instance->skipButton.Get();
    EXPECT_FALSE(button->Active());
    PressOut(*this, skip.root, 1, skip.after);
    AwaitTool("FacePimpleRemovalDrag");
    EXPECT_TRUE(button->Active());
    // Led to the head but not on to the tray, so the skip meets the remover in the middle of its
    // work. With AFTER at 4 that is the fifth black head.
    Lead("FacePimpleRemovalDrag", Path(skip.root, skip.after + 1, "/head"));
    finger.Tap(button);
    EXPECT_FALSE(button->Active());
    AwaitAd();
    EXPECT_FALSE(Armed("FacePimpleRemovalDrag"));
    // The skip ends only the pressing out; the glue still has to be put on.
    Glue(skip.root + "glue/", skip.glueSpots);
  });
}
INSTANTIATE_TEST_SUITE_P(
    Kinds, BlackHeadsAreSkipped,
    testing::Values(BlackHeadSkip{Kind::FaceBlackHeadActivity, "black-heads/", 4, 6},
                    BlackHeadSkip{Kind::NoseBlackHeadActivity, "nose-black-heads/", 1, 2}),
    [](const auto& skip) { return NameOf(skip.param.kind); });

// The squeeze is heard when the remover has arrived, and a cheer when the tray has gone.
struct NoseBlackHeads : FaceLevel {
  const AudioSource& Sound(const std::string& id) {
    return *world.Find("/Sounds/" + id)->Get<AudioSource>();
  }
};
TEST_F(NoseBlackHeads, AreHeardAtTheRightMoments) {
  only = {Kind::NoseBlackHeadActivity};
  Play(20, [&](Face_Activities) {
    AwaitTool("FacePimpleRemovalDrag");
    // The base's Lead is named outright, so that nothing FaceLevel adds to it takes up time: the
    // next check needs the moment before the squeeze is heard.
    PlayTest::Lead("FacePimpleRemovalDrag", "nose-black-heads/1/head");
    EXPECT_FALSE(Sound("Squeez Black Head").IsPlaying());
    Await([&] { return Sound("Squeez Black Head").IsPlaying(); }, 0.6, "the squeeze");
    Lead("FacePimpleRemovalDrag", "Tools/tray");
    AwaitTool("FacePimpleRemovalDrag");
    finger.Tap(UiManager::Instance->skipButton.Get());
    Await([&] { return Sound("levelCompleteAchievement").IsPlaying(); }, 3, "the cheer");
    // The glue may not be ready yet when the cheer starts; Glue below waits for it.
    EXPECT_FALSE(Armed("FaceBlackHeadRepairGlueDrag"));
    Glue("nose-black-heads/glue/", 2);
  });
}

// Glue that vanishes by itself can be left to the tissue by a word in its template.
struct NoseGlue : FaceLevel {};
TEST_F(NoseGlue, IsWipedWhenTheTemplateSaysSo) {
  only = {Kind::NoseBlackHeadActivity};
  Play(20, [&](Face_Activities) {
    // Set while the black heads are still being pressed out, before any glue is there. The cast to
    // a reference throws if another activity is running, so a wrong one cannot go unnoticed.
    dynamic_cast<FaceBlackHeadManager&>(*Running()).blackHeadRepairGlueData.isWiped = true;
    PressOut(*this, "nose-black-heads/", 1, 1);
    AwaitTool("FacePimpleRemovalDrag");
    finger.Tap(UiManager::Instance->skipButton.Get());
    Glue("nose-black-heads/glue/", 2);
    WipeGlue("nose-black-heads/glue/", 2);
    // The first was pressed out and the seventh was skipped: the marks of both must have gone
    // entirely.
    for (const char* mark : {"1", "7"}) {
      const Object* skin = world.FindNamed("nose-black-heads")->Find("marks")->Find(mark);
      EXPECT_EQ(skin->Get<Sprite>()->colour.a, 0) << mark;
    }
  });
}

}  // namespace
