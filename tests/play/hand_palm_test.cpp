// What is done on the palm.
#include "play/hand_level.h"

namespace {

// Plays the activities on the palm, singly or together with the one that follows from them, such
// as the worms and then their holes. StartWith asserts that the plan holds as many activities as
// were named, so a wrong name fails at once. Each test makes the gestures in the order of the
// game, collects coins where they are due and ends with AwaitEnd.
struct HandPalm : HandLevel {};

TEST_F(HandPalm, LosesItsMovingWormsAndTheirHoles) {
  StartWith(13, {"moving-worms", "worm-holes"});
  for (int i = 1; i <= 4; ++i) {
    LeadToNext("tweezers", "Palm/burrows/worms", 2.8f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  // The worms are an activity of their own with coins of its own; the holes can't be treated
  // before these are collected.
  CollectCoins();
  for (int i = 1; i <= 4; ++i) {
    LeadToNext("pus-remover", "Palm/burrows/holes", 0.4f);
    finger.Tap(vec2(0, -4));
    finger.Hold(1);
  }
  CreamAndWipe("Palm/cream-worm-holes");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandPalm, LosesItsCallus) {
  StartWith(13, {"callus", "callus-cream"});
  Pick("knife");
  LeadTo("knife", "Palm/callus/layers/1", 0.6f);
  SwipeRight(1.2f);
  Pick("tweezers");
  // The same layer as the knife was led to: it is cut first and then drawn off with the same
  // swipe.
  LeadTo("tweezers", "Palm/callus/layers/1", 0.6f);
  SwipeRight(1.2f);
  finger.Hold(2);
  Picture("by-itself");
  finger.Hold(1);
  // Two pictures of one name, a second apart, while the finger does nothing. The running number
  // before the name keeps them from overwriting each other.
  Picture("by-itself");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Palm/callus/worms", 1.8f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  CreamAndWipe("Palm/cream-callus");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandPalm, LosesItsGlass) {
  StartWith(13, {"glass", "glass-cream"});
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Palm/glass/shards", 1.8f);
    // The shard needs a long press before it can be carried; leading the tweezers to it is not
    // enough.
    finger.Press(vec2(0, -4));
    finger.Hold(1.2f);
    finger.Release();
    finger.Hold(0.3f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  CreamAndWipe("Palm/cream-glass");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandPalm, HasItsRingFingerTreated) {
  StartWith(16, {"ring-finger"});
  Pick("tweezers");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Palm/worms/all", 1.8f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  Pick("needle");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("needle", "Palm/ring-finger/pimples", 1.2f);
    finger.Tap(vec2(0, -4));
  }
  Pick("ring-cutter");
  LeadTo("ring-cutter", "Palm/ring-finger/ring", 0.2f);
  CreamAndWipe("Palm/cream-finger");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandPalm, HasItsWoundTreated) {
  StartWith(16, {"wound"});
  CutLayers("Palm/wound/layers/", 2);
  CreamAndWipe("Palm/cream-wound");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandPalm, HasItsBrokenFingerHealed) {
  StartWith(16, {"broken-finger"});
  finger.Hold(1.5f);
  Picture("broken");
  SwipeRight(1.6f);
  LeadTo("finger-bandage", "Palm/broken/finger/bone", 1.5f);
  finger.Tap("Palm/bandage");
  finger.Hold(0.6f);
  AwaitEnd();
}

}  // namespace
