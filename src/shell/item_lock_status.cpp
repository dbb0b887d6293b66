/*
 * Remembers an opened lock in the preferences and hides the lock's object when it is enabled
 * again.
 */
#include "shell/item_lock_status.h"

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "shell/reward_panel_controller.h"

std::string ItemLockStatus_personal::Key() const {
  constexpr int kNames = 4;
  std::string key;
  const Object* object = &Owner();
  // Each parent's name goes in front, with no separator: "lock" in "ring" in "row" in "shop" gives
  // "shoprowringlock". Near the root the key just gets shorter.
  for (int i = 0; i < kNames && object; ++i, object = object->Parent()) key.insert(0, object->name);
  return key;
}

void ItemLockStatus_personal::OnEnable() {
  // The flag is only ever raised here, so a lock set as unlocked in its scene stays open without a
  // stored key.
  if (World::Live().preferences->Get(Key()) >= 1) isItemUnlocked = true;
  if (isItemUnlocked) Owner().SetActive(false);
}

void ItemLockStatus_personal::UnlockItem() {
  World::Live().preferences->Set(Key(), 1);
  isItemUnlocked = true;
  Owner().SetActive(false);
}

void ItemLockStatus_personal::OpenRewardPanel() {
  RewardPanelController* offer = RewardPanelController::InScene();
  if (!offer) return;
  offer->OnRewardButtonPressed();
  VideoOffer::Show(offer->Owner(), gift);
}
