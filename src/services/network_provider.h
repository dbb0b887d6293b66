#pragma once
// What the two ad networks' providers share: whom they serve, the app-open gate and the cold start.
#include "services/ads_manager.h"
#include "services/ads_provider.h"

class NetworkProvider : public IAdsProvider {
 public:
  // The manager's choice for the format names this network; otherwise every operation for that
  // format answers false or does nothing.
  bool CheckBannerToShow() const { return Manager().bannerNetworkType == own; }
  bool CheckInterstitialToShow() const { return Manager().interstitialNetworkType == own; }
  bool CheckRewardToShow() const { return Manager().rewardedNetworkType == own; }
  bool CheckAppOpenToShow() const { return Manager().appOpenNetworkType == own; }

 protected:
  explicit NetworkProvider(AdsManager::NetworkType own) : own(own) {}
  AdsManager& Manager() const { return *AdsManager::Instance; }

  // No app-open ad until the gate opens again.
  void CloseGate() { Manager().isReadyToShowAppOpen = false; }
  // The cold start's hook is used up; it runs when the app-open ad closes.
  void EndColdStart(bool run) {
    const Action hook = std::exchange(Manager().OnLoadSceneOnAppOpenCloseOnStart, Action());
    if (run) hook();
  }
  bool LoadsBannerItself() const {
    return Manager().bannerInitState == AdsManager::BannerInitState::AutoInitialize;
  }
  bool ShowsBannerOnRequest() const {
    return Manager().bannerInitState == AdsManager::BannerInitState::ManualInitialize;
  }
  // Shown on request: it was asked for and not hidden since.
  bool _checkBannerStateForManual = false;

 private:
  const AdsManager::NetworkType own;
};
