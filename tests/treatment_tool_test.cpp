// How a tool behaves in the player's hand, and out of it.
#include <glm/geometric.hpp>

#include "engine/control/controls.h"
#include "engine/view/input.h"
#include "treatment/errand.h"
#include "treatment_stage.h"

namespace {

// A tool that has come in and is armed with no step behind it. The tests do themselves what a
// script would do: disarm it, move it, or give it an errand.
struct ToolInHand : Stage {
  TouchSpot& spot = AddSpot("spot", {-1, -3});  // right under the resting tip
  int presses = 0;

  ToolInHand() {
    tool->mouseDown.Add(tool, [this] { ++presses; });
    tool->ComeIn();
    finger.Hold(0.6f);
    tool->Arm();
  }
  // As a script has it for a while: the finger that led it there stays down and goes on.
  void WorkFor(float seconds, vec2 toolGoes, vec2 fingerGoes) {
    // Disarmed, the tool does not follow, so finger and tool part. Arming it again while the
    // finger is down is what the tests are after.
    tool->Disarm();
    tool->Owner().SetPosition(toolGoes);
    finger.DragBy(fingerGoes, seconds);
    tool->Arm();
  }
};

TEST_F(ToolInHand, ItsTipFeelsOnlyWhatTheFingerLeadsItTo) {
  spot.Arm();
  finger.Hold(0.2f);
  EXPECT_FALSE(spot.WasTouched()) << "it rests there";
  finger.Press("tool");
  finger.Hold(0.1f);
  EXPECT_TRUE(spot.WasTouched());
  finger.DragBy({0, 5});
  // Arming makes the spot forget its earlier touch, so that the next check is about the way home
  // alone.
  spot.Arm();
  tool->atRelease = Grip::AtRelease::Glide;
  finger.Release();
  finger.Hold(1);
  EXPECT_EQ(ToolPlace(), vec2(0, -5));
  EXPECT_FALSE(spot.WasTouched()) << "it has glided home";
}

TEST_F(ToolInHand, IsTakenByWhoHasPressedItTooEarly) {
  tool->Disarm();
  const vec2 before = ToolPlace();
  finger.Press("tool");
  finger.DragBy({1, 4});  // and has gone on
  tool->Arm();
  // The early press counts once the tool is armed, though the finger went down before that.
  EXPECT_EQ(presses, 1);
  finger.DragBy({0, 2}, 0.5f);
  // The 4 units the finger went before the arming are made up for: with the 2 after it the tool is
  // 6 higher, not 2.
  EXPECT_LT(glm::distance(ToolPlace(), before + vec2(1, 6)), 0.01f);
}

// Some bring the tip to a place, some the finger. Where a tool is rubbed its tip counts alone.
TEST_F(ToolInHand, IsAlsoThereWhereTheFingerLetsItGo) {
  // The second spot lies right where the tool rests, so a mere press and release happens on top of
  // it.
  const std::vector<Ref<TouchSpot>> spots{&AddSpot("goal", {3, 3}), &AddSpot("under", {0, -5})};
  for (const Errand::How how : {Errand::How::Rubbed, Errand::How::Brought}) {
    const Errand errand(tool, WhatWaits(spots), how);
    const auto armed = ArmAll(spots);
    finger.Press("tool");
    finger.Release();
    EXPECT_FALSE(spots[1]->WasTouched()) << "it was not led there";
    finger.Press("tool");
    // The finger brings the middle of the tool to (3, 3), so the tip is at (2, 5), beside the
    // goal. Only an errand of the kind Brought lets the finger's place count.
    finger.DragTo("goal");
    finger.Hold(0.1f);
    EXPECT_FALSE(spots[0]->WasTouched()) << "the finger may only pass";
    finger.Release();
    EXPECT_EQ(spots[0]->WasTouched(), how == Errand::How::Brought);
  }
}

// As to the dish, while the tweezers still pull.
TEST_F(ToolInHand, IsAlsoThereWhereTheFingerHasGoneMeanwhile) {
  TouchSpot& goal = AddSpot("goal", {3, 3});
  finger.Press("tool");
  finger.DragTo(vec2(-2, 2));
  // The tool stays where it is while the finger goes from (-2, 2) by (5, 1) to the goal at (3, 3).
  WorkFor(0.5f, ToolPlace(), {5, 1});
  const Errand errand(tool, WhatWaits(std::vector{Ref(&goal)}), Errand::How::Brought);
  goal.Arm();
  // There is no release here: the finger that stays on the goal has to be enough.
  finger.Hold(1.5f);
  EXPECT_TRUE(goal.WasTouched());
}

TEST_F(ToolInHand, IsBroughtNowhereByAFingerFarOff) {
  const std::vector<Ref<TouchSpot>> spots{&AddSpot("goal", {3, 3})};
  tool->reach = Grip::Reach::Anywhere;
  const Errand errand(tool, WhatWaits(spots), Errand::How::Brought);
  const auto armed = ArmAll(spots);
  // The finger goes up 4 to the goal, and so does the tool, but from (0, -5) to (0, -1). The
  // finger is there and the tool is not, so nothing was brought.
  finger.Press(vec2(3, -1));
  finger.DragTo("goal");
  finger.Release();
  EXPECT_FALSE(spots[0]->WasTouched());
}

TEST_F(ToolInHand, IsLedAwayFromWhatLiesUnderItsHandle) {
  TouchSpot& under = AddSpot("under", {0.2f, -5});
  under.Arm();
  const Errand errand(tool, WhatWaits(std::vector{Ref<TouchSpot>(&under)}), Errand::How::Brought);
  // The way ends at a place for the tip, and FingerFor tells where the finger must go to get it
  // there. The spot is under the handle already, so touching it means leading the tool away first.
  const vec2 shown = tool->FingerFor(errand.Way().back());
  finger.Press("tool");
  finger.DragTo(shown);
  finger.Release();
  EXPECT_TRUE(under.WasTouched());
}

TEST_F(ToolInHand, IsAlsoThereWhereTheFingerWaits) {
  TouchSpot& goal = AddSpot("goal", {3, 3});
  const Errand errand(tool, WhatWaits(std::vector{Ref(&goal)}), Errand::How::Brought);
  goal.Arm();
  finger.Press("tool");
  finger.DragTo("goal");
  // 0.3 seconds may still be a finger passing by; with the next half second it is a wait and
  // counts like a release.
  finger.Hold(0.3f);
  EXPECT_FALSE(goal.WasTouched()) << "the finger may only pass";
  finger.Hold(0.5f);
  EXPECT_TRUE(goal.WasTouched());
}

TEST_F(ToolInHand, ReachesEverythingHoweverItIsHeld) {
  const Box seen{{-4.3f, -5.7f}, {4.3f, 7.8f}};
  // Two opposite corners of the handle and its middle, all inside the collider, which reaches 1 to
  // each side.
  for (const vec2 hold : {vec2(0.9f, -0.9f), vec2(-0.9f, 0.9f), vec2(0)}) {
    for (const vec2 corner : {seen.low, seen.high, vec2(seen.low.x, seen.high.y),
                              vec2(seen.high.x, seen.low.y), vec2(1, 1)}) {
      finger.Press(ToolPlace() + hold);
      // Asked after the press, since the answer depends on where the tool is held. Carried
      // stiffly, a tip at y = -5.7 would need a finger held at -0.9 to be at -5.7 - 2 - 0.9 =
      // -8.6, so low places need another answer.
      const vec2 goal = tool->FingerFor(corner);
      EXPECT_GT(Camera::Main()->ToView(goal).y, -825) << "under the banner";
      finger.DragTo(goal);
      EXPECT_NEAR(TipPlace().x, corner.x, 0.05f);
      EXPECT_NEAR(TipPlace().y, corner.y, 0.05f);
      finger.Release();
      finger.Hold(0.1f);
    }
  }
}

// Without a tip all of it feels, and is taken by the same collider.
TEST_F(ToolInHand, MayFeelWithAllOfIt) {
  TouchSpot& under = AddSpot("under", {0, -5});
  // The cast gives both entries of the list one type; a bare nullptr beside an Object* would not
  // compile here.
  for (Object* tip : {static_cast<Object*>(nullptr), &tool->Owner()}) {
    tool->tip = tip;
    tool->Arm();
    under.Arm();
    finger.Hold(0.2f);
    EXPECT_FALSE(under.WasTouched());
    finger.Press("tool");
    finger.Hold(0.1f);
    EXPECT_TRUE(under.WasTouched());
    finger.Release();
  }
}

TEST_F(ToolInHand, OnItsWayBackToAFingerThatStayedDownItTouchesNothing) {
  TouchSpot& between = AddSpot("between", {0, 2});
  TouchSpot& goal = AddSpot("goal", {3, 2});
  finger.Press("tool");
  finger.Aim("tip");
  finger.DragTo(vec2(-3, 2));
  // The tip is left at (-3, 2) while the finger goes on to (3, 2), so the straight way back to it
  // leads across the spot between them.
  WorkFor(1, ToolPlace(), {6, 0});
  between.Arm();
  goal.Arm();
  finger.Hold(1);
  EXPECT_FALSE(between.WasTouched());
  EXPECT_TRUE(goal.WasTouched()) << "where the finger is";
  EXPECT_EQ(presses, 1) << "nobody has pressed it anew";
}

TEST_F(ToolInHand, AnAdThatOpensMeanwhileLetsItGo) {
  Object& ad = world.Create("ad");
  finger.Press("tool");
  finger.DragBy({0, 3});
  world.fullScreen = &ad;
  // Lifted while the ad is in front, so the tool may not hear of it. The next press belongs to the
  // ad, and its finger is still down when the ad has gone; the tool must not take it for the one
  // that held it.
  finger.Release();
  finger.Press(vec2(3, 7));  // the ad's close button
  world.fullScreen = nullptr;
  finger.Hold(0.1f);
  EXPECT_FALSE(tool->IsHeld());
  EXPECT_EQ(ToolPlace(), vec2(0, -5));
  finger.Release();
}

// What a press anywhere takes, a finger has that is down anywhere.
TEST_F(ToolInHand, ServesAFingerThatWasThereBeforeIt) {
  for (const Grip::Reach reach : {Grip::Reach::OnObject, Grip::Reach::Anywhere}) {
    tool->reach = reach;
    tool->Disarm();
    finger.Press(vec2(3, 3));
    tool->Arm();
    finger.DragBy({1, 1});
    // The press at (3, 3) is far from the tool. With Anywhere it follows by (1, 1) and gets from
    // -5 to -4; with OnObject it stays.
    EXPECT_NEAR(ToolPlace().y, reach == Grip::Reach::Anywhere ? -4 : -5, 0.01f);
    finger.Release();
  }
}

TEST_F(ToolInHand, DoesNotFollowAFingerThatStillRubsWithAnother) {
  Object& object = world.Create("next");
  HeldTool& next = object.Add<HeldTool>();
  next.reach = Grip::Reach::Anywhere;
  finger.Press("tool");
  tool->GoOut();
  next.Arm();
  // The finger is down and the next tool takes a press anywhere, yet it must not move: that finger
  // still belongs to the tool that has left. Only a new press takes it.
  finger.DragBy({2, 2});
  EXPECT_EQ(Flat(object.Position()), vec2(0));
  finger.Release();
  finger.Press(vec2(3, 3));
  finger.DragBy({1, 1});
  EXPECT_NEAR(object.Position().x, 1, 0.01f);
  finger.Release();
}

// Dropped half outside or under the banner, or left behind as the camera goes on.
TEST_F(ToolInHand, ComesBackToWhereItIsSeen) {
  tool->atRelease = Grip::AtRelease::Stay;
  Camera& camera = *Camera::Main();
  const auto expectSeen = [&](const std::string& after) {
    finger.Hold(1);
    // In view units and not in those of the world, so the same box holds wherever the camera is
    // and however close.
    const Box free{{-540, -840}, {540, 635}};
    EXPECT_TRUE(free.Holds(camera.ToView(ToolPlace()))) << after;
  };
  for (const vec2 way : {vec2(0, -1), vec2(1, 0), vec2(0, 1), vec2(-1, 0)}) {
    tool->Owner().SetPosition(vec2(0));
    // Held near the edge that trails behind, so that the tool can be pushed as far out as the
    // finger gets.
    finger.Press(way * -0.9f);
    finger.DragBy(way * 16.0f);
    // The product leaves only the axis of the drag.
    EXPECT_GT(glm::length(ToolPlace() * way), 4.5f) << "in the hand it goes to the edge";
    finger.Release();
    expectSeen("a drop");
  }
  // No finger touches the tool after this; it has to follow the camera into view by itself.
  camera.Owner().SetPosition(vec2(20, 9));
  expectSeen("a pan");
  camera.size = 3;
  expectSeen("a close-up");
}

TEST_F(ToolInHand, MayLieUnderTheFingerItself) {
  tool->reach = Grip::Reach::Anywhere;
  tool->underFinger = true;
  finger.Press(vec2(3, 3));
  finger.Hold(0.5f);
  EXPECT_NEAR(ToolPlace().x, 3, 0.01f);
  EXPECT_NEAR(ToolPlace().y, 3, 0.01f);
  finger.Release();
}

TEST_F(ToolInHand, IsTakenOnItsWayHomeToo) {
  tool->atRelease = Grip::AtRelease::Glide;
  finger.Press("tool");
  finger.DragBy({0, 6});
  finger.Release();
  finger.Hold(0.1f);
  finger.Press("tool");
  const vec2 taken = ToolPlace();
  // Long enough to have glided home, had the press not stopped it.
  finger.Hold(1);
  EXPECT_EQ(ToolPlace(), taken);
  finger.Release();
}

TEST_F(ToolInHand, GoesBackToWhereItsFilePutIt) {
  EXPECT_EQ(ToolPlace(), vec2(0, -5));
  tool->GoOut();
  finger.Hold(0.6f);
  EXPECT_EQ(ToolPlace(), vec2(0, -12));
}

TEST_F(ToolInHand, MayRubOnlyWhileItMoves) {
  RubFade& patch = world.Create("patch").Add<RubFade>();
  patch.Owner().SetPosition(vec2(-1, -3));
  patch.Arm();
  finger.Hold(0.1f);
  EXPECT_EQ(patch.value, 1) << "the tip rests there";
  // The same patch now asks for movement: the tip loses it nothing in a second of rest, but a drag
  // of 0.2 does.
  patch.needsMoving = true;
  finger.Press("tool");
  finger.Aim("tip");
  finger.DragTo("patch", 0.1f);
  finger.Hold(0.1f);
  const float left = patch.value;
  finger.Hold(1);
  EXPECT_EQ(patch.value, left);
  finger.DragBy({0.2f, 0});
  EXPECT_LT(patch.value, left);
  finger.Release();
}

// A ring is as large on the screen wherever the camera usually stands, and however large its place
// is.
TEST_F(ToolInHand, RingsLookTheSameInEveryScene) {
  // Gives the ring's width as a share of the view. The camera's usual size is set before the
  // marker is made, and the ring is measured while the marker still lives.
  const auto ringAt = [this](float view, float scale) {
    CameraTransitionManager::Live()->rest.size = view;
    Object& place = world.Create("place");
    place.SetScale(scale);
    place.Add<Sprite>();
    const Marker marker(place);
    return place.Child(0)->GetBelow<Sprite>()->Bounds().Size().x / view;
  };
  const float usual = ringAt(6.4f, 1);
  EXPECT_GT(usual, 0);
  EXPECT_NEAR(ringAt(15, 1), usual, 0.001f);
  // Half the scale of the place must not halve the ring that hangs below it.
  EXPECT_NEAR(ringAt(15, 0.5f), usual, 0.001f);
}

TEST_F(ToolInHand, RingsOfNeighboursLeaveEachOtherRoom) {
  CameraTransitionManager::Live()->rest.size = 15;
  Object& place = world.Create("place");
  place.SetScale(10);
  place.Add<Sprite>().picture = FindPicture("hand-nails:nail-paint-3");
  // The second argument limits the ring's width. The place is scaled by 10, but the ring stays at
  // 1.5.
  const Marker marker(place, 1.5f);
  EXPECT_NEAR(place.Child(0)->GetBelow<Sprite>()->Bounds().Size().x, 1.5f, 0.001f);
}

TEST_F(ToolInHand, AWormLooksOutOfItsRing) {
  // Within one layer a higher number is drawn later, so the ring has to come after the skin and
  // before the worm.
  const auto isBetween = [](const Sprite& skin, TouchSpot& place) {
    const Marker marker(place);
    const Sprite &worm = *place.Get<Sprite>(), &ring = *place.Owner().Child(0)->GetBelow<Sprite>();
    return ring.layer == skin.layer && skin.number < ring.number && ring.number < worm.number;
  };
  const Sprite& skin = world.Create("skin").Add<Sprite>();
  TouchSpot& worm = AddSpot("worm", {0, 0});
  worm.Owner().Add<Sprite>();
  EXPECT_FALSE(isBetween(skin, worm)) << "it lies in front of all";
  worm.ringBehind = true;
  EXPECT_TRUE(isBetween(skin, worm));
}

}  // namespace
