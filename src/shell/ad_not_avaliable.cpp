/*
 * Shows one of two notices at a time and runs the offer of a reward for a video. Offer opens the
 * panel and stores two callbacks with the world; the panel's buttons then run the reward after the
 * video, or drop it and run the refusal.
 */
#include "shell/ad_not_avaliable.h"

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "services/sole_instance.h"
#include "shell/watch_ad.h"

namespace {
struct Callbacks {
  Action watched, closed;
};
}  // namespace

Action& AdNotAvaliable::WatchAdCallBack() { return World::Live().Its<Callbacks>().watched; }
Action& AdNotAvaliable::WatchAdCloseCallBack() { return World::Live().Its<Callbacks>().closed; }

void AdNotAvaliable::OnCreate() { ClaimOrRemoveObject(instance, *this); }

void AdNotAvaliable::OpenAdNotAvailablePanel() { Notify(watchAdNotAvailable); }
void AdNotAvaliable::OpenNotEnoughCoinsPanel() { Notify(notEnoughCoin); }

// Also one that is up already pops up anew, for a player who presses again and again.
void AdNotAvaliable::Notify(const Ref<Object>& notice) {
  for (const Ref<Object>& other : {watchAdNotAvailable, notEnoughCoin}) {
    if (other) other->SetActive(false);
  }
  notice->SetActive(true);
}

void AdNotAvaliable::Offer(const Gift& gift, Action reward, Action declined) {
  VideoOffer::Show(*warningPanel, gift);
  WatchAdCallBack() = std::move(reward);
  WatchAdCloseCallBack() = std::move(declined);
}

void AdNotAvaliable::ShowWatchVideoAd() {
  WatchAd::ShowAd({this, [this] {
                     warningPanel->SetActive(false);
                     // The callback is looked up when the video is over, not when it starts, so a
                     // new offer or a close in between decides what runs.
                     Guarded("AdNotAvaliable", WatchAdCallBack());
                   }});
}

void AdNotAvaliable::CloseWatchVideoAd() {
  WatchAdCallBack() = {};
  if (warningPanel) warningPanel->SetActive(false);  // first: what follows may fail or offer again
  WatchAdCloseCallBack()();
}
