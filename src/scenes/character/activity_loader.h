#pragma once
// Stands on a module of the level: its tool's end goes on to the next activity.
#include "engine/world/component.h"

class ActivityLoader : public Component {
 public:
  static void Describe(auto& d) {
    d.Operation("LoadNextActivity", &ActivityLoader::LoadNextActivity);
  }
  void LoadNextActivity();
  // Tells the nearest one above, if there is any.
  static void TellEnd(const Object& tool);
};
