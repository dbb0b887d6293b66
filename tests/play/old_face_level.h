#pragma once
// Plays the old-face scene like somebody who understands at once: what lies there is taken and led
// to the nearest place that waits, what can be tapped is tapped, and else a finger presses the
// middle of the picture.
//
//   StartLevel(2);
//   PlayTreatment("worms");                     // until its coins, if there are any, are paid
//   PlayDressUp();                              // to the finish panel, without the crown
//   GoToDressUp();                              // without the treatments
//
// ONLY="worms brows" in the environment ends all other treatments as they begin: to look at these.
#include <cstdlib>

#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "play/restless_finger.h"
#include "scenes/old_face/dress_up.h"
#include "shell/coin_break.h"
#include "treatment/step.h"

struct OldFaceLevel : RestlessFinger {
  void PlayTreatment(const std::string& name) {
    SCOPED_TRACE(name);
    Await([&] { return Step::Live() && Step::Live()->Owner().name == name; }, 5, name);
    const Ref<Step> step = Step::Live();
    treatment = name;
    if (!IsWanted(name)) step->End();
    const double tooLong = world.now + 90;
    while (step && step->Runs()) {
      CloseAds();
      ASSERT_LT(world.now, tooLong) << name << " does not end";
      Act();
      if (HasFatalFailure()) return;
    }
    finger.Release();
    finger.Hold(0.4f);
    if (IsWanted(name)) Picture("done");
    CollectCoins();
  }

  void CollectCoins() {
    if (!CoinBreak::Live().IsShown()) return;
    finger.Hold(0.6f);
    CloseAds();
    const int coins = Kept("Coins");
    finger.Tap("CoinBreak/panel/card/collect");
    Await([&] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
    EXPECT_EQ(Kept("Coins"), coins + CoinBreak::Live().coins);
    ++coinBreaks;
  }

  void PlayDressUp() {
    treatment = "dress-up";
    Await([&] { return ChoiceBar::Instance->bar->Active(); }, 10, "the first row");
    const double tooLong = world.now + 150;
    while (!world.Find("/Finish")->Active()) {
      ASSERT_LT(world.now, tooLong) << "the dress-up does not end";
      finger.Hold(0.7f);
      CloseAds();
      if (HeldTool* tool = AnyArmed<HeldTool>()) {
        while (tool->IsArmed()) Use(*tool);
        finger.Release();
      } else if (UiManager::Instance->nextButton->Active()) {
        Picture("chosen");
        finger.Tap("More/next");
      } else if (UiManager::Instance->skipButton->Active()) {
        Picture("offer");
        finger.Tap("More/skip");
      } else if (ChoiceBar::Instance->bar->Active()) {
        finger.Tap("Choices/bar/row/2");
        finger.Hold(1.5f);  // a brush may come
      }
      if (HasFatalFailure()) return;
    }
    finger.Hold(0.8f);
    Picture("finish");
  }

  // Ends every treatment so long after it has begun.
  DressUp* GoToDressUp(float after = 0) {
    for (;;) {
      Await([] { return Step::Live() || CoinBreak::Live().IsShown(); }, 8, "the next treatment");
      const Ref<Step> step = Step::Live();
      if (auto* dressUp = dynamic_cast<DressUp*>(step.Get())) return dressUp;
      if (step) {
        finger.Hold(after);
        step->End();
        step->End();  // only the first end counts
        ++endedEarly;
        for (HeldTool* tool : world.FindEvery<HeldTool>()) EXPECT_FALSE(tool->IsArmed());
      }
      finger.Hold(0.4f);
      CollectCoins();
    }
  }

  int coinBreaks = 0, endedEarly = 0;

 private:
  void Act() {
    if (HeldTool* tool = AnyArmed<HeldTool>()) return Use(*tool);
    finger.Release();
    if (PressSpot* thing = AnyArmed<PressSpot>()) {
      finger.Hold(0.3f);
      Picture("press-" + thing->Name());
      finger.Tap(thing->Owner());
      return finger.Hold(0.3f);
    }
    finger.Hold(0.5f);
    if (AnyArmed<HeldTool>() || AnyArmed<PressSpot>()) return;
    Picture("anywhere");
    finger.Press(Camera::Main()->View().Centre());
    finger.Hold(0.6f);
    Picture("pressed");
    finger.Release();
  }

  void Use(HeldTool& tool) {
    const std::vector<vec2> goals = Goals();
    if (goals.empty()) return finger.Hold(0.1f);
    if (!tool.IsHeld()) {
      finger.Release();
      finger.Hold(0.2f);
      Picture(tool.Name());
      if (!tool.IsArmed()) return;
      finger.Press(tool.Owner());
      if (tool.tip) finger.Aim(tool.tip);
    }
    const vec2 from = Flat((tool.tip ? *tool.tip : tool.Owner()).WorldPosition());
    const vec2 goal =
        *std::ranges::min_element(goals, {}, [&](vec2 place) { return glm::length(place - from); });
    const Box view = Camera::Main()->View();
    if (goal.x < view.low.x + 0.1f || goal.x > view.high.x - 0.1f) {
      finger.DragTo(vec2(goal.x < 0 ? view.low.x + 0.3f : view.high.x - 0.3f, from.y), 0.2f);
      finger.Hold(1);  // the camera follows
      return;
    }
    finger.DragTo(goal, 0.25f);
    finger.Hold(0.05f);
    if (++ways % 12 == 6 || !tool.IsArmed()) Picture(tool.Name() + "-works");
  }

  std::vector<vec2> Goals() {
    std::vector<vec2> goals;
    for (TouchSpot* spot : world.FindEvery<TouchSpot>()) {
      if (spot->IsArmed() && !spot->WasTouched())
        goals.push_back(Flat(spot->Owner().WorldPosition()));
    }
    for (RubFade* patch : world.FindEvery<RubFade>()) {
      if (patch->IsArmed()) goals.push_back(Flat(patch->Owner().WorldPosition()));
    }
    return goals;
  }
  template <class T>
  T* AnyArmed() {
    for (T* thing : world.FindEvery<T>()) {
      if (thing->IsArmed()) return thing;
    }
    return nullptr;
  }
  static bool IsWanted(const std::string& name) {
    const char* only = std::getenv("ONLY");
    return !only || (" " + std::string(only) + " ").find(" " + name + " ") != std::string::npos;
  }
  void Picture(const std::string& what) {
    const std::string number = std::to_string(1000 + ++pictures).substr(1);
    TakePicture(number + "-" + treatment + "-" + what);
  }

  std::string treatment;
  int pictures = 0, ways = 0;
};
