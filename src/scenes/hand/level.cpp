#include "scenes/hand/level.h"

namespace {
constexpr View kWholeHand{.place = {0, 0}, .size = 6.26f};
constexpr float kGoesBack = 1;
}  // namespace

void ActivityController_HandASMR::ActivityIsOver() {
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition(camera->rest = kWholeHand, kGoesBack);
}

void ActivityController_HandASMR::LevelIsOver() {
  ActivityLevel::LevelIsOver();
  FaceAudioManager::Instance->Play("levelCompleteSound");
}
