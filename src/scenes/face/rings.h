#pragma once
// Rings in the skin: tweezers pull one out, two fingers press its holes together, a tissue wipes
// off what has come out. At the end glue closes what is left of the holes, and is wiped off too.
#include "scenes/face/activity_run.h"

struct PiercingData {
  Ref<TouchSpot> ring;
  Ref<Object> firstPinHole, secondPinHole;  // open
  Ref<Object> thirdPinHole, fourthPinHole;  // pressed together
  Ref<RubFade> dirtyLayer;
  Ref<Object> indication;  // says that two fingers are awaited
  vec2 plunkingWay{0};     // on which it comes out
  static void Describe(auto& d) {
    d.Field("ring", &PiercingData::ring);
    d.Field("firstPinHole", &PiercingData::firstPinHole);
    d.Field("secondPinHole", &PiercingData::secondPinHole);
    d.Field("thirdPinHole", &PiercingData::thirdPinHole);
    d.Field("fourthPinHole", &PiercingData::fourthPinHole);
    d.Field("dirtyLayer", &PiercingData::dirtyLayer);
    d.Field("indication", &PiercingData::indication);
    d.Field("plunkingWay", &PiercingData::plunkingWay);
  }
};

class FacePiercingManager : public ActivityRun {
 public:
  std::vector<PiercingData> piercingData;  // in the order of treatment
  RepairGlueData repairGlueData;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("piercingData", &FacePiercingManager::piercingData);
    d.Field("repairGlueData", &FacePiercingManager::repairGlueData);
  }

 protected:
  Routine Script() override;
  Routine PullOut(const PiercingData* piercing);
  Routine PressTogether(const PiercingData* piercing);
};
