#pragma once
// A bandage for the eye that is healing.
#include "scenes/character/dragged_tool.h"

class BandageController : public DraggedTool {
 public:
  void EndActivity() override;  // it stays where it is

 protected:
  void PlayEyeBallAnimation() override {}  // her eyes are shut
};

class BandageTrigger : public TriggerCheck {
 public:
  vec3 bandagePosition{0};  // of the tool, on its own parent, when it lies on the eye
  Ref<Object> bandage;      // worn from then on
  static void Describe(auto& d) {
    TriggerCheck::Describe(d);
    d.Field("bandagePosition", &BandageTrigger::bandagePosition);
    d.Field("bandage", &BandageTrigger::bandage);
  }
  void OnItemTrigger(Object& tool) override { StartWorking(&tool); }

 private:
  Routine StartWorking(Ref<Object> tool);
};
