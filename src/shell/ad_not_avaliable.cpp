#include "shell/ad_not_avaliable.h"

#include "engine/log.h"
#include "engine/world.h"
#include "services/sole_instance.h"
#include "shell/watch_ad.h"

namespace {
constexpr float kNoticeSeconds = 1;

struct Callbacks {
  Action watched, closed;
};
}  // namespace

Action& AdNotAvaliable::WatchAdCallBack() { return World::Live().Its<Callbacks>().watched; }
Action& AdNotAvaliable::WatchAdCloseCallBack() { return World::Live().Its<Callbacks>().closed; }

void AdNotAvaliable::OnCreate() { ClaimOrRemoveObject(instance, *this); }

void AdNotAvaliable::OpenAdNotAvailablePanel() { Notify(watchAdNotAvailable); }
void AdNotAvaliable::OpenNotEnoughCoinsPanel() { Notify(notEnoughCoin); }

// A player who presses again and again sees the notice for a second after the last press.
void AdNotAvaliable::Notify(const Ref<Object>& notice) {
  HideNotices();
  notice->SetActive(true);
  CancelCalls("HideNotices");
  CallLater("HideNotices", kNoticeSeconds);
}

void AdNotAvaliable::HideNotices() {
  for (const Ref<Object>& notice : {watchAdNotAvailable, notEnoughCoin}) {
    if (notice) notice->SetActive(false);
  }
}

void AdNotAvaliable::Offer(Action reward) {
  warningPanel->SetActive(true);
  WatchAdCallBack() = std::move(reward);
}

void AdNotAvaliable::Offer(Action reward, Action declined) {
  Offer(std::move(reward));
  WatchAdCloseCallBack() = std::move(declined);
}

void AdNotAvaliable::ShowWatchVideoAd() {
  WatchAd::ShowAd({this, [this] {
    warningPanel->SetActive(false);
    Guarded("AdNotAvaliable", WatchAdCallBack());
  }});
}

void AdNotAvaliable::CloseWatchVideoAd() {
  WatchAdCallBack() = {};
  WatchAdCloseCallBack()();
  if (warningPanel) warningPanel->SetActive(false);
}

Routine disableNoRewardPanel::HideSoon() {
  co_await Seconds(kNoticeSeconds);
  Owner().SetActive(false);
}
