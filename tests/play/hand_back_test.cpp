// What is done on the back of the hand.
#include "play/hand_level.h"

namespace {

// Plays the activities on the back of the hand one at a time. StartWith thins the plan of level 13
// or 16 down to the activity named, the test makes the player's gestures, and AwaitEnd passes once
// no step is live. The tests share just the fixture, which is made afresh for each, so none
// depends on another. Within a test the order is that of the game, with coins collected where the
// activity pays them.
struct HandBack : HandLevel {};

TEST_F(HandBack, IsWashed) {
  StartWith(13, {"wash"});
  RubOver("SoapHandASMR", "Back/bubbles");
  RubOver("ShowerHandASMR", "Back/bubbles");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, LosesItsBlackHeads) {
  StartWith(13, {"blackheads"});
  for (int i = 1; i <= 6; ++i) {
    // LeadToNext takes the first spot that is still armed, so the loop needs no names. If fewer
    // than six were left, it would fail with "nothing is left below".
    LeadToNext("remover", "Back/blackheads", 0.3f);
    finger.Press(vec2(0, -4));
    finger.Hold(2);
    finger.Release();
    LeadTo("plucker", "Tools/dish", 0.2f);
  }
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, LosesItsPimples) {
  StartWith(13, {"pimples"});
  for (int i = 1; i <= 5; ++i) {
    LeadToNext("needle", "Back/pimples", 1.2f);
    finger.Tap(vec2(0, -4));
    finger.Hold(0.4f);
    if (i == 1) Picture("squeezed");
  }
  AwaitEnd();
}

TEST_F(HandBack, IsCreamedWhereItHasMarks) {
  StartWith(13, {"marks"});
  CreamAndWipe("Back/cream-marks");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, LosesItsWorms) {
  StartWith(13, {"worms"});
  Pick("tweezers");
  for (int i = 1; i <= 4; ++i) {
    LeadToNext("tweezers", "Back/worms/all", 1.8f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  Pick("gel-tube");
  finger.Hold(1);
  Picture("gel");
  finger.Press(vec2(0, -1));
  finger.Hold(1.5f);
  // Taken before the release, while the tube is still being pressed.
  Picture("gel-squeezed");
  finger.Release();
  AwaitTool("spreader");
  finger.Press(vec2(0, -1));
  // The spreader may be done before it has met the fourth place. Armed is then empty and the loop
  // ends, with no drag for a tool that is gone.
  for (int i = 1; i <= 4 && Armed("spreader"); ++i)
    finger.DragTo("Back/gel/spread/" + std::to_string(i));
  finger.Release();
  Picture("gel-spread");
  Pick("tissue");
  RubOver("tissue", "Back/gel/spread");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, HasItsFirstWoundTreated) {
  StartWith(16, {"wound-1"});
  Pick("tweezers");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Back/wound-1/plugs", 0.6f);
    finger.Tap(vec2(1, -3));
    finger.Hold(1.3f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  // CutLayers appends the number to this text, so the slash at the end is needed: it makes
  // "Back/wound-1/layers/1" and then "Back/wound-1/layers/2".
  CutLayers("Back/wound-1/layers/", 2);
  CreamAndWipe("Back/cream-wound-1");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, HasItsSecondWoundTreated) {
  StartWith(16, {"wound-2"});
  Pick("tweezers");
  for (int i = 1; i <= 7; ++i) {
    LeadToNext("tweezers", "Back/wound-2", 0.6f);
    if (!Armed("tweezers")) finger.Tap(vec2(1, -3));  // it holds a plug; worms come at once
    finger.Hold(0.8f);
    LeadTo("tweezers", "Tools/dish", 0.2f);
  }
  // This wound pays twice. The knife can't be picked before the first coins are collected, hence
  // the call in the middle.
  CollectCoins();
  CutLayers("Back/wound-2/layers/", 2);
  CreamAndWipe("Back/cream-wound-2");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, IsCreamedWhereItIsChapped) {
  StartWith(16, {"damage"});
  CreamAndWipe("Back/cream-damage");
  CollectCoins();
  AwaitEnd();
}

TEST_F(HandBack, HasItsSwollenThumbHealed) {
  StartWith(16, {"thumb"});
  Pick("needle");
  LeadTo("needle", "Back/thumb/swelling", 0.8f);
  finger.Tap(vec2(0, -4));
  finger.Hold(0.5f);
  Picture("squeezed");
  LeadTo("thumb-bandage", "Back/thumb/red", 1.5f);
  finger.Tap("Back/thumb-bandage");
  finger.Hold(0.4f);
  AwaitEnd();
}

}  // namespace
