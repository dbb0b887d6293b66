// Single treatments of characters 2, 4 to 7 and 11: what counts, in which order, and what is left.
#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "play/guest_care.h"
#include "treatment/press_spot.h"
#include "treatment/rub_fade.h"
#include "treatment/touch_spot.h"

namespace {

// Up to 7 the place is the number less one; 11 follows directly on 7.
constexpr int k2 = 1, k4 = 3, k5 = 4, k6 = 5, k7 = 6, k11 = 7;  // places in the scene's list

// The picture must be there and carry the Sprite itself; neither is checked.
float Alpha(const Ref<Object>& picture) { return picture->Get<Sprite>()->colour.a; }

TEST_F(GuestCare, LipsAreTreatedFromNearWithToolsAsLargeAsEver) {
  Start(k2, "character/lips-tweezer");
  const float far = Camera::Main()->size;
  AwaitTool("tool");
  EXPECT_LT(Camera::Main()->size, far / 2);
  const HeldTool& tweezers = *Armed("tool");
  EXPECT_TRUE(Camera::Main()->View().Holds(Flat(tweezers.tip->WorldPosition())));
  // The tool shrinks with the view and so keeps its size on the screen: if the camera goes from 10
  // to 4, the scale goes from 1 to 0.4.
  EXPECT_FLOAT_EQ(tweezers.Owner().WorldScale().x / Camera::Main()->size, 1 / far);
  // Leaves the treatment unfinished: the camera has to go back in this case too, and gets 1.6
  // seconds for it.
  NewLevelManager::Instance->CheckAndLoadNextActivity();
  finger.Hold(1.6f);
  EXPECT_FLOAT_EQ(Camera::Main()->size, far) << "for the next treatment";
}

TEST_F(GuestCare, NoFoamHangsBesideAShavenCheek) {
  Start(k4, "character/beard-razor");
  Take("tool");
  finger.Aim("tool/tip");
  // Down along x = -4.5, across, and up again along x = -2, so whatever foam is left must lie to
  // the right of -2.
  finger.DragOver({vec2(-4.5f, 6), vec2(-4.5f, -2), vec2(-2, -2), vec2(-2, 5)});  // all on the face
  const Ref<Object> foam = guest->Find("Character4HairsData/beard-foam");
  const std::vector<vec2> left = foam->Get<ScratchSurface>()->Untouched(0.01f);
  // An empty list would let the loop below pass without a check.
  EXPECT_FALSE(left.empty()) << "on the other cheek";
  for (const vec2 place : left) EXPECT_GT(place.x, -2) << place.y;
  finger.Release();
}

TEST_F(GuestCare, RingsComeOffOneByOneAndTheCameraGoesBack) {
  Start(k5, "character/rings");
  const float far = Camera::Main()->size;
  for (int n = 1; n <= 5; ++n) {
    const Ref<Object> ring = guest->Find("rings/" + std::to_string(n));
    Await([&] { return ring->Get<PressSpot>()->IsArmed(); }, 0.6, "the next ring");
    EXPECT_LT(Camera::Main()->size, far / 2);
    finger.Tap(ring);
    // Tapped while the ring is still coming off. The next one must not take this tap for its own.
    finger.Tap(vec2(Camera::Main()->View().Centre()));  // nothing else waits
    Await([&] { return !ring->Active(); }, 3, "the ring to come off");
  }
  Await([&] { return IsOver(); }, 4, "the end");
  finger.Hold(1.6f);
  EXPECT_FLOAT_EQ(Camera::Main()->size, far) << "for the next treatment";
}

TEST_F(GuestCare, SmallBlackHeadsGoByThemselvesWhileTheLevelGoesOn) {
  Start(k5, "character/black-heads");
  for (const int n : {3, 1, 4, 2}) {
    // Looked at before each big one is treated: the last of the small ones is still whole even
    // when three big ones are done.
    EXPECT_EQ(Alpha(guest->Find("small-black-heads/5/top")), 1);
    AwaitTool("tool");
    Lead("tool", guest->Find("big-black-heads/" + std::to_string(n) + "/top"));
    finger.Hold(0.6f);
  }
  Await([&] { return IsOver(); }, 5, "the end");
  // The small ones may go on fading after the activity has ended, so their alpha is read three
  // seconds later.
  finger.Hold(3);
  for (int n = 1; n <= 5; ++n)
    EXPECT_EQ(Alpha(guest->Find("small-black-heads/" + std::to_string(n) + "/top")), 0);
}

TEST_F(GuestCare, ScalesGoLayerByLayer) {
  Start(k6, "character/brow-comb", "side=right");
  const auto scales = [&](int n) { return guest->Find("right-brow/scales/" + std::to_string(n)); };
  // Three seconds without a finger: a comb that merely lies over the scales must not wear them
  // off.
  finger.Hold(3);  // the comb lies there
  for (int n = 1; n <= 3; ++n) EXPECT_EQ(scales(n)->Get<RubFade>()->value, 1) << "untouched";
  // From the highest number down. While one layer is armed the other two are not, so a stroke
  // across several of them can rub just that one.
  for (const int layer : {3, 2, 1}) {
    AwaitTool("tool");
    for (int n = 1; n <= 3; ++n)
      EXPECT_EQ(scales(n)->Get<RubFade>()->IsArmed(), n == layer) << n << " of " << layer;
    Take("tool");
    const Ref<RubFade> rubbed = scales(layer)->Get<RubFade>();
    while (!rubbed->IsDone()) finger.Rub(scales(layer), 0.2f);
    finger.Release();
  }
  Await([&] { return IsOver(); }, 3, "the end");
}

TEST_F(GuestCare, OnlyTheNextStrandTakesARoller) {
  Start(k7, "character/curler");
  AwaitTool("tool");
  // Strand 4 is out of turn: a second over it leaves no roller there. The tool stays usable, so
  // strand 1 follows without another wait.
  Lead("tool", guest->Find("hair/strands/4"));
  finger.Hold(1);
  EXPECT_EQ(Alpha(guest->Find("hair/strands/4")), 0);
  Lead("tool", guest->Find("hair/strands/1"));
  finger.Hold(1);
  EXPECT_EQ(Alpha(guest->Find("hair/strands/1")), 1);
}

TEST_F(GuestCare, TheBoxOfPatchesOpensWithASwipeToTheLeft) {
  Start(k7, "character/pimple-patches", "side=right");
  finger.Hold(1.2f);
  // To the right, up, two diagonals and no way at all. The diagonals go as far up or down as to
  // the left, which is not enough; (-8, 2) below is mainly to the left and opens the box.
  for (const vec2 way : {vec2(8, 0), vec2(0, 8), vec2(-5, 5), vec2(-5, -5), vec2(0)}) {
    finger.Press(vec2(0, -4));
    finger.DragBy(way, 0.2f);
    finger.Release();
    // Time for the box to open, were the swipe taken for the right one.
    finger.Hold(2);
    EXPECT_FALSE(Armed("1")) << way.x << " " << way.y;
  }
  finger.Press(vec2(4, -4));
  finger.DragBy(vec2(-8, 2), 0.2f);
  finger.Release();
  AwaitTool("1");
  Lead("1", vec2(-6, -8));  // beside the face: it stays there, and can be taken again
  finger.Hold(0.5f);
  Lead("1", guest->Find("right-pimples/1/patch"));
  AwaitTool("2");
  // The place of patch 4 on the card is noted before anything is dragged from there.
  const vec2 wrong(-6, -8), onCard = Flat(world.FindNamed("patches")->Find("4")->WorldPosition());
  Lead("2", wrong);
  // The tool called 2 turns up wherever the finger goes down on a free patch, first at the place
  // of 4 on the card, then at the one dropped beside the face. The name follows the turn, not the
  // piece of plaster.
  for (const vec2 pressed : {onCard, wrong}) {  // any of them is the next
    finger.Press(pressed);
    EXPECT_EQ(Flat(Armed("2")->Owner().WorldPosition()), pressed);
    finger.Release();
  }
  EXPECT_FALSE(guest->Find("right-pimples/1/mark")->Active());
}

TEST_F(GuestCare, APatchLaidOnBeforeItsTurnCountsThen) {
  Start(k7, "character/pimple-patches", "side=right");
  finger.Hold(1.2f);
  finger.Press(vec2(4, -4));
  finger.DragBy(vec2(-8, 0), 0.2f);
  finger.Release();
  AwaitTool("1");
  // Noted before the first patch moves, since the patches themselves are dragged about below. Both
  // lists count from 0 and isTreated from 1, so pimples[1] is number 2.
  std::vector<vec2> card, pimples;
  for (const Object* patch : world.FindNamed("patches")->FindAll("*"))
    card.push_back(Flat(patch->WorldPosition()));
  for (const Object* patch : guest->FindAll("right-pimples/*/patch"))
    pimples.push_back(Flat(patch->WorldPosition()));
  const auto lay = [&](vec2 patch, vec2 where) {
    finger.Press(patch);
    finger.DragTo(where);
    finger.Release();
    finger.Hold(0.6f);
  };
  const auto isTreated = [&](int number) {
    return !guest->Find("right-pimples/" + std::to_string(number) + "/mark")->Active();
  };

  lay(card[0], pimples[1]);
  EXPECT_FALSE(isTreated(2)) << "another one is ringed";
  // Pimple 1 is the ringed one. Once it is covered the turn passes to 2, which has its patch
  // already and so counts without another touch.
  lay(card[3], pimples[0]);
  Await([&] { return isTreated(2); }, 2, "its turn");

  lay(card[1], pimples[0]);  // a second one there
  lay(card[2], pimples[4]);
  lay(card[4], pimples[3]);
  // Pimple 3 is next and still bare, so 4 and 5 have to wait in spite of their patches.
  EXPECT_FALSE(isTreated(3) || isTreated(4) || isTreated(5));
  TakePicture("card-is-empty");
  // All five are off the card by now and two of them lie on pimple 1. One of these is moved to 3,
  // and with that 3, 4 and 5 count one after the other.
  lay(pimples[0], pimples[2]);
  Await([&] { return isTreated(3) && isTreated(4) && isTreated(5); }, 3, "all others");
}

TEST_F(GuestCare, HairDriesOnlyWhileAFingerIsDown) {
  Start(k7, "character/hair-dryer");
  Lead("tool", guest->Find("hair/dryer-place"));
  finger.Hold(1);
  const Ref<Object> dry = guest->Find("hair/dry");  // grows as it dries
  const Ref<Object> air = world.FindNamed("air");
  const auto hold = [&](float seconds) {
    finger.Press(vec2(-4, -6));
    finger.Hold(seconds);
    EXPECT_TRUE(air->Active());
    finger.Release();
    // The air is given a moment to stop. The scale is read after that, so it can be compared
    // exactly with the one after a second of rest.
    finger.Hold(0.1f);
    EXPECT_FALSE(air->Active());
    return dry->Scale().x;
  };
  const float first = hold(1);
  finger.Hold(1);
  EXPECT_EQ(dry->Scale().x, first);
  EXPECT_GT(hold(1), first);
}

TEST_F(GuestCare, EachPatchOfHairIsCombedOnce) {
  Start(k11, "character/dandruff-comb");
  // The same place twice: the second time must neither end the activity nor touch the dandruff of
  // the other place.
  for (int i = 0; i < 2; ++i) {
    AwaitTool("tool");
    Lead("tool", guest->Find("comb-places/1"));
    finger.Hold(3);
  }
  EXPECT_FALSE(IsOver());
  EXPECT_EQ(Alpha(guest->Find("dandruff/2")), 1);
  Lead("tool", guest->Find("comb-places/2"));
  Await([&] { return IsOver(); }, 6, "the end");
  // What was combed out and fell has to be gone at the end as well.
  EXPECT_EQ(Alpha(guest->Find("dandruff/fallen")), 0);
}

TEST_F(GuestCare, BigPimplesAreWipedInTheirOrderWhateverWasPrickedFirst) {
  Start(k11, "character/big-pimples");
  for (const int n : {5, 3, 1, 2, 4}) {
    AwaitTool("tool");
    Lead("tool", guest->Find("pimples/" + std::to_string(n) + "/pimple"));
    finger.Hold(0.5f);
  }
  // Pricked as 5, 3, 1, 2, 4 but squeezed and wiped as 1 to 5. The hand beside a pimple shows that
  // its turn has come.
  for (int n = 1; n <= 5; ++n) {
    const Ref<Object> pimple = guest->Find("pimples/" + std::to_string(n));
    Await([&] { return pimple->Find("beside/hand")->Active(); }, 5, "the next to be squeezed");
    finger.Hold(0.1f);
    // The same spot for all five, so the tap need not hit the pimple.
    finger.Tap(vec2(0, -12));
    AwaitTool("tissue");
    const Ref<RubFade> pus = pimple->Find("pus")->Get<RubFade>();
    // No pus but that of the present pimple may be armed, or the tissue could wipe ahead of the
    // order.
    for (const RubFade* any : guest->GetAllBelow<RubFade>())
      EXPECT_EQ(any->IsArmed(), any == pus.Get());
    Take("tissue");
    while (!pus->IsDone()) finger.Rub(*pus, 0.2f);
    finger.Release();
  }
  Await([&] { return IsOver(); }, 4, "the end");
}

}  // namespace
