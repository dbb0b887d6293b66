/*
 * Drives the scene by whichever Step is live, so the scene sets the order and a test has to name
 * the treatments in that order. PlayTreatment waits for the named step, lets KnowingFinger act
 * until it ends and then collects the coins; PlayDressUp takes over after the last one and works
 * through the rows until the finish panel is up. GoToDressUp ends the steps itself instead. On the
 * way coinBreaks and endedEarly count what the tests compare afterwards.
 */
#pragma once
// Plays the old-face scene like somebody who understands at once.
//
//   StartLevel(2);
//   PlayTreatment("worms");                     // until its coins, if there are any, are paid
//   PlayDressUp();                              // to the finish panel, without the crown
//   GoToDressUp();                              // without the treatments
//
// ONLY="worms brows" in the environment ends all other treatments as they begin: to look at these.
#include <cstdlib>

#include "play/knowing_finger.h"
#include "play/restless_finger.h"
#include "scenes/old_face/dress_up.h"
#include "shell/coin_break.h"
#include "treatment/step.h"

struct OldFaceLevel : RestlessFinger {
  OldFaceLevel() {
    player.picture = [this](const std::string& what) { Picture(what); };
  }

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
      player.Act();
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
    // The sum is read after the break has closed, so it has to outlast the panel. With 40 coins
    // before the tap and 25 in the break, 65 are expected.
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
      // One thing is done per round, and the order of the branches matters: a tool in hand is used
      // up first, then comes the next button, then the offer's cross, and a row is chosen only
      // when none of these waits.
      if (HeldTool* tool = player.AnyArmed<HeldTool>()) {
        while (tool->IsArmed()) player.Use(*tool);
        finger.Release();
      } else if (UiManager::Instance->nextButton->Active()) {
        Picture("chosen");
        finger.Tap("More/next");
      } else if (const Object* cross = world.Find(kCross); cross && cross->Active()) {
        Picture("offer");
        finger.Tap(kCross);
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
      // Asked before anything is ended, so the dress-up is handed over still running. Without a
      // live step the cast gives null, and the round only collects the coins.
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

  static constexpr const char* kCross = "/Level/dress-up/offer/beside/crown/cross";
  int coinBreaks = 0, endedEarly = 0;

 private:
  // The blanks on both sides make whole words match: with ONLY="worms brows", worms is found but
  // worm-holes is not. Unset, it wants every treatment; set but empty, none.
  static bool IsWanted(const std::string& name) {
    const char* only = std::getenv("ONLY");
    return !only || (" " + std::string(only) + " ").find(" " + name + " ") != std::string::npos;
  }
  void Picture(const std::string& what) {
    // Padded to three digits so that the files sort in the order they were taken: the seventh
    // gives 1007 and, without its first digit, 007.
    const std::string number = std::to_string(1000 + ++pictures).substr(1);
    TakePicture(number + "-" + treatment + "-" + what);
  }

  KnowingFinger player{world, finger};
  std::string treatment;
  int pictures = 0;
};
