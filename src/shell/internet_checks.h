#pragma once
// The game may demand internet: then a panel says so whenever an activity starts without any. The
// game goes on behind it, and it leaves by itself.
#include <string>

#include "engine/world/component.h"
#include "services/remote_config_manager.h"

// Stands in the start scene, with the panel below it, and lives across scenes.
class InternetConnectivityManager : public Component {
 public:
  static inline Ref<InternetConnectivityManager> Instance;

  bool internetConnectivityState = false;  // demanded; remote configuration replaces it
  Ref<Object> internetConnectivityGameObject;
  std::string internetConnectivityKey = "InternetConnectivityNew";
  static void Describe(auto& d) {
    d.Field("internetConnectivityState", &InternetConnectivityManager::internetConnectivityState);
    d.Field("internetConnectivityGameObject",
            &InternetConnectivityManager::internetConnectivityGameObject);
    d.Field("internetConnectivityKey", &InternetConnectivityManager::internetConnectivityKey);
  }

  void InternetConnectivityCheck();
  void OnRemoteConfigLoaded(Ref<RemoteConfiguration> obj);
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
};

// On the panel: hides it as soon as there is internet.
class InternetConnectivityDialog : public Component {
 public:
  void OnFrame() override;
};

// Looks once, when its scene starts.
class InternetCheckInGame : public Component {
 public:
  void OnStart() override;
};
