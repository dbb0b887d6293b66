#include "scenes/foot/creams.h"

#include <algorithm>

#include "shell/level_progress.h"

namespace {
constexpr float kDabGrows = 1, kDabGoes = 1, kHeals = 0.2f;
}

Routine SurgicalTubeController_FootASMR::Script() {
  if (tray) co_await Pick(tray, "cream-tube");
  co_await BringIn(Tube);
  co_await OpenCap(cap);
  Hint(Tube, Cream.front());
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
  co_await BringIn(Tissue, Cream.back(), Cream.front());
  co_await TouchEach(Tissue, Cream, [this](Object& dab) { Wipe(dab); });
  Cheer(Tissue->tip);
  SendOut(Tissue);
  co_await Seconds(kDabGoes);
  if (paysCoins && LevelProgress::LevelIndex() != freeAtLevel) co_await Reward(false);
}

void TissueController_FootASMR::Wipe(Object& dab) {
  Fade(dab, 0, kDabGoes);
  VibrateSoftly();
  const auto isDab = [&dab](const Ref<TouchSpot>& cream) { return &cream->Owner() == &dab; };
  const int number = int(std::ranges::find_if(Cream, isDab) - Cream.begin()) + 1;
  for (const Healing& healing : heals) {
    if (!healing.by.empty() && !std::ranges::count(healing.by, number)) continue;
    const size_t all = healing.by.empty() ? Cream.size() : healing.by.size();
    Fade(*healing.marks, std::max(0.0f, healing.marks->colour.a - 1.0f / float(all)), kHeals);
  }
}

void TissueController_FootASMR::Ended() {
  for (const Healing& healing : heals) Fade(*healing.marks, 0, kHeals);
  for (const Ref<TouchSpot>& dab : Cream) Fade(*dab, 0, kHeals);
}
