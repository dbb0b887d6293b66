/*
 * Asks for consent, starts the ad network, and then loads, shows and replaces interstitial,
 * rewarded, app-open and banner ads. Each full-screen kind holds one ad and an index into its list
 * of identifiers; when a load fails, TryNextTier() goes on to the next one. `isReadyToShowAppOpen`
 * is the gate for app-open ads: the show methods call CloseGate() first, and EnableAppOpenCheck()
 * opens it again some time after the ad, and refills the other kinds where all placements are in
 * use.
 */
#include "services/admob_ads_provider.h"

#include "engine/base/log.h"
#include "simulated/phone.h"

namespace {
constexpr float kConsentRetryDelay = 3;
// Seconds until EnableAppOpenCheck() runs: 1 after an interstitial or app-open ad closes, 2 after
// a reward was earned.
constexpr float kGateDelayAfterClose = 1, kGateDelayAfterReward = 2;

// What every kind of ad only logs. `closed` is left to the caller.
void LogEvents(AdEvents& events, const std::string& what) {
  events.paid = [what](int64_t value, const std::string& currency) {
    Log(what + " paid " + std::to_string(value) + " " + currency + ".");
  };
  events.impression = [what] { Log(what + " recorded an impression."); };
  events.clicked = [what] { Log(what + " was clicked."); };
  events.opened = [what] { Log(what + " full screen content opened."); };
  // Interstitial and app-open ads put their own handler in its place; rewarded ads and banners
  // keep this one.
  events.closed = [what] { Log(what + " full screen content closed."); };
}
}  // namespace

// ---- start

void AdMobAdsProvider::OnCreate() {
  Phone::Live().onForeground.Add(this, &AdMobAdsProvider::OnForeground);
}

void AdMobAdsProvider::Initialize() {
  if (Manager().enableAdmobTestAds) Log("<color=red> Test Ads Enabled for Admob</color>");
  AdNetworkA::Live().UpdateConsentInfo(/*underAge=*/false,
                                       {this, &AdMobAdsProvider::OnConsentInfoUpdated});
}

void AdMobAdsProvider::OnConsentInfoUpdated(AdNetworkA::Fault fault) {
  if (fault) {
    LogError("Error from OnConsentInfoUpdated Method start : " + *fault);
    CallLater("InitializeAds", kConsentRetryDelay);
    return;
  }
  AdNetworkA::Live().ShowConsentFormIfRequired(
      {this, [this](const AdNetworkA::Fault& formFault) {
         if (formFault) {
           LogError("Error From Load and Show Form Method: " + *formFault);
           CallLater("InitializeAds", kConsentRetryDelay);
         } else if (AdNetworkA::Live().mayRequestAds) {
           // Reached only when the form ended without a fault and the network allows requests.
           InitializeAds();
         }
       }});
}

void AdMobAdsProvider::InitializeAds() {
  if (_isInitialized) return;
  // The next scene starts to load before the network has answered, so it doesn't depend on whether
  // that succeeds.
  Manager().StartLoadingNextScene();
  Log("Google Mobile Ads Initializing.");
  AdNetworkA::Live().Initialize({this, &AdMobAdsProvider::OnInitialized});
}

void AdMobAdsProvider::OnInitialized(bool hasStatus) {
  if (!hasStatus) {
    LogError("Google Mobile Ads initialization failed.");
    return;
  }
  // Set only on success; until then LoadAdsPlacements() does nothing.
  _isInitialized = true;
  Log("Google Mobile Ads initialization complete.");
  // No case loads a banner: LoadAdsPlacements() and ShowBannerAd() do that.
  switch (Manager().admobAdPlacement) {
    case AdsManager::AdmobAdPlacements::AppOpenPlacement:
      LoadAppOpenAD();
      break;
    case AdsManager::AdmobAdPlacements::RewardedPlacement:
      LoadRewardedAD();
      break;
    case AdsManager::AdmobAdPlacements::AllPlacements:
      LoadRewardedAD();
      LoadInterstitialAD();
      LoadAppOpenAD();
      break;
    case AdsManager::AdmobAdPlacements::None:
      break;
  }
}

