#include "shell/level_runner.h"

#include "shell/level_progress.h"
#include "shell/main_menu.h"

namespace {
Ref<LevelRunner> live;
}

LevelRunner::LevelRunner() {
  if (live) return;
  live = this;
  UiManager_MainMenu::InterstitialCount() = 0;
}

LevelRunner* LevelRunner::Live() { return live.Get(); }

int LevelRunner::ReportedLevel() const { return LevelProgress::LevelIndex(); }
