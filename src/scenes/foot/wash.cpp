/*
 * Soaps a foot and rinses it: touched bubbles fade in under the soap, then burst and fall under
 * the shower, each taking an equal share of the dirt with it.
 */
#include "scenes/foot/wash.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kBubbleGrows = 0.2f, kBubbleBursts = 0.3f, kDirtFades = 0.2f;
constexpr float kIsClean = 0.8f;  // until the last suds have fallen
}  // namespace

Routine DirtController_Foot::Script() {
  co_await BringIn(soap);
  const auto grow = [this](Object& bubble) {
    Fade(bubble, 1, kBubbleGrows);
    Play("bubble");
    VibrateSoftly();
  };
  co_await TouchEach(soap, bubbles, grow, leftOut);
  SendOut(soap);
}

Routine ShowerController_FootASMR::Script() {
  co_await BringIn(shower);
  // Needs more bubbles than leftOut. Example: 45 bubbles with 25 left out give 1 / 20 = 0.05, so
  // 20 rinsed ones bring the dirt to 0.
  const float share = 1 / float(bubbles.size() - leftOut);
  const auto rinse = [this, share](Object& bubble) {
    Fade(bubble, 0, kBubbleBursts);
    LetFall(bubble);
    dirtLeft -= share;
    Fade(*dirt, Clamp01(dirtLeft), kDirtFades);
    Play("droplet");
    VibrateSoftly();
  };
  co_await TouchEach(shower, bubbles, rinse, leftOut);
  SendOut(shower);
  co_await Seconds(kIsClean);
  co_await Reward();
}

void ShowerController_FootASMR::Ended() {
  Fade(*dirt, 0, kDirtFades);
  for (const Ref<TouchSpot>& bubble : bubbles) {
    // A bubble may be gone already; the others, rinsed or not, are removed here.
    if (bubble) bubble->Owner().Destroy();
  }
}
