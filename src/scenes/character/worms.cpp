/*
 * Hands the worms to TreatAll with PullOut, which takes a worm by its index, hangs it on the tool,
 * draws both aside and lets the worm fall.
 */
#include "scenes/character/worms.h"

namespace {
constexpr float kPull = 0.5f;
}

Routine Character2WormsController::Script() {
  co_await BringIn(tool);
  co_await TreatAll(tool, worms, &Character2WormsController::PullOut);
}

Routine Character2WormsController::PullOut(int number) {
  const Ref<TouchSpot> worm = worms[number];
  co_await Reach(tool, worm);
  Play("wormRemoveSound");
  tool->Hang(worm->Owner());
  co_await Move(*tool, pull, kPull).Relative();
  LetFall(worm);
  Cheer(tool);
}
