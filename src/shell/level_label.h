#pragma once
#include "engine/control/controls.h"
#include "engine/world/component.h"
#include "shell/level_progress.h"

// On a text: says which level is played.
class LevelLabel : public Component {
 public:
  void OnStart() override {
    Get<Text>()->text = "LEVEL " + std::to_string(LevelProgress::LevelIndex());
  }
};
