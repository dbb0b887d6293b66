/*
 * Offers new lips or a new nose for a video and keeps the answer in the world's StaticScript, so a
 * later run of the script ends at once. The script waits at the button until a reward leads to
 * Give, or the skip offered later leads to PutAway.
 */
#include "scenes/makeover/rewarded_change.h"

#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "shell/watch_ad.h"

namespace {
constexpr float kLeaves = 1, kFlies = 1, kFades = 0.5f;
}

// Gives a reference, so that Give can assign through it.
bool& IsChanged(Feature feature) {
  StaticScript& kept = World::Live().Its<StaticScript>();
  return feature == Feature::Lips ? kept.LipsChanged : kept.NoseChanged;
}

Routine RewardedChange::Script() {
  if (IsChanged(feature)) co_return;
  co_await SlideIn(offer);
  // Not awaited, so skipAfter runs out beside the loop below.
  const Routine skip = OfferSkipLater();
  // Without a video the notice is shown and the button can be pressed again.
  for (;;) {
    co_await Press(getButton);
    VibrateSoftly();
    AdsManager* ads = AdsManager::Instance.Get();
    if (ads && ads->CheckRewardIsAvailable())
      ads->ShowRewardAd({this, [this] { SkipTo([this] { return Give(); }); }});
    else noReward->SetActive(true);
  }
}

Routine RewardedChange::OfferSkipLater() {
  co_await Seconds(skipAfter);
  OfferSkip([this] { return PutAway(); });
}

Routine RewardedChange::PutAway() {
  SlideOut(offer);
  co_await Seconds(kLeaves);
}

Routine RewardedChange::Give() {
  co_await Seconds(WatchAd::kDelay);
  // Ended reads this flag to decide whether old stays, so it is set before the flight.
  IsChanged(feature) = true;
  Scale(*present, 1, kFlies);
  co_await MoveWorld(*present, Flat(old->WorldPosition()), kFlies);
  Fade(*old, 0, kFades);
  co_await Fade(*present, 0, kFades);
  Cheer(old);
  SlideOut(offer);
}

void RewardedChange::Ended() {
  noReward->SetActive(false);
  old->SetActive(!IsChanged(feature));
}
