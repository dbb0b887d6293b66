#pragma once
// Try Again on the panel that says that there is no internet.
#include "engine/world/component.h"
#include "services/ads_manager.h"

class InternetConnectivity : public Component {
 public:
  static void Describe(auto& d) {
    d.Operation("OnTryAgainButtonPressed", &InternetConnectivity::OnTryAgainButtonPressed);
  }
  void OnTryAgainButtonPressed() { AdsManager::Instance->TryAgainInternetConnectivity(); }
};
