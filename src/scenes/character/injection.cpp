#include "scenes/character/injection.h"

#include "engine/sprite/sprite.h"
#include "scenes/character/eye_animations.h"
#include "treatment/lent.h"

void InjectionData::OnFirstPusComplete() {
  if (IActivityController* controller = tool ? tool->Get<IActivityController>() : nullptr) {
    controller->EndActivity();
  }
}

void InjectionData::OnFirstPus2Complete() {
  injectionAsset.swellEyePimplePusAnimator->SetEnabled(false);
  injectionAsset.swellEyeForPimplePus->GetBelow<Sprite>()->picture = injectionAsset.swellEye3;
  injectionAsset.dotLayer->SetActive(false);
  OnFirstPusComplete();
}

void InjectionController::OnStart() {
  SetPimpleData();
  DraggedTool::OnStart();
}

void InjectionController::SetPimpleData() {
  const InjectionData::InjectionAsset& eye = InjectionData::Instance->injectionAsset;
  eye.swellEye->SetActive(false);
  eye.swellEyeForPimplePus->SetActive(true);
  EyeLashes::Instance->leftCloseEyeLash->SetActive(true);
  EyeLashes::Instance->leftOpenEyeLash->SetActive(false);
}

void InjectionController::PlayIndication() {
  InjectionData::Instance->injectionAsset.indication->SetActive(true);
}

Routine InjectionTrigger::StartWorking(Ref<Object> tool) {
  const InjectionData::InjectionAsset& eye = InjectionData::Instance->injectionAsset;
  Disarm();
  Lent lent(*tool, Owner());
  Move(*tool, firstAnimationOffset, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  eye.indication->SetActive(false);
  Move(*tool, secondAnimationOffset, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  pimplePinchSound->Play();
  if (Animator* syringe = tool->Get<Animator>()) syringe->Play("Inject");
  Scale(*eye.dotLayer, vec3(1), 0.5f).Easing(Ease::Linear);
  Move(*tool, firstAnimationOffset, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  lent.GiveBack();
  Sparkle(Owner());
  tool->Get<IActivityController>()->EndActivity();
}
