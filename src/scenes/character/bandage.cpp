/*
 * Puts a bandage on the eye with a tool, and in a second script lets it drop once its corner has
 * been turned.
 */
#include "scenes/character/bandage.h"

namespace {
constexpr vec2 kFarBelow{-300, -1400};
constexpr float kFalls = 0.7f;
}  // namespace

Routine BandageController::Script() {
  co_await BringIn(tool);
  co_await LeadTo(eye);
  co_await Reach(tool, bandage);
  Play("bandage");
  SendOut(tool);
  // The tool vanishes as the worn bandage appears, so the one seems to become the other.
  tool->Owner().SetActive(false);
  bandage->SetActive(true);
  Cheer(bandage);
}

Routine BandagePeel::Script() {
  const Until isTurned{[this] { return bandage->IsTurned(); }};
  co_await isTurned;
  Look(eyesAfter);
  co_await Move(*bandage, kFarBelow, kFalls).Relative().Easing(Ease::InBack);
}
