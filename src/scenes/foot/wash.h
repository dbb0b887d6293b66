/*
 * Declares the soaping and the shower as separate steps. Each has its own list of bubbles and its
 * own leftOut, set in the scene, so the two need not agree.
 */
#pragma once
// A dirty foot is soaped until it is all bubbles, which a shower washes off with the dirt.
#include "scenes/foot/foot_step.h"

class DirtController_Foot : public FootStep {
 public:
  Ref<HeldTool> soap;
  std::vector<Ref<TouchSpot>> bubbles;
  // Passed to TouchEach, so that not every bubble has to be touched.
  int leftOut = 15;
  static void Describe(auto& d) {
    d.Needed("soap", &DirtController_Foot::soap);
    d.Field("bubbles", &DirtController_Foot::bubbles);
    d.Field("leftOut", &DirtController_Foot::leftOut);
  }

 protected:
  Routine Script() override;
};

class ShowerController_FootASMR : public FootStep {
 public:
  Ref<HeldTool> shower;
  std::vector<Ref<TouchSpot>> bubbles;
  // Must stay below the number of bubbles, as the dirt is shared among the rest.
  int leftOut = 25;
  Ref<Sprite> dirt;
  static void Describe(auto& d) {
    d.Needed("shower", &ShowerController_FootASMR::shower);
    d.Field("bubbles", &ShowerController_FootASMR::bubbles);
    d.Field("leftOut", &ShowerController_FootASMR::leftOut);
    d.Field("dirt", &ShowerController_FootASMR::dirt);
  }

 protected:
  Routine Script() override;
  void Ended() override;

 private:
  // The dirt's opacity before clamping; rounding or extra bubbles may take it below 0.
  float dirtLeft = 1;
};
