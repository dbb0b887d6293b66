/*
 * Records finished levels in the preferences and leads out of a level, either through the menu or
 * by reloading the scene at once. The order of steps matters: MarkFinished, SetPlayButton(Level)
 * and the reports all read "LevelIndex", which Advance changes.
 */
#include "shell/level_progress.h"

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/motion/tween.h"
#include "engine/world/world.h"
#include "shell/firebase_event_controller.h"
#include "shell/global_script.h"
#include "shell/level_runner.h"
#include "shell/level_table.h"
#include "shell/loading_canvas.h"
#include "shell/main_menu.h"

namespace {
Preferences& Kept() { return *World::Live().preferences; }
}  // namespace

int LevelProgress::LevelIndex() { return Kept().Get("LevelIndex"); }

void LevelProgress::MarkFinished() {
  Log("Updating the pref");
  const int level = LevelIndex(), newest = Kept().Get("Levels");
  // Only the level right after the newest raises the mark: with "Levels" at 4, finishing level 5
  // makes it 5, while replaying level 3 leaves it at 4. A second call for level 5 changes nothing,
  // so Keep may come before Next.
  if (level == newest + 1) Kept().Set("Levels", newest + 1);
  const std::string key = "levelNumber" + std::to_string(level);
  Log(key);
  Kept().Set(key, 1);
}

void LevelProgress::Keep() {
  MarkFinished();
  SetPlayButton(PlayButton::Newest);
}

void LevelProgress::Advance() {
  const int level = LevelIndex(), count = int(LevelTable::Live().levels.size());
  Kept().Set("LevelIndex", level >= count ? 1 : level + 1);
}

void LevelProgress::SetPlayButton(PlayButton plays) {
  if (plays == PlayButton::Level) Kept().Set("PlayButton", LevelIndex());
  if (plays == PlayButton::Newest) Kept().Set("PlayButton", Kept().Get("Levels"));
}

void LevelProgress::ReturnToMenu(Action then) {
  World& world = World::Live();
  world.tweens->StopAll();
  // Assigning even an empty action matters, since it removes the one left from the previous
  // loading.
  LoadingCanvas::LoadingEvent() = std::move(then);
  GlobalScript::Live().IsReadyToShowAD = true;
  world.LoadScene("MainMenu");
}

void LevelProgress::Next(PlayButton plays) {
  MarkFinished();
  Advance();
  SetPlayButton(plays);
  // Advance has already run, so this reports the level to come: leaving level 3 sends 4, and
  // leaving the last one sends 1.
  FirebaseEventController::NextPressed(LevelIndex());
  ReturnToMenu(&UiManager_MainMenu::LoadNextLevel);
}

void LevelProgress::Replay(PlayButton plays) {
  MarkFinished();
  SetPlayButton(plays);
  FirebaseEventController::ReplayPressed(LevelIndex());
  // The scene's name is copied now, because by the time the action runs the menu is the current
  // scene.
  ReturnToMenu([scene = World::Live().sceneName] { World::Live().LoadScene(scene); });
}

void LevelProgress::ReplayAtOnce() {
  FirebaseEventController::ReplayPressed(LevelIndex());
  MarkFinished();
  SetPlayButton(PlayButton::Level);
  World::Live().tweens->StopAll();
  World::Live().LoadScene(World::Live().sceneName);
}

void LevelProgress::Home() {
  // Leaving for home marks nothing as finished; a level that should count must have called Keep
  // before.
  if (const LevelRunner* level = LevelRunner::Live()) {
    FirebaseEventController::HomePressed(level->ReportedLevel(), level->ActivityCounter());
  }
  ReturnToMenu();
}
