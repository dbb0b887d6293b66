/*
 * Leads the dropper above the eye, lets a drop grow and fall, then clears the redness while one
 * tear grows and another runs down.
 */
#include "scenes/character/droppers.h"

namespace {
constexpr vec2 kAboveIt{0, 2.6f};
constexpr float kComes = 0.5f, kGrows = 0.3f, kFalls = 0.5f, kClears = 0.5f, kRunsDown = 0.7f;
}  // namespace

Routine DropperController::Script() {
  const Ref<TouchSpot> spot = eye->Get<TouchSpot>();
  co_await BringIn(tool);
  co_await LeadTo(spot);
  co_await Reach(tool, spot, kComes, kAboveIt);
  co_await Scale(*drop, 1, kGrows);
  Play("dropSound");
  co_await MoveWorld(*drop, Flat(spot->Owner().WorldPosition()), kFalls).Easing(Ease::InQuad);
  drop->SetActive(false);
  // Not awaited: the redness takes 0.5 seconds to go, and the first tear grows during the first
  // 0.3.
  Fade(*eye->redEye, 0, kClears);
  co_await Scale(*eye->tear1, 1, kGrows);
  eye->tear1->SetActive(false);
  eye->tear2->SetActive(true);
  // Cheer comes as this tear starts to fade, not after it.
  Fade(*eye->tear2, 0, kRunsDown).Easing(Ease::InQuad);
  Cheer(spot);
}
