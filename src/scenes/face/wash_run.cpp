/*
 * Runs washing steps strictly one after another, writing each step's log lines and paying coins
 * where the step names the level in play.
 */
#include "scenes/face/wash_run.h"

#include "engine/base/log.h"
#include "shell/level_progress.h"

Routine WashRun::Script() {
  for (const FaceWashStep& step : steps) co_await WashOff(&step);
}

Routine WashRun::WashOff(const FaceWashStep* step) {
  co_await Wash(step);
  for (const std::string& line : step->log) Log(line);
  if (step->coinsAtLevel == LevelProgress::LevelIndex()) co_await PayCoins();
}
