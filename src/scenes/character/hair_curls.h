#pragma once
// A curler leaves a roller on one strand after the other. Then the hair curls, the rollers fall,
// and it is dressed.
#include "scenes/character/module_step.h"

class Character7HairCurlController : public ModuleStep {
 public:
  std::vector<Ref<TouchSpot>> strands;  // pictures of the rollers, not seen until they are there
  std::vector<Ref<Object>> hairCurls;   // the roller on the tool, for each strand
  Ref<Animator> hair;                   // its clip "Curl"
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("strands", &Character7HairCurlController::strands);
    d.Field("hairCurls", &Character7HairCurlController::hairCurls);
    d.Field("hair", &Character7HairCurlController::hair);
  }

 protected:
  Routine Script() override;
  Routine Curl(int strand);
};
