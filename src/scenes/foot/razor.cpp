/*
 * Opens a razor at a press, runs the shaving as a wash step, and shuts it again.
 */
#include "scenes/foot/razor.h"

namespace {
constexpr float kOpens = 1, kShuts = 0.5f, kLeaves = 1;
}

Routine HairRemovalController_FootASMR::Script() {
  co_await BringIn(Razor);
  co_await Press(handle);
  Play("metal-snap");
  VibrateSoftly();
  // Awaited, so that shaving begins with the blade fully open.
  co_await Turn(*RazorDownPart, opensBy, kOpens).Easing(Ease::Linear);
  co_await Wash(&shaving);
  co_await Turn(*RazorDownPart, 0, kShuts).Easing(Ease::Linear);
  co_await Seconds(kLeaves);
}
