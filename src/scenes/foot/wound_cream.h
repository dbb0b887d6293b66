#pragma once
// Cream is drawn over a wound that ribbons hold open, and wiped off; then the toe is let go.
#include "scenes/foot/foot_step.h"

class CapOpenSurgicalTubeForWound_FootASMR1 : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<PressSpot> cap;
  WashStep cream;        // its tool is the tube, with a Trail
  int coinsAtLevel = 8;  // at this place of the menu
  static void Describe(auto& d) {
    d.Field("tray", &CapOpenSurgicalTubeForWound_FootASMR1::tray);
    d.Field("cap", &CapOpenSurgicalTubeForWound_FootASMR1::cap);
    d.Field("cream", &CapOpenSurgicalTubeForWound_FootASMR1::cream);
    d.Field("coinsAtLevel", &CapOpenSurgicalTubeForWound_FootASMR1::coinsAtLevel);
  }

 protected:
  Routine Script() override;
};

class TissueControllerWound_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> Tissue;
  std::vector<Ref<TouchSpot>> CompleteCheck;
  std::vector<Ref<Sprite>> wipesOff;  // the cream, and what it has healed
  float FadeValue = 0.3f;             // they lose so much at each spot
  static void Describe(auto& d) {
    d.Field("tray", &TissueControllerWound_FootASMR::tray);
    d.Needed("Tissue", &TissueControllerWound_FootASMR::Tissue);
    d.Field("CompleteCheck", &TissueControllerWound_FootASMR::CompleteCheck);
    d.Field("wipesOff", &TissueControllerWound_FootASMR::wipesOff);
    d.Field("FadeValue", &TissueControllerWound_FootASMR::FadeValue);
  }

 protected:
  Routine Script() override;
  void Ended() override;
  void FadeTo(float alpha);

 private:
  float left = 1;
};

class BandRemoval_FootASMR : public FootStep {
 public:
  std::vector<Ref<PressSpot>> bands;
  std::vector<Ref<Object>> Finger;  // the toe and its shadow, held aside
  static void Describe(auto& d) {
    d.Field("bands", &BandRemoval_FootASMR::bands);
    d.Field("Finger", &BandRemoval_FootASMR::Finger);
  }

 protected:
  Routine Script() override;
};
