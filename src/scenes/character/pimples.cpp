#include "scenes/character/pimples.h"

#include "engine/motion/animator.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/eyes.h"
#include "treatment/lent.h"

namespace {
void LookAt(Object& tool) {
  if (RedEyeBall::Instance) RedEyeBall::Instance->target = &tool;
}
}  // namespace

void PimplePinchData::StartPass() { ActivityCount::StartPass(pimplePinchAssetsList.size()); }

void PimplePinchData::ShowHints() {
  for (const PimplePinchAssets& pimple : pimplePinchAssetsList) pimple.indication->SetActive(true);
}

// ---- the spot

PimplePinchData::PimplePinchAssets& PimplePinchTrigger::Entry() const {
  return PimplePinchData::Instance->pimplePinchAssetsList.at(index);
}

void PimplePinchTrigger::OnItemTrigger(Object& tool) {
  if (activitiesId == ActivitiesEnum::PimplePinch) StartPimplePinchWorking(&tool);
  if (activitiesId == ActivitiesEnum::PimplePop) StartPimplePopWorking(&tool);
}

Routine PimplePinchTrigger::StartPimplePinchWorking(Ref<Object> tool) {
  const auto& pimple = Entry();
  Disarm();
  Lent lent(*tool, Owner());
  Move(*tool, firstAnimationOffsetForPimplePinch, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  pimple.indication->SetActive(false);
  Move(*tool, secondAnimationOffsetForPimplePinch, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  PimplePinchData::Instance->pimplePinch->Play();
  if (Animator* tweezers = tool->Get<Animator>()) tweezers->Play("Pinch");
  FillRing(0.5f);
  Scale(*pimple.pimplePus1Layer, vec3(1), 0.5f).Easing(Ease::Linear);
  Move(*tool, firstAnimationOffsetForPimplePinch, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  pimple.buffer->SetActive(false);
  lent.GiveBack();
  CheckAndFinishActivity(*tool);
}

Routine PimplePinchTrigger::StartPimplePopWorking(Ref<Object> tool) {
  const auto& pimple = Entry();
  Disarm();
  Lent lent(*tool, Owner());
  Move(*tool, firstAnimationOffsetForPimplePopping, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  PimplePinchData::Instance->pimpleSqueeze->Play();
  pimple.indication->SetActive(false);
  Move(*tool, secondAnimationOffsetForPimplePopping, 1.5f).Easing(Ease::Linear);
  FillRing(1.5f);
  co_await Seconds(0.5f);
  Scale(*pimple.pimplePus2Layer, vec3(1), 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  pimple.pimplePus1Layer->SetActive(false);
  Fade(*pimple.pimplePus2Layer, 0, 0.5f).Easing(Ease::Linear);
  Fade(*pimple.pimpleBackLayer, 1, 0.5f).Easing(Ease::Linear);
  Fade(*pimple.pimpleLayer, 0, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  pimple.buffer->SetActive(false);
  lent.GiveBack();
  CheckAndFinishActivity(*tool);
}

void PimplePinchTrigger::FillRing(float seconds) {
  const auto& pimple = Entry();
  pimple.buffer->SetActive(true);
  pimple.bufferFillImage->fill = 0;
  Fill(*pimple.bufferFillImage, 1, seconds).Easing(Ease::Linear);
}

void PimplePinchTrigger::CheckAndFinishActivity(Object& tool) {
  Sparkle(Owner());
  PimplePinchData::Instance->Report(tool);
}

// ---- the tools

void PimplePinchController::PlayIndication() {
  if (SimpleEyeAnimationHandler::Instance)
    SimpleEyeAnimationHandler::Instance->PlayLeftEyeCloseAnimation();
  PimplePinchData::Instance->StartPass();
  PimplePinchData::Instance->ShowHints();
}

void PimplePinchController::PlayEyeBallAnimation() { LookAt(Owner()); }

void PimplePopController::OnStartActivityCompleted() {
  PimplePinchData& pimples = *PimplePinchData::Instance;
  for (const auto& pimple : pimples.pimplePinchAssetsList) {
    pimple.pimpleLayer->Get<TriggerCheck>()->activitiesId = activityId;
    pimple.pimpleLayer->Get<Collider>()->SetEnabled(true);
  }
  pimples.StartPass();
  DraggedTool::OnStartActivityCompleted();
}

void PimplePopController::PlayIndication() { PimplePinchData::Instance->ShowHints(); }

void PimplePopController::PlayEyeBallAnimation() { LookAt(Owner()); }
