#pragma once
// The second ad network: one identifier a format. A failed load is repeated after growing delays.
#include "services/network_provider.h"
#include "simulated/ad_network_b.h"

class MaxAdsProvider : public NetworkProvider {
 public:
  MaxAdsProvider() : NetworkProvider(AdsManager::NetworkType::Applovin) {}
  static void Describe(auto& d) {
    d.Operation("LoadInterstitialAD", &MaxAdsProvider::LoadInterstitialAD);
    d.Operation("LoadRewardedAD", &MaxAdsProvider::LoadRewardedAD);
    d.Operation("ChangeAppOpenStatusToShow", &MaxAdsProvider::ChangeAppOpenStatusToShow);
  }

  void Initialize() override;
  bool ShowBannerAd(TextAction onComplete, TextAction onSkipped, TextAction onFailed) override;
  bool ShowInterstitialAd(TextAction onComplete, TextAction onSkipped,
                          TextAction onFailed) override;
  bool ShowRewardedAd(TextAction onComplete, TextAction onSkipped, TextAction onFailed) override;
  void LoadBannerAD() override;
  void LoadInterstitialAD() override;
  void LoadRewardedAD() override;
  void LoadAppOpenAD() override;
  bool CheckRewardIsAvailable() override;
  bool CheckInterstitialIsAvailable() override;
  bool CheckBannerIsAvailable() override;
  void HideBanner() override;
  void ShowHideBanner() override;
  void DestroyBanner() override;

  // Each listens to its format's events and loads the first ad, when this network serves the
  // format. One that becomes this network's later is served from the next start of the game.
  void InitializeBannerAd();
  void InitializeInterstitialAd();
  void InitializeRewardedAd();
  void InitializeAppOpenAd();
  void InitializeMRecAds() {}        // the medium rectangle is a component of its own
  void ShowAppOpenIfReady();         // or asks for one
  void ChangeAppOpenStatusToShow();  // opens the gate

  void OnCreate() override;

 private:
  void OnSdkInitialized();
  void OnForeground();
  void OnAppOpenLoaded();
  void OnAppOpenHidden();
  void LogRevenue(const char* what, const AdInfo& info) const;
  // A load has failed for the so many-th time in a row.
  void RetryLater(int& attempt, const char* load, const TextAction& failed, const char* text);

  TextAction _onCompleteInterstitialAdCallBack, _onSkippedInterstitialAdCallBack,
      _onFailedInterstitialAdCallBack;
  TextAction _onCompleteRewardedAdCallBack, _onSkippedRewardedAdCallBack,
      _onFailedRewardedAdCallBack;
  int _interstitialRetryAttempt = 0, _rewardedRetryAttempt = 0;
  bool _appOpenCheckForColdStart = true, _bannerIsHiddenForAppOpen = false, _isBannerLoaded = false;
};
