#pragma once
// A medium rectangle of the second ad network, there exactly while this object is on.
#include "engine/component.h"
#include "simulated/ad_network_b.h"

class MRecBanner : public Component {
 public:
  enum class RectBannerPosition {
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    CenterLeft,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight
  };
  RectBannerPosition rectBannerPosition = RectBannerPosition::TopCenter;
  static void Describe(auto& d);

  void LoadBanner(AdPlace position);
  void OnMRecAdLoadedEvent(const std::string& adUnit, const AdInfo& info);
  void OnEnable() override;
  void OnDisable() override;

 private:
  std::string unit;                  // the one that is shown
};

#define RECTANGLE_NAME(NAME) {#NAME, MRecBanner::RectBannerPosition::NAME}
template <>
inline const EnumNames<MRecBanner::RectBannerPosition> namesOf<MRecBanner::RectBannerPosition> = {
    RECTANGLE_NAME(TopLeft), RECTANGLE_NAME(TopCenter), RECTANGLE_NAME(TopRight),
    RECTANGLE_NAME(Centered), RECTANGLE_NAME(CenterLeft), RECTANGLE_NAME(CenterRight),
    RECTANGLE_NAME(BottomLeft), RECTANGLE_NAME(BottomCenter), RECTANGLE_NAME(BottomRight)};
#undef RECTANGLE_NAME

void MRecBanner::Describe(auto& d) {
  d.Field("rectBannerPosition", &MRecBanner::rectBannerPosition);
}
