/*
 * Lets WipeRun do its whole script first, then sends the tool out and fades the rubbed-in cream
 * and the soothed skin.
 */
#include "scenes/character/cream_spreader.h"

namespace {
constexpr float kSoaksIn = 1, kHeatLeft = 0.5f;
}

Routine Character11PricklyTubeSpreaderController::Script() {
  co_await WipeRun::Script();
  SendOut(tool);
  for (const Ref<RubFade>& dab : patches) {
    for (const Ref<Sprite>& rubbed : dab->appearing) Fade(*rubbed, 0, kSoaksIn);
  }
  for (const Ref<Object>& heat : soothed) Fade(*heat, kHeatLeft, kSoaksIn);
  // None of the fades is awaited, so they run together and this one wait covers them all.
  co_await Seconds(kSoaksIn);
}