void AdMobAdsProvider::LoadAdsPlacements() {
  if (_isInitialized &&
      Manager().admobAdPlacement == AdsManager::AdmobAdPlacements::AllPlacements &&
      Manager().bannerInitState != AdsManager::BannerInitState::Disable) {
    LoadBannerAD();
  }
}

// ---- identifiers in their order

void AdMobAdsProvider::Load(AdNetworkA::Format& format, const std::vector<std::string>& identifiers,
                            int tier, AdNetworkA::Format::Loaded loaded) {
  // Test ads use one identifier for every tier. Otherwise `tier` must lie within the list, as at()
  // throws beyond it; the callers turn an empty list away first.
  const bool test = Manager().enableAdmobTestAds;
  format.Load(test ? format.testIdentifier : identifiers.at(tier), CreateAdRequest(),
              std::move(loaded));
}

// `tier` refers to the index member of the ad's kind, so the step taken here lasts until the next
// load. `load` is the method that asks again with it.
void AdMobAdsProvider::TryNextTier(const std::vector<std::string>& identifiers, int& tier,
                                   const AdNetworkA::Fault& fault, const char* failure,
                                   const char* unexpected, void (AdMobAdsProvider::*load)()) {
  // A fault without text means that the ad was missing and no reason came with it.
  LogError(fault ? failure + *fault : unexpected);
  // With three identifiers, failures at 0 and 1 lead to loads at 1 and 2. A failure at 2 sets the
  // index to 0 and loads nothing, so the chain ends and the next request begins at the front.
  if (++tier < int(identifiers.size())) (this->*load)();
  else tier = 0;
}

// ---- interstitials

void AdMobAdsProvider::LoadInterstitialAD() {
  if (!CheckInterstitialToShow()) return;
  // An ad that can still be shown is kept, so this may be called at any time without wasting one.
  if (_interstitialAd && _interstitialAd->CanShow()) {
    Log("Interstitial Ad already loaded and ready to show...");
    return;
  }
  // The member is emptied before the ad is destroyed, so it doesn't point to a destroyed ad while
  // the new one loads.
  if (_interstitialAd) std::exchange(_interstitialAd, nullptr)->Destroy();
  Log("Loading interstitial ad.");
  if (Manager().admobInterstitialID.empty()) {
    Log("Interstitial ID is empty...");
    return;
  }
  Load(AdNetworkA::Live().interstitial, Manager().admobInterstitialID, _interstitialTierIndex,
       {this, &AdMobAdsProvider::OnInterstitialLoaded});
}

void AdMobAdsProvider::OnInterstitialLoaded(Ad ad, AdNetworkA::Fault fault) {
  if (!ad || fault) {
    TryNextTier(Manager().admobInterstitialID, _interstitialTierIndex, fault,
                "Interstitial ad failed to load an ad with error : ",
                "Unexpected error: Interstitial load event fired with null ad and null error.",
                &AdMobAdsProvider::LoadInterstitialAD);
    return;
  }
  Log("Interstitial ad loaded with response : " + ad->ResponseInfo());
  // The index stays where it is: the next load begins with the identifier that has just worked.
  _interstitialAd = ad;
  RegisterInterstitialEventHandlers(*ad);
}

bool AdMobAdsProvider::CheckInterstitialIsAvailable() {
  return CheckInterstitialToShow() && _interstitialAd && _interstitialAd->CanShow();
}

// True means that the ad was told to show. On false no callback was stored and none will run, so
// the caller has to go on by itself.
bool AdMobAdsProvider::ShowInterstitialAd(TextAction onComplete, TextAction onSkipped,
                                          TextAction onFailed) {
  if (!CheckInterstitialToShow()) return false;
  if (!CheckInterstitialIsAvailable()) {
    // Too late for this request, but an ad may be there for the next one.
    LoadInterstitialAD();
    return false;
  }
  // Kept in members, because the ad's handlers were registered when it was loaded, before these
  // callbacks were known.
  _onCompleteInterstitialAdCallBack = onComplete;
  _onSkippedInterstitialAdCallBack = onSkipped;
  _onFailedInterstitialAdCallBack = onFailed;
  CloseGate();
  Log("Showing Interstitial AD");
  _interstitialAd->Show();
  return true;
}

