#pragma once
// Patches are rubbed away with a tool, each in a ring until it is gone: matted hair, scales, teeth
// that are too long. All that differs is data:
//
//   in kinds   <Character6EyeBrownCombController is="WipeRun" inOrder="true"/>
//   its module <Character6EyeBrownCombController tool="tool"
//   patches="/Character/*/treated/scales/*"/>
#include "scenes/character/module_step.h"

class WipeRun : public ModuleStep {
 public:
  std::vector<Ref<RubFade>> patches;
  bool inOrder = false;              // one lies under the other
  std::vector<Ref<Object>> off, on;  // as the tool comes in: a mouth opens
  std::string endLog;                // what the log says once all are gone
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("patches", &WipeRun::patches);
    d.Field("inOrder", &WipeRun::inOrder);
    d.Field("off", &WipeRun::off);
    d.Field("on", &WipeRun::on);
    d.Field("endLog", &WipeRun::endLog);
  }

 protected:
  Routine Script() override;
  Routine MarkUntilDone(Ref<RubFade> patch);
  void Ended() override;
};
