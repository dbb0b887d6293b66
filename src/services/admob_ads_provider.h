#pragma once
// The first ad network: asks for consent by the network's own form, then loads by lists of
// identifiers. A load that fails tries the list's next one at once.
#include <memory>
#include <vector>

#include "services/network_provider.h"
#include "simulated/ad_network_a.h"

class AdMobAdsProvider : public NetworkProvider {
 public:
  AdMobAdsProvider() : NetworkProvider(AdsManager::NetworkType::Admob) {}
  static void Describe(auto& d) {
    d.Operation("InitializeAds", &AdMobAdsProvider::InitializeAds);
    d.Operation("EnableAppOpenCheck", &AdMobAdsProvider::EnableAppOpenCheck);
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

  void OnConsentInfoUpdated(AdNetworkA::Fault fault);
  void InitializeAds();
  bool CheckADsInitialized() const { return _isInitialized; }
  void LoadAdsPlacements();   // at the hand-over to the menu: the banner
  void ShowAppOpenAD();       // when the gate is open
  void EnableAppOpenCheck();  // opens the gate and loads again
  static AdRequest CreateAdRequest() { return {}; }

  void OnCreate() override;

 private:
  using Ad = std::shared_ptr<AdNetworkA::Ad>;
  void OnInitialized(bool hasStatus);
  void OnForeground();
  // Loads by the identifier whose turn it is.
  void Load(AdNetworkA::Format& format, const std::vector<std::string>& identifiers, int tier,
            AdNetworkA::Format::Loaded loaded);
  // Logs the failure and tries the next identifier, if there is one.
  void TryNextTier(const std::vector<std::string>& identifiers, int& tier,
                   const AdNetworkA::Fault& fault, const char* failure, const char* unexpected,
                   void (AdMobAdsProvider::*load)());
  void OnInterstitialLoaded(Ad ad, AdNetworkA::Fault fault);
  void OnRewardedLoaded(Ad ad, AdNetworkA::Fault fault);
  void OnAppOpenLoaded(Ad ad, AdNetworkA::Fault fault);
  void RegisterBannerEventHandlers(AdNetworkA::Banner& banner);
  void RegisterInterstitialEventHandlers(AdNetworkA::Ad& ad);
  void RegisterRewardedADEventHandlers(AdNetworkA::Ad& ad);
  void RegisterAppOpenADEventHandlers(AdNetworkA::Ad& ad);

  TextAction _onCompleteInterstitialAdCallBack, _onSkippedInterstitialAdCallBack,
      _onFailedInterstitialAdCallBack;
  std::shared_ptr<AdNetworkA::Banner> _bannerView;
  Ad _interstitialAd, _rewardedAd, _appOpenAd;
  int _interstitialTierIndex = 0, _rewardTierIndex = 0, _appOpenTierIndex = 0;
  bool _showAppOpenOnFirstOpen = false, _isBannerLoaded = false, _isInitialized = false;
};
