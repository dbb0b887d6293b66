#pragma once
// A medium rectangle of the second ad network, there exactly while this object is on.
#include "engine/world/component.h"
#include "simulated/ad_network_b.h"

class MRecBanner : public Component {
 public:
  using RectBannerPosition = AdPlace;
  RectBannerPosition rectBannerPosition = RectBannerPosition::TopCenter;
  static void Describe(auto& d) { d.Field("rectBannerPosition", &MRecBanner::rectBannerPosition); }

  void LoadBanner(RectBannerPosition position);
  void OnMRecAdLoadedEvent(const std::string& adUnit, const AdInfo& info);
  void OnEnable() override;
  void OnDisable() override;

 private:
  std::string unit;  // the one that is shown
};
