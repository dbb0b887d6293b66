#pragma once
// A callus of horny pieces. A blade loosens one, tweezers pull it off, then comes the next; the
// finger drives both.
#include "scenes/foot/foot_step.h"

class SungRemovalController_FootASMR : public FootStep {
 public:
  Ref<HeldTool> blade, tweezers;
  std::vector<Ref<TouchSpot>> SungLayers;  // with an Animator; the first lies on top
  static void Describe(auto& d) {
    d.Needed("blade", &SungRemovalController_FootASMR::blade);
    d.Needed("tweezers", &SungRemovalController_FootASMR::tweezers);
    d.Field("SungLayers", &SungRemovalController_FootASMR::SungLayers);
  }

 protected:
  Routine Script() override;
  Routine Cut(Ref<TouchSpot> piece);
  Routine PullOff(Ref<TouchSpot> piece);
  // What it takes hold of by itself goes on with the finger.
  Routine Work(Ref<HeldTool> tool, Ref<TouchSpot> piece, std::string sound, std::string how);
};
