/*
 * Treats blackheads spot by spot with two tools: one presses a blackhead out, the other plucks
 * what came loose and takes it to the dish. Remove runs both halves for one spot and uses its
 * number for BlackHeads and loose alike, so the two lists must match in order and length. The
 * counter, reset in Treat, decides about the vibration, the skip offer and the end.
 */
#include "treatment/black_heads.h"

#include "engine/sprite/effects.h"
#include "shell/coin_break.h"
#include "shell/vibration_manager.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kTakesPlace = 0.2f, kPressSpeed = 0.5f, kGrows = 1, kPlucks = 1;
}

Routine BlackHeadStep::Treat() {
  blackHeadCounter = 0;
  for (const Ref<TouchSpot>& one : BlackHeads) Shine::SetBelow(one->Owner(), true);
  co_await BringIn(removalTool);
  co_await TreatAll(removalTool, BlackHeads, &BlackHeadStep::Remove);
}

Routine BlackHeadStep::Remove(int number) {
  // Counts spots in the order of treatment, not by their number: of five, the fifth one treated is
  // the last, wherever it lies.
  const bool isLast = ++blackHeadCounter == int(BlackHeads.size());
  if (isLast) WithdrawOffers();  // the end pays
  if (pressVibrates && blackHeadCounter == 1) {
    AtEachPress([] {
      if (VibrationManager::instance) VibrationManager::instance->VibrateLight();
    });
  }
  co_await PressOut(&BlackHeads[number]->Owner());
  co_await Pluck(loose[number]);
  if (isLast) co_return;
  if (blackHeadCounter == skipAfter && (!skipNeedsAd || AdCountdown::AdIsReady()))
    OfferSkip({}, skipPrice);
  // PressOut has sent this tool away to make room for the plucker, so the next spot needs it back.
  co_await BringIn(removalTool);
}

Routine BlackHeadStep::PressOut(Ref<Object> blackHead) {
  Shine::SetBelow(*blackHead, false);
  VibrateSoftly();
  co_await Reach(removalTool, blackHead, kTakesPlace);
  const Scrubbing press{.way = kHold,
                        .speed = kPressSpeed,
                        .sound = "Squeez Black Head",
                        .hint = Gesture("hold", removalTool)};
  co_await Scrub(removalTool->Get<Animator>(), "Press", press);
  Play("Pimple Pop");
  ParticlesHandler::Play(&ParticlesHandler::pussParticles, blackHead);
  SendOut(removalTool);
  Scale(*blackHead, 0, kGrows);
}

Routine BlackHeadStep::Pluck(Ref<Object> blackHead) {
  blackHead->SetActive(true);
  // Read before the scale becomes 0, or there would be no size to grow back to.
  const vec3 size = blackHead->Scale();
  blackHead->SetScale(0);
  Scale(*blackHead, size, kGrows);
  co_await BringIn(pluckerTool);
  co_await Reach(pluckerTool, blackHead, kPlucks);
  pluckerTool->Hang(*blackHead);  // the clip pulls it out
  co_await PlayClip(pluckerTool->Get<Animator>(), "Pluck");
  Play("Remove Dirt Single");
  co_await Collect(pluckerTool, blackHead, dish);
  SendOut(pluckerTool);
}

void BlackHeadStep::Ended() {
  DishStep::Ended();
  for (const Ref<TouchSpot>& one : BlackHeads) one->Owner().SetActive(false);
  for (const Ref<Object>& one : loose) {
    // What lies in a tray stays visible; the others, such as those not yet plucked, are hidden.
    if (one && !one->GetAbove<Tray>()) one->SetActive(false);
  }
}
