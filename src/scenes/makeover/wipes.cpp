/*
 * Wets a wipe and then rubs with it. A tap opens the bottle, a swipe starts the pouring, and the
 * soaked wipe is handed to Wash as the tool of the inherited rub.
 */
#include "scenes/makeover/wipes.h"

namespace {
constexpr float kLidOpens = 0.2f, kTilts = 0.8f, kSoaks = 0.6f;
constexpr vec2 kAbove{-1, 1.4f}, kOverWipe{0.2f, 1.2f};
constexpr float kPouringTurn = 119;
}  // namespace

Routine BottleControllerWipesGirlAsmr::Script() {
  const Looking guest(eyes);
  co_await BringIn(rub.tool);
  co_await SlideIn(bottle);
  co_await Open();
  co_await SwipeAsShown(kLeft, bottle, kAbove);
  co_await Pour();
  co_await Wash(&rub);
}

Routine BottleControllerWipesGirlAsmr::Open() {
  co_await Press(lid);
  Play("SpoiledEyeLipsBottleCapOpen");
  VibrateSoftly();
  LetFall(lid);
  co_await Seconds(kLidOpens);
}

Routine BottleControllerWipesGirlAsmr::Pour() {
  // Taken before the bottle moves, since it is led back to this place before it slides out.
  const vec2 rest = Flat(bottle->Position());
  const vec2 over = Flat(rub.tool->Owner().Position()) + kOverWipe;
  Turn(*bottle, kPouringTurn, kTilts);
  co_await Move(*bottle, over, kTilts).Easing(Ease::Linear);
  // The first drop brings the wet picture to half, the second to full. Only then can the dry one
  // be hidden without leaving a gap.
  for (const float wet : {0.5f, 1.0f}) {
    Play("SpoiledEyeLipsDrop");
    co_await Drip(drop, bottle, rub.tool);
    co_await Fade(*liquidWipe, wet, kSoaks);
  }
  simpleWipe->SetActive(false);
  Turn(*bottle, 0, kTilts);
  co_await Move(*bottle, rest, kTilts).Easing(Ease::Linear);
  SlideOut(bottle);
}
