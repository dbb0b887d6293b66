/*
 * Keeps the switch in the live World, where RemoteConfig writes it and NewLevelsRemoteConfigCheck
 * picks a manager by it.
 */
#include "shell/remote_switches.h"

#include "engine/world/world.h"
#include "services/ads_manager.h"

RemoteConfig::Root& RemoteConfig::RemoteConfigData() { return World::Live().Its<Root>(); }

void RemoteConfig::OnStart() {
  // Back to the default of true first, so an earlier answer does not linger when there is no
  // configuration to read.
  RemoteConfigData() = {};
  const AdsManager* ads = AdsManager::Instance.Get();
  if (ads && ads->FirebaseRemoteConfigObject) {
    RemoteConfigData().newAdsState = ads->FirebaseRemoteConfigObject->Boolean("newAdsState");
  }
}

void NewLevelsRemoteConfigCheck::OnEnable() {
  (RemoteConfig::RemoteConfigData().newAdsState ? newLevelManager : oldLevelManager)
      ->SetActive(true);
}
