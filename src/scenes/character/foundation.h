/*
 * Splits the foundation step into shared data, a trigger for a dab and the dragged tube. A trigger
 * takes its dab from FoundationData by index and registers itself with the tube as it begins. The
 * tube's clip then calls back through the tube to that trigger, which is marked as resumed.
 */
#pragma once
// Foundation in dabs on character 1's face.
#include <vector>

#include "scenes/character/dragged_tool.h"
#include "scenes/character/tube_trigger.h"
#include "services/sole_instance.h"

// Has to exist before the tube shows its hints or a trigger begins, as both read Instance.
class FoundationData : public Sole<FoundationData>, public ActivityCount {
 public:
  struct FoundationAssets {  // a dab, by its index
    Ref<Object> foundationLayer, indication;
    static void Describe(auto& d) {
      d.Field("foundationLayer", &FoundationAssets::foundationLayer);
      d.Field("indication", &FoundationAssets::indication);
    }
  };
  // A trigger's index counts into this list, so reordering it changes which hint belongs to which
  // trigger. Its size is also the count given to StartPass.
  std::vector<FoundationAssets> foundationAssetsList;
  Ref<AudioSource> foundationSound;
  static void Describe(auto& d) {
    d.Field("foundationAssetsList", &FoundationData::foundationAssetsList);
    d.Field("foundationSound", &FoundationData::foundationSound);
  }
};

class FoundationTrigger : public TubeTrigger {
 public:
  void ResumeAnimation() { resumed = true; }

 protected:
  Cream Uses() const override;
  void Begun(Object& tool) override;
};

class FoundationController : public DraggedTool {
 public:
  // Set by the trigger's Begun, and overwritten by the next one.
  Ref<FoundationTrigger> foundationTrigger;  // where it works
  static void Describe(auto& d) {
    DraggedTool::Describe(d);
    d.Operation("FoundationTubeAnimation", &FoundationController::FoundationTubeAnimation);
    // Ending asks for this by name through CallLater, so both strings must stay alike.
    d.Operation("EnableEyesAnimation", &FoundationController::EnableEyesAnimation);
  }
  void FoundationTubeAnimation();  // the end of the tube's clip

 protected:
  void PlayIndication() override;
  void Ending() override;

 private:
  void EnableEyesAnimation();
};
