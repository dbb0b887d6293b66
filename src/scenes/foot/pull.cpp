/*
 * Grips each worm with the tweezers and lifts it to the dish.
 */
#include "scenes/foot/pull.h"

namespace {
constexpr float kReaches = 0.5f, kLifts = 0.5f;
}

Routine TweezerMovement_FootASMR::Script() {
  co_await BringIn(tweezers);
  co_await TreatAll(tweezers, worms, &TweezerMovement_FootASMR::PullOut);
  SendOut(tweezers);
}

Routine TweezerMovement_FootASMR::PullOut(int number) {
  const Ref<Object> worm = &worms[number]->Owner();
  VibrateSoftly();
  co_await Reach(tweezers, worm, kReaches);
  co_await PlayClip(tweezers->Get<Animator>(), "Tweezer_Animation");
  Play("worm-pull");
  // Done after the grip and before the lift: from here on, moving the tweezers carries the worm.
  tweezers->Hang(*worm);
  co_await PutOnDish(tweezers, worm, lift, kLifts);
}
