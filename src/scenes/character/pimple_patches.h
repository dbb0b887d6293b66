#pragma once
// The pimples of character 7, one side of her face after the other. Some are pressed and squeezed
// by hand, the others go by themselves; then a patch is laid on each, and peeled off after a while.
#include "engine/control/controls.h"
#include "scenes/character/module_step.h"

// A pimple and the patch for it.
class PimpleData : public Component {
 public:
  Ref<Object> backLayer;  // the mark that is left, gone under the patch
  Ref<TouchSpot> pimpleLayer;
  Ref<Object> pimpleHoleLayer;  // opened by hand; one without goes by itself
  Ref<Object> pusLayer;
  Ref<TouchSpot> pimplePatchLayer;  // not seen until it lies there
  Ref<Object> pinchIndication;
  Ref<Object> bufferObject;  // a ring that fills while the tool presses
  Ref<Image> bufferInnerObject;
  static void Describe(auto& d) {
    d.Field("backLayer", &PimpleData::backLayer);
    d.Field("pimpleLayer", &PimpleData::pimpleLayer);
    d.Field("pimpleHoleLayer", &PimpleData::pimpleHoleLayer);
    d.Field("pusLayer", &PimpleData::pusLayer);
    d.Field("pimplePatchLayer", &PimpleData::pimplePatchLayer);
    d.Field("pinchIndication", &PimpleData::pinchIndication);
    d.Field("bufferObject", &PimpleData::bufferObject);
    d.Field("bufferInnerObject", &PimpleData::bufferInnerObject);
  }
};

class Character7PimplePinchController : public ModuleStep {
 public:
  std::vector<Ref<PimpleData>> pimples;  // of one side
  std::string soundByThemselves;         // of those that go so
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("pimples", &Character7PimplePinchController::pimples);
    d.Field("soundByThemselves", &Character7PimplePinchController::soundByThemselves);
  }

 protected:
  Routine Script() override;
  Routine Press(Ref<PimpleData> pimple);
  Routine PressOut(Ref<PimpleData> pimple);
  Routine GoByItself(Ref<PimpleData> pimple);
  void Ended() override;
};

// A box of patches opens with a swipe to the left.
class Character7PimplePatchesController : public ModuleStep {
 public:
  std::vector<Ref<PimpleData>> pimples;
  std::vector<Ref<HeldTool>> patches;  // one for each; those that are left
  Ref<Animator> box;
  Ref<Object> swipe;  // a hand and an arrow that show it
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("pimples", &Character7PimplePatchesController::pimples);
    d.Field("patches", &Character7PimplePatchesController::patches);
    d.Field("box", &Character7PimplePatchesController::box);
    d.Field("swipe", &Character7PimplePatchesController::swipe);
  }
  void OnFrame() override;

 protected:
  Routine Script() override;
  Routine LayOn(Ref<PimpleData> pimple);
  Routine PeelAll();
  void Ended() override;
};
