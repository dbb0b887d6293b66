#pragma once
// The panel that offers something of its scene for a video: the nail step of hand and foot, a new
// nose, or an item that carries the tag "Temporary". Who opens it says what it is for:
//
//   RewardPanelController* offer = RewardPanelController::InScene();
//   offer->noseChangeReward = true;
//   VideoOffer::Show(offer->Owner(), {"A new nose!", picture});
#include "engine/world/component.h"

class RewardPanelController : public Component {
 public:
  static inline Ref<RewardPanelController> Instance;  // the one shown last
  static RewardPanelController* InScene();            // also while it is hidden; or null

  // At most one of them; each is cleared by the reward that follows. With none it is for the item.
  bool secondaryReward = false;      // the nail step of the foot
  bool secondaryRewardHand = false;  // the nail step of the hand
  bool noseChangeReward = false;
  static void Describe(auto& d) {
    d.Operation("OnRewardButtonPressed", &RewardPanelController::OnRewardButtonPressed);
    d.Operation("OnRewardADButtonPressed", &RewardPanelController::OnRewardADButtonPressed);
    d.Operation("OnCrossButtonPressed", &RewardPanelController::OnCrossButtonPressed);
    d.Operation("DelayFootReward", &RewardPanelController::DelayFootReward);
    d.Operation("DelayFaceReward", &RewardPanelController::DelayFaceReward);
    d.Operation("DelayHandReward", &RewardPanelController::DelayHandReward);
    d.Operation("DelayReward", &RewardPanelController::DelayReward);
  }

  void OnRewardButtonPressed();    // by an item's button: the offer is for that item
  void OnRewardADButtonPressed();  // by the panel's own buttons
  void OnCrossButtonPressed();

  // What the nose change does; its component adds itself while it is enabled.
  static Event<>& OnNoseChange();  // the video was watched
  static Event<>& OnCross();       // the panel was closed

  void OnEnable() override { Instance = this; }

 private:
  // The rewards, a moment after the video.
  void DelayFootReward();
  void DelayFaceReward();
  void DelayHandReward();
  void DelayReward();
  void TemporaryRewardUser();

  Ref<Object> buttonPressedGameObject;
};
