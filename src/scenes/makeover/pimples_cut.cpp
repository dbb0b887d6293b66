/*
 * Two treatments: the blade makes a cut at each place, and open pimples are squeezed empty one
 * after another. Both keep the eyes shut only while it hurts, not while the player is awaited.
 */
#include "scenes/makeover/pimples_cut.h"

namespace {
constexpr float kReaches = 0.5f, kComesOut = 0.6f, kFades = 0.6f;
}

Routine PimplesCutController::Script() {
  co_await BringIn(Pencile);
  co_await TreatAll(Pencile, places, &PimplesCutController::Cut);
}

Routine PimplesCutController::Cut(int number) {
  // Lasts until the blade is back home, since the way back is awaited in the same routine.
  const Looking winces(Eyes::Shut);
  co_await Reach(Pencile, places[number], kReaches);
  Play("pimpleHitSound");
  VibrateSoftly();
  prefab[number]->SetActive(true);
  co_await Move(*Pencile, Pencile->home, kReaches);
}

Routine FacePimpleController::Script() {
  for (const OpenPimple& one : pimples) {
    co_await Squeeze(Gesture("tap", one.pimple));
    co_await SqueezeOut(&one);
  }
}

// Takes a pointer into pimples, so that list must stay unchanged until the routine ends.
Routine FacePimpleController::SqueezeOut(const OpenPimple* one) {
  const LoopingSound squeezing("pimpleSqueezeSound");
  const Looking winces(Eyes::Shut);
  VibrateSoftly();
  one->contents->SetActive(true);
  one->contents->SetScale(0);
  co_await Scale(*one->contents, 1, kComesOut).Easing(Ease::OutBack);
  Fade(*one->contents, 0, kFades);
  for (const Ref<Object>& trace : one->traces) Fade(*trace, 0, kFades);
  // All these fades start together and last 0.6 seconds, so waiting for this one covers the
  // contents and traces too.
  co_await Fade(*one->pimple, 0, kFades);
  Cheer(one->pimple);
}

void FacePimpleController::Ended() {
  for (const OpenPimple& one : pimples) {
    one.pimple->SetActive(false);
    one.contents->SetActive(false);
    for (const Ref<Object>& trace : one.traces) trace->SetActive(false);
  }
}
