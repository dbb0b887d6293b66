/*
 * Forwards the banner and interstitial calls of the ad-provider interface to the one
 * CrossPromotionManager and hands its answers back. It holds no state of its own, and rewarded ads
 * are answered with false. The manager's OnCreate must have set Instance before a forwarding call,
 * because Promotion() dereferences it.
 */
#pragma once
// Offers the cross-promotion like an ad network. The manager does not add it by itself.
#include "engine/base/log.h"
#include "services/cross_promotion_manager.h"

class CrossPromotionAdsProvider : public IAdsProvider {
 public:
  void Initialize() override { Promotion().Initialize(); }
  bool ShowBannerAd(TextAction, TextAction, TextAction) override {
    return Promotion().ShowCrossPromotionBannerAD();
  }
  bool ShowInterstitialAd(TextAction onComplete, TextAction onSkipped,
                          TextAction onFailed) override {
    return Promotion().ShowCrossPromotionInterstitialAD(onComplete, onSkipped, onFailed);
  }
  bool ShowRewardedAd(TextAction, TextAction, TextAction) override {
    Log("This is the log from cross promotion reward call.");
    return false;
  }
  // The manager loads the pictures itself, so this can only show one that is already there; before
  // the list is ready it has no effect.
  void LoadBannerAD() override { Promotion().ShowCrossPromotionBannerAD(); }
  void LoadInterstitialAD() override {}
  void LoadRewardedAD() override {}
  void LoadAppOpenAD() override {}
  bool CheckRewardIsAvailable() override { return false; }
  bool CheckInterstitialIsAvailable() override {
    return Promotion().IsCrossPromotionInterstitialIsLoaded();
  }
  bool CheckBannerIsAvailable() override { return Promotion().IsCrossPromotionBannerIsLoaded(); }
  void HideBanner() override { Promotion().HideCrossPromotionBanner(); }
  void ShowHideBanner() override { Promotion().ShowCrossPromotionBannerAD(); }
  // Nothing is freed: the pictures stay loaded, and the banner can be shown again.
  void DestroyBanner() override { Promotion().HideCrossPromotionBanner(); }

 private:
  static CrossPromotionManager& Promotion() { return *CrossPromotionManager::Instance; }
};