void AdMobAdsProvider::RegisterInterstitialEventHandlers(AdNetworkA::Ad& ad) {
  LogEvents(ad.events, "Interstitial ad");
  // The callbacks go before one runs: it may show the next ad.
  const auto finish = [this](TextAction& wanted, const std::string& text) {
    // A copy is needed: `wanted` is one of the three members that are emptied next.
    const TextAction callback = wanted;
    _onCompleteInterstitialAdCallBack = _onSkippedInterstitialAdCallBack =
        _onFailedInterstitialAdCallBack = {};
    Guarded("interstitial callback", [&] { callback(text); });
  };
  // Replaces the handler from LogEvents(), so it writes the log line itself. The gate's delay is
  // started before the callback runs.
  ad.events.closed = {this, [this, finish] {
                        Log("Interstitial ad full screen content closed.");
                        CallLater("EnableAppOpenCheck", kGateDelayAfterClose);
                        finish(_onCompleteInterstitialAdCallBack, "Interstitial Shown");
                      }};
  ad.failedToOpen = {
      this, [this, finish](const std::string& fault) {
        LogError("Interstitial ad failed to open full screen content with error : " + fault);
        finish(_onFailedInterstitialAdCallBack, "Interstitial Failed To Show");
      }};
}

// ---- rewarded ads

void AdMobAdsProvider::LoadRewardedAD() {
  if (!CheckRewardToShow()) return;
  // As with interstitials, a ready ad is kept and a used one is destroyed before the next is
  // requested.
  if (_rewardedAd && _rewardedAd->CanShow()) {
    Log("Rewarded Ad already loaded and ready to show...");
    return;
  }
  if (_rewardedAd) {
    Log("Destroying rewarded ad.");
    std::exchange(_rewardedAd, nullptr)->Destroy();
  }
  Log("Loading rewarded ad.");
  if (Manager().admobRewardedID.empty()) {
    Log("Rewarded ID is empty...");
    return;
  }
  Load(AdNetworkA::Live().rewarded, Manager().admobRewardedID, _rewardTierIndex,
       {this, &AdMobAdsProvider::OnRewardedLoaded});
}

void AdMobAdsProvider::OnRewardedLoaded(Ad ad, AdNetworkA::Fault fault) {
  if (!ad || fault) {
    TryNextTier(Manager().admobRewardedID, _rewardTierIndex, fault,
                "Rewarded ad failed to load an ad with error : ",
                "Unexpected error: Rewarded load event fired with null ad and null error.",
                &AdMobAdsProvider::LoadRewardedAD);
    return;
  }
  Log("Rewarded ad loaded with response : " + ad->ResponseInfo());
  _rewardedAd = ad;
  RegisterRewardedADEventHandlers(*ad);
}

bool AdMobAdsProvider::CheckRewardIsAvailable() {
  return CheckRewardToShow() && _rewardedAd && _rewardedAd->CanShow();
}

// Only the first callback is used. As with interstitials, false means that nothing was shown and
// nothing will be called.
bool AdMobAdsProvider::ShowRewardedAd(TextAction onComplete, TextAction, TextAction) {
  if (!CheckRewardToShow()) return false;
  if (!CheckRewardIsAvailable()) {
    LogError("Rewarded ad is not ready yet.");
    LoadRewardedAD();
    return false;
  }
  CloseGate();
  // Runs when the reward is earned, not when the ad closes. The closure carries the caller's
  // callback, so no member has to hold it.
  _rewardedAd->Show({this, [this, onComplete] {
                       CallLater("EnableAppOpenCheck", kGateDelayAfterReward);
                       onComplete("Rewarded Completed");
                     }});
  return true;
}

void AdMobAdsProvider::RegisterRewardedADEventHandlers(AdNetworkA::Ad& ad) {
  LogEvents(ad.events, "Rewarded ad");
  ad.failedToOpen = [](const std::string& fault) {
    LogError("Rewarded ad failed to open full screen content with error : " + fault);
  };
}

