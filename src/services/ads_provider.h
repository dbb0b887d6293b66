#pragma once
// What the ads manager knows of one ad network. A provider is a component on the manager's object.
#include <string>

#include "engine/world/component.h"

using TextAction = Callback<std::string>;

class IAdsProvider : public Component {
 public:
  virtual void Initialize() = 0;

  // True when shown.
  virtual bool ShowBannerAd(TextAction onComplete, TextAction onSkipped, TextAction onFailed) = 0;
  virtual bool ShowInterstitialAd(TextAction onComplete, TextAction onSkipped,
                                  TextAction onFailed) = 0;
  virtual bool ShowRewardedAd(TextAction onComplete, TextAction onSkipped, TextAction onFailed) = 0;

  virtual void LoadBannerAD() = 0;
  virtual void LoadInterstitialAD() = 0;
  virtual void LoadRewardedAD() = 0;
  virtual void LoadAppOpenAD() = 0;

  virtual bool CheckRewardIsAvailable() = 0;
  virtual bool CheckInterstitialIsAvailable() = 0;
  virtual bool CheckBannerIsAvailable() = 0;  // a banner is loaded

  virtual void HideBanner() = 0;
  virtual void ShowHideBanner() = 0;  // again, without loading
  virtual void DestroyBanner() = 0;
};
