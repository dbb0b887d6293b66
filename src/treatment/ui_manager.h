#pragma once
// What a step offers besides its treatment: a button that skips it, Next, a reward for a video.
// Only what is offered is seen. It comes with common/play.
//
// Scripts have words for it: OfferSkip, OfferReward, PressNext (step.h).
#include "services/sole_instance.h"
#include "shell/video_offer.h"

enum class SkipFor { Free, Ad };  // an ad must be ready, and is shown
template <>
inline const EnumNames<SkipFor> namesOf<SkipFor> = {{"Free", SkipFor::Free}, {"Ad", SkipFor::Ad}};

class UiManager : public Sole<UiManager> {
 public:
  Ref<Object> skipButton, skipBadge;                // the badge says that an ad comes with it
  Ref<Object> nextButton, nextHand, rewardADPanel;  // the hand comes when only Next leads on
  static void Describe(auto& d) {
    d.Field("skipButton", &UiManager::skipButton);
    d.Field("skipBadge", &UiManager::skipBadge);
    d.Field("nextButton", &UiManager::nextButton);
    d.Field("nextHand", &UiManager::nextHand);
    d.Field("rewardADPanel", &UiManager::rewardADPanel);
    d.Operation("OnSkipPressed", &UiManager::OnSkipPressed);
    d.Operation("OnNextPressed", &UiManager::OnNextPressed);
    d.Operation("ShowRewardAD", &UiManager::ShowRewardAD);
    d.Operation("OnSkipButtonPressed", &UiManager::OnSkipButtonPressed);
  }

  // One of each kind at a time. It goes with the step that made it.
  void OfferSkip(SkipFor what, Action skip);
  // The panel offers that for a video. `reward` follows it; `declined` when the player closes it.
  void OfferReward(const Gift& gift, Action reward, Action declined = {});
  void WithdrawOffers(const Component& step);
  Routine PressNext();  // until the player does; the button goes with it

  // ---- buttons
  void OnSkipPressed();
  void OnNextPressed() { isNextPressed = true; }
  void ShowRewardAD();
  void OnSkipButtonPressed();  // of the reward panel
  void OnFrame() override;

 private:
  void OnRewardUser();
  bool isNextPressed = false;
  float hesitates = 0;  // seconds, before Next
  SkipFor skipFor = SkipFor::Free;
  Action skip, reward, declined;
};
