#pragma once
// The nails of the toes are treated as those of the fingers (treatment/nails.h), from close by.
// Pulling them off is worth a cheer, and the whole foot wears what they have become.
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

// Beside an object for each toe: when the whole foot is seen again, the nails that were treated
// hang there, with the player's paint.
//
//   <object name="treated-nails" on="false">
//     <NailsFromNear layers="/foot-nails/new, /foot-nails/paint"/>
//     <object at="mark:toenail-1" scale="0.62"/> ...
class NailsFromNear : public Component {
 public:
  std::vector<Ref<Object>> layers;  // those that are on; in each a nail for every toe
  static void Describe(auto& d) { d.Field("layers", &NailsFromNear::layers); }
  void OnEnable() override;
};
