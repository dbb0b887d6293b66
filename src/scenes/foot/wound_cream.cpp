/*
 * Runs three steps as coroutines: a tube is uncapped and its cream washed on, a tissue fades that
 * cream spot by spot, and pressed ribbons vanish before the toe turns back to zero.
 */
#include "scenes/foot/wound_cream.h"

#include "engine/sprite/sprite.h"
#include "shell/level_progress.h"

namespace {
constexpr float kCoinsAfter = 0.6f, kWipes = 0.2f, kBandFades = 1, kToeTurnsBack = 1;
}

Routine CapOpenSurgicalTubeForWound_FootASMR1::Script() {
  co_await Pick(tray, "surgical-tube");
  co_await BringIn(cream.tool);
  co_await OpenCap(cap);
  co_await Wash(&cream);
  if (LevelProgress::LevelIndex() != coinsAtLevel) co_return;
  co_await Seconds(kCoinsAfter);
  co_await Reward();
}

Routine TissueControllerWound_FootASMR::Script() {
  co_await Pick(tray, "tissue");
  co_await BringIn(Tissue);
  // With the default FadeValue, left goes 1, 0.7, 0.4, 0.1 and is clamped to 0 at the fourth spot;
  // after fewer spots, Ended fades the rest.
  co_await TouchEach(Tissue, CompleteCheck, [this](Object&) { FadeTo(left - FadeValue); });
  Cheer(Tissue->tip);
  SendOut(Tissue);
  // FadeTo does not wait for its fades, so this gives the last one its time.
  co_await Seconds(kWipes);
}

void TissueControllerWound_FootASMR::FadeTo(float alpha) {
  left = Clamp01(alpha);
  for (const Ref<Sprite>& picture : wipesOff) Fade(*picture, left, kWipes);
}

void TissueControllerWound_FootASMR::Ended() { FadeTo(0); }

Routine BandRemoval_FootASMR::Script() {
  const auto letGo = [this](Object& band) {
    Play("patch-off");
    VibrateSoftly();
    Fade(band, 0, kBandFades);
  };
  co_await PressEach(bands, letGo);
  for (const Ref<Object>& part : Finger) Turn(*part, 0, kToeTurnsBack);
  co_await Seconds(kToeTurnsBack);
}
