#pragma once
// The lock of an item that is bought with coins, once and for ever.
#include <string>

#include "engine/world/component.h"

class RewardCoinManager : public Component {
 public:
  int amount = 0;        // the price
  std::string prefName;  // preference that remembers it: 1 = bought
  static void Describe(auto& d) {
    d.Field("amount", &RewardCoinManager::amount);
    d.Field("prefName", &RewardCoinManager::prefName);
    d.Operation("PurchaseItem", &RewardCoinManager::PurchaseItem);
  }
  void PurchaseItem();
  void OnEnable() override;

 private:
  void Unlock();
};
