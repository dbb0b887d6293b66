#include "scenes/character/bandage.h"

#include "engine/sound/sound.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/injection.h"

Routine BandageTrigger::StartWorking(Ref<Object> tool) {
  Disarm();
  Move(*tool, bandagePosition, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  bandage->SetActive(true);
  if (AudioSource* pat = Get<AudioSource>()) pat->Play();
  Sparkle(Owner());
  tool->Get<IActivityController>()->EndActivity();
}

void BandageController::EndActivity() {
  if (ended) return;
  ended = true;
  Freeze(true);
  for (const Ref<Object>& hint : indication) hint->SetActive(false);
  InjectionData::Instance->injectionAsset.swellEyeForPimplePus->SetActive(false);
  EyeLashes::Instance->rightCloseEyeLash->SetActive(true);
  OnActivityEnded();
}
