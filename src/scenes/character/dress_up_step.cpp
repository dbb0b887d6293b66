/*
 * Sets up blinking and the view, opens the choice and holds Next back until something was picked.
 */
#include "scenes/character/dress_up_step.h"

#include "scenes/character/new_level_manager.h"
#include "treatment/eyes_manager.h"

namespace {
constexpr float kPictureMoves = 0.5f;
}

Routine DressUpStep::Script() {
  EyesManager::Instance->StartBlinking();
  // This move isn't awaited, so the player can begin while the picture's camera is still under
  // way.
  if (canScreenShotCameraPositionForCharacter11)
    Move(*NewLevelManager::Instance->screenShotCamera, cameraPosition, kPictureMoves);
  PanTo(view);
  TryOn();
  const Until taken{[this] { return choice > 0; }};
  co_await taken;
  // An endView of size 0 leaves the view where it is.
  if (endView.size > 0) PanTo(endView);
  co_await PressNext();
}

// The picture after, which may be taken now, never catches a blink.
void DressUpStep::Ended() {
  EyesManager::Instance->ManageEyes(true);
  MakeupStep::Ended();
}