// ---- app-open ads

void AdMobAdsProvider::LoadAppOpenAD() {
  if (!CheckAppOpenToShow()) return;
  // Unlike the other kinds, an ad that is still ready is thrown away here too: each call ends in a
  // new request or in none.
  if (_appOpenAd) std::exchange(_appOpenAd, nullptr)->Destroy();
  Log("Loading app open ad.");
  if (Manager().admobAppOpenID.empty()) {
    Log("App Open ID is empty...");
    return;
  }
  Load(AdNetworkA::Live().appOpen, Manager().admobAppOpenID, _appOpenTierIndex,
       {this, &AdMobAdsProvider::OnAppOpenLoaded});
}

void AdMobAdsProvider::OnAppOpenLoaded(Ad ad, AdNetworkA::Fault fault) {
  const auto& identifiers = Manager().admobAppOpenID;
  if (!ad || fault) {
    TryNextTier(identifiers, _appOpenTierIndex, fault,
                "App open ad failed to load an ad with error : ",
                "Unexpected error: App open ad load event fired with  null ad and null error.",
                &AdMobAdsProvider::LoadAppOpenAD);
    return;
  }
  Log("App open ad loaded with response : " + ad->ResponseInfo());
  _appOpenAd = ad;
  // Moves on after a success as well: with two identifiers the loads take turns, 0, 1, 0; with one
  // the index stays 0.
  if (++_appOpenTierIndex >= int(identifiers.size())) _appOpenTierIndex = 0;
  RegisterAppOpenADEventHandlers(*ad);
  // Only the first ad to arrive is shown at once, and only if the scene wasn't switched meanwhile.
  // Later ones wait for OnForeground().
  if (_showAppOpenOnFirstOpen || Manager().isSceneSwitchedForAppOpen) {
    EndColdStart(/*run=*/false);
  } else {
    // Set before the call: if ShowAppOpenAD() has to load again, the ad that arrives then takes
    // the branch above, and the two methods don't call each other in a circle.
    _showAppOpenOnFirstOpen = true;
    ShowAppOpenAD();
  }
}

void AdMobAdsProvider::ShowAppOpenAD() {
  if (!CheckAppOpenToShow()) return;
  if (Manager().isReadyToShowAppOpen && _appOpenAd && _appOpenAd->CanShow()) {
    CloseGate();
    Log("Showing App Open AD");
    // EnableAppOpenCheck() can bring the banner back after the ad.
    if (_bannerView) _bannerView->Hide();
    _appOpenAd->Show();
  } else {
    // Only loads. The ad that comes of it is for a later return to the program, unless it is the
    // first one.
    LoadAppOpenAD();
    LogError("App open ad is not ready yet.");
  }
}

void AdMobAdsProvider::RegisterAppOpenADEventHandlers(AdNetworkA::Ad& ad) {
  LogEvents(ad.events, "App open ad");
  ad.events.closed = {this, [this] {
                        Log("App open ad full screen content closed.");
                        CallLater("EnableAppOpenCheck", kGateDelayAfterClose);
                        EndColdStart(/*run=*/true);
                        // Replaces the used ad right away, so one can be ready for the next return
                        // to the program.
                        LoadAppOpenAD();
                      }};
  ad.failedToOpen = [](const std::string& fault) {
    LogError("App open ad failed to open full screen content with error : " + fault);
  };
}

void AdMobAdsProvider::OnForeground() {
  // While the gate is closed this doesn't even load, which ShowAppOpenAD() would do for a missing
  // ad.
  if (Manager().isReadyToShowAppOpen) ShowAppOpenAD();
}

