/*
 * Turns the animator on for a look and, after the idle clip, off again, so that EyeLashes can
 * switch the lash objects without a clip running over them.
 */
#include "scenes/character/eye_animations.h"

void SimpleEyeAnimationHandler::Play(const char* look) {
  animator->SetEnabled(true);
  animator->Play(look);
}

void SimpleEyeAnimationHandler::PlayMassageAnimation() {
  animator->SetEnabled(true);
  // exchange returns the old value, so only the first call starts the clip; later ones just enable
  // the animator and leave the clip where it was.
  if (!std::exchange(massageBegan, true)) animator->Play("MassageEyeClose");
}

void SimpleEyeAnimationHandler::PlayIdleAnimation() {
  animator->Play("Idle");
  CallLater("OnAnimationComplete", kEyesSettle);
}

void SimpleEyeAnimationHandler::OnAnimationComplete() { animator->SetEnabled(false); }

void EyeLashes::ShowShut() {
  leftCloseEyeLash->SetActive(true);
  rightCloseEyeLash->SetActive(true);
  HideOpen();
}

void EyeLashes::ShowBright() {
  leftBrightEyeLashes->SetActive(true);
  rightBrightEyeLashes->SetActive(true);
  HideOpen();
}

void EyeLashes::HideOpen() {
  for (const Ref<Object>& open :
       {leftOpenEyeLash, rightOpenEyeLash, swellRightCloseEyeLash, swellRightOpenEyeLash}) {
    open->SetActive(false);
  }
}
