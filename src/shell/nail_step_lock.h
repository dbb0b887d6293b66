#pragma once
// The lock on the nail cutter's tray, in the hand and foot scenes: pressed, it offers the step for
// a video:
//
//   <object name="lock" picture="controls:lock"><BoxCollider/>
//     <RewardPanelActivationHandASMR hides="/Nails/new, /Nails/paint"
//                                    shows="/Nails/rough, /Nails/long"/>
//   </object>
#include <vector>

#include "engine/touch/contacts.h"
#include "engine/world/component.h"
#include "shell/reward_panel_controller.h"
#include "shell/video_offer.h"

class NailStepLock : public Component {
 public:
  Ref<Object> rewardedVideoPanel;  // the scene's when not given
  Ref<Collider> colliderActivate;  // of the nail cutter, off until the step is open
  std::vector<Ref<Object>> hides;  // by the reward: the nail paint, the skip button
  std::vector<Ref<Object>> shows;  // by the reward: the layers of long nails
  Event<> onOpen;                  // the cutter may be pressed
  Gift gift;                       // what the offer says and shows
  static void Describe(auto& d) {
    d.Field("rewardedVideoPanel", &NailStepLock::rewardedVideoPanel);
    d.Field("colliderActivate", &NailStepLock::colliderActivate);
    d.Field("hides", &NailStepLock::hides);
    d.Field("shows", &NailStepLock::shows);
    d.Field("onOpen", &NailStepLock::onOpen);
    d.Field("gift", &NailStepLock::gift);
    d.Operation("OnReward", &NailStepLock::OnReward);
  }
  void OnReward();
  void OnStart() override;
  void OnPress() override;

 protected:
  virtual bool& Flag(RewardPanelController& panel) const = 0;  // of this kind of offer
  bool TakesPresses() const;
  Ref<RewardPanelController> _rewardPanelController;
};

class RewardPanelActivationFootASMR : public NailStepLock {
 public:
  static inline Ref<RewardPanelActivationFootASMR> Instance;
  static void Describe(auto& d) { NailStepLock::Describe(d); }
  void OnCreate() override { Instance = this; }

 protected:
  bool& Flag(RewardPanelController& panel) const override { return panel.secondaryReward; }
};

// That of the hand remembers the press also when there is no video.
class RewardPanelActivationHandASMR : public NailStepLock {
 public:
  static inline Ref<RewardPanelActivationHandASMR> Instance;
  static void Describe(auto& d) { NailStepLock::Describe(d); }
  void OnCreate() override { Instance = this; }
  void OnPress() override;

 protected:
  bool& Flag(RewardPanelController& panel) const override { return panel.secondaryRewardHand; }
};
