#pragma once
// Runs one level of the face scene. Its activities stand in the table of LevelManager.
#include "treatment/activity_level.h"

class GameManager : public ActivityLevel {
 public:
  static inline Ref<GameManager> instance;

  void ReplayButtonPressed() override;
  void HomeButton() override;

  int ActivityCounter() const override;  // those that have begun
  bool OffersTemporaryItems() const override { return false; }
  void OnCreate() override;
  void OnStart() override;

 protected:
  std::vector<Activity> Activities() override;
  void LevelIsOver() override;
};
