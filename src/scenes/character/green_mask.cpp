/*
 * Dips the brush, has the mask painted up to `share`, and on ending fades the darkness to half
 * while the animator takes the mask off.
 */
#include "scenes/character/green_mask.h"

namespace {
constexpr float kSkinClears = 4, kDarknessLeft = 0.5f;
}  // namespace

Routine GreenMaskController::Script() {
  co_await DipBrush();
  co_await Rub(tool, greenMask, ScratchSurface::Mode::Paint, share, true);
}

Routine GreenMaskController::DipBrush() {
  // Lives until DipBrush is done, so it spans both the arrival and the dip.
  const Visit visit(bowl, "Bowl");
  co_await BringIn(tool);
  co_await PlayClip(tool->Get<Animator>(), "Dip");
}

void GreenMaskController::Ended() {
  for (const Ref<Object>& dark : darkness) Fade(*dark, kDarknessLeft, kSkinClears);
  greenMaskAnimator->SetEnabled(true);
  ModuleStep::Ended();
}
