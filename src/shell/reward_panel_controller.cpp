/*
 * Decides what a watched video pays out. The opener sets a flag or, for an item, the pressed
 * button is remembered; the ad button turns that into the name of a reward operation, which runs a
 * short delay after the ad calls back. Each reward operation then hands over to the foot lock, the
 * hand lock, the nose change event or the item's own lock.
 */
#include "shell/reward_panel_controller.h"

#include "engine/base/log.h"
#include "engine/control/controls.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "shell/global_script.h"
#include "shell/item_lock_status.h"
#include "shell/level_runner.h"
#include "shell/nail_step_lock.h"
#include "shell/watch_ad.h"

namespace {
struct NoseChange {
  Event<> rewarded, declined;
};

// Used both when the ad starts and in DelayReward, so that an item's video is reported at both
// ends or at neither.
bool TellsOfItems() {
  const LevelRunner* level = LevelRunner::Live();
  return level && level->OffersTemporaryItems();
}
}  // namespace

Event<>& RewardPanelController::OnNoseChange() { return World::Live().Its<NoseChange>().rewarded; }
Event<>& RewardPanelController::OnCross() { return World::Live().Its<NoseChange>().declined; }

RewardPanelController* RewardPanelController::InScene() {
  return World::Live().FindAny<RewardPanelController>();
}

// What the panel was opened for before, and closed, is not what the player wants now.
void RewardPanelController::OnRewardButtonPressed() {
  secondaryReward = secondaryRewardHand = noseChangeReward = false;
  // Remembered now, because pressing the panel's own buttons later may change what is selected.
  buttonPressedGameObject = World::Live().controls->selected;
}

void RewardPanelController::OnRewardADButtonPressed() {
  const bool isStep = secondaryReward || noseChangeReward || secondaryRewardHand;
  // With no flag set, only a remembered button tagged "Temporary" leads to an ad.
  if (!isStep && !(buttonPressedGameObject && buttonPressedGameObject->tag == "Temporary")) return;
  // CallLater finds the reward by this name, so each must match an operation in Describe. If
  // several flags are set the foot wins, then the face, then the hand.
  const char* reward = secondaryReward       ? "DelayFootReward"
                       : noseChangeReward    ? "DelayFaceReward"
                       : secondaryRewardHand ? "DelayHandReward"
                                             : "DelayReward";
  if (!WatchAd::IsAvailable()) return;
  if (isStep || TellsOfItems()) WatchAd::ReportShowing();
  AdsManager::Instance->ShowRewardAd(
      {this, [this, reward] { CallLater(reward, WatchAd::kDelay); }});
}

void RewardPanelController::OnCrossButtonPressed() {
  Owner().SetActive(false);
  OnCross()();
}

void RewardPanelController::DelayFootReward() {
  WatchAd::ReportShown();
  RewardPanelActivationFootASMR::Instance->OnReward();
}

void RewardPanelController::DelayFaceReward() {
  WatchAd::ReportShown();
  GlobalScript::Live().isNoseChangeReward = true;
  OnNoseChange()();
}

void RewardPanelController::DelayHandReward() {
  WatchAd::ReportShown();
  RewardPanelActivationHandASMR::Instance->OnReward();
}

void RewardPanelController::DelayReward() {
  if (TellsOfItems()) WatchAd::ReportShown();
  TemporaryRewardUser();
}

void RewardPanelController::TemporaryRewardUser() {
  ItemLockStatus_personal* lock = buttonPressedGameObject->Get<ItemLockStatus_personal>();
  // Without a lock nothing is opened and the panel stays up, with the object's path in the log.
  if (!lock) {
    LogError(buttonPressedGameObject->Path() + " has no lock to open");
    return;
  }
  lock->UnlockItem();
  Owner().SetActive(false);
}
