/*
 * Treats the boil in three steps of their own: a needle goes in and out, a squeeze plays the
 * boil's clip, and a cotton bud wipes the pus off.
 */
#include "scenes/character/injection.h"

#include <algorithm>

namespace {
constexpr float kStroke = 0.5f;
constexpr vec2 kBeforeIt{0.8f, -2.6f}, kInIt{-0.65f, -1};
constexpr float kClean = 0.5f;
}  // namespace

Routine InjectionController::Script() {
  co_await BringIn(tool);
  co_await LeadTo(boil);
  co_await Reach(tool, boil, kStroke, kBeforeIt);
  co_await Reach(tool, boil, kStroke, kInIt);
  Play("pimplePinchSound");
  tool->Get<Animator>()->Play("Inject");
  // Not awaited, so the mark grows while the needle draws back.
  Scale(*dotLayer, 1, kStroke);
  co_await Reach(tool, boil, kStroke, kBeforeIt);
  Cheer(boil);
}

Routine PimplePusController::Script() {
  const Shown arrows(pimplePusIndication);
  co_await Squeeze(pimplePusHandIndication);
  co_await PlayClip(boil, animationName);
}

Routine PimplePusCleaningController::Script() {
  co_await BringIn(tool);
  // Runs beside Rub and must not be awaited, as its loop has no end of its own.
  TakeUp();
  co_await Rub(tool, pus, ScratchSurface::Mode::Wipe, kClean, true);
}

Routine PimplePusCleaningController::TakeUp() {
  for (;;) {
    co_await NextFrame();
    // Looked up in each frame, since the surface may not be there yet; a negative Touched counts
    // as 0.
    if (const auto surface = pus->Get<ScratchSurface>())
      dirtyCottonBud->colour.a = std::max(surface->Touched(), 0.0f);
  }
}
