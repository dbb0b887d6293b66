#pragma once
// Wounds that need nothing but glue and a tissue.
#include "scenes/face/activity_run.h"

class RepairRun : public ActivityRun {
 public:
  RepairGlueData repairGlueData;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("repairGlueData", &RepairRun::repairGlueData);
  }

 protected:
  Routine Script() override { co_await Repair(&repairGlueData); }
};
