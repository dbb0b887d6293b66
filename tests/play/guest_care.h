#pragma once
// One treatment of a guest of the character scene, by itself.
#include "play/play_test.h"
#include "scenes/character/new_level_manager.h"

struct GuestCare : PlayTest {
  // Of that guest in the scene's list, with another activity after it.
  void Start(int level, const std::string& module, const std::string& with = "") {
    world.preferences->Set("NewLevelNumber", level);
    world.LoadScene("NewCharacter1");
    world.Step();
    NewLevelManager::Instance->levels[size_t(level)].modules = {{.module = module, .with = with},
                                                                {.module = "character/foundation"}};
    world.Step();
    guest = world.FindNamed("treated");
  }
  bool IsOver() const { return NewLevelManager::Instance->activityNumber > 0; }
  Ref<Object> guest;
};
