/*
 * Brings the camera back between the activities of a hand level, adds a sound to its end and
 * frames the picture camera for the result.
 */
#include "scenes/hand/level.h"

#include "shell/screen_shot_manager_new.h"

namespace {
constexpr View kWholeHand{.place = {0, 0}, .size = 6.26f};
constexpr float kGoesBack = 1;
}  // namespace

void ActivityController_HandASMR::ActivityIsOver() {
  // Rest and target are set in one expression, so the place stored as rest is the one travelled
  // to.
  if (CameraTransitionManager* camera = CameraTransitionManager::Live())
    camera->DoCameraPosition(camera->rest = kWholeHand, kGoesBack);
}

void ActivityController_HandASMR::LevelIsOver() {
  ActivityLevel::LevelIsOver();
  FaceAudioManager::Instance->Play("levelCompleteSound");
}

void ActivityController_HandASMR::ShowResult() {
  const Ref<Camera> camera = ScreenShotManagerNew::instance->cam;
  camera->size = resultView.size;
  camera->Owner().SetWorldPosition(vec3(resultView.place, 0));
}
