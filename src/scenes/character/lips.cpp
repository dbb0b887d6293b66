/*
 * Hands the flakes to TreatAll with PullOff as the work on a single one; its number picks the
 * flake and, one higher, the tweezers' clip: flake 0 plays "LipsTweezer1".
 */
#include "scenes/character/lips.h"

Routine Character2LipsTweezerController::Script() {
  co_await BringIn(tool);
  co_await TreatAll(tool, flakes, &Character2LipsTweezerController::PullOff);
}

Routine Character2LipsTweezerController::PullOff(int number) {
  const Ref<TouchSpot> flake = flakes[number];
  co_await Reach(tool, flake);
  Play("injuryRemoveSound");
  tool->Get<Animator>()->Play("LipsTweezer" + std::to_string(number + 1));
  co_await PlayClip(flake->Get<Animator>(), "ComesOff");
  LetFall(flake);
  Cheer(tool);
  tool->GlideHome();  // the lips are small: it would hide the others
}
