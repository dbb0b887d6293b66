/*
 * Treats the pimples in two passes over the same list. The needle's pass leaves a dot on each; the
 * second pass finishes one pimple before it turns to the next, and its wiping fades the dot and
 * the pimple together.
 */
#include "scenes/character/big_pimples.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr vec2 kBeforeIt{1, -1.2f};
constexpr float kHeardAfter = 0.5f;
constexpr float kHeals = 0.5f;
}  // namespace

Routine Character11BigPimpleController::Script() {
  const auto spots = SpotsOf(bigPimpleData, &BigPimpleData::pimpleLayer);
  co_await BringIn(tool);
  co_await TreatAll(tool, spots, &Character11BigPimpleController::Prick);
  SendOut(tool);
  for (const Ref<BigPimpleData>& pimple : bigPimpleData) {
    co_await PressOut(pimple);
    co_await WipeOff(pimple);
  }
}

Routine Character11BigPimpleController::Prick(int number) {
  // The number counts in bigPimpleData as in the spots, which Script took from that list.
  const Ref<BigPimpleData> pimple = bigPimpleData[number];
  co_await Reach(tool, pimple->pimpleLayer, kStroke, kBeforeIt);
  Play("needleInPimple");
  co_await Reach(tool, pimple->pimpleLayer, kStroke);
  // Not awaited: the dot appears while the needle draws back, both in 0.5 s.
  Fade(*pimple->dotLayer, 1, kStroke);
  co_await Reach(tool, pimple->pimpleLayer, kStroke, kBeforeIt);
  Cheer(pimple->pimpleLayer);
}

Routine Character11BigPimpleController::PressOut(Ref<BigPimpleData> pimple) {
  co_await Squeeze(pimple->pusIndication);
  // Only sets a timer, so the sound falls 0.5 s into the clip that starts next.
  After(kHeardAfter, [this] { Play("pinchSound"); });
  co_await PlayClip(pimple->Get<Animator>(), "Squeeze");
}

Routine Character11BigPimpleController::WipeOff(Ref<BigPimpleData> pimple) {
  co_await BringIn(tissue);
  LookAt(tissue);
  {
    // The block ends the marker with the wiping, before the pimple fades.
    const Marker ring(pimple->pusLayer);
    co_await Wipe(tissue, pimple->pusLayer);
  }
  Fade(*pimple->pimpleLayer, 0, kHeals);
  Fade(*pimple->dotLayer, 0, kHeals);
  Cheer(pimple->pimpleLayer);
  SendOut(tissue);
  co_await Seconds(kStroke);
}
