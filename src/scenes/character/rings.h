#pragma once
// Rings are taken off one after the other. The camera goes near each, a tap opens it, and it falls.
#include "scenes/character/module_step.h"

class Character5RingsController : public ModuleStep {
 public:
  struct RingData {
    vec2 cameraPosition{0};
    float cameraSize = 8;
    Ref<PressSpot> ringObject;  // beside an animator
    std::string animationName;  // of the clip that takes it off
    static void Describe(auto& d) {
      d.Field("cameraPosition", &RingData::cameraPosition);
      d.Field("cameraSize", &RingData::cameraSize);
      d.Field("ringObject", &RingData::ringObject);
      d.Field("animationName", &RingData::animationName);
    }
  };
  std::vector<RingData> ringData;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("ringData", &Character5RingsController::ringData);
  }

 protected:
  Routine Script() override;
  Routine TakeOff(const RingData* ring);
};
