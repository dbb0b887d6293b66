#pragma once
// Black heads: a tool presses the big ones out, in any order. The small ones then go by themselves.
#include "scenes/character/module_step.h"

// A big black head on the person.
class BlackHeadData : public Component {
 public:
  Ref<TouchSpot> blackHeadFrontLayer;  // its dark top
  Ref<Object> blackHeadPusLayer;       // the plug that grows out of it
  static void Describe(auto& d) {
    d.Field("blackHeadFrontLayer", &BlackHeadData::blackHeadFrontLayer);
    d.Field("blackHeadPusLayer", &BlackHeadData::blackHeadPusLayer);
  }
};

class Character5BlackHeadController : public ModuleStep {
 public:
  std::vector<Ref<BlackHeadData>> bigBlackHead;
  Ref<Animator> smallBlackHead;  // clears them while the level goes on
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("bigBlackHead", &Character5BlackHeadController::bigBlackHead);
    d.Field("smallBlackHead", &Character5BlackHeadController::smallBlackHead);
  }

 protected:
  Routine Script() override;
  Routine PressOut(int number);
};
