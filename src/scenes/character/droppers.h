#pragma once
// A drop takes the redness out of an eye.
#include "scenes/character/module_step.h"

// An eye of the person, beside the spot to which the dropper is led.
class DropperData : public Component {
 public:
  Ref<Object> redEye;        // its redness
  Ref<Object> tear1, tear2;  // grows where the drop falls; runs down
  static void Describe(auto& d) {
    d.Field("redEye", &DropperData::redEye);
    d.Field("tear1", &DropperData::tear1);
    d.Field("tear2", &DropperData::tear2);
  }
};

class DropperController : public ModuleStep {
 public:
  Ref<DropperData> eye;
  Ref<Object> drop;  // grows at the dropper's tip
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("eye", &DropperController::eye);
    d.Field("drop", &DropperController::drop);
  }

 protected:
  Routine Script() override;
};
