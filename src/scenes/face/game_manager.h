#pragma once
// Runs one level of the face scene: one activity after another, up to the finish panel.
#include "engine/particles.h"
#include "scenes/face/face_activities.h"
#include "shell/level_runner.h"
#include "treatment/step.h"

class GameManager : public LevelRunner {
 public:
  static inline Ref<GameManager> instance;

  Ref<Object> finishPanel;
  Ref<Particles> levelCompleteParticleSystem;  // an activity is done
  Ref<Particles> sparkles;                     // a spot is done
  static void Describe(auto& d) {
    d.Field("finishPanel", &GameManager::finishPanel);
    d.Field("levelCompleteParticleSystem", &GameManager::levelCompleteParticleSystem);
    d.Field("sparkles", &GameManager::sparkles);
    d.Operation("OnNextButtonPressed", &GameManager::OnNextButtonPressed);
    d.Operation("OnReplayButtonPressed", &GameManager::OnReplayButtonPressed);
    d.Operation("OnHomeButtonPressed", &GameManager::OnHomeButtonPressed);
    d.Operation("TakeInitialScreenShot", &GameManager::TakeInitialScreenShot);
  }

  int activityCounter = 0;  // started in this level
  Ref<Step> running;        // the activity in play

  void CheckOrlOadNextActivity();  // starts the level's first activity, the next one, or its end
  void ShowAd();                   // a countdown and an interstitial, when one is ready
  void Celebrate();
  void Sparkle(vec2 place);

  // ---- buttons
  void OnNextButtonPressed();
  void OnReplayButtonPressed();
  void OnHomeButtonPressed();

  int ActivityCounter() const override { return activityCounter; }
  void UpdateCoinBar() override;
  bool OffersTemporaryItems() const override { return false; }
  void OnCreate() override;
  void OnStart() override;

 private:
  void LoadNextActivity(Face_Activities kind);
  void TakeInitialScreenShot();
  void EndLevel();
  Routine ShowFinishPanel();

  int _activityNumber = 0;  // reported with its events
  bool isOver = false;
};
