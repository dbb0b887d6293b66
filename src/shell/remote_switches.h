#pragma once
// A switch that the game's makers turn from afar: which of two level managers a scene uses.
#include "engine/world/component.h"

// Reads the switch when its scene starts.
class RemoteConfig : public Component {
 public:
  struct Root {
    bool newAdsState = true;
  };
  static Root& RemoteConfigData();
  void OnStart() override;
};

// Shows the one that the switch says, whenever it is enabled. In the scene of a RemoteConfig it
// still sees what was read before, since it is enabled before that one starts.
class NewLevelsRemoteConfigCheck : public Component {
 public:
  Ref<Object> oldLevelManager, newLevelManager;
  static void Describe(auto& d) {
    d.Field("oldLevelManager", &NewLevelsRemoteConfigCheck::oldLevelManager);
    d.Field("newLevelManager", &NewLevelsRemoteConfigCheck::newLevelManager);
  }
  void OnEnable() override;
};
