/*
 * Shows a panel when internet is demanded and the phone is offline. The demand comes from the
 * scene's own setting until remote configuration arrives and replaces it; the panel then watches
 * the phone in each frame and hides itself.
 */
#include "shell/internet_checks.h"

#include "engine/base/log.h"
#include "simulated/phone.h"

void InternetConnectivityManager::OnCreate() {
  Instance = this;
  Owner().KeepAcrossScenes();
}

void InternetConnectivityManager::OnStart() {
  RemoteConfigManager::FirebaseRemoteConfigLoadedEvent.Add(
      this, &InternetConnectivityManager::OnRemoteConfigLoaded);
}

void InternetConnectivityManager::OnDestroy() {
  // This pairs with the Add in OnStart: the event is static and outlives this object, so it must
  // not keep a handler into it.
  RemoteConfigManager::FirebaseRemoteConfigLoadedEvent.Remove(*this);
}

void InternetConnectivityManager::OnRemoteConfigLoaded(Ref<RemoteConfiguration> obj) {
  if (!obj) return;
  Log("My Log: Object Initialize");
  Log(std::string("My Log: Object have value ") +
      (obj->Has(internetConnectivityKey) ? "True" : "False"));
  internetConnectivityState = obj->Boolean(internetConnectivityKey);
}

void InternetConnectivityManager::InternetConnectivityCheck() {
  if (internetConnectivityState && !Phone::Live().IsOnline())
    internetConnectivityGameObject->SetActive(true);
}

void InternetConnectivityDialog::OnFrame() {
  if (Phone::Live().IsOnline()) Owner().SetActive(false);
}

void InternetCheckInGame::OnStart() {
  if (InternetConnectivityManager::Instance)
    InternetConnectivityManager::Instance->InternetConnectivityCheck();
}
