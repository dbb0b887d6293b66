#pragma once
// A reward for a video:
//
//   WatchAd::ShowAd({this, &Offer::Unlock});
//
// The reward runs 0.1 s after the ad, on the live level: it is lost with it, and the menu gives
// none.
#include "services/ads_provider.h"

class WatchAd {
 public:
  static void ShowAd(TextAction rewardCallBack);
  static void InvokeCallBackWithDelay(TextAction rewardCallBack);

  // ---- shared with the other offers
  static constexpr float kDelay = 0.1f;
  static bool IsAvailable();    // when not, the player is told so for a moment
  static void ReportShowing();  // the live level's events, if there is one
  static void ReportShown();
};
