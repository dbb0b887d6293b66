#pragma once
// Cream is dabbed on sore places and wiped off with a tissue; what it lay on heals.
#include "scenes/foot/foot_step.h"

class SurgicalTubeController_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;  // when the tube comes on one
  Ref<HeldTool> Tube;
  Ref<PressSpot> cap;
  std::vector<Ref<TouchSpot>> Cream;  // dabs, not seen at first
  bool paysCoins = false;
  static void Describe(auto& d) {
    d.Field("tray", &SurgicalTubeController_FootASMR::tray);
    d.Needed("Tube", &SurgicalTubeController_FootASMR::Tube);
    d.Field("cap", &SurgicalTubeController_FootASMR::cap);
    d.Field("Cream", &SurgicalTubeController_FootASMR::Cream);
    d.Field("paysCoins", &SurgicalTubeController_FootASMR::paysCoins);
  }

 protected:
  Routine Script() override;
};

// These marks fade as the dabs of these numbers are wiped off.
struct Healing {
  Ref<Sprite> marks;
  std::vector<int> by;  // from 1; none: by all of them
  static void Describe(auto& d) {
    d.Field("marks", &Healing::marks);
    d.Field("by", &Healing::by);
  }
};

class TissueController_FootASMR : public FootStep {
 public:
  Ref<HeldTool> Tissue;
  std::vector<Ref<TouchSpot>> Cream;
  std::vector<Healing> heals;
  bool paysCoins = false;
  int freeAtLevel = 15;  // no coins at this place of the menu
  static void Describe(auto& d) {
    d.Needed("Tissue", &TissueController_FootASMR::Tissue);
    d.Field("Cream", &TissueController_FootASMR::Cream);
    d.Field("heals", &TissueController_FootASMR::heals);
    d.Field("paysCoins", &TissueController_FootASMR::paysCoins);
    d.Field("freeAtLevel", &TissueController_FootASMR::freeAtLevel);
  }

 protected:
  Routine Script() override;
  void Ended() override;

 private:
  void Wipe(Object& dab);
  float Unhealed(const Healing& healing) const;  // its share of dabs that still lie there
};
