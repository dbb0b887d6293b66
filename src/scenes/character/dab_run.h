#pragma once
// A tube, a bottle or a dropper is led from place to place and leaves a dab at each. All that
// differs is data:
//
//   in kinds   <FoundationController is="DabRun" clip="FoundationAnimation" sound="..."/>
//   its module <FoundationController tool="tool" dabs="/Character/*/treated/FoundationData/*"/>
#include "scenes/character/module_step.h"

class DabRun : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> dabs;  // pictures, not seen until they are there
  vec2 offset{0};                    // where the tip works, beside the dab
  float restTurn = 0;                // degrees; how the tool lies between two dabs
  std::string clip;                  // of the tool, which presses one out
  std::string sound;
  float comesSeconds = 0;  // a dab appears so slowly
  bool heals = false;      // it soaks in, and all that is sore beside it in its object goes, too
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("dabs", &DabRun::dabs);
    d.Field("offset", &DabRun::offset);
    d.Field("restTurn", &DabRun::restTurn);
    d.Field("clip", &DabRun::clip);
    d.Field("sound", &DabRun::sound);
    d.Field("comesSeconds", &DabRun::comesSeconds);
    d.Field("heals", &DabRun::heals);
  }

 protected:
  Routine Script() override;
  Routine PressOut(int number);
};
