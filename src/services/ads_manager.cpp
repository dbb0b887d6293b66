/*
 * Takes the game from the start scene to the menu and passes ad requests to the first network that
 * is ready. The first announcement of remote configuration picks the networks and leads, through
 * consent where it is demanded, to InitializeAds, which fills _adsProviders; until then checks and
 * shows find an empty list. A timer, a provider's start or a closing app-open ad can each lead to
 * LoadScene, which lets only the first through and then starts the watch on the connection.
 */
#include "services/ads_manager.h"

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "services/admob_ads_provider.h"
#include "services/max_ads_provider.h"
#include "services/remote_config_manager.h"
#include "services/sole_instance.h"
#include "simulated/phone.h"

namespace {
constexpr int kMenuScene = 1;  // in the list of scenes
constexpr float kNoRewardPanelSeconds = 1.5f;
constexpr float kInternetCheckSeconds = 2;  // of real time
constexpr float kLongestSilence = 20;       // of remote configuration, in real time
constexpr float kLongestConsent = 60;       // until the player has answered
constexpr const char* kConsentKey = "consent";
}  // namespace

void AdsManager::OnCreate() {
  // A second copy leaves here, before it subscribes or sets a timer of its own.
  if (!ClaimOrRemoveObject(Instance, *this)) return;
  Owner().KeepAcrossScenes();
  RemoteConfigManager::FirebaseRemoteConfigLoadedEvent.Add(
      this, &AdsManager::OnFirebaseRemoteConfigLoaded);
  RemoteConfigManager::FirebaseRemoteConfigUpdatedEvent.Add(
      this, &AdsManager::OnFirebaseRemoteConfigUpdated);
  if (!internetConnectivityState) LoadMainScene();
  else LoadMainSceneWithoutAnnouncement();
}

// ---- availability and shows

bool AdsManager::AccountSelected() const {
  if (accountName == Account::None) LogError("No Account Selected!");
  return accountName != Account::None;
}

bool AdsManager::CheckInterstitialIsAvailable() {
  // Answers quietly, while the reward check logs an error each time it is asked without an
  // account.
  if (accountName == Account::None) return false;
  for (const auto& provider : _adsProviders) {
    if (provider->CheckInterstitialIsAvailable()) return true;
  }
  return false;
}

void AdsManager::ShowInterstitial(TextAction onComplete, TextAction onSkipped,
                                  TextAction onFailed) {
  if (!AccountSelected()) return;
  // At most one provider is asked to show, the first with an ad ready, so the order set in
  // InitializeAds is the order of preference.
  for (const auto& provider : _adsProviders) {
    if (!provider->CheckInterstitialIsAvailable()) continue;
    provider->ShowInterstitialAd(onComplete, onSkipped, onFailed);
    return;
  }
}

bool AdsManager::CheckRewardIsAvailable() {
  if (!AccountSelected()) return false;
  for (const auto& provider : _adsProviders) {
    if (provider->CheckRewardIsAvailable()) return true;
  }
  return false;
}

void AdsManager::ShowRewardAd(TextAction onComplete, TextAction onSkipped, TextAction onFailed) {
  if (!AccountSelected()) return;
  for (const auto& provider : _adsProviders) {
    if (!provider->CheckRewardIsAvailable()) continue;
    provider->ShowRewardedAd(onComplete, onSkipped, onFailed);
    return;
  }
  // Reached only when no provider had a rewarded ad. None of the three callbacks runs; the panel
  // is the only answer.
  if (noRewardAdPanel.empty()) return;
  if (Object* panel = Owner().Home().Instantiate(noRewardAdPanel, &Owner())) {
    panel->DestroyAfter(kNoRewardPanelSeconds);
  }
}

// ---- banners

void AdsManager::ShowBanner(TextAction onComplete, TextAction onSkipped, TextAction onFailed) {
  if (!AccountSelected()) return;
  // Providers passed over on the way are told to load. With the first empty and the second ready,
  // the first starts loading and the second shows; with neither ready, both load and this call
  // shows nothing.
  for (const auto& provider : _adsProviders) {
    if (provider->CheckBannerIsAvailable()) {
      provider->ShowBannerAd(onComplete, onSkipped, onFailed);
      Log("AdsManager : Showing Banner Ad... " + provider->KindName());
      return;
    }
    provider->LoadBannerAD();
    Log("AdsManager : loading Banner Ad... " + provider->KindName());
  }
}

