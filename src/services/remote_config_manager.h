#pragma once
// Fetches the remote configuration once analytics is ready and announces it. Lives across scenes.
#include "engine/world/component.h"
#include "simulated/configuration_service.h"

class RemoteConfigManager : public Component {
 public:
  // Preference: 1 once a configuration has been activated on this device.
  static constexpr const char* FirebaseRemoteConfigPref = "FirebaseRemoteConfig";

  // After every fetch, so perhaps many times; empty when there is no configuration at all.
  static inline Event<Ref<RemoteConfiguration>> FirebaseRemoteConfigLoadedEvent;
  // After values changed while the game runs.
  static inline Event<Ref<RemoteConfiguration>> FirebaseRemoteConfigUpdatedEvent;

  bool enableRemoteConfigLogs = false;
  static void Describe(auto& d) {
    d.Field("enableRemoteConfigLogs", &RemoteConfigManager::enableRemoteConfigLogs);
  }

  void InitializeRemoteConfig();
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void FetchDataAsync();
  void FetchComplete(bool completed);
  void ConfigUpdateListenerEventHandler(ConfigurationUpdate update);
  Routine LoadRemoteConfigAgain();
  void Log(const std::string& text) const;  // when enabled

  Ref<RemoteConfiguration> _remoteConfig;
};
