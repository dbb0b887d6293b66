#pragma once
// Black heads: the remover presses one after another out and carries the dirt to the tray, then
// glue closes the holes. After the first few the player may skip the rest.
#include "scenes/face/activity_run.h"

struct BlackHeadPimple {
  Ref<TouchSpot> secondLayer;  // the head; with a Shine it shines while it is next
  Ref<Object> dirtyLayer;      // what comes out of it
  static void Describe(auto& d) {
    d.Field("secondLayer", &BlackHeadPimple::secondLayer);
    d.Field("dirtyLayer", &BlackHeadPimple::dirtyLayer);
  }
};

class FaceBlackHeadManager : public ActivityRun {
 public:
  std::vector<BlackHeadPimple> pimplesList;  // in the order of treatment
  std::vector<TrayPlace> onTray;             // for each of them
  vec3 firstPosition{0};                     // the remover presses here, from the head,
  vec3 secondPosition{0};                    // and draws back there
  std::string hint;
  float zoom = 3.8f;
  int skipAfter = 4;
  RepairGlueData blackHeadRepairGlueData;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("pimplesList", &FaceBlackHeadManager::pimplesList);
    d.Field("onTray", &FaceBlackHeadManager::onTray);
    d.Field("firstPosition", &FaceBlackHeadManager::firstPosition);
    d.Field("secondPosition", &FaceBlackHeadManager::secondPosition);
    d.Field("hint", &FaceBlackHeadManager::hint);
    d.Field("zoom", &FaceBlackHeadManager::zoom);
    d.Field("skipAfter", &FaceBlackHeadManager::skipAfter);
    d.Field("blackHeadRepairGlueData", &FaceBlackHeadManager::blackHeadRepairGlueData);
  }

 protected:
  Routine Script() override;
  Routine PressOut(Ref<HeldTool> remover, const BlackHeadPimple* pimple);
  Routine CloseHoles();
  void SkipTheRest();
};
