/*
 * Runs interstitial, rewarded, banner and app-open ads on one ad network, with unit ids and
 * settings read from the ads manager. Initialize starts the SDK, and its ready event registers the
 * handlers and requests the first ads. From then on the network's events drive reloads, retries
 * and the callers' actions. The formats share a gate: showing a full-screen ad closes it, and
 * ChangeAppOpenStatusToShow later sets isReadyToShowAppOpen, which OnForeground needs before it
 * shows an app-open ad.
 */
#include "services/max_ads_provider.h"

#include <algorithm>
#include <sstream>

#include "engine/base/log.h"
#include "simulated/phone.h"

namespace {
// Seconds from the end of an ad until the gate opens, so that the return to the game does not at
// once bring up an app-open ad.
constexpr float kGateDelay = 1;
constexpr int kLongestDelayPower = 6;  // 2^6 seconds
constexpr Colour kBannerBackground{0, 0, 0, 1};

AdNetworkB& Network() { return AdNetworkB::Live(); }
void Tell(const std::string& text) { Log("MAX Applovin: " + text); }
}  // namespace

// ---- start

void MaxAdsProvider::OnCreate() {
  Phone::Live().onForeground.Add(this, &MaxAdsProvider::OnForeground);
}

void MaxAdsProvider::Initialize() {
  // Subscribed before the start below, so that the ready event cannot be missed.
  Network().initialised.Add(this, &MaxAdsProvider::OnSdkInitialized);
  // The next scene starts loading without waiting for the SDK. An app-open ad that arrives after
  // the switch is therefore not shown at once; see OnAppOpenLoaded.
  Manager().StartLoadingNextScene();
  Network().key = Manager().maxSdkKey;
  Network().Initialize();
}

void MaxAdsProvider::OnSdkInitialized() {
  Tell("MAX SDK Initialized");
  InitializeInterstitialAd();
  InitializeBannerAd();
  InitializeAppOpenAd();
  InitializeRewardedAd();
  if (Manager().enableApplovinTestAds) Network().ShowDebugger();
}

// Counts the failure in the caller's counter and schedules the method named by `load`. The names
// are plain strings, so renaming a method means changing them too.
void MaxAdsProvider::RetryLater(int& attempt, const char* load, const TextAction& failed,
                                const char* text) {
  ++attempt;
  // The wait doubles from 2 seconds at the first failure to 64 at the sixth, and stays there. A
  // successful load sets the counter back to 0.
  CallLater(load, float(1 << std::min(kLongestDelayPower, attempt)));
  CallLater("ChangeAppOpenStatusToShow", kGateDelay);
  failed(text);
}

void MaxAdsProvider::LogRevenue(const char* what, const AdInfo& info) const {
  Tell(std::string(what) + " revenue paid");
  std::ostringstream text;
  text << "Interstitial Data : Revenue: " << info.revenue
       << " \nCountryCode: " << Network().CountryCode() << " \nNetwork Name: " << info.networkName
       << " \n adUnitIdentifier: " << info.adUnitIdentifier << " \nPlacement:" << info.placement;
  Tell(text.str());
}

// ---- interstitials

void MaxAdsProvider::InitializeInterstitialAd() {
  if (!CheckInterstitialToShow()) return;
  auto& events = Network().interstitial;
  events.loaded.Add(this, [this] {
    Tell("Interstitial loaded");
    _interstitialRetryAttempt = 0;
  });
  events.loadFailed.Add(this, [this](const std::string& code) {
    Tell("Interstitial failed to load with error code: " + code);
    // The action is the one stored by the latest show, so a failed background load is reported to
    // that caller.
    RetryLater(_interstitialRetryAttempt, "LoadInterstitialAD", _onFailedInterstitialAdCallBack,
               "Interstitial Ad Failed!");
  });
  events.displayFailed.Add(this, [this](const std::string& code) {
    Tell("Interstitial failed to display with error code: " + code);
    LoadInterstitialAD();
  });
  events.hidden.Add(this, [this] {
    Tell("Interstitial dismissed");
    CallLater("ChangeAppOpenStatusToShow", kGateDelay);
    // The next ad is requested before the caller's action runs, so loading does not depend on what
    // that action does.
    LoadInterstitialAD();
    _onCompleteInterstitialAdCallBack("Interstitial Shown");
  });
  events.revenuePaid.Add(this, [this](const AdInfo& info) { LogRevenue("Interstitial", info); });
  LoadInterstitialAD();
}

void MaxAdsProvider::LoadInterstitialAD() {
  if (CheckInterstitialToShow()) Network().interstitial.Load(Manager().interstitialAdUnitId);
}

