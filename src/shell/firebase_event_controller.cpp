/*
 * Builds event names from fixed words, a level number and often an activity number, and hands each
 * to AnalyticsManager as one string. The numbers are part of the name, so each level and activity
 * reports under a name of its own, and changing a word or a space here splits the reports into old
 * and new names.
 */
#include "shell/firebase_event_controller.h"

#include <string>

#include "services/analytics_manager.h"
#include "shell/internet_checks.h"
#include "shell/main_menu.h"

namespace {
std::string With(const std::string& start, int number) { return start + std::to_string(number); }

void Send(const std::string& name) { AnalyticsManager::TriggerFirebaseEvent(name); }
}  // namespace

void FirebaseEventController::LevelStarted(int levelIndex) {
  Send(With("L ", levelIndex) + " Started");
}

void FirebaseEventController::LevelCompleted(int levelIndex) {
  Send(With("L ", levelIndex) + " Completed");
}

void FirebaseEventController::ActivityStarted(int levelIndex, int activityNumber) {
  // The manager may be absent, as when a play scene runs without the start scene. The event is
  // sent either way, even when the check finds no internet.
  if (InternetConnectivityManager::Instance)
    InternetConnectivityManager::Instance->InternetConnectivityCheck();
  Send(With("Activity Started L ", levelIndex) + With(" Activity ", activityNumber));
}

void FirebaseEventController::ActivityCompleted(int levelIndex, int activityNumber) {
  Send(With("Activity Completed L ", levelIndex) + With(" Activity ", activityNumber));
}

void FirebaseEventController::HomePressed(int levelIndex, int activityNumber) {
  Send(With("Home Pressed L ", levelIndex) + With(" Activity ", activityNumber));
}

void FirebaseEventController::NextPressed(int levelIndex) {
  Send(With("Next Pressed L ", levelIndex));
}

void FirebaseEventController::ReplayPressed(int levelIndex) {
  Send(With("Replay Pressed L ", levelIndex));
}

void FirebaseEventController::PlayPressed() { Send("Play Button Pressed"); }

void FirebaseEventController::LevelSelectionPressed(int levelIndex) {
  Send(With("Level ", levelIndex) + " Selection Pressed");
}

void FirebaseEventController::ShowAd(int levelIndex, int activityNumber) {
  Send(With("Interstitial Showing L ", levelIndex) + With(" Activity ", activityNumber));
}

void FirebaseEventController::AdShown(int levelIndex, int activityNumber) {
  // The count is reported before it is raised, so numbering starts at 0: the first one in level 3,
  // activity 2 gives "Interstitial Shown 0 L 3 Activity 2", the next one "Interstitial Shown 1
  // ...". LevelRunner's constructor sets the count back to 0.
  const int shown = UiManager_MainMenu::InterstitialCount()++;
  Send(With("Interstitial Shown ", shown) + With(" L ", levelIndex) +
       With(" Activity ", activityNumber));
}

void FirebaseEventController::ShowRewardedAd(int levelIndex, int activityNumber) {
  Send(With("R Showing L ", levelIndex) + With(" A ", activityNumber));
}

void FirebaseEventController::RewardedAdShown(int levelIndex, int activityNumber) {
  Send(With("R Shown L ", levelIndex) + With(" A ", activityNumber));
}
