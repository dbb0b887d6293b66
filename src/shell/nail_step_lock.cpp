/*
 * Offers a locked step for a video and opens it afterwards. A press shows the offer and sets this
 * lock's flag in the RewardPanelController; that flag later decides which lock's OnReward the
 * controller calls.
 */
#include "shell/nail_step_lock.h"

#include "engine/control/controls.h"
#include "engine/world/world.h"
#include "shell/input_gates.h"
#include "shell/watch_ad.h"

void NailStepLock::OnStart() {
  _rewardPanelController = rewardedVideoPanel ? rewardedVideoPanel->Get<RewardPanelController>()
                                              : RewardPanelController::InScene();
  // When the controller was found through the scene, its own object serves as the panel.
  if (!rewardedVideoPanel && _rewardPanelController)
    rewardedVideoPanel = &_rewardPanelController->Owner();
}

// Not through a panel that lies over it.
bool NailStepLock::TakesPresses() const {
  return !InputGates::Closed(kLoadingPanel) && !World::Live().controls->OverControl();
}

void NailStepLock::OnPress() {
  if (!TakesPresses() || !WatchAd::IsAvailable()) return;
  VideoOffer::Show(*rewardedVideoPanel, gift);
  Flag(*_rewardPanelController) = true;
}

void RewardPanelActivationHandASMR::OnPress() {
  // The flag is set before the base asks whether a video is available, so it stays set even when
  // no offer is shown.
  if (TakesPresses()) Flag(*_rewardPanelController) = true;
  NailStepLock::OnPress();
}

void NailStepLock::OnReward() {
  // Cleared so that the panel's next offer is not taken for this step.
  if (_rewardPanelController) Flag(*_rewardPanelController) = false;
  for (const Ref<Object>& object : hides) {
    if (object) object->SetActive(false);
  }
  for (const Ref<Object>& object : shows) {
    if (object) object->SetActive(true);
  }
  if (colliderActivate) colliderActivate->SetEnabled(true);
  onOpen();
  if (rewardedVideoPanel) rewardedVideoPanel->SetActive(false);
  Owner().SetActive(false);
}
