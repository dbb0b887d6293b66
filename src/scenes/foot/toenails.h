#pragma once
// The nails of the toes are treated as those of the fingers (treatment/nails.h); pulling them off
// is worth a cheer.
#include "scenes/foot/activity_controller.h"
#include "treatment/nails.h"

class TweezerMovementNails_FootASMR : public NailTweezers {
 public:
  static void Describe(auto& d) { NailTweezers::Describe(d); }

 protected:
  Routine Treat() override {
    co_await NailTweezers::Treat();
    ActivityController_FootASMR::Instance->Celebrate();
  }
};
