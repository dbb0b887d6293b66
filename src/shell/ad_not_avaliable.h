#pragma once
// Two short notices, no video and too few coins, and the panel that offers a reward for a video:
//
//   AdNotAvaliable::instance->Offer(twice, {this, &FinalScreen::PayTwice});
#include "engine/world/component.h"
#include "shell/video_offer.h"

class AdNotAvaliable : public Component {
 public:
  static inline Ref<AdNotAvaliable> instance;

  Ref<Object> watchAdNotAvailable, notEnoughCoin;  // the notices, panels that go by themselves
  Ref<Object> warningPanel;                        // the offer
  static void Describe(auto& d) {
    d.Field("watchAdNotAvailable", &AdNotAvaliable::watchAdNotAvailable);
    d.Field("notEnoughCoin", &AdNotAvaliable::notEnoughCoin);
    d.Field("warningPanel", &AdNotAvaliable::warningPanel);
    d.Operation("OpenAdNotAvailablePanel", &AdNotAvaliable::OpenAdNotAvailablePanel);
    d.Operation("OpenNotEnoughCoinsPanel", &AdNotAvaliable::OpenNotEnoughCoinsPanel);
    d.Operation("ShowWatchVideoAd", &AdNotAvaliable::ShowWatchVideoAd);
    d.Operation("CloseWatchVideoAd", &AdNotAvaliable::CloseWatchVideoAd);
  }

  void OpenAdNotAvailablePanel();
  void OpenNotEnoughCoinsPanel();

  // `declined` runs when the player closes the panel.
  void Offer(const Gift& gift, Action reward, Action declined = {});
  // What Offer sets. Both outlive their scene and stay after they ran.
  static Action& WatchAdCallBack();
  static Action& WatchAdCloseCallBack();

  // ---- the offer's buttons
  void ShowWatchVideoAd();
  void CloseWatchVideoAd();

  void OnCreate() override;

 private:
  void Notify(const Ref<Object>& notice);
};
