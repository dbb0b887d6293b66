#pragma once
// A razor opens at a tap and shaves the foot.
#include "scenes/foot/foot_step.h"

class HairRemovalController_FootASMR : public FootStep {
 public:
  Ref<HeldTool> Razor;        // with a Trail
  Ref<PressSpot> handle;      // opens it
  Ref<Object> RazorDownPart;  // the blade, shut at first
  float opensBy = 112;
  WashStep shaving;
  static void Describe(auto& d) {
    d.Needed("Razor", &HairRemovalController_FootASMR::Razor);
    d.Field("handle", &HairRemovalController_FootASMR::handle);
    d.Field("RazorDownPart", &HairRemovalController_FootASMR::RazorDownPart);
    d.Field("opensBy", &HairRemovalController_FootASMR::opensBy);
    d.Field("shaving", &HairRemovalController_FootASMR::shaving);
  }

 protected:
  Routine Script() override;
};
