/*
 * Builds the activities of a makeover level and closes the level. Make asks the scene's table for
 * the module below the guest, and the end of an activity lets the eyes blink again. The end of the
 * level leads through CelebrateLevel to the virtual Unlock, so a subclass can keep the celebration
 * and unlock nothing.
 */
#include "scenes/makeover/activity_controller.h"

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "scenes/makeover/modules.h"
#include "shell/coin_break.h"
#include "shell/level_progress.h"
#include "treatment/eyes_manager.h"
#include "treatment/face_audio_manager.h"

Ref<Object> ActivityControllerGirlAsmr::Make(const Activity& activity) const {
  const Found<GameManagerGirlAsmr> table = Owner().Home().FindAny<GameManagerGirlAsmr>();
  // Without a table in the world there is nothing to build from, and the result is null.
  return table ? table->Make(activity.module, Owner().Find("guest")) : nullptr;
}

// An activity counts as ended once its coins are collected.
int ActivityControllerGirlAsmr::ActivityCounter() const {
  // While the coin break is shown, a counter of 3 is reported as 2.
  return activityCounter - (CoinBreak::Live().IsShown() ? 1 : 0);
}

void ActivityControllerGirlAsmr::ActivityIsOver() {
  if (EyesManager::Instance) EyesManager::Instance->StartBlinking();
}

void ActivityControllerGirlAsmr::LevelIsOver() {
  ActivityLevel::LevelIsOver();
  if (EyesManager::Instance) EyesManager::Instance->ManageEyes(true);
  CelebrateLevel();
}

void ActivityControllerGirlAsmr::CelebrateLevel() {
  World& world = Owner().Home();
  FaceAudioManager::Instance->Play("LevelComplete");
  // An empty list must be passed over, as there would be no index to pick.
  if (!endActivityParticles.empty())
    endActivityParticles[world.RandomIndex(int(endActivityParticles.size()))]->Play();
  Unlock();
}

void ActivityControllerGirlAsmr::Unlock() {
  World& world = Owner().Home();
  const int next = LevelNumber() + 1;
  // For a scene named Spa, finishing level 4 sets Spa5 to 1 and currentLevelUnlock to 5.
  world.preferences->Set(world.sceneName + std::to_string(next), 1);
  world.preferences->Set("currentLevelUnlock", next);
}

void BlackGuyLevel::NextButtonPressed() { LevelProgress::Next(LevelProgress::PlayButton::AsItWas); }
void BlackGuyLevel::ReplayButtonPressed() {
  LevelProgress::Replay(LevelProgress::PlayButton::AsItWas);
}
