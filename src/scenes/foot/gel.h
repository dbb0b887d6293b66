#pragma once
// Gel for a sore toe: two blobs are pressed out of a tube, spread with the finger, and wiped off.
#include "scenes/foot/foot_step.h"

class GellController_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> GellTube;
  Ref<PressSpot> cap;
  std::vector<Ref<TouchSpot>> CollisionPoints;
  std::vector<Ref<Animator>> Gells;  // a blob at each point; off, with the clip "Grow"
  static void Describe(auto& d) {
    d.Field("tray", &GellController_FootASMR::tray);
    d.Needed("GellTube", &GellController_FootASMR::GellTube);
    d.Field("cap", &GellController_FootASMR::cap);
    d.Field("CollisionPoints", &GellController_FootASMR::CollisionPoints);
    d.Field("Gells", &GellController_FootASMR::Gells);
  }

 protected:
  Routine Script() override;
  Routine PressOut(int number);
};

// One form of a blob, that becomes the next when it is rubbed: step by step, so that it is seen.
class GellForm : public RubFade {
 public:
  Ref<Sprite> heals;  // loses as much at each step
  static void Describe(auto& d) {
    RubFade::Describe(d);
    d.Field("heals", &GellForm::heals);
  }
  void OnContactStay(Collider& tool) override;

 private:
  double seenAt = 0;  // the last step
};

class GellExpandController_FootASMR : public FootStep {
 public:
  Ref<HeldTool> finger, Tissue;
  std::vector<Ref<RubFade>> GellFirtForm, GellSecondForm, GellThirdForm;  // by blob
  Ref<Object> Wound;
  static void Describe(auto& d) {
    d.Needed("finger", &GellExpandController_FootASMR::finger);
    d.Needed("Tissue", &GellExpandController_FootASMR::Tissue);
    d.Field("GellFirtForm", &GellExpandController_FootASMR::GellFirtForm);
    d.Field("GellSecondForm", &GellExpandController_FootASMR::GellSecondForm);
    d.Field("GellThirdForm", &GellExpandController_FootASMR::GellThirdForm);
    d.Field("Wound", &GellExpandController_FootASMR::Wound);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
