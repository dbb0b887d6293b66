#pragma once
// What one scene leaves for the next. It lives as long as the program (in tests: as the world).
#include "engine/world/world.h"

// Which old face a level plays.
enum class Characters { FirstOldCharacter, NewLipsCharacter };

struct GlobalScript {
  bool IsReadyToShowAD = false;  // the loading bar may show an interstitial at half way, once
  Characters OldFaceCharacters = Characters::FirstOldCharacter;
  bool isRewardSeen = false;  // a rewarded step was taken
  bool isNoseChangeReward = false, isNoseChangeSkipped = false;
  bool isActivityShown = false;

  static GlobalScript& Live() { return World::Live().Its<GlobalScript>(); }
};
