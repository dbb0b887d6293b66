/*
 * Ties one rectangle ad to the time this component is enabled, keeping the unit it was created
 * under so that disabling destroys the same one.
 */
#include "services/mrec_banner.h"

#include "engine/base/log.h"
#include "services/ads_manager.h"

void MRecBanner::OnEnable() {
  // Subscribes before creating, so a load reported at once is not missed.
  AdNetworkB::Live().rectangle.loaded.Add(this, &MRecBanner::OnMRecAdLoadedEvent);
  LoadBanner(rectBannerPosition);
}

void MRecBanner::LoadBanner(RectBannerPosition position) {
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
