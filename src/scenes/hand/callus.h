#pragma once
// A callus of three layers. A knife loosens one and tweezers pull it off: the player leads both to
// the first, the others go by themselves.
#include "scenes/hand/hand_step.h"

class SungRemovalController_FrontHandASMR : public HandStep {
 public:
  Ref<HeldTool> knife, Tweezer;           // with the clips Cut, and Pluck
  std::vector<Ref<TouchSpot>> sungLayer;  // from above, each with the same clips
  int byHand = 1;                         // so many layers
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("knife", &SungRemovalController_FrontHandASMR::knife);
    d.Needed("Tweezer", &SungRemovalController_FrontHandASMR::Tweezer);
    d.Field("sungLayer", &SungRemovalController_FrontHandASMR::sungLayer);
    d.Field("byHand", &SungRemovalController_FrontHandASMR::byHand);
  }

 protected:
  Routine Treat() override;

 private:
  // The tool comes to the layer, at that side of it, and plays the clip on both.
  Routine Work(Ref<HeldTool> tool, std::string icon, std::string clip, std::string sound,
               vec2 side);
  Ref<TouchSpot> layer;  // the one in work
  int layerCounter = 0;
};
