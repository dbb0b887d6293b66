/*
 * Reads the balance from the preferences each time it is needed, so no second copy has to be kept
 * in step. A payment stores the new balance before it runs the callback, so a callback that asks
 * for the balance sees the reduced one.
 */
#include "shell/coins_manager.h"

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "shell/ad_not_avaliable.h"
#include "shell/level_runner.h"

namespace {
constexpr const char* kKey = "Coins";
}  // namespace

int CoinsManager::GetCoins() { return World::Live().preferences->Get(kKey); }

void CoinsManager::AddCoins(int amount) {
  World::Live().preferences->Set(kKey, GetCoins() + amount);
  if (LevelRunner* level = LevelRunner::Live()) level->UpdateCoinBar();
}

void CoinsManager::SubtractCoins(int amount, Action onPurchased) {
  const int balance = GetCoins();
  // Exactly enough is enough: with 50 coins, a price of 50 goes through and leaves 0.
  if (balance < amount) {
    Log("Not Enough Coins");
    if (AdNotAvaliable::instance) AdNotAvaliable::instance->OpenNotEnoughCoinsPanel();
    return;
  }
  if (LevelRunner* level = LevelRunner::Live()) level->PlayCoinSound();
  World::Live().preferences->Set(kKey, balance - amount);
  onPurchased();
}
