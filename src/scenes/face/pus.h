#pragma once
// Big pimples full of pus: a needle pricks one, the player squeezes it with a touch, and a tissue
// wipes off what has come out. Glue closes the holes.
#include "scenes/face/activity_run.h"

struct PusData {
  Ref<TouchSpot> pusLayer;                         // the head
  Ref<Object> hole;                                // that the needle makes
  Ref<RubFade> firstDirtyLayer, secondDirtyLayer;  // what comes out
  Ref<Object> handIndication;                      // says that a touch is awaited
  static void Describe(auto& d) {
    d.Field("pusLayer", &PusData::pusLayer);
    d.Field("hole", &PusData::hole);
    d.Field("firstDirtyLayer", &PusData::firstDirtyLayer);
    d.Field("secondDirtyLayer", &PusData::secondDirtyLayer);
    d.Field("handIndication", &PusData::handIndication);
  }
};

class FacePusManager : public ActivityRun {
 public:
  std::vector<PusData> facePusData;  // in the order of treatment
  RepairGlueData repairGlueData;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("facePusData", &FacePusManager::facePusData);
    d.Field("repairGlueData", &FacePusManager::repairGlueData);
  }

 protected:
  Routine Script() override;
  Routine Prick(Ref<HeldTool> needle, const PusData* pus);
  Routine PressOut(const PusData* pus);
};
