#pragma once
// A needle pricks pimples, one after another, and the player squeezes each out with a touch. A
// swollen toe is one big pimple.
#include "scenes/foot/foot_step.h"

class NeedleController_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> Needle;
  std::vector<Ref<TouchSpot>> pimples;  // below each "prick", its mark
  Ref<Particles> pussParticles;
  bool canShowAd = false;  // coins at the end
  // Places of the menu where squeezing looks different.
  int noPusAtLevel = 5, pusStaysAtLevel = 6, swellsAtLevel = 11;
  static void Describe(auto& d) {
    d.Field("tray", &NeedleController_FootASMR::tray);
    d.Needed("Needle", &NeedleController_FootASMR::Needle);
    d.Field("pimples", &NeedleController_FootASMR::pimples);
    d.Field("pussParticles", &NeedleController_FootASMR::pussParticles);
    d.Field("canShowAd", &NeedleController_FootASMR::canShowAd);
    d.Field("noPusAtLevel", &NeedleController_FootASMR::noPusAtLevel);
    d.Field("pusStaysAtLevel", &NeedleController_FootASMR::pusStaysAtLevel);
    d.Field("swellsAtLevel", &NeedleController_FootASMR::swellsAtLevel);
  }

 protected:
  Routine Script() override;
  void Ended() override;
  Routine Treat(int number);
  Routine Prick(Ref<Object> pimple);
  Routine SqueezeOut(Ref<Object> pimple);

 private:
  int PimpleCount = 0;
};
