/*
 * Presses out black heads one at a time and plucks what emerges. TreatAll calls PressOut with a
 * number that indexes both BlackHeads and loose, so the two lists must match in order and length.
 * The remover leaves before Pluck brings the second tool, and returns only while black heads
 * remain.
 */
#include "scenes/hand/black_heads.h"

#include "engine/sprite/effects.h"
#include "shell/coin_break.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kTakesPlace = 0.2f, kGrows = 1, kPlucks = 1;
constexpr float kPressSpeed = 0.5f;
}  // namespace

Routine BlackHeadRemoval_HandASMR::Treat() {
  MakeShine(BlackHeads);
  // The front element is read here, so the list must not be empty.
  co_await BringIn(removalTool, BlackHeads.front());
  co_await TreatAll(removalTool, BlackHeads, &BlackHeadRemoval_HandASMR::PressOut);
}

Routine BlackHeadRemoval_HandASMR::PressOut(int number) {
  const Ref<Object> blackHead = &BlackHeads[number]->Owner();
  Shine::SetBelow(*blackHead, false);
  Vibrate();
  co_await Reach(removalTool, blackHead, kTakesPlace);
  const Scrubbing press{.way = kHold,
                        .speed = kPressSpeed,
                        .sound = "Squeez Black Head",
                        .hint = FirstGesture("hold", blackHead, kBesideIt)};
  co_await Scrub(removalTool->Get<Animator>(), "Press", press);
  Play("Pimple Pop");
  ParticlesHandler::Play(&ParticlesHandler::pussParticles, blackHead);
  SendOut(removalTool);
  // Not awaited: the black head shrinks while Pluck lets its loose counterpart grow over the same
  // second.
  Scale(*blackHead, 0, kGrows);
  co_await Pluck(loose[number]);
  if (++blackHeadCounter == int(BlackHeads.size())) co_return;
  // Tested after the return above, so no skip is offered once the last one is done.
  if (blackHeadCounter == skipAfter && AdCountdown::AdIsReady()) OfferSkip({}, skipPrice);
  co_await BringIn(removalTool);
}

Routine BlackHeadRemoval_HandASMR::Pluck(Ref<Object> blackHead) {
  blackHead->SetActive(true);
  // Read before the scale is zeroed, because it is the size to grow back to.
  const vec3 size = blackHead->Scale();
  blackHead->SetScale(0);
  Scale(*blackHead, size, kGrows);
  co_await BringIn(pluckerTool);
  co_await Reach(pluckerTool, blackHead, kPlucks);
  co_await PlayClip(pluckerTool->Get<Animator>(), "Pluck");
  Play("Remove Dirt Single");
  co_await Collect(pluckerTool, blackHead);
  SendOut(pluckerTool);
}

void BlackHeadRemoval_HandASMR::Ended() {
  HandStep::Ended();
  // Hides those not yet treated as well, in case the step ends early.
  for (const Ref<TouchSpot>& one : BlackHeads) one->Owner().SetActive(false);
  for (const Ref<Object>& one : loose) {
    if (one) one->SetActive(false);
  }
}