// CallLater() gets this method by its name as text, so a rename has to change those strings too.
// The same goes for InitializeAds().
void AdMobAdsProvider::EnableAppOpenCheck() {
  Log("MY LOG: Activating App Open Check");
  Manager().isReadyToShowAppOpen = true;
  if (Manager().admobAdPlacement != AdsManager::AdmobAdPlacements::AllPlacements) return;
  // A banner that is shown on request comes back only if it was asked for and not hidden since.
  if (ShowsBannerOnRequest() && _checkBannerStateForManual) ShowHideBanner();
  // Loads the banner if there is none yet, else shows it. The callbacks may be empty, as
  // ShowBannerAd() doesn't use them.
  if (LoadsBannerItself()) ShowBannerAd({}, {}, {});
  // Both return early while their ad can still be shown, so only a missing or used one is
  // requested.
  LoadRewardedAD();
  LoadInterstitialAD();
}

// ---- banner

void AdMobAdsProvider::LoadBannerAD() {
  if (!CheckBannerToShow()) return;
  // A banner is always built anew, since its identifier, size and place are given when it is made.
  if (_bannerView) _bannerView->Destroy();
  const AdsManager& manager = Manager();
  // Every type but Banner gets the adaptive full width, and every placement but Top goes to the
  // bottom.
  _bannerView = std::make_shared<AdNetworkA::Banner>(
      manager.enableAdmobTestAds ? AdNetworkA::kTestBanner : manager.admobBannerID,
      manager.bannerType == AdsManager::BannerType::Banner
          ? AdNetworkA::BannerSize::Standard
          : AdNetworkA::BannerSize::AdaptiveFullWidth,
      manager.bannerPlacement == AdsManager::BannerPlacement::Top ? AdPlace::TopCenter
                                                                  : AdPlace::BottomCenter);
  // Before Load(), so that its answer finds the handlers in place.
  RegisterBannerEventHandlers(*_bannerView);
  Log("Loading banner ad.");
  _bannerView->Load(CreateAdRequest());
}

void AdMobAdsProvider::RegisterBannerEventHandlers(AdNetworkA::Banner& banner) {
  LogEvents(banner.events, "Banner view");
  banner.loaded = {this, [this] {
                     Log("Banner view loaded an ad with response : " + _bannerView->ResponseInfo());
                     if (ShowsBannerOnRequest()) {
                       Log("Hide Banner on load for manual initialization...");
                       // Loading alone doesn't show such a banner: it appears with a later
                       // ShowBannerAd() or through EnableAppOpenCheck().
                       _bannerView->Hide();
                     }
                     _isBannerLoaded = true;
                   }};
  banner.loadFailed = [](const std::string& fault) {
    LogError("Banner view failed to load an ad with error : " + fault);
  };
}

// True only if a banner was there to show. The first call merely starts the load and returns
// false.
bool AdMobAdsProvider::ShowBannerAd(TextAction, TextAction, TextAction) {
  if (!CheckBannerToShow()) return false;
  // Remembered even when there is no banner yet, so that EnableAppOpenCheck() can show it later.
  if (ShowsBannerOnRequest()) _checkBannerStateForManual = true;
  if (!_bannerView) {
    Log("Banner Ad is not loaded now loading...");
    LoadBannerAD();
    return false;
  }
  Log("Showing banner Ad now ....");
  _bannerView->Show();
  return true;
}

void AdMobAdsProvider::HideBanner() {
  if (!CheckBannerToShow()) return;
  // Otherwise EnableAppOpenCheck() would bring the hidden banner back after the next full-screen
  // ad.
  if (ShowsBannerOnRequest()) _checkBannerStateForManual = false;
  if (_bannerView) _bannerView->Hide();
}

void AdMobAdsProvider::ShowHideBanner() {
  if (CheckBannerToShow() && _bannerView) _bannerView->Show();
}

void AdMobAdsProvider::DestroyBanner() {
  if (!CheckBannerToShow()) return;
  // Hiding keeps this flag, destroying clears it: a new banner has to load before it counts as
  // available.
  _isBannerLoaded = false;
  if (_bannerView) std::exchange(_bannerView, nullptr)->Destroy();
  Log("Banner is destroyed");
}

// Tells whether a banner has loaded, not whether it is seen: a hidden one counts too.
bool AdMobAdsProvider::CheckBannerIsAvailable() { return CheckBannerToShow() && _isBannerLoaded; }