bool MaxAdsProvider::CheckInterstitialIsAvailable() {
  return CheckInterstitialToShow() &&
         Network().interstitial.IsReady(Manager().interstitialAdUnitId);
}

bool MaxAdsProvider::ShowInterstitialAd(TextAction onComplete, TextAction onSkipped,
                                        TextAction onFailed) {
  if (!CheckInterstitialToShow()) return false;
  if (!CheckInterstitialIsAvailable()) {
    Tell("Interstitial Not ready Yet!");
    return false;
  }
  // Stored before Show, because the event handlers read these members. A refused request returns
  // earlier and leaves the previous actions in place.
  _onCompleteInterstitialAdCallBack = onComplete;
  _onSkippedInterstitialAdCallBack = onSkipped;
  _onFailedInterstitialAdCallBack = onFailed;
  CloseGate();
  Network().interstitial.Show(Manager().interstitialAdUnitId);
  return true;
}

// ---- rewarded ads

void MaxAdsProvider::InitializeRewardedAd() {
  if (!CheckRewardToShow()) return;
  auto& events = Network().rewarded;
  events.loaded.Add(this, [this] {
    Tell("Rewarded ad loaded");
    _rewardedRetryAttempt = 0;
  });
  events.loadFailed.Add(this, [this](const std::string& code) {
    Tell("Rewarded ad failed to load with error code: " + code);
    RetryLater(_rewardedRetryAttempt, "LoadRewardedAD", _onFailedRewardedAdCallBack,
               "Rewarded Ad Failed to load!");
  });
  events.displayFailed.Add(this, [this](const std::string& code) {
    Tell("Rewarded ad failed to display with error code: " + code);
    LoadRewardedAD();
  });
  events.displayed.Add(this, [] { Tell("Rewarded ad displayed"); });
  events.clicked.Add(this, [] { Tell("Rewarded ad clicked"); });
  // Only this event runs the caller's complete action. The hidden event just loads the next ad, so
  // closing the ad pays nothing by itself.
  events.rewardReceived.Add(this, [this] {
    Tell("Rewarded ad received reward");
    CallLater("ChangeAppOpenStatusToShow", kGateDelay);
    _onCompleteRewardedAdCallBack("Reward Received.");
  });
  events.hidden.Add(this, [this] {
    Tell("Rewarded ad dismissed");
    LoadRewardedAD();
  });
  events.revenuePaid.Add(this, [this](const AdInfo& info) { LogRevenue("Rewarded ad", info); });
  LoadRewardedAD();
}

void MaxAdsProvider::LoadRewardedAD() {
  if (CheckRewardToShow()) Network().rewarded.Load(Manager().rewardedAdUnitId);
}

bool MaxAdsProvider::CheckRewardIsAvailable() {
  return CheckRewardToShow() && Network().rewarded.IsReady(Manager().rewardedAdUnitId);
}

bool MaxAdsProvider::ShowRewardedAd(TextAction onComplete, TextAction onSkipped,
                                    TextAction onFailed) {
  if (!CheckRewardToShow()) return false;
  if (!CheckRewardIsAvailable()) {
    Tell("Reward not ready yet!");
    return false;
  }
  _onCompleteRewardedAdCallBack = onComplete;
  _onSkippedRewardedAdCallBack = onSkipped;
  _onFailedRewardedAdCallBack = onFailed;
  CloseGate();
  Network().rewarded.Show(Manager().rewardedAdUnitId);
  return true;
}

// ---- banner

void MaxAdsProvider::InitializeBannerAd() {
  if (!CheckBannerToShow()) return;
  auto& events = Network().banner;
  events.loaded.Add(this, [this] {
    // Availability of the banner is answered from this flag, where the other formats ask the
    // network. No retry is scheduled when a load fails.
    _isBannerLoaded = true;
    Tell("Banner ad loaded");
  });
  events.loadFailed.Add(this, [this](const std::string& code) {
    _isBannerLoaded = false;
    Tell("Banner ad failed to load with error code: " + code);
  });
  events.clicked.Add(this, [] { Tell("Banner ad clicked"); });
  events.revenuePaid.Add(this, [this](const AdInfo& info) { LogRevenue("Banner ad", info); });
  // In the other modes nothing is created here, and LoadBannerAD has to be called from elsewhere.
  if (LoadsBannerItself()) LoadBannerAD();
}