void AdsManager::ShowBannerAtTop() {
  // The old banner goes first, and the new placement is stored before ShowBanner hands over to the
  // providers.
  DestroyBanner();
  bannerPlacement = BannerPlacement::Top;
  ShowBanner();
}

void AdsManager::ShowBannerAtBottom() {
  DestroyBanner();
  bannerPlacement = BannerPlacement::Bottom;
  ShowBanner();
}

void AdsManager::HideBanner() {
  if (!AccountSelected()) return;
  for (const auto& provider : _adsProviders) provider->HideBanner();
}

void AdsManager::ShowHideBanner() {
  if (!AccountSelected()) return;
  for (const auto& provider : _adsProviders) provider->ShowHideBanner();
}

void AdsManager::DestroyBanner() {
  if (!AccountSelected()) return;
  for (const auto& provider : _adsProviders) provider->DestroyBanner();
  Log("Destroy Banner");
}

void AdsManager::LoadBannerAd(const IAdsProvider* adProvider) {
  for (const auto& provider : _adsProviders) {
    if (provider == adProvider) Log("discarding the banner for  : " + provider->KindName());
    else if (bannerInitState == BannerInitState::AutoInitialize) provider->LoadBannerAD();
  }
}

bool AdsManager::CheckBannerIsAvailable(const IAdsProvider* adProvider) {
  for (const auto& provider : _adsProviders) {
    if (provider != adProvider && provider->CheckBannerIsAvailable()) return true;
  }
  return false;
}

// ---- remote configuration

void AdsManager::OnFirebaseRemoteConfigLoaded(Ref<RemoteConfiguration> config) {
  FirebaseRemoteConfigObject = config;
  // The exchange yields the old value, so only the first announcement starts the networks; later
  // ones just change the choices.
  const bool first = !std::exchange(_isAnnounced, true);
  SetAdNetworkValues(config.Get(), first);
  InternetConnectivity(config.Get());
}

void AdsManager::OnFirebaseRemoteConfigUpdated(Ref<RemoteConfiguration> config) {
  SetAdNetworkValues(config.Get(), false);
  InternetConnectivity(config.Get());
}

void AdsManager::SetAdNetworkValues(const RemoteConfiguration* config, bool initAds) {
  const auto choose = [&](NetworkType& network, const std::string& key) {
    const auto value = config ? config->Integer(key) : std::nullopt;
    // The range is checked before the cast: 0, 1 and 2 become None, Admob and Applovin, while 3,
    // -1 or a missing key leave the setting as it was.
    if (value && *value >= 0 && *value <= int64_t(NetworkType::Applovin))
      network = NetworkType(*value);
  };
  choose(bannerNetworkType, bannerRemoteConfigId);
  choose(interstitialNetworkType, interstitialRemoteConfigId);
  choose(rewardedNetworkType, rewardRemoteConfigId);
  choose(appOpenNetworkType, appOpenRemoteConfigId);
  if (initAds) InitializingAds();
}

void AdsManager::InternetConnectivity(const RemoteConfiguration* config) {
  // Without the key the present setting stays in force.
  if (config && config->Has(internetConnectivity)) {
    internetConnectivityState = config->Boolean(internetConnectivity);
  }
}

// ---- consent and the start of the networks

void AdsManager::InitializingAds() {
  isReadyToShowAppOpen = true;
  // Both actions must be in place before InitializeAds below, since a provider runs the first one
  // when it starts.
  StartLoadingNextScene = {this, &AdsManager::LoadMainScene};
  OnLoadSceneOnAppOpenCloseOnStart = {this, &AdsManager::LoadSceneOnAppOpenCloseOnStart};
  World& world = Owner().Home();
  if (userConsent == UserConsent::None || world.preferences->Get(kConsentKey) >= 1) {
    InitializeAds();
    return;
  }
  // Stays set through the return below, so the menu can still ask later by AskForConsent.
  _consentIsDue = true;
  if (isSceneSwitchedForAppOpen) return;  // nobody is asked in the middle of a level
  // The menu waits for the answer, but not for ever: then the game goes on without ads.
  HandOverIn(AskForConsent() ? kLongestConsent : float(splashSceneSwitchTime));
  // LoadMainScene may have set this in OnCreate. Left true, it would turn the providers' call into
  // nothing, and the long wait would run on after the player's answer.
  _checkSceneIsAlreadyInLoading = false;  // the networks' start sets the usual time again
}

