/*
 * Mirrors the picture of before from top to bottom at one level and sets it upright at another;
 * other levels leave its scale as it is.
 */
#include "scenes/foot/screen_shots.h"

#include "shell/level_progress.h"

void ScreenShotManagerNewFootASMR::UpdateFinishPanel() {
  ScreenShotManagerNew::UpdateFinishPanel();
  const int level = LevelProgress::LevelIndex();
  if (level == upsideDownAtLevel) finishPanelImageBefore->Owner().SetScale(vec3(1, -1, 1));
  if (level == uprightAtLevel) finishPanelImageBefore->Owner().SetScale(1);
}
