/*
 * Brings in the scissors and has TouchEach call Cut for a touched lock. Cut awaits nothing, so the
 * sweep goes on while locks fall.
 */
#include "scenes/character/hair_cutting.h"

#include "engine/sprite/particles.h"

Routine Character4HairCuttingController::Script() {
  co_await BringIn(tool);
  co_await TouchEach(tool, locks, [this](Object& lock) { Cut(lock); });
  Cheer(tool);
}

void Character4HairCuttingController::Cut(Object& lock) {
  Play("hairCutSound");
  tool->Get<Animator>()->Play("Snip");
  lock.Get<Particles>()->Play();
  LetFall(lock);
}
