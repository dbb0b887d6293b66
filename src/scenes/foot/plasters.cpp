/*
 * Sticks plasters on and later peels them off, in two separate steps. In the first, one plaster in
 * hand serves for all: at each spot it jumps back to its start while the plaster lying there fades
 * in. In the second, each press starts that plaster's own clip.
 */
#include "scenes/foot/plasters.h"

#include "engine/sprite/effects.h"

namespace {
constexpr float kSticks = 1, kPeelSpeed = 3.5f, kPeels = 1;
}

Routine BandageControler_FootASMR::Script() {
  co_await Pick(tray, "strip-bandage");
  co_await BringIn(MainBandage);
  co_await TreatAll(MainBandage, Bandages, &BandageControler_FootASMR::Stick);
  SendOut(MainBandage);
  co_await Seconds(kSticks);  // the eggs are covered before they are taken along
}

// The next one waits where this one came from.
Routine BandageControler_FootASMR::Stick(int number) {
  Play("patch-on");
  VibrateSoftly();
  MainBandage->Owner().SetPosition(MainBandage->home);
  // Not awaited, so the next plaster can be taken at once; the wait at the end of Script covers
  // the last fade.
  Fade(*Bandages[number], 1, kSticks).Easing(Ease::Linear);
  co_return;
}

Routine BandageRemovalController_FootASMR::Script() {
  // Hidden while the plasters still lie on top, so that peeling shows bare skin.
  Eggs->SetActive(false);
  for (const Ref<PressSpot>& plaster : Bandage) {
    if (Shine* shine = plaster->Get<Shine>()) shine->SetEnabled(true);
  }
  const auto peel = [this](Object& plaster) {
    Play("peel");
    VibrateSoftly();
    Animator& peeling = *plaster.Get<Animator>();
    peeling.speed = kPeelSpeed;
    peeling.SetEnabled(true);
    peeling.Play("Peel");
  };
  co_await PressEach(Bandage, peel);
  // Gives the last plaster time to peel; at speed 3.5, one second plays 3.5 seconds of the clip.
  co_await Seconds(kPeels);
}

void BandageRemovalController_FootASMR::Ended() {
  for (const Ref<PressSpot>& plaster : Bandage) plaster->Owner().SetActive(false);
}
