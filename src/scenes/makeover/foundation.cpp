/*
 * The bottle puts a dab on each place, then leaves before the blender is washed over the face. The
 * eyes are held open only for the blending.
 */
#include "scenes/makeover/foundation.h"

namespace {
constexpr float kFlies = 0.7f, kTilt = 115, kSpreads = 0.5f, kReturns = 0.5f;
constexpr vec2 kAbove{0.1f, 0.55f};
}  // namespace

Routine FoundationControllerGirlAsmr::Script() {
  co_await BringIn(foundationBottle);
  co_await TreatAll(foundationBottle, places, &FoundationControllerGirlAsmr::Dab);
  SendOut(foundationBottle);
  const Looking guest(Eyes::Open);
  co_await Wash(&blender);
}

// The number indexes both places and baseSpots, so the two lists must match in order and length.
Routine FoundationControllerGirlAsmr::Dab(int number) {
  const Ref<HeldTool> bottle = foundationBottle;
  // Not awaited, so the bottle tilts during the flight and both end after 0.7 seconds.
  Turn(*bottle, kTilt, kFlies);
  co_await Reach(bottle, places[number], kFlies, kAbove);
  co_await Press(tap);
  VibrateSoftly();
  Play("FoundationDrop");
  co_await Drip(foundationDrop, bottle->tip, places[number]);
  Turn(*bottle, 0, kReturns);
  bottle->GlideHome();  // before a finger that stays down gets it back
  const Ref<Object> dab = baseSpots[number];
  dab->SetActive(true);
  dab->SetScale(0.3f);
  co_await Scale(*dab, 1, kSpreads).Easing(Ease::OutBack);
}
