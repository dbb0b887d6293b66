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
  View aim;           // the camera's, until the remover is at one of them; small ones need it near
  float zoom = 3.8f;  // while that is pressed out
  int skipAfter = 4;
  float squeezesAfter = 0;           // seconds from the touch until that is heard
  bool cheersWhenCollected = false;  // all of them are, and the tray has gone
  RepairGlueData blackHeadRepairGlueData;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("pimplesList", &FaceBlackHeadManager::pimplesList);
    d.Field("aim", &FaceBlackHeadManager::aim);
    d.Field("zoom", &FaceBlackHeadManager::zoom);
    d.Field("skipAfter", &FaceBlackHeadManager::skipAfter);
    d.Field("squeezesAfter", &FaceBlackHeadManager::squeezesAfter);
    d.Field("cheersWhenCollected", &FaceBlackHeadManager::cheersWhenCollected);
    d.Field("blackHeadRepairGlueData", &FaceBlackHeadManager::blackHeadRepairGlueData);
  }

 protected:
  Routine Script() override;
  Routine PressOut(Ref<HeldTool> remover, const BlackHeadPimple* pimple);
  Routine CloseHoles();
  Routine SkipTheRest();
};
