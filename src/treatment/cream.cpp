/*
 * Two steps share one cream object: the first has it drawn over the sore places, the second wipes
 * it off. CreamStep fills in a WashStep of its own and lets that do the work. TissueStep lowers
 * the alpha of all sprites below the cream with each place touched, and switches the cream off at
 * the end, in Ended too, in case the script stops before that.
 */
#include "treatment/cream.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/sprite/effects.h"
#include "shell/level_runner.h"
#include "treatment/trail.h"

namespace {
constexpr float kFades = 0.2f;  // seconds
constexpr float kGone = 0.2f;   // so little is not seen any more
}  // namespace

Routine CreamStep::Script() {
  for (const Ref<Object>& sore : heals) Shine::SetBelow(*sore, true);
  if (tray) co_await Pick(tray, icon);
  tube->Get<Trail>()->lineParent = cream;
  covering = {.tool = tube, .areas = cream, .leftOut = leftOut};
  covering.inside.push_back(cream);
  // The sore places are handed over to be switched off when the covering ends.
  covering.offAtEnd = heals;
  co_await Wash(&covering);
}

Routine TissueStep::Script() {
  for (const Ref<Object>& healed : heals) healed->SetActive(false);
  if (tray) co_await Pick(tray, icon);
  cream->SetActive(true);
  std::vector<Ref<TouchSpot>> places;
  for (TouchSpot* place : cream->GetAllBelow<TouchSpot>()) places.push_back(place);
  if (places.empty()) throw std::invalid_argument("no TouchSpot below " + cream->Path());
  co_await BringIn(tissue);
  // Touches until less than a fifth of the cream is left. With a FadeValue of 0.3, 0.8 / 0.3 is
  // 2.67, so 3 touches leave 0.1; of 8 places the other 5 are then not needed.
  const int needed = int(std::floor((1 - kGone) / FadeValue)) + 1;
  co_await TouchEach(
      tissue, places, [this](Object&) { FadeTo(currentFadeValue - FadeValue); },
      int(places.size()) - needed);
  FadeTo(0);
  Cheer(tissue->Tip());
  SendOut(tissue);
  co_await Seconds(kFades);
  cream->SetActive(false);
  const LevelRunner* level = LevelRunner::Live();
  // Without a live level there are no coins, whatever `paysUpTo` says.
  if (level && level->ActivityCounter() <= paysUpTo) co_await PayCoins();
}

void TissueStep::FadeTo(float alpha) {
  currentFadeValue = std::max(0.0f, alpha);
  for (Sprite* part : cream->GetAllBelow<Sprite>()) Fade(*part, currentFadeValue, kFades);
}

void TissueStep::Ended() { cream->SetActive(false); }
