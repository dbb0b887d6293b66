#include "services/mrec_banner.h"

#include <stdexcept>

#include "engine/log.h"
#include "services/ads_manager.h"

void MRecBanner::OnEnable() {
  AdNetworkB::Live().rectangle.loaded.Add(this, &MRecBanner::OnMRecAdLoadedEvent);
  const int position = int(rectBannerPosition);
  if (position < 0 || position > int(AdPlace::BottomRight)) {
    throw std::out_of_range("no such place for a medium rectangle: " + std::to_string(position));
  }
  LoadBanner(AdPlace(position));   // both lists of places have the same order
}

void MRecBanner::LoadBanner(AdPlace position) {
  unit = AdsManager::Instance->mRecAdUnitId;
  AdNetworkB::Live().rectangle.Create(unit, position);
  AdNetworkB::Live().rectangle.Show(unit);
}

void MRecBanner::OnMRecAdLoadedEvent(const std::string&, const AdInfo&) {
  Log("MRec Banner Loaded...");
}

void MRecBanner::OnDisable() {
  AdNetworkB::Live().rectangle.Destroy(unit);
  AdNetworkB::Live().rectangle.loaded.Remove(*this);
}
