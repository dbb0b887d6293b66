// The dress-up of both old faces. The treatments before it are ended as they begin.
#include <glm/geometric.hpp>

#include "play/old_face_level.h"
#include "shell/coin_break.h"
#include "shell/global_script.h"

namespace {

// Plays the dress-up row by row with a finger: wait for the bar, choose a look, paint where the
// row has a brush, press Next and sit through the ad if one follows. StartDressUp has to come
// first, since it sets the dress-up and the counter that later steps and checks read. The tests at
// place 2 put the crown's offer and the new nose at different moments of that order. Those at
// place 9 look at the lock, the trying on and the timing of Next. Results are read from the
// person's active layers and the runner's activity counter.
struct DressUpPlay : OldFaceLevel {
  DressUp* dressUp = nullptr;
  int first = 0;  // the number of its first row in the reports

  void StartDressUp(int place) {
    StartLevel(place);
    dressUp = GoToDressUp();
    // Read before any look is chosen, so that later checks can count from the first row whatever
    // number it has.
    first = ActivityCounter();
    AwaitRow();
  }
  void AwaitRow() {
    Await([&] { return ChoiceBar::Instance->bar->Active(); }, 10, "a row");
    finger.Hold(0.7f);
  }
  void Choose(int look) { finger.Tap("Choices/bar/row/" + std::to_string(look)); }
  void PressNext() {
    Await([&] { return UiManager::Instance->nextButton->Active(); }, 8, "Next");
    finger.Tap("More/next");
  }
  // One unbroken stroke over all areas of the row's brush; the finger lets go only after the last.
  // Call it only for a row that has a tool.
  void Paint(const DressUpRow& row) {
    Take(row.brush.tool->Name());
    std::vector<Target> places;
    for (Object* place : row.brush.areas->Children()) places.push_back(place);
    finger.DragOver(places, 0.12f);
    finger.Release();
  }
  void AwaitAd(const DressUpRow& row) {
    finger.Hold(0.5f);
    if (!row.adFollows) return;
    Await([] { return AdCountdown::Live().panel->ActiveSelf(); }, 2, "the countdown");
    Await([] { return !AdCountdown::Live().panel->ActiveSelf(); }, 8, "its end");
    finger.Hold(1);
    Await([] { return true; }, 1, "the ad's end");
  }
  // One of each row, to the end of the last.
  void ChooseTheRest(size_t from = 0) {
    // A start of 1 leaves out the hair, for when the crown has already settled that row.
    for (size_t i = from; i < dressUp->rows.size(); ++i) {
      const DressUpRow& row = dressUp->rows[i];
      AwaitRow();
      TakePicture("row-" + row.name);
      Choose(2);
      if (row.brush.tool) Paint(row);
      PressNext();
      AwaitAd(row);
    }
  }
  // Returns as soon as the video is asked for, not when it has ended. What follows must wait by
  // itself, as ChangeNose does for its tool.
  void WatchForTheCrown() {
    Await([&] { return world.Find(kCross)->Active(); }, 3, "the offer");
    TakePicture("offer");
    finger.Tap("crown/button");
    finger.Hold(0.5f);
    TakePicture("panel");
    finger.Tap("Offers/reward/offer/card/watch");
  }
  void ChangeNose() {
    finger.Hold(1.9f);
    TakePicture("filling");
    AwaitTool("Nose_Change_Controller");
    TakePicture("full");
    Take("Nose_Change_Controller");
    // The syringe stays in the finger through the whole second at the prick; letting go comes
    // last.
    finger.DragTo("offer/prick");
    finger.Hold(1);
    TakePicture("pricked");
    finger.Release();
  }
  bool Wears(const std::string& layer) { return dressUp->person->Find(layer)->Active(); }
  int ActivityCounter() const { return LevelRunner::Live()->ActivityCounter(); }
  void AwaitFinish() {
    Await([&] { return world.Find("/Finish")->Active(); }, 20, "the finish panel");
    finger.Hold(1);
    TakePicture("finish");
  }
};

TEST_F(DressUpPlay, OldWomanTakesTheCrownAtOnce) {
  StartDressUp(2);
  WatchForTheCrown();
  ChangeNose();
  // Nothing was tapped in the row, yet Next must come: the crown counts as the look chosen for the
  // hair.
  Await([&] { return UiManager::Instance->nextButton->Active(); }, 8,
        "the crown, which is a choice");
  TakePicture("crowned");
  EXPECT_TRUE(Wears("hair-prize-front") && Wears("hair-prize-back"));
  EXPECT_FALSE(Wears("nose") || Wears("hair-own"));
  EXPECT_FALSE(ChoiceBar::Instance->bar->Active()) << "another hair would take the crown away";
  PressNext();
  ChooseTheRest(1);
  AwaitFinish();
  // At place 2 the counter is back at 0 once the finish panel is up, whereas
  // BlackLadyTriesOnWhatThereIs expects it still at its last row.
  EXPECT_EQ(ActivityCounter(), 0);
}

TEST_F(DressUpPlay, OldWomanIgnoresTheCrownUntilTheEnd) {
  StartDressUp(2);
  ChooseTheRest();
  finger.Hold(1);
  WatchForTheCrown();
  ChangeNose();
  AwaitFinish();
  EXPECT_TRUE(Wears("hair-prize-front"));
}

TEST_F(DressUpPlay, OldWomanWhoseNoseIsTreatedGetsTheCrownAlone) {
  StartDressUp(2);
  // The cross is tapped instead of the crown's button, so the nose is changed first and without a
  // video. The crown is still on offer after the last row.
  finger.Tap(kCross);
  ChangeNose();
  ChooseTheRest();
  WatchForTheCrown();
  AwaitFinish();  // without a second syringe
  EXPECT_TRUE(Wears("hair-prize-front"));
}

TEST_F(DressUpPlay, OldWomanTakesTheCrownWhileHerBrowsArePainted) {
  StartDressUp(2);
  Choose(1);
  PressNext();
  AwaitRow();
  Choose(3);
  AwaitTool("MakeUp_Eye_Brown_Controller");
  const Ref<HeldTool> brush = dressUp->rows[1].brush.tool;
  WatchForTheCrown();
  Await([] { return !ChoiceBar::Instance->bar->Active(); }, 15, "the row to make room");
  // While the nose is treated, neither the brush nor Next may be left within reach, or the row
  // could be ended behind the treatment.
  EXPECT_FALSE(brush->IsArmed() || UiManager::Instance->nextButton->Active());
  ChangeNose();
  AwaitRow();
  TakePicture("back");
  EXPECT_TRUE(Wears("brows-3") && Wears("hair-prize-front"));
  PressNext();
  AwaitRow();
  // Two presses of Next account for two of the three; the interruption by crown and nose takes a
  // number of its own. So the third row has first + 3 and not first + 2.
  EXPECT_EQ(ActivityCounter(), first + 3);
}

TEST_F(DressUpPlay, NextFollowsABrushsLastTouch) {
  StartDressUp(9);
  const Ref<Object> next = UiManager::Instance->nextButton;
  for (const DressUpRow& row : dressUp->rows) {
    SCOPED_TRACE(row.name);
    AwaitRow();
    Choose(2);
    if (row.brush.tool) {
      Take(row.brush.tool->Name());
      for (const Ref<TouchSpot>& place : row.brush.Spots()) {
        // Spots left over once it is enough are not touched, so the time measured below runs from
        // the touch that completed the painting.
        if (!row.brush.IsEnough()) finger.DragTo(place->Owner(), 0.02f);
      }
      // Next has to appear between 0.7 and 0.8 seconds after that touch, with the brush still in
      // the finger. Releasing earlier would test something else.
      finger.Hold(0.7f);
      EXPECT_FALSE(next->Active());
      finger.Hold(0.1f);
      EXPECT_TRUE(next->Active());
      finger.Release();
    }
    PressNext();
    AwaitAd(row);
  }
}

TEST_F(DressUpPlay, AVideoOpensTheFourthHairForEver) {
  StartDressUp(9);
  Choose(4);
  finger.Hold(0.5f);
  TakePicture("offer");
  EXPECT_FALSE(Wears("hair-4-front"));
  finger.Tap("Offers/reward/offer/card/watch");
  const Ref<Object> lock = ChoiceBar::Instance->row->Find("4/black-lady-hair-4");
  Await([&] { return !lock->Active(); }, 15, "the lock to open");
  finger.Hold(0.5f);
  Choose(4);
  finger.Hold(0.5f);
  TakePicture("worn");
  EXPECT_TRUE(Wears("hair-4-front"));
  // The scene is loaded anew to show that the opened hair outlasts it. The dress-up has to be
  // fetched again, as the pointer held so far is that of the scene before.
  world.LoadScene("Old_Face_ASMR");
  world.Step();
  dressUp = GoToDressUp();
  AwaitRow();
  Choose(4);
  finger.Hold(0.5f);
  EXPECT_TRUE(Wears("hair-4-front"));
}

TEST_F(DressUpPlay, BlackLadyTriesOnWhatThereIs) {
  StartDressUp(9);
  for (const DressUpRow& row : dressUp->rows) {
    TakePicture(row.name + "-0");
    for (const int look : {1, 2, 3}) {
      Choose(look);
      if (row.brush.tool) {
        finger.Hold(1.6f);
        TakePicture(row.name + "-" + std::to_string(look) + "-brush");
        Paint(row);
      }
      finger.Hold(0.7f);
      TakePicture(row.name + "-" + std::to_string(look));
    }
    PressNext();
    AwaitAd(row);
  }
  AwaitFinish();
  // The last row adds nothing after itself: with five rows and a first number of 3, the counter
  // ends at 7.
  EXPECT_EQ(ActivityCounter(), first + int(dressUp->rows.size()) - 1);
}

}  // namespace
