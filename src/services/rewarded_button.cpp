/*
 * Hides its object once the reward is earned, and again at each enabling if the preference or the
 * scene's own flag says so.
 */
#include "services/rewarded_button.h"

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"

// Once, and not at each enabling: one press shall ask for one ad.
void RewardedButton::OnCreate() {
  _itemButton = Get<Button>();
  _itemButton->onClick.Add(this, &RewardedButton::ShowRewardAd);
}

void RewardedButton::OnEnable() {
  if (Owner().Home().preferences->Get(prefName) >= 1) isItemUnlocked = true;
  if (isItemUnlocked) Owner().SetActive(false);
}

void RewardedButton::ShowRewardAd() {
  AdsManager::Instance->ShowRewardAd({this, &RewardedButton::UnlockItem});
}

void RewardedButton::UnlockItem(const std::string&) {
  // Stored under prefName, where OnEnable looks, so the unlocking holds in later scenes and runs.
  Owner().Home().preferences->Set(prefName, 1);
  isItemUnlocked = true;
  Owner().SetActive(false);
}
