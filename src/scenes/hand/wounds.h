#pragma once
// Wounds. Tweezers pull out the plugs and worms that sit in one, and a knife takes off its two sore
// layers; cream follows.
#include "scenes/hand/hand_step.h"

// How a plug is pulled out.
struct PimpleInformation_HandASMR {
  Ref<TouchSpot> plug;
  Ref<Object> lip;          // the skin that held it
  vec2 pimpleOffset{0};     // so far it jumps out
  vec3 vibrationOffset{0};  // how strongly the tweezers shake
  static void Describe(auto& d) {
    d.Field("plug", &PimpleInformation_HandASMR::plug);
    d.Field("lip", &PimpleInformation_HandASMR::lip);
    d.Field("pimpleOffset", &PimpleInformation_HandASMR::pimpleOffset);
    d.Field("vibrationOffset", &PimpleInformation_HandASMR::vibrationOffset);
  }
};

class BackWoundTweezerColliderController_HandASMR : public HandStep {
 public:
  Ref<HeldTool> tweezers;
  std::vector<PimpleInformation_HandASMR> plugs;
  std::vector<Ref<TouchSpot>> worms;             // come at once
  const Picture* woundPimpleSelected = nullptr;  // a plug that is out
  float shakeSeconds = 1;
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("tweezers", &BackWoundTweezerColliderController_HandASMR::tweezers);
    d.Field("plugs", &BackWoundTweezerColliderController_HandASMR::plugs);
    d.Field("worms", &BackWoundTweezerColliderController_HandASMR::worms);
    d.Field("woundPimpleSelected",
            &BackWoundTweezerColliderController_HandASMR::woundPimpleSelected);
    d.Field("shakeSeconds", &BackWoundTweezerColliderController_HandASMR::shakeSeconds);
  }

 protected:
  Routine Treat() override;
  Routine TakeOut(int number);  // the plugs first, then the worms
  Routine PullPlug(const PimpleInformation_HandASMR* plug);
};

class WoundKnifeController : public HandStep {
 public:
  Ref<HeldTool> knife;                 // with the clip Cut
  std::vector<Ref<TouchSpot>> layers;  // from above, each with a clip Cut
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("knife", &WoundKnifeController::knife);
    d.Field("layers", &WoundKnifeController::layers);
  }

 protected:
  Routine Treat() override;
  Routine Cut(Ref<Object> layer);
};
