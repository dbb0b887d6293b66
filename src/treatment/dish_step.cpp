/*
 * Brings the dish in without waiting for it, but waits until it has gone before paying coins;
 * Ended sends out a dish that is still active.
 */
#include "treatment/dish_step.h"

Routine DishStep::Script() {
  if (dish) dish->ComeIn();
  co_await Treat();
  if (dish) co_await dish->GoOut();
  if (paysCoins) co_await PayCoins();
}

void DishStep::Ended() {
  if (dish && dish->Owner().ActiveSelf()) dish->GoOut();
}
