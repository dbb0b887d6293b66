/*
 * Delays both pictures by a second and takes them from the whole window.
 */
#include "scenes/hand/screen_shots.h"

#include "engine/view/drawing.h"
#include "engine/world/world.h"

namespace {
constexpr float kTakenAfter = 1;
}

void ScreenShotManager::TakeScreenShotBefore() {
  After(kTakenAfter, [this] { ScreenShotManagerNew::TakeScreeShotBefore(); });
}

void ScreenShotManager::TakeScreenShotAfter() {
  // The base is named on purpose: without it this method would call itself again each second.
  After(kTakenAfter, [this] { ScreenShotManagerNew::TakeScreenShotAfter(); });
}

ScreenShotManager::Shot ScreenShotManager::Take() const {
  Drawing2D* drawing = Drawing2D::Live();
  Pixels pixels = drawing ? drawing->PhotographWindow(Owner().Home()) : Pixels();
  // With no live drawing the pixels stay empty, and the shot is null.
  return pixels.rgba.empty() ? nullptr : std::make_shared<Texture>(std::move(pixels));
}
