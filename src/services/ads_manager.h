#pragma once
// The game's one entry to ads. It stands in the start scene and lives across scenes: it asks for
// consent once, starts the ad networks, hands over to the main menu and watches the internet.
//
//   if (AdsManager::Instance && AdsManager::Instance->CheckRewardIsAvailable())
//     AdsManager::Instance->ShowRewardAd({this, &Offer::GiveReward});
//
// Show operations run no callback when nothing is ready: check first.
#include <string>
#include <vector>

#include "engine/world/component.h"
#include "services/ads_provider.h"
#include "simulated/configuration_service.h"

class AdsManager : public Component {
 public:
  static inline Ref<AdsManager> Instance;

  enum class Account { GooglePlay, AppStore, Amazon, None };
  enum class SplashSceneSwitcher { Enable, Disable };
  enum class BannerPlacement { Top, Bottom };
  enum class BannerInitState { AutoInitialize, ManualInitialize, Disable };
  enum class BannerType { Adaptive, Banner };
  enum class NetworkType { None, Admob, Applovin };
  enum class UserConsent { ShowConsent, None };
  enum class AdmobAdPlacements { AppOpenPlacement, RewardedPlacement, AllPlacements, None };

  // ---- settings, first network
  std::string admobBannerID;
  std::vector<std::string> admobInterstitialID, admobRewardedID, admobAppOpenID;  // tried in order
  // What the provider loads by itself.
  AdmobAdPlacements admobAdPlacement = AdmobAdPlacements::None;
  bool enableAdmobTestAds = false;

  // ---- settings, second network
  std::string maxSdkKey = "ENTER_MAX_SDK_KEY_HERE";
  std::string bannerAdUnitId = "ENTER_BANNER_AD_UNIT_ID_HERE";
  std::string interstitialAdUnitId = "ENTER_INTERSTITIAL_AD_UNIT_ID_HERE";
  std::string rewardedAdUnitId = "ENTER_REWARD_AD_UNIT_ID_HERE";
  std::string appOpenAdUnitId = "ENTER_AppOpen_AD_UNIT_ID_HERE";
  std::string mRecAdUnitId = "ENTER_MREC_AD_UNIT_ID_HERE";
  bool enableApplovinTestAds = false;

  // ---- settings, general
  Account accountName = Account::None;  // None: no ads at all
  BannerInitState bannerInitState = BannerInitState::AutoInitialize;
  BannerPlacement bannerPlacement = BannerPlacement::Bottom;
  BannerType bannerType = BannerType::Banner;
  // Which network serves a format; remote configuration may replace it.
  NetworkType bannerNetworkType = NetworkType::None, interstitialNetworkType = NetworkType::None,
              rewardedNetworkType = NetworkType::None, appOpenNetworkType = NetworkType::None;
  // Whether and after how many seconds the start scene goes on to the menu by itself.
  SplashSceneSwitcher splashSceneSwitch = SplashSceneSwitcher::Disable;
  int splashSceneSwitchTime = 9;
  std::string noRewardAdPanel;  // templates
  UserConsent userConsent = UserConsent::None;
  std::string consentDialogue;
  std::string privacyPolicyLink, termOfUseLink;
  std::string bannerRemoteConfigId = "banner", interstitialRemoteConfigId = "interstitial",
              rewardRemoteConfigId = "reward", appOpenRemoteConfigId = "appOpen";
  std::string internetConnectivity = "internetConnectivity";  // the key of:
  bool internetConnectivityState = false;  // the game may only be played with internet
  std::string internetConnectivityPanelPrefab;

  // ---- for the whole game
  bool CheckInterstitialIsAvailable();
  void ShowInterstitial(TextAction onComplete = {}, TextAction onSkipped = {},
                        TextAction onFailed = {});
  bool CheckRewardIsAvailable();
  void ShowRewardAd(TextAction onComplete = {}, TextAction onSkipped = {},
                    TextAction onFailed = {});

