#pragma once
// A hat, glasses or a cap is taken off by a tap: it is lifted, carried away, and gone.
//
//   in kinds   <Character4HatController is="PressAway" sound="hatRemove"/>
//   its module <Character4HatController thing="/Character/*/treated/hat" lifted="0 6" away="30
//   12"/>
#include "scenes/character/module_step.h"

class PressAway : public ModuleStep {
 public:
  Ref<PressSpot> thing;
  std::vector<Ref<Object>> beneath;  // seen from then on
  vec2 lifted{0, 5}, away{30, 10};   // from where it is worn
  std::string sound;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("thing", &PressAway::thing);
    d.Field("beneath", &PressAway::beneath);
    d.Field("lifted", &PressAway::lifted);
    d.Field("away", &PressAway::away);
    d.Field("sound", &PressAway::sound);
  }

 protected:
  Routine Script() override;
};
