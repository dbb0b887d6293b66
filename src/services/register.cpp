/*
 * Passes the component types of the services and of the simulated phone to Register, in a few
 * plain groups. A class left out of these lists is not made known here, so a new component needs
 * its header above and its name in one of the calls.
 */
#include "services/register.h"

#include "services/admob_ads_provider.h"
#include "services/admob_mediation_ads_provider.h"
#include "services/analytics_manager.h"
#include "services/consent_manager.h"
#include "services/cross_promotion_ads_provider.h"
#include "services/internet_connectivity.h"
#include "services/max_ads_provider.h"
#include "services/mrec_banner.h"
#include "services/remote_config_manager.h"
#include "services/rewarded_button.h"
#include "simulated/ad_card.h"
#include "simulated/ad_screen.h"
#include "simulated/settings.h"

void RegisterServices() {
  Register<AnalyticsManager, RemoteConfigManager, AdsManager>();
  Register<AdMobAdsProvider, MaxAdsProvider, ConsentManager, InternetConnectivity>();
  Register<SimulatedServices, AdScreen, AdCard>();
  // These stand in no scene yet.
  Register<AdmobMediationAdsProvider, ATTConsent, MRecBanner, RewardedButton>();
  Register<CrossPromotionManager, CrossPromotionAdsProvider>();
}
