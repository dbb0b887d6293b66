/*
 * Runs two treatments over a list of pimples. The pinch's Script gathers the spots and hands Treat
 * to TreatAll, and the popper overrides Treat alone, so it shares that script. Inside a Treat the
 * awaited steps set the pace, while the other tweens run beside them.
 */
#include "scenes/character/pimples.h"

namespace {
// kPops is 3 * 0.5 = 1.5 seconds, the sum of the three awaited half-second steps of a pop. Change
// their number and the ring no longer fills in time with them.
constexpr float kStroke = 0.5f, kPops = 3 * kStroke;
constexpr vec2 kBeforeIt{0.6f, -0.8f};
}  // namespace

Tween FillRing(Ref<Image> ring, float seconds) {
  ring->fill = 0;
  return Fill(*ring, 1, seconds).Easing(Ease::Linear);
}

Routine PimplePinchController::Script() {
  const auto spots = SpotsOf(pimples, &PimplePinchData::pimpleLayer);
  co_await BringIn(tool);
  co_await TreatAll(tool, spots, &PimplePinchController::Treat);
}

Routine PimplePinchController::Treat(int number) {
  const Ref<PimplePinchData> pimple = pimples[number];
  const Ref<TouchSpot> spot = pimple->pimpleLayer;
  co_await Reach(tool, spot, kStroke, kBeforeIt);
  co_await Reach(tool, spot, kStroke);
  const Shown ring(pimple->buffer);
  FillRing(pimple->bufferFillImage, kStroke);
  Play("pimplePinch");
  tool->Get<Animator>()->Play("Pinch");
  Scale(*pimple->pimplePus1Layer, 1, kStroke);
  co_await Reach(tool, spot, kStroke, kBeforeIt);
  Cheer(spot);
}

Routine PimplePopController::Treat(int number) {
  const Ref<PimplePinchData> pimple = pimples[number];
  const Ref<TouchSpot> spot = pimple->pimpleLayer;
  co_await Reach(tool, spot, kStroke, kBeforeIt);
  const Shown ring(pimple->buffer);
  FillRing(pimple->bufferFillImage, kPops);
  Play("pimpleSqueeze");
  // Not awaited, so the tool is busy at the spot while the steps below go on.
  Reach(tool, spot, kPops);
  co_await Seconds(kStroke);
  co_await Scale(*pimple->pimplePus2Layer, 1, kStroke);
  pimple->pimplePus1Layer->SetActive(false);
  Fade(*pimple->pimplePus2Layer, 0, kStroke);
  Fade(*pimple->pimpleBackLayer, 1, kStroke);
  co_await Fade(*spot, 0, kStroke);
  Cheer(spot);
}
