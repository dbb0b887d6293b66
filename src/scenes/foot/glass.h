#pragma once
// Splinters of glass stick in the sole. Tweezers hold one, and the finger moves from side to side
// until it is free.
#include "scenes/foot/foot_step.h"

struct GlassInfo_GlassWoundRepairing_FootASMR {
  Ref<TouchSpot> glass;  // with an Animator
  float tweezerRot = 0;  // how the tweezers are turned to hold it
  Ref<Animator> wound;   // with the clip "Relax", once it is out
  static void Describe(auto& d) {
    d.Field("glass", &GlassInfo_GlassWoundRepairing_FootASMR::glass);
    d.Field("tweezerRot", &GlassInfo_GlassWoundRepairing_FootASMR::tweezerRot);
    d.Field("wound", &GlassInfo_GlassWoundRepairing_FootASMR::wound);
  }
};

class GlassPluckingController_FootASMR : public FootStep {
 public:
  Ref<HeldTool> Tweezer;
  std::vector<GlassInfo_GlassWoundRepairing_FootASMR> splinters;
  static void Describe(auto& d) {
    d.Field("Tweezer", &GlassPluckingController_FootASMR::Tweezer);
    d.Field("splinters", &GlassPluckingController_FootASMR::splinters);
  }

 protected:
  Routine Script() override;
  Routine PullOut(int number);
};
