#include "scenes/character/green_mask.h"

#include "engine/world/world.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/new_ui_manager.h"
#include "scenes/character/pimples.h"

namespace {
constexpr float kSkinClears = 4;
constexpr float kDarknessLeft = 0.5f;
}  // namespace

void GreenMaskData::OnGreenMaskAnimationComplete() {
  greenMaskAnimator->SetEnabled(false);
  greenMask->SetActive(false);
}

void PimpleDarkLayer::PlayGreenMaskAnimation() {
  Fade(*faceDarkLayer, kDarknessLeft, kSkinClears);
  if (!PimplePinchData::Instance) return;
  for (const auto& pimple : PimplePinchData::Instance->pimplePinchAssetsList) {
    Fade(*pimple.pimpleBackLayer, kDarknessLeft, kSkinClears);
  }
}

void GreenMaskController::OnStart() {
  NewUiManager::Instance->nextButtonForGreenMask->onClick.Add(this,
                                                              &GreenMaskController::EndActivity);
  SurfaceTool::OnStart();
}

void GreenMaskController::StartActivity() {
  Owner().Home().sounds->PlayOnce(arrivalSound);
  toolAnimator->SetEnabled(true);
  if (SimpleEyeAnimationHandler* eyes = SimpleEyeAnimationHandler::Instance.Get()) {
    eyes->PlaySimpleRightLeftEyeCloseAnimation();
  }
}

void GreenMaskController::OnStartingAnimationComplete() {
  if (ended) return;
  Freeze(false);
  if (SimpleEyeAnimationHandler* eyes = SimpleEyeAnimationHandler::Instance.Get())
    eyes->PlayIdleAnimation();
  CallLater("PlayIndicationAndSetData", kEyesSettle);
  PlayEyeBallAnimation();
}

void GreenMaskController::PlayIndicationAndSetData() {
  if (ended) return;
  const GreenMaskData& mask = *GreenMaskData::Instance;
  mask.greenMask->SetActive(true);
  Open(mask.greenMaskScratchCard, mask.greenMaskIndication);
  if (EyeLashes::Instance) EyeLashes::Instance->ShowShut();
}

void GreenMaskController::Ending() {
  if (PimpleDarkLayer::Instance) PimpleDarkLayer::Instance->PlayGreenMaskAnimation();
  GreenMaskData::Instance->greenMaskScratchCard->FinishAll();
  NewUiManager::Instance->nextButtonForGreenMask->Owner().SetActive(false);
}

void GreenMaskController::OnActivityEnded() {
  GreenMaskData::Instance->greenMaskAnimator->SetEnabled(true);
  SurfaceTool::OnActivityEnded();
}
