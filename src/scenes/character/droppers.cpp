#include "scenes/character/droppers.h"

#include "engine/motion/animator.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/injection.h"
#include "treatment/lent.h"

void LeftDropperController::PlayIndication() {
  DropperData::Instance->leftDropperAssets.indication->SetActive(true);
}

void RightDropperController::PlayIndication() {
  DropperData::Instance->rightDropperAssets.indication->SetActive(true);
}

void RightDropperController::OnStartActivityCompleted() {
  StopEyesAnimation();
  DropperController::OnStartActivityCompleted();
}

void RightDropperController::StopEyesAnimation() {
  SimpleEyeAnimationHandler::Instance->PlayIdleAnimation();
  CallLater("CheckCharacterEyes", kEyesSettle);
}

void RightDropperController::CheckCharacterEyes() {
  InjectionData::Instance->injectionAsset.swellEye->SetActive(true);
  const EyeLashes& lashes = *EyeLashes::Instance;
  lashes.swellRightOpenEyeLash->SetActive(false);
  lashes.swellRightCloseEyeLash->SetActive(false);
  lashes.leftCloseEyeLash->SetActive(false);
  lashes.leftOpenEyeLash->SetActive(true);
}

Routine DropperTrigger::StartWorking(Ref<Object> tool) {
  const DropperData::DropperAssets& assets = Assets();
  Disarm();
  Lent lent(*tool, Owner());
  Move(*tool, offsetForDropper, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  const Ref<Object> drop = tool->Get<DropperController>()->drop;
  Scale(*drop, vec3(1), 0.3f).Easing(Ease::Linear);
  if (Animator* eye = assets.redEye->Get<Animator>()) eye->Play(EyeBall());
  co_await Seconds(0.3f);
  DropperData::Instance->dropSound->Play();
  Move(*drop, dropPositionForEye, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  Scale(*assets.tear1, vec3(1), 0.3f).Easing(Ease::Linear);
  drop->SetActive(false);
  co_await Seconds(0.3f);
  assets.tear1->SetActive(false);
  assets.tear2->SetActive(true);
  lent.GiveBack();
  assets.indication->SetActive(false);
  Sparkle(Owner());
  tool->Get<IActivityController>()->EndActivity();
  CloseEye();
  co_await Seconds(0.5f);
  assets.tear2->SetActive(false);
  assets.redEye->SetActive(false);
}

const DropperData::DropperAssets& LeftDropperTrigger::Assets() const {
  return DropperData::Instance->leftDropperAssets;
}

void LeftDropperTrigger::CloseEye() {
  SimpleEyeAnimationHandler::Instance->PlayLeftSimpleEyeCloseAnimation();
}

const DropperData::DropperAssets& RightDropperTrigger::Assets() const {
  return DropperData::Instance->rightDropperAssets;
}

void RightDropperTrigger::CloseEye() {
  SwellEyeAnimationHandler::Instance->PlaySwellEyeCloseAnimation();
}
