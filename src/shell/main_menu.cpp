/*
 * Runs the menu from a few saved numbers: it bounds them at creation, ticks and unlocks the level
 * buttons, and turns a press into a level start. Play, a chosen level button and LoadNextLevel
 * each store "ActivityLevel" before they call StartLevel. "Levels" and "PlayButton" count from 0,
 * while "LevelIndex" and "LevelNumber" count from 1, hence the steps of one between them. OnCreate
 * has to run before LevelUnlocking, which uses "Levels" as an index into the buttons.
 */
#include "shell/main_menu.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "shell/firebase_event_controller.h"
#include "shell/global_script.h"
#include "shell/setting_panel.h"

namespace {
struct Shown {
  int interstitials = 0;
};

// Whoever starts a level from the menu has a clean sheet.
void ForgetLastLevel() {
  GlobalScript::Live().isActivityShown = false;
  GlobalScript::Live().isRewardSeen = false;
}
}  // namespace

int& UiManager_MainMenu::InterstitialCount() { return World::Live().Its<Shown>().interstitials; }

void UiManager_MainMenu::OnCreate() {
  Instance = this;
  Preferences& kept = *World::Live().preferences;
  kept.Set("eyelashIndication", 1);
  Log("My Pref : " + std::to_string(kept.Get("Levels")));
  // The lower bound of 0 matters for an empty list: std::clamp must not be given an upper limit
  // below its lower one.
  const int last = std::max(0, int(levels.size()) - 1);
  for (const char* key : {"Levels", "PlayButton"}) {
    const int value = kept.Get(key), possible = std::clamp(value, 0, last);
    // With 20 buttons a stored 20 becomes 19, the last index; a value already in range is not
    // written again.
    if (value != possible) kept.Set(key, possible);
  }
}

void UiManager_MainMenu::OnEnable() {
  for (int i = 0; i < int(levels.size()); ++i) {
    // The keys count from 1, so "levelNumber1" belongs to levels[0].
    const std::string key = "levelNumber" + std::to_string(i + 1);
    Log(key);
    if (World::Live().preferences->Get(key) == 1) levels[i]->Tick->SetActive(true);
  }
}

void UiManager_MainMenu::OnStart() {
  loadingPanel->SetActive(true);
  LevelUnlocking();
}

void UiManager_MainMenu::LevelUnlocking() {
  const int current = World::Live().preferences->Get("Levels");
  // With "Levels" at 3, buttons 0 to 2 are unlocked and marked as played, and button 3 below is
  // unlocked as the current one.
  for (int i = 0; i < current; ++i) {
    levels[i]->UnlockLevel();
    levels[i]->AlreadyPlayerLevel();
  }
  Log(std::to_string(current));
  levels.at(current)->UnlockLevel();
  levels.at(current)->ActiveCurrentSprite();
}

void UiManager_MainMenu::PlayButton() {
  // The last level's flags are cleared only when the start went through; otherwise they stay and
  // the notice appears.
  if (Guarded("UiManager_MainMenu.PlayButton", [this] { PlayButtonPressed(); })) {
    ForgetLastLevel();
  } else {
    ShowNotice();
  }
}

void UiManager_MainMenu::PlayButtonPressed() {
  Preferences& kept = *World::Live().preferences;
  // Never a locked one: a level's Next writes one too many until the loading bar is full, and the
  // game may be closed before.
  const int place = std::min(kept.Get("PlayButton"), kept.Get("Levels"));
  // With "PlayButton" at 5 and "Levels" at 4, place is 4 and "LevelNumber" becomes 5.
  kept.Set("LevelNumber", place + 1);
  FirebaseEventController::PlayPressed();
  // Looked up before "LevelIndex" and "ActivityLevel" are written, so an exception here leaves
  // those two as they were.
  const Level& level = levels.at(place)->Entry();
  kept.Set("LevelIndex", place + 1);
  Log("LevelIndex " + std::to_string(place + 1));
  kept.Set("ActivityLevel", level.number);
  StartLevel(level);
}

void UiManager_MainMenu::LevelPlay(const Level_Information& levelInformation) {
  Preferences& kept = *World::Live().preferences;
  const Level& level = levelInformation.Entry();
  kept.Set("ActivityLevel", level.number);
  kept.Set("LevelIndex", levelInformation.levelIndex);
  kept.Set("LevelNumber", levelInformation.levelIndex);
  // Back to counting from 0: the button with levelIndex 5 stores 4, the place that
  // PlayButtonPressed reads.
  kept.Set("PlayButton", levelInformation.levelIndex - 1);
  FirebaseEventController::LevelSelectionPressed(levelInformation.levelIndex);
  StartLevel(level);
  ForgetLastLevel();
}

void UiManager_MainMenu::LoadNextLevel() {
  Preferences& kept = *World::Live().preferences;
  const int place = kept.Get("LevelIndex") - 1;
  // Being static, this takes the level from the table and needs no menu buttons; at() throws when
  // "LevelIndex" lies outside the table.
  const Level& level = LevelTable::Live().levels.at(place);
  kept.Set("ActivityLevel", level.number);
  kept.Set("PlayButton", place);
  StartLevel(level);
}

void UiManager_MainMenu::OnSettingButtonClicked() { SettingPanel::instance->OpenSettingPanel(); }

void UiManager_MainMenu::OnLevelButtonPressed() {
  selectionPanel->SetActive(true);
  const Object& newest = levels.at(World::Live().preferences->Get("Levels"))->Owner();
  // A list without a ScrollRow above its buttons simply opens where it stands.
  if (ScrollRow* list = newest.GetAbove<ScrollRow>()) list->ScrollTo(newest);
}

void UiManager_MainMenu::ShowNotice() {
  if (!notice) return;
  // Switching it off first makes a notice that is still showing start over, since only a change to
  // active enables its components again.
  notice->SetActive(false);
  notice->SetActive(true);
}

void UiManager_MainMenu::OnCheck(std::vector<std::string>& faults) const {
  const int buttons = int(levels.size()), known = int(LevelTable::Live().levels.size());
  if (buttons != known) {
    faults.push_back(std::to_string(buttons) + " buttons for the " + std::to_string(known) +
                     " levels of levels.xml");
  }
}
