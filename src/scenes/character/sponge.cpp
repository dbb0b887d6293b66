/*
 * Runs the wash and, unawaited beside it, the offer that ends the step.
 */
#include "scenes/character/sponge.h"

Routine SpongeController::Script() {
  OfferNext();
  co_await Wash(&wash);
}

Routine SpongeController::OfferNext() {
  const Until isEnough{[this] { return wash.IsEnough(); }};
  co_await isEnough;
  co_await PressNext();
  End();
}