void MaxAdsProvider::LoadBannerAD() {
  if (!CheckBannerToShow()) return;
  const AdsManager& manager = Manager();
  const std::string& unit = manager.bannerAdUnitId;
  // Stays centered for any placement other than Top or Bottom.
  AdPlace place = AdPlace::Centered;
  if (manager.bannerPlacement == AdsManager::BannerPlacement::Top) place = AdPlace::TopCenter;
  if (manager.bannerPlacement == AdsManager::BannerPlacement::Bottom) place = AdPlace::BottomCenter;
  Network().banner.Create(unit, place);
  Network().banner.SetBackground(unit, kBannerBackground);
  // The value is text, not a bool, and every type except Banner asks for the adaptive size.
  Network().banner.SetExtra(
      unit, "adaptive_banner",
      manager.bannerType == AdsManager::BannerType::Banner ? "false" : "true");
  // Loading also shows the banner, and in the on-request mode it thereby counts as requested.
  ShowHideBanner();
}

bool MaxAdsProvider::ShowBannerAd(TextAction, TextAction, TextAction) {
  if (!CheckBannerToShow()) return false;
  // Remembers that the player should be seeing a banner, so that it can return after an app-open
  // ad.
  if (ShowsBannerOnRequest()) _checkBannerStateForManual = true;
  Network().banner.Show(Manager().bannerAdUnitId);
  return true;
}

// Shows only; it does not toggle.
void MaxAdsProvider::ShowHideBanner() { ShowBannerAd({}, {}, {}); }

void MaxAdsProvider::HideBanner() {
  if (!CheckBannerToShow()) return;
  // Forgets the request, so the end of an app-open ad does not bring back a banner that was hidden
  // on purpose.
  if (ShowsBannerOnRequest()) _checkBannerStateForManual = false;
  Network().banner.Hide(Manager().bannerAdUnitId);
}

void MaxAdsProvider::DestroyBanner() {
  if (CheckBannerToShow()) Network().banner.Destroy(Manager().bannerAdUnitId);
}

bool MaxAdsProvider::CheckBannerIsAvailable() { return CheckBannerToShow() && _isBannerLoaded; }

// ---- app-open ads

void MaxAdsProvider::InitializeAppOpenAd() {
  if (!CheckAppOpenToShow()) return;
  // Both handlers are in place before the first load, whose result decides about the ad at start.
  Network().appOpen.hidden.Add(this, &MaxAdsProvider::OnAppOpenHidden);
  Network().appOpen.loaded.Add(this, &MaxAdsProvider::OnAppOpenLoaded);
  LoadAppOpenAD();
}

void MaxAdsProvider::LoadAppOpenAD() {
  if (CheckAppOpenToShow()) Network().appOpen.Load(Manager().appOpenAdUnitId);
}

void MaxAdsProvider::OnAppOpenLoaded() {
  // Only the first ad of a cold start is shown on arrival, and only while the first scene still
  // stands. The flag is cleared first, so the ad loaded after it waits for OnForeground.
  if (_appOpenCheckForColdStart && !Manager().isSceneSwitchedForAppOpen) {
    _appOpenCheckForColdStart = false;
    ShowAppOpenIfReady();
  } else {
    EndColdStart(/*run=*/false);
  }
}

// Does not check the gate itself; OnForeground does that, while the cold start passes it by. When
// no ad is ready it requests one and shows nothing now.
void MaxAdsProvider::ShowAppOpenIfReady() {
  if (!CheckAppOpenToShow()) return;
  if (!Network().appOpen.IsReady(Manager().appOpenAdUnitId)) {
    LoadAppOpenAD();
    return;
  }
  CloseGate();
  Network().appOpen.Show(Manager().appOpenAdUnitId);
  _bannerIsHiddenForAppOpen = true;
  // Calls the network directly because HideBanner would clear _checkBannerStateForManual, and a
  // requested banner would then not come back.
  Network().banner.Hide(Manager().bannerAdUnitId);
}

void MaxAdsProvider::OnAppOpenHidden() {
  CallLater("ChangeAppOpenStatusToShow", kGateDelay);
  // Requests the next ad now, so that one can be ready when the game next returns to the
  // foreground.
  LoadAppOpenAD();
  Log("OnDismiss App Open Ad...");
  EndColdStart(/*run=*/true);
}

void MaxAdsProvider::OnForeground() {
  if (CheckAppOpenToShow() && Manager().isReadyToShowAppOpen) ShowAppOpenIfReady();
}

// Reached through CallLater by its name, after any full-screen format, so it must also work when
// no banner was hidden.
void MaxAdsProvider::ChangeAppOpenStatusToShow() {
  Manager().isReadyToShowAppOpen = true;
  // Reads and clears the mark in one step, so one app-open ad restores the banner at most once.
  if (!std::exchange(_bannerIsHiddenForAppOpen, false)) return;
  // In the on-request mode the banner returns only if it was last shown and not hidden: a show
  // followed by HideBanner leaves it hidden.
  if (LoadsBannerItself() || (ShowsBannerOnRequest() && _checkBannerStateForManual))
    ShowHideBanner();
}
