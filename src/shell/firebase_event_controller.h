#pragma once
// The names of all events that the game reports. A level's number is its place in the menu
// ("LevelIndex"), except where the character scene reports its own.
class FirebaseEventController {
 public:
  static void LevelStarted(int levelIndex);
  static void LevelCompleted(int levelIndex);
  static void ActivityStarted(int levelIndex, int activityNumber);  // looks for internet first
  static void ActivityCompleted(int levelIndex, int activityNumber);
  static void HomePressed(int levelIndex, int activityNumber);
  static void NextPressed(int levelIndex);
  static void ReplayPressed(int levelIndex);
  static void PlayPressed();
  static void LevelSelectionPressed(int levelIndex);
  static void ShowAd(int levelIndex, int activityNumber);   // an interstitial is asked for
  static void AdShown(int levelIndex, int activityNumber);  // counts those of the level
  static void ShowRewardedAd(int levelIndex, int activityNumber);
  static void RewardedAdShown(int levelIndex, int activityNumber);
};
