#pragma once
// Covers an item until the player has watched one rewarded ad; then it is gone for good.
#include <string>

#include "engine/control/controls.h"
#include "engine/world/component.h"

class RewardedButton : public Component {
 public:
  bool isItemUnlocked = false;
  std::string prefName;  // preference that remembers it: 1 = unlocked
  static void Describe(auto& d) {
    d.Field("isItemUnlocked", &RewardedButton::isItemUnlocked);
    d.Field("prefName", &RewardedButton::prefName);
    d.Operation("ShowRewardAd", &RewardedButton::ShowRewardAd);
  }
  void ShowRewardAd();
  void UnlockItem(const std::string& status);
  void OnCreate() override;
  void OnEnable() override;

 private:
  Ref<Button> _itemButton;  // beside this component
};
