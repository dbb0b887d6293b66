#pragma once
// On whatever plays a clip of the face scene. A clip's last event says by the name of its step that
// the activity may go on; clips are shared, so the activity that plays it is the one that is told.
#include "treatment/step.h"

class AnimationEventsController : public Component {
 public:
  static constexpr const char* kNames[] = {"OnCompleteFaceHairActivity",
                                           "OnCompleteFacePimpleFromTweezer",
                                           "OnCompleteNoseePimpleFromTweezer",
                                           "OnCompleteLipsInjuryActivity",
                                           "OnCompleteNoseMaskAnimation",
                                           "OnCompleteToothPasteAnimation",
                                           "OnCompleteToothBrushAnimation",
                                           "OnCompleteTeethFoamAnimation",
                                           "OnCompleteEyeLashesActivity",
                                           "OnCompleteFaceRepairGlueActivity",
                                           "OnCompleteFacePimpleRepairGlue",
                                           "OnCompleteFacePusRepairGlue",
                                           "OnCompleteFaceInjuryRepairGlue",
                                           "OnCompleteFacePiercingRepairGlue",
                                           "OnCompleteNoseBlackHeadRepairGlueActivity",
                                           "OnCompleteNoseRepairGlueActivity"};
  static void Describe(auto& d) {
    for (const char* name : kNames) d.Operation(name, &AnimationEventsController::ClipIsOver);
  }

 private:
  void ClipIsOver() {
    if (Step* step = Step::Live()) step->ClipIsOver();
  }
};
