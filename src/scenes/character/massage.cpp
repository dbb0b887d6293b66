#include "scenes/character/massage.h"

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "scenes/character/activity_loader.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/pink_tube.h"
#include "treatment/black_screen.h"

namespace {
constexpr float kHandSeconds = 0.5f;

void Enable(Object& object, bool on) {
  if (Animator* animator = object.Get<Animator>()) animator->SetEnabled(on);
}
}  // namespace

void FaceMassageController::OnStart() {
  defaultPosition = thirdHandMassage->Position();
  activityStart();
  StartActivity();
}

void FaceMassageController::StartActivity() {
  BringHand(firstHandMassage, startPosition1, indication1, Ease::OutBack);
}

void FaceMassageController::LoadSecondHandMassage() {
  BringHand(secondHandMassage, startPosition2, indication2, Ease::Linear);
}

void FaceMassageController::LoadThirdHandMassage() {
  BringHand(thirdHandMassage, startPosition3, indication1, Ease::Linear);
}

void FaceMassageController::BringHand(Ref<Object> hand, vec3 to, Ref<Object> hint, Ease ease) {
  if (active.hand) EnableDisableFaceDarknessAnimation(false);
  active = {};
  indication1->SetActive(false);
  indication2->SetActive(false);
  Owner().Home().sounds->PlayOnce(arrivalSound);
  Move(*hand, to, kHandSeconds).Easing(ease).Then(this, [this, hand, hint] {
    if (hand == firstHandMassage) Log("Face Massage Activity is Started");
    active = {hand, hint};
    if (Owner().Home().input->Held()) Massage(true);  // who kept holding need not press anew
    else hint->SetActive(true);
  });
}

void FaceMassageController::OnFrame() {
  // The finger may lift unseen, under an ad.
  const bool isHeld = Owner().Home().input->Held();
  if (isHeld == std::exchange(wasHeld, isHeld)) return;
  if (isHeld) handMassageSound->PlayIfSilent();
  else handMassageSound->Stop();
  if (active.hand) Massage(isHeld);
}

void FaceMassageController::Massage(bool on) {
  active.indication->SetActive(!on);
  Enable(*active.hand, on);
  EnableDisableFaceDarknessAnimation(on);
}

void FaceMassageController::EnableDisableFaceDarknessAnimation(bool on) {
  const PinkTubeData& cream = *PinkTubeData::Instance;
  for (const auto& dab : cream.pinkTubeAssetsList) Enable(*dab.tubeLayer, on);
  Enable(*cream.pinkTubeFaceMask, on);
  Enable(Face::Instance->Owner(), on);
  if (on) SimpleEyeAnimationHandler::Instance->PlayMassageAnimation();
  else SimpleEyeAnimationHandler::Instance->OnAnimationComplete();
}

void FaceMassageController::EndActivity() {
  if (ended) return;
  ended = true;
  active = {};
  indication1->SetActive(false);
  indication2->SetActive(false);
  Enable(*thirdHandMassage, false);
  Move(*thirdHandMassage, defaultPosition, kHandSeconds).Easing(Ease::OutBack).Then(this, [this] {
    BlackScreen::Instance->Cover({this, &FaceMassageController::ShowHerAnew});
  });
}

void FaceMassageController::ShowHerAnew() {
  NewCharacterManager::Instance->SwitchCharacter();
  SimpleEyeAnimationHandler::Instance->PlayMassageEyeCloseAnimation();
  thirdHandMassage->SetActive(false);
  activityEnd();
  ActivityLoader::TellEnd(Owner());
}
