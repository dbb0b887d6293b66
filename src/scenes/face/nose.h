#pragma once
// A strip is laid on the nose; a tap peels it off, with all that it has drawn out of the skin.
#include "scenes/face/activity_run.h"

class NoseMaskManager : public ActivityRun {
 public:
  Ref<HeldTool> noseMaskTool;       // the strip
  Ref<TouchSpot> noseMaskDetector;  // where it is wanted
  Ref<PressSpot> placedMask;        // with the clip of its peeling
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Needed("noseMaskTool", &NoseMaskManager::noseMaskTool);
    d.Field("noseMaskDetector", &NoseMaskManager::noseMaskDetector);
    d.Field("placedMask", &NoseMaskManager::placedMask);
  }

 protected:
  Routine Script() override;
  Routine Lay(Ref<HeldTool> strip);
};
