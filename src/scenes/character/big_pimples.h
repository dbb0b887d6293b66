#pragma once
// Big pimples: a needle pricks each, in any order. Then one after the other is squeezed by a touch,
// and a tissue rubs off what came out.
#include "scenes/character/module_step.h"

// A big pimple on the person. Its animator has a clip "Squeeze".
class BigPimpleData : public Component {
 public:
  Ref<TouchSpot> pimpleLayer;
  Ref<Object> dotLayer;  // where it was pricked
  Ref<RubFade> pusLayer;
  Ref<Object> pusIndication;  // says when to squeeze
  static void Describe(auto& d) {
    d.Field("pimpleLayer", &BigPimpleData::pimpleLayer);
    d.Field("dotLayer", &BigPimpleData::dotLayer);
    d.Field("pusLayer", &BigPimpleData::pusLayer);
    d.Field("pusIndication", &BigPimpleData::pusIndication);
  }
};

class Character11BigPimpleController : public ModuleStep {
 public:
  std::vector<Ref<BigPimpleData>> bigPimpleData;
  Ref<HeldTool> tissue;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("bigPimpleData", &Character11BigPimpleController::bigPimpleData);
    d.Needed("tissue", &Character11BigPimpleController::tissue);
  }

 protected:
  Routine Script() override;
  Routine Prick(int number);
  Routine PressOut(Ref<BigPimpleData> pimple);
  Routine WipeOff(Ref<BigPimpleData> pimple);
};
