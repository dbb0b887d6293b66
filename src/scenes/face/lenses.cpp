#include "scenes/face/lenses.h"

#include "engine/tween.h"
#include "scenes/face/game_manager.h"

namespace {
constexpr float kFlight = 1;
}

Routine EyeLensBoxManager::Script() {
  co_await PutIn();
  GameManager::instance->Celebrate();
  co_await PayCoins();
}

Routine EyeLensBoxManager::PutIn() {
  const Visit box(*lensBoxTool, "Lens Box");
  co_await Arrive("");
  for (const EyeLens& lens : lenses) {
    Hint("Eye-Lens");
    co_await Press(lensBoxTool);
    Play("buttonClickOrItemSelect");
    Scale(*lens.inBox, 1, kFlight);
    Move(*lens.inBox, lens.eye, kFlight);
    co_await Seconds(kFlight);
    lens.inBox->SetActive(false);
    lens.onEye->SetActive(true);
    Play("Contact Lens");
    Cheer(*lens.onEye);
  }
}
