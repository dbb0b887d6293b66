/*
 * Leads the tool to the nostril, plays the waxing, then swaps hair and stuck wax for the pulled
 * wax.
 */
#include "scenes/character/nose_wax.h"

namespace {
constexpr vec2 kPull{1.5f, -4};
constexpr float kComesOff = 0.25f, kIsLookedAt = 0.6f;
}  // namespace

Routine Character5NoseWax::Script() {
  co_await BringIn(tool);
  co_await LeadTo(nostril);
  // Held until the routine ends, so it outlasts the pull and the last wait.
  const CloseUp nose(View{.place = cameraPos, .size = cameraSize});
  co_await Reach(tool, nostril);
  wax->SetActive(true);
  co_await PlayClip(tool->Get<Animator>(), "Wax Animation");
  Play("noseWaxSound");
  hair->SetActive(false);
  wax->SetActive(false);
  pulledWax->SetActive(true);
  tool->Hang(*pulledWax);
  co_await Move(*tool, kPull, kComesOff).Relative();
  Cheer(nostril);
  co_await Seconds(kIsLookedAt);
}
