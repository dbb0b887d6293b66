/*
 * Keeps a reference to the current level's runner, so that shared code can reach it without
 * knowing the scene, and passes picture requests on to the screenshot manager if there is one.
 */
#include "shell/level_runner.h"

#include "shell/level_progress.h"
#include "shell/main_menu.h"
#include "shell/screen_shot_manager_new.h"

namespace {
Ref<LevelRunner> live;
}

LevelRunner::LevelRunner() {
  // While one runner lives, a further one neither replaces it nor resets the count.
  if (live) return;
  live = this;
  UiManager_MainMenu::InterstitialCount() = 0;
}

LevelRunner* LevelRunner::Live() { return live.Get(); }

int LevelRunner::ReportedLevel() const { return LevelProgress::LevelIndex(); }

void LevelRunner::TakePictureBefore() {
  if (ScreenShotManagerNew::instance) ScreenShotManagerNew::instance->TakeScreeShotBefore();
}

void LevelRunner::TakePictureAfter() {
  if (!ScreenShotManagerNew::instance) return;
  ScreenShotManagerNew::instance->TakeScreenShotAfter();
  ScreenShotManagerNew::instance->UpdateFinishPanel();
}
