/*
 * Swaps the resting mouth for the teeth, then has the tweezers shake the braces off and carry them
 * home.
 */
#include "scenes/character/teeth_braces.h"

#include "engine/base/log.h"

namespace {
constexpr float kWayBack = 0.5f;
}

Routine Character6TeethBracesController::Script() {
  Log("Activity Start");
  mouth->SetActive(false);
  teeth->SetActive(true);
  co_await BringIn(tool);
  co_await LeadTo(braces);
  co_await Reach(tool, braces);
  tool->Hang(braces->Owner());
  Play("bracesRemoveSound");
  co_await PlayClip(tool->Get<Animator>(), "Shake");
  Cheer(teeth);
  co_await Move(*tool, tool->home, kWayBack);
}

// He shows them until the tweezers are gone.
void Character6TeethBracesController::Ended() {
  // Nothing waits for this: the step ends at once, the teeth go kWayOut later.
  After(kWayOut, [this] { teeth->SetActive(false); });
  ModuleStep::Ended();
}
