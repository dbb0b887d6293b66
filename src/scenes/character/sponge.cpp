#include "scenes/character/sponge.h"

Routine SpongeController::Script() {
  OfferNext();
  co_await Wash(&wash);
}
