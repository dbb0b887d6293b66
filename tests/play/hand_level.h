#pragma once
// Plays levels of the hand scene, whole or only some of their activities.
//
//   struct HandWorms : HandLevel {};
//   TEST_F(HandWorms, LieInTheDish) {
//     StartWith(13, {"worms"});
//     Pick("tweezers");
//     for (int i = 1; i <= 4; ++i) Carry("worm-tweezers", "Back/worms/" + std::to_string(i),
//     "dish"); EndActivity();
//   }
#include "play/play_test.h"
#include "shell/coin_break.h"
#include "treatment/activity_level.h"

struct HandLevel : PlayTest {
  ActivityLevel& Level() { return *world.Find("/Level")->Get<ActivityLevel>(); }
  std::vector<Activity>& Plan(int place) { return Level().levels[place == 13 ? 0 : 1].activities; }

  void StartWith(int place, const std::vector<std::string>& names) {
    StartLevel(place);
    std::erase_if(Plan(place), [&](const Activity& activity) {
      return std::ranges::find(names, activity.object->name) == names.end();
    });
    ASSERT_EQ(Plan(place).size(), names.size());
    Await([] { return Step::Live(); }, 5, "the activity");
  }

  int pictures = 0;
  void Picture(const std::string& what) {
    const std::string number = std::to_string(++pictures);
    TakePicture((number.size() < 2 ? "0" : "") + number + "-" + what);
  }

  // The tool that the tray brings.
  void Pick(const std::string& icon) {
    const auto isThere = [&] {
      for (PressSpot* spot : world.FindEvery<PressSpot>())
        if (spot->Name() == icon && spot->IsArmed()) return true;
      return false;
    };
    Await(isThere, 8, "the tray with " + icon);
    Picture("tray-" + icon);
    finger.Tap("Tools/icons/" + icon);
  }
  // With pictures before and after.
  void LeadTo(const std::string& tool, const std::string& target, float workSeconds = 1) {
    AwaitTool(tool);
    finger.Hold(0.5f);
    Picture(tool);
    Lead(tool, target);
    finger.Hold(workSeconds);
    Picture(tool + "-works");
  }
  // To the next of those below that: on its way to one the tip may meet another.
  void LeadToNext(const std::string& tool, const std::string& group, float workSeconds = 1) {
    AwaitTool(tool);
    for (TouchSpot* spot : world.Find("/" + group)->GetAllBelow<TouchSpot>()) {
      if (spot->IsArmed()) return LeadTo(tool, spot->Owner().Path(), workSeconds);
    }
    FAIL() << "nothing is left below " << group;
  }
  // Over all places below that.
  void RubOver(const std::string& tool, const std::string& places) {
    Take(tool);
    Picture(tool);
    std::vector<Ref<TouchSpot>> spots;
    for (TouchSpot* spot : world.Find("/" + places)->GetAllBelow<TouchSpot>())
      spots.push_back(spot);
    const Ref<HeldTool> held = Armed(tool);
    size_t done = 0;
    for (const Ref<TouchSpot>& spot : spots) {
      if (!held->IsArmed()) break;
      if (spot && spot->IsArmed()) finger.DragTo(Flat(spot->Owner().WorldPosition()), 0.15f);
      if (++done == spots.size() / 3) Picture(tool + "-half");
    }
    finger.Hold(0.1f);
    finger.Release();
    EXPECT_FALSE(held->IsArmed()) << tool << " has touched everything and is not done";
  }

  void CreamAndWipe(const std::string& cream) {
    Pick("cream-tube");
    RubOver("cream-tube", cream);
    Pick("tissue");
    RubOver("tissue", cream);
  }
  void SwipeRight(float seconds) {
    finger.Press(vec2(-1.5f, -3));
    finger.DragBy({2.5f, 0}, seconds);
    Picture("swiped");
    finger.Release();
  }
  // The knife is led to each, or has met it already, and cuts through.
  void CutLayers(const std::string& layers, int count) {
    Pick("knife");
    AwaitTool("knife");
    for (int i = 1; i <= count; ++i) {
      if (Armed("knife")) LeadTo("knife", layers + std::to_string(i), 0.4f);
      SwipeRight(2.8f);
      finger.Hold(0.4f);
    }
  }

  void CollectCoins() {
    Await([] { return CoinBreak::Live().IsShown(); }, 5, "coins");
    finger.Hold(0.6f);
    Picture("coins");
    finger.Tap("CoinBreak/panel/card/collect");
    Await([] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
  }
  void AwaitEnd() {
    Await([] { return !Step::Live(); }, 8, "the end of the activity");
    Picture("done");
  }
  void AwaitFinish() {
    Await([&] { return world.FindNamed("Finish")->Active(); }, 8, "the finish panel");
    finger.Hold(1);
    Picture("finish");
  }
};
