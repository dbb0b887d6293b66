/*
 * Loads the character and the activities of a level, hands the activities to ActivityLevel in the
 * order of the level's toolsList, and closes the level. Two flags in GlobalScript outlive the
 * single call: they decide whether the usual end of a level follows, and going home clears them.
 */
#include "scenes/face/game_manager.h"

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "scenes/face/scene_managers.h"
#include "shell/global_script.h"
#include "shell/level_progress.h"

void GameManager::OnCreate() { ClaimOrRemoveSelf(instance, *this); }

void GameManager::OnStart() {
  CharacterManager::Instance->LoadRequiredCharacterData();
  ActivityManager::Instance->LoadRequiredActivities();
  // Comes last because Activities() finds only what ActivityManager has loaded.
  ActivityLevel::OnStart();
}

std::vector<Activity> GameManager::Activities() {
  std::vector<Activity> activities;
  for (const Face_Activities kind : LevelManager::Instance->Level().toolsList) {
    if (const ActivityRun* activity = ActivityManager::Instance->Activity(kind))
      activities.push_back({.object = &activity->Owner()});
    else LogError("there is no activity " + NameOf(kind));
  }
  return activities;
}

// A live step counts as begun: with activityCounter at 2 and a step running, the result is 3.
int GameManager::ActivityCounter() const { return activityCounter + (Step::Live() ? 1 : 0); }

void GameManager::LevelIsOver() {
  GlobalScript& flags = GlobalScript::Live();
  // A reference, so that the exchange clears the very flag that was read. With both set,
  // isActivityShown is cleared and isRewardSeen stays for another time.
  bool& rewarded = flags.isActivityShown ? flags.isActivityShown : flags.isRewardSeen;
  const bool wasRewarded = std::exchange(rewarded, false);
  Log("Activities is Completed Load Next Level");
  if (Tray* tray = Owner().Home().FindAny<Tray>()) tray->Owner().SetActive(false);
  if (Eyes* eyes = Owner().Home().FindAny<Eyes>()) eyes->Open();  // to see how he looks now
  if (activityCounter == 0) ReportEnd();  // a level without any tells of one
  if (!wasRewarded) ActivityLevel::LevelIsOver();
}

void GameManager::ReplayButtonPressed() { LevelProgress::ReplayAtOnce(); }

void GameManager::HomeButton() {
  GlobalScript::Live().isActivityShown = false;
  GlobalScript::Live().isRewardSeen = false;
  ActivityLevel::HomeButton();
}
