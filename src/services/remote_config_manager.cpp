/*
 * Runs a fetch, an activation and an announcement in that order, starting when analytics reports
 * that it is initialized. A fetch that ends badly announces what an earlier activation left, or an
 * empty reference, and schedules the whole sequence again. A good one activates the values,
 * announces them and begins to listen for live updates, which are activated in turn and announced
 * through the second event.
 */
#include "services/remote_config_manager.h"

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "services/analytics_manager.h"

namespace {
constexpr float kRetryDelay = 60;  // of real time

// The separator is left out while the result is empty: "a" and "b" give "a, b", and no words give
// an empty string.
std::string Joined(const std::vector<std::string>& words) {
  std::string all;
  for (const std::string& word : words) all += (all.empty() ? "" : ", ") + word;
  return all;
}
}  // namespace

void RemoteConfigManager::OnCreate() {
  Owner().KeepAcrossScenes();
  AnalyticsManager::OnFirebaseInitialized.Add(this, &RemoteConfigManager::InitializeRemoteConfig);
}

void RemoteConfigManager::OnDestroy() { ConfigurationService::Live().onUpdate.Remove(*this); }

void RemoteConfigManager::Log(const std::string& text) const {
  if (enableRemoteConfigLogs) ::Log(text);
}

void RemoteConfigManager::InitializeRemoteConfig() {
  Log("Remote Config: Initializing Remote Config...");
  FetchDataAsync();
}

void RemoteConfigManager::FetchDataAsync() {
  Log("Remote Config: Fetching data...");
  ConfigurationService::Live().Fetch(/*maxAge=*/0, {this, &RemoteConfigManager::FetchComplete});
}

void RemoteConfigManager::FetchComplete(bool completed) {
  // Completion and success are separate answers: lastFetch is consulted only for a fetch that has
  // ended.
  if (!completed) {
    LogError("Remote Config: Retrieval hasn't finished.");
    return;
  }
  ConfigurationService& service = ConfigurationService::Live();
  _remoteConfig = &service.Default();
  if (!service.lastFetch.success) {
    // The preference outlasts a run, so 1 may come from an earlier start of the game. Without it
    // listeners receive an empty reference and must check for that.
    if (Owner().Home().preferences->Get(FirebaseRemoteConfigPref) == 1) {
      Log("Remote Config: Data loaded from previous state...");
      FirebaseRemoteConfigLoadedEvent(_remoteConfig);
    } else {
      Log("Remote Config: Data not loaded or not available yet...");
      FirebaseRemoteConfigLoadedEvent(nullptr);
    }
    LoadRemoteConfigAgain();
    return;
  }
  service.Activate({this, [this] {
                      ConfigurationService& service = ConfigurationService::Live();
                      Log("Remote Config: Remote data loaded and ready for use. Last fetch time " +
                          service.lastFetch.time + ".");
                      // Written only after activation, since the failure branch above takes it as
                      // proof that there are values to fall back on.
                      Owner().Home().preferences->Set(FirebaseRemoteConfigPref, 1);
                      FirebaseRemoteConfigLoadedEvent(_remoteConfig);
                      service.onUpdate.Add(this,
                                           &RemoteConfigManager::ConfigUpdateListenerEventHandler);
                    }});
}

Routine RemoteConfigManager::LoadRemoteConfigAgain() {
  // The retry takes the same path from the top, so while fetches keep failing, the loaded event
  // repeats about once a minute.
  co_await RealSeconds(kRetryDelay);
  InitializeRemoteConfig();
}

void RemoteConfigManager::ConfigUpdateListenerEventHandler(ConfigurationUpdate update) {
  // An error activates nothing and sends no event.
  if (!update.error.empty()) {
    Log("Remote Config: Error occurred while listening: " + update.error);
    return;
  }
  Log("Remote Config: Updated keys: " + Joined(update.keys));
  ConfigurationService::Live().Activate(
      {this, [this] {
         Log("Remote Config: Remote data updated and ready for use...");
         Owner().Home().preferences->Set(FirebaseRemoteConfigPref, 1);
         FirebaseRemoteConfigUpdatedEvent(_remoteConfig);
       }});
}
