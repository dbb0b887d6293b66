#pragma once
// Coloured lenses: each press on their box puts one in.
#include "scenes/face/activity_run.h"

struct EyeLens {
  Ref<Object> inBox, onEye;
  vec3 eye{0};  // where it flies to, in the box's places
  static void Describe(auto& d) {
    d.Field("inBox", &EyeLens::inBox);
    d.Field("onEye", &EyeLens::onEye);
    d.Field("eye", &EyeLens::eye);
  }
};

class EyeLensBoxManager : public ActivityRun {
 public:
  Ref<PressSpot> lensBoxTool;
  std::vector<EyeLens> lenses;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("lensBoxTool", &EyeLensBoxManager::lensBoxTool);
    d.Field("lenses", &EyeLensBoxManager::lenses);
  }

 protected:
  Routine Script() override;
  Routine PutIn();
};
