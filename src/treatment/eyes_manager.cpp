/*
 * Shows either the open or the shut eyes, in an endless blinking routine or held in one state.
 * Setting a state stops the routine first, which would otherwise overwrite it at its next turn.
 */
#include "treatment/eyes_manager.h"

#include "engine/world/world.h"

void EyesManager::StartBlinking() {
  blinking.Stop();
  blinking = Blink();
}

void EyesManager::ManageEyes(bool areOpen) {
  blinking.Stop();
  Show(areOpen);
}

void EyesManager::Show(bool areOpen) {
  open->SetActive(areOpen);
  for (const Ref<Object>& lids : shut) lids->SetActive(!areOpen);
}

Routine EyesManager::Blink() {
  for (;;) {
    Show(true);
    const float rest = Owner().Home().Random(leastOpen, longestOpen);
    co_await Seconds(rest);
    Show(false);
    co_await Seconds(shutSeconds);
  }
}

EyesShut::EyesShut()
    : eyes(EyesManager::Instance),
      blinked(eyes->blinking.Running()),
      wereOpen(eyes->open->ActiveSelf()) {
  // The members above have read the state by now; this call stops the blinking and hides the open
  // eyes, so it has to come after them.
  eyes->ManageEyes(false);
}
EyesShut::~EyesShut() {
  // The manager may be gone or no longer running by the time this ends; then nothing is restored.
  if (!eyes || !eyes->Running()) return;
  if (blinked) eyes->StartBlinking();
  else eyes->ManageEyes(wereOpen);
}
