/*
 * Answers each operation of the ad provider interface by throwing std::logic_error through one
 * shared helper, so a call fails loudly instead of passing for an ad that is merely not ready.
 */
#pragma once
// A provider that was never written. The manager does not add it.
#include <stdexcept>

#include "services/ads_provider.h"

class AdmobMediationAdsProvider : public IAdsProvider {
 public:
  void Initialize() override { Fail(); }
  bool ShowBannerAd(TextAction, TextAction, TextAction) override { return Fail(); }
  bool ShowInterstitialAd(TextAction, TextAction, TextAction) override { return Fail(); }
  bool ShowRewardedAd(TextAction, TextAction, TextAction) override { return Fail(); }
  void LoadBannerAD() override { Fail(); }
  void LoadInterstitialAD() override { Fail(); }
  void LoadRewardedAD() override { Fail(); }
  void LoadAppOpenAD() override { Fail(); }
  bool CheckRewardIsAvailable() override { return Fail(); }
  bool CheckInterstitialIsAvailable() override { return Fail(); }
  bool CheckBannerIsAvailable() override { return Fail(); }
  void HideBanner() override { Fail(); }
  void ShowHideBanner() override { Fail(); }
  void DestroyBanner() override { Fail(); }

 private:
  // Typed bool so that the bool overrides can write return Fail(). No value ever comes back, as
  // noreturn tells the compiler.
  [[noreturn]] static bool Fail() { throw std::logic_error("not implemented"); }
};
