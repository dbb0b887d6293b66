#pragma once
// Levels that unlock items one after the other, and the list that shows them. No level of the menu
// is of this kind; the pieces wait for one.
#include "engine/control/controls.h"
#include "scenes/makeover/activity_controller.h"

// At its end the next item is unlocked and coins are paid into a purse of its own.
class UnlockingLevel : public ActivityControllerGirlAsmr {
 public:
  std::vector<Ref<Object>> itemsList;  // in their order; the name of each is its key
  Ref<Text> sessionCoinsText;
  static void Describe(auto& d) {
    ActivityControllerGirlAsmr::Describe(d);
    d.Field("itemsList", &UnlockingLevel::itemsList);
    d.Field("sessionCoinsText", &UnlockingLevel::sessionCoinsText);
  }
  void GiveCoins();
  void NextButtonPressed() override { HomeButton(); }

 protected:
  void Unlock() override;
};

// A list that scrolls on with each level that is unlocked. Its buttons wait until it has arrived.
class ScrollReactAnimation : public Component {
 public:
  std::vector<Ref<Button>> selectionButtons;
  Ref<Object> content;
  static void Describe(auto& d) {
    d.Field("selectionButtons", &ScrollReactAnimation::selectionButtons);
    d.Field("content", &ScrollReactAnimation::content);
  }
  void OnStart() override;
};

// A panel that is shown once, for a while.
class TutorialHospitalDecor : public Component {
 public:
  Ref<Object> tutorialPanel;
  static void Describe(auto& d) { d.Field("tutorialPanel", &TutorialHospitalDecor::tutorialPanel); }
  void OnEnable() override;

 private:
  Routine ShowOnce();
};
