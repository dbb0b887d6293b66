#pragma once
// Pimples with something in them: the tweezers pull it out and lay it on the tray, glue closes the
// hole, and a tissue wipes the glue off together with what is still sore.
#include "scenes/face/activity_run.h"

struct FacePimpleData {
  Ref<Object> pimpleDarkLayer;      // sore skin, heals with the glue
  Ref<Object> pusLayer;             // the cap, gone at the first grip
  Ref<TouchSpot> bonesPimpleLayer;  // the rim, where the tweezers grip
  Ref<Object> pus;                  // what is pulled out
  Ref<Object> mask;                 // where that is seen before it is free
  static void Describe(auto& d) {
    d.Field("pimpleDarkLayer", &FacePimpleData::pimpleDarkLayer);
    d.Field("pusLayer", &FacePimpleData::pusLayer);
    d.Field("bonesPimpleLayer", &FacePimpleData::bonesPimpleLayer);
    d.Field("pus", &FacePimpleData::pus);
    d.Field("mask", &FacePimpleData::mask);
  }
};

class FacePimpleManager : public ActivityRun {
 public:
  std::vector<FacePimpleData> facePimpleData;  // in the order of treatment
  float zoom = 0;                 // the camera comes so near while one is pulled; 0: it stays
  std::string clip = "Face_Puc";  // how the names of the clips begin
  RepairGlueData repairGlueData;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("facePimpleData", &FacePimpleManager::facePimpleData);
    d.Field("zoom", &FacePimpleManager::zoom);
    d.Field("clip", &FacePimpleManager::clip);
    d.Field("repairGlueData", &FacePimpleManager::repairGlueData);
  }

 protected:
  Routine Script() override;
  Routine PullOut(Ref<HeldTool> tweezers, const FacePimpleData* pimple);
};
