#include "scenes/character/sponge.h"

#include "engine/sprite/sprite.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/foundation.h"
#include "scenes/character/green_mask.h"
#include "scenes/character/new_ui_manager.h"
#include "scenes/character/pimples.h"

namespace {
void SetMask(const Ref<Object>& layer, MaskUse use) {
  if (Sprite* sprite = layer->Get<Sprite>()) sprite->mask = use;
}

// What goes where the sponge was: cream, marks, shadows and the tired lashes.
std::vector<Ref<Object>> WipedLayers() {
  std::vector<Ref<Object>> layers;
  for (const auto& dab : FoundationData::Instance->foundationAssetsList)
    layers.push_back(dab.foundationLayer);
  for (const auto& pimple : PimplePinchData::Instance->pimplePinchAssetsList) {
    layers.push_back(pimple.pimpleBackLayer);
  }
  layers.push_back(&PimpleDarkLayer::Instance->faceDarkLayer->Owner());
  layers.push_back(EyeLashes::Instance->leftCloseEyeLash);
  layers.push_back(EyeLashes::Instance->rightCloseEyeLash);
  return layers;
}
}  // namespace

void SpongeController::OnStart() {
  NewUiManager::Instance->nextButtonForGreenMask->onClick.Add(this, &SpongeController::EndActivity);
  Grip& grip = *Get<Grip>();
  grip.mouseDown.Add(this, &SpongeController::OnDragMouseDown);
  grip.mouseUp.Add(this, &SpongeController::OnDragMouseUp);
  DraggedTool::OnStart();
  Get<Collider>()->SetEnabled(true);  // it wipes already as it comes
}

void SpongeController::PlayIndication() {
  GreenMaskData::Instance->greenMaskIndication->SetActive(true);
  for (const Ref<Object>& layer : WipedLayers()) SetMask(layer, MaskUse::Outside);
  const EyeLashes& lashes = *EyeLashes::Instance;
  for (const Ref<Object>& bright : {lashes.leftBrightEyeLashes, lashes.rightBrightEyeLashes}) {
    bright->SetActive(true);
    SetMask(bright, MaskUse::Inside);
  }
  lashes.leftCloseEyeLash->SetActive(true);
  lashes.rightCloseEyeLash->SetActive(true);
  lashes.leftOpenEyeLash->SetActive(false);
  lashes.rightOpenEyeLash->SetActive(false);
}

void SpongeController::OnContactEnter(Collider& other) {
  const TriggerCheck* spot = other.Owner().Get<TriggerCheck>();
  if (!spot || spot->activitiesId != activityId) return;
  other.SetEnabled(false);
  if (++_currentCount != colliderParent->ChildCount() / 2) return;
  NewUiManager::Instance->nextButtonForGreenMask->Owner().SetActive(true);
  _isActivityDone = true;
}

void SpongeController::OnDragMouseDown() {
  spongeAnimator->SetEnabled(true);
  GreenMaskData::Instance->greenMaskIndication->SetActive(false);
}

void SpongeController::OnDragMouseUp() {
  spongeAnimator->SetEnabled(false);
  if (_isActivityDone) EndActivity();
  else GreenMaskData::Instance->greenMaskIndication->SetActive(true);
}

void SpongeController::Ending() {
  Sparkle(Owner());
  PimpleDarkLayer::Instance->PlayGreenMaskAnimation();
  GreenMaskData::Instance->greenMaskIndication->SetActive(false);
  NewUiManager::Instance->nextButtonForGreenMask->Owner().SetActive(false);
  MaskingLayers();
  if (Trail* trail = Get<Trail>()) trail->Clear();
}

void SpongeController::MaskingLayers() {
  for (const Ref<Object>& layer : WipedLayers()) {
    SetMask(layer, MaskUse::None);
    layer->SetActive(false);
  }
  SetMask(EyeLashes::Instance->leftBrightEyeLashes, MaskUse::None);
  SetMask(EyeLashes::Instance->rightBrightEyeLashes, MaskUse::None);
}

void SpongeController::OnActivityEnded() {
  GreenMaskData::Instance->greenMaskAnimator->SetEnabled(true);
  DraggedTool::OnActivityEnded();
}
