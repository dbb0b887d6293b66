/*
 * Picks the picture by a level index counted from one: level 1 takes entry 0.
 */
#include "shell/bg.h"

#include "engine/base/log.h"
#include "shell/level_progress.h"

void Bg::OnCreate() {
  Guarded("Bg", [this] { bg->picture = bgSprites.at(LevelProgress::LevelIndex() - 1); });
}