  void ShowBanner(TextAction onComplete, TextAction onSkipped, TextAction onFailed);
  void ShowBanner() { ShowBanner({}, {}, {}); }
  void ShowBannerAtTop();
  void ShowBannerAtBottom();
  void HideBanner();
  void ShowHideBanner();  // again, without loading
  void DestroyBanner();
  // These two serve a provider that gives way to the others.
  void LoadBannerAd(const IAdsProvider* adProvider);
  bool CheckBannerIsAvailable(const IAdsProvider* adProvider);

  // The menu is seen, a good moment for what could not be asked before it. False: nothing is due.
  bool AskForConsent();
  void OnConsentUser(bool consentStatus, int userAge);
  int GetUserCurrentAge() const { return _userAge; }
  void TryAgainInternetConnectivity();
  Ref<RemoteConfiguration> FirebaseRemoteConfigObject;  // the one announced last, or none

  // ---- shared with the providers
  bool isReadyToShowAppOpen = true;         // the gate: closed while a full-screen ad is up
  bool isSceneSwitchedForAppOpen = false;   // handed over; later app-open ads are no cold start's
  Action StartLoadingNextScene;             // run by each provider when it starts
  Action OnLoadSceneOnAppOpenCloseOnStart;  // run and cleared when an app-open ad closes

  static void Describe(auto& d);
  void OnCreate() override;
  void LoadMainScene();
  void LoadScene();

 private:
  Routine LoadMainSceneWithoutAnnouncement();
  void HandOverIn(float seconds);
  void OnFirebaseRemoteConfigLoaded(Ref<RemoteConfiguration> config);
  void OnFirebaseRemoteConfigUpdated(Ref<RemoteConfiguration> config);
  void SetAdNetworkValues(const RemoteConfiguration* config, bool initAds);
  void InternetConnectivity(const RemoteConfiguration* config);
  void InitializingAds();
  void InitializeAds();
  void LoadSceneOnAppOpenCloseOnStart();
  Routine CheckInternetConnectivity();
  bool AccountSelected() const;  // false, with an error in the log, without one

  std::vector<Ref<IAdsProvider>> _adsProviders;
  bool _isAllAdsProviderAdded = false, _checkSceneIsAlreadyInLoading = false, _isAnnounced = false;
  bool _consentIsDue = false;
  int _userAge = 0;
  Ref<Object> _internetConnectivityPanel;
  bool _isAlreadyTimeScaleDown = false;
};

