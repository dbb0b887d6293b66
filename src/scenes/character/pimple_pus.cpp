/*
 * Shows the hints at the swollen eye and waits for one touch, which starts the clip. OnStart keeps
 * the eye's animator off, and OnFrame turns it on at the first touch or S key. EndActivity takes
 * both hints away and tells the listeners, whether or not the touch ever came.
 */
#include "scenes/character/pimple_pus.h"

#include "engine/motion/tween.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "scenes/character/activity_loader.h"
#include "scenes/character/injection.h"

void PimplePusController::OnStart() { PlayIndication(); }

void PimplePusController::PlayIndication() {
  InjectionData& data = *InjectionData::Instance;
  const InjectionData::InjectionAsset& eye = data.injectionAsset;
  data.tool = &Owner();
  eye.pimplePusIndication->SetActive(true);
  eye.swellEyePimplePusAnimator->SetEnabled(false);
  for (Object* arrow : eye.pimplePusIndication->Children()) PlayTweens(*arrow, "PlayAnimation");
  eye.pimplePusHandIndication->SetActive(true);
}

void PimplePusController::OnFrame() {
  const Input& input = *Owner().Home().input;
  if (!touchDetection || (input.TouchCount() == 0 && !input.KeyDown('S'))) return;
  // Cleared before the clip starts, or a finger that stays down would start it again each frame.
  touchDetection = false;
  PusDetection();
}

void PimplePusController::PusDetection() {
  const InjectionData::InjectionAsset& eye = InjectionData::Instance->injectionAsset;
  eye.pimplePusHandIndication->SetActive(false);
  eye.swellEyePimplePusAnimator->SetEnabled(true);
  eye.swellEyePimplePusAnimator->Play(animationName);
}

void PimplePusController::EndActivity() {
  // A second call stops here, so activityEnd and the loader hear of the end once.
  if (ended) return;
  ended = true;
  const InjectionData::InjectionAsset& eye = InjectionData::Instance->injectionAsset;
  eye.pimplePusHandIndication->SetActive(false);
  eye.pimplePusIndication->SetActive(false);
  activityEnd();
  ActivityLoader::TellEnd(Owner());
}
