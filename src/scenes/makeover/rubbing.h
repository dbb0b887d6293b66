#pragma once
// Steps in which a tool is rubbed over counted places: what it paints appears, what it wipes goes.
#include "scenes/makeover/makeover_step.h"

// The tool comes, sometimes with its kit, and is rubbed.
class MaskingControllerGirlAsmr : public MakeoverStep {
 public:
  Ref<Object> kit;            // the brush is filled there
  bool canBeSkipped = false;  // by a button
  WashStep rub;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("kit", &MaskingControllerGirlAsmr::kit);
    d.Field("canBeSkipped", &MaskingControllerGirlAsmr::canBeSkipped);
    d.Field("rub", &MaskingControllerGirlAsmr::rub);
  }

 protected:
  Routine Script() override;
  Routine LeaveOut();   // nothing is painted
  Routine FillBrush();  // in the kit, which then leaves
};

// A swipe down dips the brush into a bowl; then it is spread.
class BowlMaskingControllerGirlAsmr : public MakeoverStep {
 public:
  Ref<Object> bowl;
  Ref<Object> brush;           // inside the tool, turned to the bowl at first
  Ref<Object> brushMaskLayer;  // what it brings up
  bool dipsByItself = false;
  std::vector<WashStep> rubs;  // the last ones bring tools of their own
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("bowl", &BowlMaskingControllerGirlAsmr::bowl);
    d.Field("brush", &BowlMaskingControllerGirlAsmr::brush);
    d.Field("brushMaskLayer", &BowlMaskingControllerGirlAsmr::brushMaskLayer);
    d.Field("dipsByItself", &BowlMaskingControllerGirlAsmr::dipsByItself);
    d.Field("rubs", &BowlMaskingControllerGirlAsmr::rubs);
  }

 protected:
  Routine Script() override;
  Routine Dip(Ref<HeldTool> tool);
};

// With a button that begins the rubbing anew, while it lasts.
class RestartMaskingActivity : public MaskingControllerGirlAsmr {
 public:
  Ref<Object> button;
  static void Describe(auto& d) {
    MaskingControllerGirlAsmr::Describe(d);
    d.Field("button", &RestartMaskingActivity::button);
    d.Operation("RestartActivity", &RestartMaskingActivity::RestartActivity);
  }
  void RestartActivity() {
    SkipTo([this] { return Script(); });
  }

 protected:
  Routine Script() override;
};
