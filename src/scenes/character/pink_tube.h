/*
 * Holds the dabs of cream, the trigger for one dab and the tool that carries the cream. The data
 * is a sole instance which the other two reach through Instance. It is also the count of the pass:
 * the controller starts it, and the trigger hands it on to be reported to.
 */
#pragma once
// Pink cream in dabs on character 1's face, which the massage rubs in.
#include <vector>

#include "scenes/character/dragged_tool.h"
#include "scenes/character/tube_trigger.h"
#include "services/sole_instance.h"

class PinkTubeData : public Sole<PinkTubeData>, public ActivityCount {
 public:
  struct PinkTubeAssets {  // a dab, by its index
    Ref<Object> tubeLayer, indication;
    static void Describe(auto& d) {
      d.Field("tubeLayer", &PinkTubeAssets::tubeLayer);
      d.Field("indication", &PinkTubeAssets::indication);
    }
  };
  // A trigger's index picks its entry, so the order matters, and the size is what StartPass gets.
  std::vector<PinkTubeAssets> pinkTubeAssetsList;
  Ref<Object> pinkTubeFaceMask;  // appears under the massage
  Ref<AudioSource> tubeSound;
  static void Describe(auto& d) {
    d.Field("pinkTubeAssetsList", &PinkTubeData::pinkTubeAssetsList);
    d.Field("pinkTubeFaceMask", &PinkTubeData::pinkTubeFaceMask);
    d.Field("tubeSound", &PinkTubeData::tubeSound);
  }
};

class PinkTubeTrigger : public TubeTrigger {
 protected:
  Cream Uses() const override;
};

class PinkTubeController : public DraggedTool {
 public:
  static void Describe(auto& d) {
    DraggedTool::Describe(d);
    // Ending asks for this by the same string, so change both together.
    d.Operation("EnableEyesAnimation", &PinkTubeController::EnableEyesAnimation);
  }
  void StartActivity() override;

 protected:
  void PlayIndication() override;
  void Ending() override;

 private:
  void EnableEyesAnimation();
};
