#pragma once
// Plasters are stuck over nests of eggs, and take them along when they are peeled off.
#include "scenes/foot/foot_step.h"

class BandageControler_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> MainBandage;             // the one in hand
  std::vector<Ref<TouchSpot>> Bandages;  // as they will stick
  static void Describe(auto& d) {
    d.Field("tray", &BandageControler_FootASMR::tray);
    d.Needed("MainBandage", &BandageControler_FootASMR::MainBandage);
    d.Field("Bandages", &BandageControler_FootASMR::Bandages);
  }

 protected:
  Routine Script() override;
  Routine Stick(int number);
};

class BandageRemovalController_FootASMR : public FootStep {
 public:
  std::vector<Ref<PressSpot>> Bandage;  // each with a Shine, and an Animator with the clip "Peel"
  Ref<Object> Eggs;
  static void Describe(auto& d) {
    d.Field("Bandage", &BandageRemovalController_FootASMR::Bandage);
    d.Field("Eggs", &BandageRemovalController_FootASMR::Eggs);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
