/*
 * Sells an item for coins: the price is taken through CoinsManager, and Unlock, handed over as the
 * callback, stores the purchase.
 */
#include "shell/reward_coin_manager.h"

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "shell/coins_manager.h"
#include "shell/level_runner.h"

void RewardCoinManager::OnEnable() {
  // An item bought earlier drops its lock as soon as it is enabled.
  if (World::Live().preferences->Get(prefName) == 1) Owner().SetActive(false);
}

void RewardCoinManager::PurchaseItem() {
  CoinsManager::SubtractCoins(amount, {this, &RewardCoinManager::Unlock});
}

void RewardCoinManager::Unlock() {
  Owner().SetActive(false);
  World::Live().preferences->Set(prefName, 1);
  if (LevelRunner* level = LevelRunner::Live()) level->UpdateCoinBar();
}
