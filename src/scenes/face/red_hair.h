#pragma once
// One red hair grows out of a sore dot. The tweezers pull it and lay it on the tray.
#include "scenes/face/activity_run.h"

class FaceHairManager : public ActivityRun {
 public:
  Ref<Object> redHairObject;  // the dot
  Ref<TouchSpot> redHair;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("redHairObject", &FaceHairManager::redHairObject);
    d.Field("redHair", &FaceHairManager::redHair);
  }

 protected:
  Routine Script() override;
};
