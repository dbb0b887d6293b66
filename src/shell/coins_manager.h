#pragma once
// The player's purse: one number in the preferences.
#include "engine/world/callback.h"

class CoinsManager {
 public:
  static int GetCoins();
  static void AddCoins(int amount);  // the live level's coin bar follows
  // Pays and runs `onPurchased`, or says that there are too few coins and changes nothing.
  static void SubtractCoins(int amount, Action onPurchased = {});
};
