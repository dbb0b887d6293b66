#include "scenes/face/game_manager.h"

#include "engine/log.h"
#include "engine/world.h"
#include "scenes/face/scene_managers.h"
#include "scenes/face/ui_manager.h"
#include "shell/coin_break.h"
#include "shell/firebase_event_controller.h"
#include "shell/global_script.h"
#include "shell/level_progress.h"

namespace {
constexpr float kBeforePictureAfter = 0.4f;  // before the first tool can be taken
constexpr float kAfterPictureAfter = 1, kFinishAfter = 1;
}  // namespace

void GameManager::OnCreate() { ClaimOrRemoveSelf(instance, *this); }

void GameManager::OnStart() {
  CharacterManager::Instance->LoadRequiredCharacterData();
  ActivityManager::Instance->LoadRequiredActivities();
  UpdateCoinBar();
  CheckOrlOadNextActivity();
  CallLater("TakeInitialScreenShot", kBeforePictureAfter);
}

void GameManager::CheckOrlOadNextActivity() {
  const std::vector<Face_Activities>& kinds = LevelManager::Instance->Level().toolsList;
  const int level = LevelProgress::LevelIndex();
  if (activityCounter >= int(kinds.size())) {
    EndLevel();
    return;
  }
  const Face_Activities next = kinds[activityCounter++];
  if (activityCounter == 1) {
    FirebaseEventController::LevelStarted(level);
  } else {
    FirebaseEventController::ActivityCompleted(level, _activityNumber++);
  }
  FirebaseEventController::ActivityStarted(level, _activityNumber);
  LoadNextActivity(next);
}

void GameManager::LoadNextActivity(Face_Activities kind) {
  ActivityRun* activity = ActivityManager::Instance->Activity(kind);
  running = activity;
  if (activity) {
    activity->Begin();
  } else {
    LogError("there is no activity " + NameOf(kind));
    CheckOrlOadNextActivity();
  }
}

void GameManager::EndLevel() {
  if (std::exchange(isOver, true)) return;
  running = nullptr;
  const int level = LevelProgress::LevelIndex();
  GlobalScript& flags = GlobalScript::Live();
  bool& rewarded = flags.isActivityShown ? flags.isActivityShown : flags.isRewardSeen;
  const bool wasRewarded = std::exchange(rewarded, false);
  Log("Activities is Completed Load Next Level");
  if (Tray* tray = Owner().Home().FindAny<Tray>()) tray->Owner().SetActive(false);
  FirebaseEventController::ActivityCompleted(level, _activityNumber);
  if (!wasRewarded) FirebaseEventController::LevelCompleted(level);
  ShowFinishPanel();
}

Routine GameManager::ShowFinishPanel() {
  co_await Seconds(kAfterPictureAfter);
  TakePictureAfter();
  co_await Seconds(kFinishAfter);
  finishPanel->SetActive(true);
}

void GameManager::TakeInitialScreenShot() { TakePictureBefore(); }

void GameManager::ShowAd() { AdCountdown::Live().Start(); }

void GameManager::Celebrate() {
  FaceAudioManager::Instance->PlayLevelCompleteAchievement();
  if (levelCompleteParticleSystem) levelCompleteParticleSystem->Play();
}

void GameManager::Sparkle(vec2 place) {
  if (!sparkles) return;
  sparkles->Owner().SetWorldPosition(place);
  sparkles->Play();
}

void GameManager::UpdateCoinBar() {
  if (UiManager::Instance) UiManager::Instance->UpdateCoinBarText();
}

void GameManager::OnNextButtonPressed() { LevelProgress::Next(); }
void GameManager::OnReplayButtonPressed() { LevelProgress::ReplayAtOnce(); }

void GameManager::OnHomeButtonPressed() {
  GlobalScript::Live().isActivityShown = false;
  GlobalScript::Live().isRewardSeen = false;
  LevelProgress::Home();
}