bool AdsManager::AskForConsent() {
  // The flag is cleared even if the dialogue cannot be made, so one request is tried once. The
  // result is then false, and InitializingAds falls back on the splash time.
  return std::exchange(_consentIsDue, false) && Owner().Home().Instantiate(consentDialogue);
}

void AdsManager::OnConsentUser(bool consentStatus, int userAge) {
  // A refusal stores nothing, starts no network and leaves a waiting hand-over as it is.
  if (!consentStatus || !AccountSelected()) return;
  Owner().Home().preferences->Set(kConsentKey, 1);
  _userAge = userAge;
  InitializeAds();
}

void AdsManager::InitializeAds() {
  if (_isAllAdsProviderAdded) return;
  _adsProviders = {&Owner().Add<AdMobAdsProvider>(), &Owner().Add<MaxAdsProvider>()};
  _isAllAdsProviderAdded = true;
  // Started only when the list is complete, so a provider that calls LoadBannerAd or
  // CheckBannerIsAvailable from here finds the others too.
  for (const auto& provider : _adsProviders) provider->Initialize();
}

// ---- the hand-over to the menu

// With internet demanded the hand-over waits for the networks. They never start when remote
// configuration is never heard of, and the player shall not look at the splash picture for ever.
Routine AdsManager::LoadMainSceneWithoutAnnouncement() {
  co_await RealSeconds(kLongestSilence);
  if (!_isAnnounced) LoadMainScene();
}

void AdsManager::LoadMainScene() {
  if (!std::exchange(_checkSceneIsAlreadyInLoading, true)) HandOverIn(float(splashSceneSwitchTime));
}

void AdsManager::HandOverIn(float seconds) {
  // The newest time replaces a pending one: a 60 second wait for consent gives way to the splash
  // time, 9 seconds by default, counted from now. With the switch disabled nothing is scheduled.
  CancelCalls("LoadScene");
  if (splashSceneSwitch == SplashSceneSwitcher::Enable) CallLater("LoadScene", seconds);
}

void AdsManager::LoadScene() {
  if (isSceneSwitchedForAppOpen) return;  // once, whoever comes first
  Log("Next Scene Loaded...");
  World& world = Owner().Home();
  // The menu has index 1, so with a list of one scene nothing is loaded, yet the hand-over counts
  // as done.
  if (world.sceneList.size() > kMenuScene) world.LoadScene(kMenuScene);
  isSceneSwitchedForAppOpen = true;
  if (const auto provider = Get<AdMobAdsProvider>()) provider->LoadAdsPlacements();
  if (!internetConnectivityPanelPrefab.empty()) {
    _internetConnectivityPanel = world.Instantiate(internetConnectivityPanelPrefab, &Owner());
  }
  CheckInternetConnectivity();
}

void AdsManager::LoadSceneOnAppOpenCloseOnStart() {
  if (splashSceneSwitch != SplashSceneSwitcher::Enable) return;
  // The ad has already filled the waiting time, so the timer is dropped and the menu comes at
  // once.
  CancelCalls("LoadScene");
  LoadScene();
}

// ---- the demand for internet

Routine AdsManager::CheckInternetConnectivity() {
  while (true) {
    co_await RealSeconds(kInternetCheckSeconds);
    // Without the panel nobody could go on, so nobody is stopped.
    if (!internetConnectivityState || !_internetConnectivityPanel) continue;
    const bool online = Phone::Live().IsOnline();
    _internetConnectivityPanel->SetActive(!online);
    if (online) continue;
    float& timeScale = Owner().Home().timeScale;
    // Remembers that the game stood still already, as in a pause, so that
    // TryAgainInternetConnectivity does not set it running.
    if (timeScale == 0) _isAlreadyTimeScaleDown = true;
    timeScale = 0;
    co_return;  // Try Again starts it anew
  }
}

void AdsManager::TryAgainInternetConnectivity() {
  float& timeScale = Owner().Home().timeScale;
  // A demand that was dropped meanwhile holds nobody up either.
  const bool goOn = Phone::Live().IsOnline() || !internetConnectivityState;
  if (_internetConnectivityPanel) _internetConnectivityPanel->SetActive(!goOn);
  if (!goOn) {
    timeScale = 0;
    return;
  }
  // Time runs again only if the watch had stopped it, and the mark is cleared for the next loss.
  // The watch ended when it found the phone offline, so a new one is started.
  if (!std::exchange(_isAlreadyTimeScaleDown, false)) timeScale = 1;
  CheckInternetConnectivity();
}
