/*
 * Ties the pink tube to its shared data. A trigger finds its dab by index, and the controller
 * starts a pass of as many dabs as the list holds. The eyes close before the tool starts and idle
 * at the end, with the lashes following kEyesSettle later.
 */
#include "scenes/character/pink_tube.h"

#include "scenes/character/eye_animations.h"

namespace {
constexpr float kSqueezeSeconds = 1;
}  // namespace

TubeTrigger::Cream PinkTubeTrigger::Uses() const {
  PinkTubeData& data = *PinkTubeData::Instance;
  // at() throws for an index past the list instead of reading beyond it.
  return {"PinkTube", kSqueezeSeconds, data.pinkTubeAssetsList.at(index).indication, data.tubeSound,
          data};
}

void PinkTubeController::StartActivity() {
  SimpleEyeAnimationHandler::Instance->PlayBrightEyeCloseAnimation();
  DraggedTool::StartActivity();
}

void PinkTubeController::PlayIndication() {
  PinkTubeData& data = *PinkTubeData::Instance;
  data.StartPass(data.pinkTubeAssetsList.size());
  for (const auto& dab : data.pinkTubeAssetsList) dab.indication->SetActive(true);
}

void PinkTubeController::Ending() {
  SimpleEyeAnimationHandler::Instance->PlayIdleAnimation();
  CallLater("EnableEyesAnimation", kEyesSettle);
}

void PinkTubeController::EnableEyesAnimation() { EyeLashes::Instance->ShowBright(); }
