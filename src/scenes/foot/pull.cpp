#include "scenes/foot/pull.h"

#include <algorithm>

namespace {
constexpr float kReaches = 0.5f, kLifts = 0.5f;
}

Routine TweezerMovement_FootASMR::Script() {
  co_await BringIn(tweezers, worms.front());
  co_await TreatAll(tweezers, worms, &TweezerMovement_FootASMR::PullOut);
  SendOut(tweezers);
}

Routine TweezerMovement_FootASMR::PullOut(int number) {
  const Ref<Object> worm = &worms[number]->Owner();
  VibrateSoftly();
  co_await Reach(tweezers, worm, kReaches);
  co_await PlayClip(tweezers->Get<Animator>(), "Tweezer_Animation");
  Play("worm-pull");
  tweezers->Hang(*worm);
  vec2 place = Flat(tweezers->Owner().Position()) + lift;
  place.y = std::max(place.y, tweezers->home.y);  // lower down it is hard to take
  co_await Move(*tweezers, place, kLifts);
  co_await PutOnDish(tweezers, worm);
}
