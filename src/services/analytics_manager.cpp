#include "services/analytics_manager.h"

#include <optional>

#include "engine/log.h"

namespace {
constexpr float kCheckDelay = 0.1f;
constexpr size_t kLongestName = 40;

// The name as it may be sent; none when it is too long.
std::optional<std::string> Cleaned(std::string name) {
  for (char& c : name) {
    if (c != ' ' && c != '-' && c != ':') continue;
    Log(std::string("Special character found ") + c);
    c = '_';
  }
  if (name.size() > kLongestName) {
    LogError("Error: Event Name exceed 40 characters, Firebase event will not trigger...");
    return std::nullopt;
  }
  return name;
}
}  // namespace

void AnalyticsManager::OnCreate() { Owner().KeepAcrossScenes(); }

void AnalyticsManager::OnStart() {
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
  FirebaseInitialized = true;
  AnalyticsLogin();
}

void AnalyticsManager::AnalyticsLogin() { TriggerFirebaseEvent(AnalyticsService::kLoginEvent); }

void AnalyticsManager::TriggerFirebaseEvent(const std::string& given) {
  if (!FirebaseInitialized) return;
  const auto name = Cleaned(given);
  if (!name) return;
  Log("Firebase Event Triggered : " + *name);
  if (_canTriggerFirebaseEvent) AnalyticsService::Live().LogEvent(*name);
  else Log("Could not report firebase Event in development environment...");
}

void AnalyticsManager::TriggerFirebaseEvent(const std::string& given,
                                            const EventParameters& parameters) {
  if (!FirebaseInitialized) return;
  const auto name = Cleaned(given);
  if (!name) return;
  Log("Firebase Event Triggered : " + *name);
  AnalyticsService::Live().LogEvent(*name, parameters);
}
