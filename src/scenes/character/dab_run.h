#pragma once
// A tube is led from place to place and leaves a dab at each. All that differs is data:
//
//   in kinds   <FoundationController is="DabRun" clip="FoundationAnimation" sound="..."/>
//   its module <FoundationController tool="tool" dabs="/Character/*/treated/FoundationData/*"/>
#include "scenes/character/module_step.h"

class DabRun : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> dabs;  // pictures, not seen until they are there
  std::string clip;                  // of the tube, which presses one out
  std::string sound;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("dabs", &DabRun::dabs);
    d.Field("clip", &DabRun::clip);
    d.Field("sound", &DabRun::sound);
  }

 protected:
  Routine Script() override;
  Routine PressOut(int number);
};
