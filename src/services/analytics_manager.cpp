/*
 * Readies the analytics service and sends named events to it. OnStart leads through a short delay
 * and a dependency check to InitializeFirebase, which sets FirebaseInitialized; until then
 * Announced turns every name away, and such events are dropped, not queued.
 */
#include "services/analytics_manager.h"

#include <optional>

#include "engine/base/log.h"

namespace {
constexpr float kCheckDelay = 0.1f;
// Inclusive: a name of 40 passes, one of 41 is dropped.
constexpr size_t kLongestName = 40;

// The name as it may be sent; none when it is too long, or the service is not ready.
std::optional<std::string> Announced(std::string name) {
  if (!AnalyticsManager::FirebaseInitialized) return std::nullopt;
  // Each replacement is one for one, so the length stays the same: "level 3-boss" becomes
  // "level_3_boss".
  for (char& c : name) {
    if (c != ' ' && c != '-' && c != ':') continue;
    Log(std::string("Special character found ") + c);
    c = '_';
  }
  if (name.size() > kLongestName) {
    LogError("Error: Event Name exceed 40 characters, Firebase event will not trigger...");
    return std::nullopt;
  }
  Log("Firebase Event Triggered : " + name);
  return name;
}
}  // namespace

void AnalyticsManager::OnCreate() { Owner().KeepAcrossScenes(); }

void AnalyticsManager::OnStart() {
  // Set before the check begins, so that the login event at its end already obeys it.
  _canTriggerFirebaseEvent = analyticsEnvironment == AnalyticsEnvironment::Release;
  CheckDependencies();
}

void AnalyticsManager::OnDestroy() {
  // Only the end of the program takes it away: the next world starts anew.
  FirebaseInitialized = false;
  OnFirebaseInitialized.Clear();
}

Routine AnalyticsManager::CheckDependencies() {
  co_await Seconds(kCheckDelay);
  AnalyticsService::Live().CheckDependencies({this, &AnalyticsManager::OnDependenciesChecked});
}

void AnalyticsManager::OnDependenciesChecked(DependencyStatus status) {
  _dependencyStatus = status;
  if (status == DependencyStatus::Available) InitializeFirebase();
  else LogError("Could not resolve all Firebase dependencies: " + NameOf(status));
}

void AnalyticsManager::InitializeFirebase() {
  AnalyticsService::Live().EnableCollection();
  OnFirebaseInitialized();
  // Must come before AnalyticsLogin, whose event Announced would otherwise turn away.
  FirebaseInitialized = true;
  AnalyticsLogin();
}

void AnalyticsManager::AnalyticsLogin() { TriggerFirebaseEvent(AnalyticsService::kLoginEvent); }

void AnalyticsManager::TriggerFirebaseEvent(const std::string& given) {
  const auto name = Announced(given);
  if (!name) return;
  // Outside Release the name is still checked and logged, so mistakes in it show up during
  // development while nothing is sent.
  if (_canTriggerFirebaseEvent) AnalyticsService::Live().LogEvent(*name);
  else Log("Could not report firebase Event in development environment...");
}

void AnalyticsManager::TriggerFirebaseEvent(const std::string& given,
                                            const EventParameters& parameters) {
  if (const auto name = Announced(given)) AnalyticsService::Live().LogEvent(*name, parameters);
}
