/*
 * Joins the tube to the dab it works on. Uses gives the clip, sound and hint for the trigger's
 * index, and Begun leaves the trigger with the tube, so that the end of the tube's clip can resume
 * it. The eyes are shut from the hints until the end.
 */
#include "scenes/character/foundation.h"

#include "scenes/character/eye_animations.h"

TubeTrigger::Cream FoundationTrigger::Uses() const {
  FoundationData& data = *FoundationData::Instance;
  return {"FoundationAnimation", kUntilResumed, data.foundationAssetsList.at(index).indication,
          data.foundationSound, data};
}

void FoundationTrigger::Begun(Object& tool) {
  if (FoundationController* tube = tool.Get<FoundationController>()) tube->foundationTrigger = this;
}

void FoundationController::FoundationTubeAnimation() {
  // Null until a first trigger has begun; a clip that ends before then resumes nothing.
  if (foundationTrigger) foundationTrigger->ResumeAnimation();
}

void FoundationController::PlayIndication() {
  FoundationData& data = *FoundationData::Instance;
  data.StartPass(data.foundationAssetsList.size());
  for (const auto& dab : data.foundationAssetsList) dab.indication->SetActive(true);
  SimpleEyeAnimationHandler::Instance->PlaySimpleRightLeftEyeCloseAnimation();
}

void FoundationController::Ending() {
  SimpleEyeAnimationHandler::Instance->PlayIdleAnimation();
  // The idle clip gets this time to settle, and the animator is turned off after the same delay;
  // ShowShut then sets the lashes.
  CallLater("EnableEyesAnimation", kEyesSettle);
}

void FoundationController::EnableEyesAnimation() { EyeLashes::Instance->ShowShut(); }
