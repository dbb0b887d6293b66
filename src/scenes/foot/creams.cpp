/*
 * Puts cream on and takes it off again in two steps that work alike: a tool is brought in,
 * TouchEach hands each dab it meets to a small callback, and the tool is sent out. The tissue step
 * also ties the dabs to the marks beneath: every wipe works out afresh how much of each mark is
 * left. Coins come last, and only if paysCoins is set.
 */
#include "scenes/foot/creams.h"

#include <algorithm>

#include "shell/level_progress.h"

namespace {
constexpr float kDabGrows = 1, kDabGoes = 1, kHeals = 0.2f;
}

Routine SurgicalTubeController_FootASMR::Script() {
  if (tray) co_await Pick(tray, "surgical-tube");
  co_await BringIn(Tube);
  co_await OpenCap(cap);
  const auto dab = [this](Object& cream) {
    Fade(cream, 1, kDabGrows);
    Play("cream-blob");
    VibrateSoftly();
  };
  co_await TouchEach(Tube, Cream, dab);
  SendOut(Tube);
  if (paysCoins) co_await Reward();
}

Routine TissueController_FootASMR::Script() {
  co_await BringIn(Tissue);
  co_await TouchEach(Tissue, Cream, [this](Object& dab) { Wipe(dab); });
  Cheer(Tissue->tip);
  SendOut(Tissue);
  // The last dab starts to fade as it is wiped and needs this long to vanish.
  co_await Seconds(kDabGoes);
  if (paysCoins && LevelProgress::LevelIndex() != freeAtLevel) co_await Reward(false);
}

void TissueController_FootASMR::Wipe(Object& dab) {
  Fade(dab, 0, kDabGoes);
  VibrateSoftly();
  for (const Healing& healing : heals) Fade(*healing.marks, Unhealed(healing), kHeals);
}

// Example: with by = {1, 3}, dab 1 wiped and dab 3 not, all is 2 and left is 1, so the marks fade
// to 0.5. Numbers beyond the dabs are never counted. If none match, the result is 0 / 1, and the
// marks go at the first wipe.
float TissueController_FootASMR::Unhealed(const Healing& healing) const {
  int all = 0, left = 0;
  for (int number = 1; number <= int(Cream.size()); ++number) {
    if (!healing.by.empty() && !std::ranges::count(healing.by, number)) continue;
    ++all;
    if (!Cream[number - 1]->WasTouched()) ++left;
  }
  return float(left) / float(std::max(1, all));
}

// Brings marks and dabs to the finished look, however many were wiped.
void TissueController_FootASMR::Ended() {
  for (const Healing& healing : heals) Fade(*healing.marks, 0, kHeals);
  for (const Ref<TouchSpot>& dab : Cream) Fade(*dab, 0, kHeals);
}
