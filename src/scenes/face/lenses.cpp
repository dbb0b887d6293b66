/*
 * Puts in the lenses one by one, each after a press on the box. The script reports the treatment
 * as done and pays once PutIn has returned.
 */
#include "scenes/face/lenses.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kFlight = 1;
}

Routine EyeLensBoxManager::Script() {
  co_await PutIn();
  AllIsTreated();
  co_await PayCoins();
}

Routine EyeLensBoxManager::PutIn() {
  const Visit box(lensBoxTool, "Lens Box");
  co_await Arrive();
  for (const EyeLens& lens : lenses) {
    co_await Press(lensBoxTool);
    Play("buttonClickOrItemSelect");
    // Not awaited: it grows while it flies, and both take kFlight, so it arrives at full size.
    Scale(*lens.inBox, 1, kFlight);
    co_await Move(*lens.inBox, lens.eye, kFlight);
    lens.inBox->SetActive(false);
    lens.onEye->SetActive(true);
    Play("Contact Lens");
    Cheer(lens.onEye);
  }
}