#define ADS_MANAGER_NAME(ENUM, NAME) \
  { #NAME, AdsManager::ENUM::NAME }
template <>
inline const EnumNames<AdsManager::Account> namesOf<AdsManager::Account> = {
    ADS_MANAGER_NAME(Account, GooglePlay), ADS_MANAGER_NAME(Account, AppStore),
    ADS_MANAGER_NAME(Account, Amazon), ADS_MANAGER_NAME(Account, None)};
template <>
inline const EnumNames<AdsManager::SplashSceneSwitcher> namesOf<AdsManager::SplashSceneSwitcher> = {
    ADS_MANAGER_NAME(SplashSceneSwitcher, Enable), ADS_MANAGER_NAME(SplashSceneSwitcher, Disable)};
template <>
inline const EnumNames<AdsManager::BannerPlacement> namesOf<AdsManager::BannerPlacement> = {
    ADS_MANAGER_NAME(BannerPlacement, Top), ADS_MANAGER_NAME(BannerPlacement, Bottom)};
template <>
inline const EnumNames<AdsManager::BannerInitState> namesOf<AdsManager::BannerInitState> = {
    ADS_MANAGER_NAME(BannerInitState, AutoInitialize),
    ADS_MANAGER_NAME(BannerInitState, ManualInitialize),
    ADS_MANAGER_NAME(BannerInitState, Disable)};
template <>
inline const EnumNames<AdsManager::BannerType> namesOf<AdsManager::BannerType> = {
    ADS_MANAGER_NAME(BannerType, Adaptive), ADS_MANAGER_NAME(BannerType, Banner)};
template <>
inline const EnumNames<AdsManager::NetworkType> namesOf<AdsManager::NetworkType> = {
    ADS_MANAGER_NAME(NetworkType, None), ADS_MANAGER_NAME(NetworkType, Admob),
    ADS_MANAGER_NAME(NetworkType, Applovin)};
template <>
inline const EnumNames<AdsManager::UserConsent> namesOf<AdsManager::UserConsent> = {
    ADS_MANAGER_NAME(UserConsent, ShowConsent), ADS_MANAGER_NAME(UserConsent, None)};
template <>
inline const EnumNames<AdsManager::AdmobAdPlacements> namesOf<AdsManager::AdmobAdPlacements> = {
    ADS_MANAGER_NAME(AdmobAdPlacements, AppOpenPlacement),
    ADS_MANAGER_NAME(AdmobAdPlacements, RewardedPlacement),
    ADS_MANAGER_NAME(AdmobAdPlacements, AllPlacements), ADS_MANAGER_NAME(AdmobAdPlacements, None)};
#undef ADS_MANAGER_NAME

void AdsManager::Describe(auto& d) {
  d.Field("admobBannerID", &AdsManager::admobBannerID);
  d.Field("admobInterstitialID", &AdsManager::admobInterstitialID);
  d.Field("admobRewardedID", &AdsManager::admobRewardedID);
  d.Field("admobAppOpenID", &AdsManager::admobAppOpenID);
  d.Field("admobAdPlacement", &AdsManager::admobAdPlacement);
  d.Field("enableAdmobTestAds", &AdsManager::enableAdmobTestAds);
  d.Field("maxSdkKey", &AdsManager::maxSdkKey);
  d.Field("bannerAdUnitId", &AdsManager::bannerAdUnitId);
  d.Field("interstitialAdUnitId", &AdsManager::interstitialAdUnitId);
  d.Field("rewardedAdUnitId", &AdsManager::rewardedAdUnitId);
  d.Field("appOpenAdUnitId", &AdsManager::appOpenAdUnitId);
  d.Field("mRecAdUnitId", &AdsManager::mRecAdUnitId);
  d.Field("enableApplovinTestAds", &AdsManager::enableApplovinTestAds);
  d.Field("accountName", &AdsManager::accountName);
  d.Field("bannerInitState", &AdsManager::bannerInitState);
  d.Field("bannerPlacement", &AdsManager::bannerPlacement);
  d.Field("bannerType", &AdsManager::bannerType);
  d.Field("bannerNetworkType", &AdsManager::bannerNetworkType);
  d.Field("interstitialNetworkType", &AdsManager::interstitialNetworkType);
  d.Field("rewardedNetworkType", &AdsManager::rewardedNetworkType);
  d.Field("appOpenNetworkType", &AdsManager::appOpenNetworkType);
  d.Field("splashSceneSwitch", &AdsManager::splashSceneSwitch);
  d.Field("splashSceneSwitchTime", &AdsManager::splashSceneSwitchTime);
  d.Field("noRewardAdPanel", &AdsManager::noRewardAdPanel);
  d.Field("userConsent", &AdsManager::userConsent);
  d.Field("consentDialogue", &AdsManager::consentDialogue);
  d.Field("privacyPolicyLink", &AdsManager::privacyPolicyLink);
  d.Field("termOfUseLink", &AdsManager::termOfUseLink);
  d.Field("bannerRemoteConfigId", &AdsManager::bannerRemoteConfigId);
  d.Field("interstitialRemoteConfigId", &AdsManager::interstitialRemoteConfigId);
  d.Field("rewardRemoteConfigId", &AdsManager::rewardRemoteConfigId);
  d.Field("appOpenRemoteConfigId", &AdsManager::appOpenRemoteConfigId);
  d.Field("internetConnectivity", &AdsManager::internetConnectivity);
  d.Field("internetConnectivityState", &AdsManager::internetConnectivityState);
  d.Field("internetConnectivityPanelPrefab", &AdsManager::internetConnectivityPanelPrefab);
  d.Operation("LoadScene", &AdsManager::LoadScene);
}
