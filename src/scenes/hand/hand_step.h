#pragma once
// What the treatments of the hand have in common: the camera comes near, a tray brings the tool, a
// dish waits for what is pulled out, and coins follow.
//
//   <WormRemover_HandASMR tray="/Tools/icons" icon="tweezers" dish="/Tools/dish"
//                         Tweezer="/Tools/tweezers" Worms="/Back/worms/all/*">
//     <view place="-0.27 -0.35" size="4.61"/>
//   </WormRemover_HandASMR>
#include "treatment/dish_step.h"

class HandStep : public DishStep {
 public:
  View view;           // without one the camera stays
  Ref<ToolTray> tray;  // with that icon, to be tapped first
  std::string icon;
  static void Describe(auto& d) {
    DishStep::Describe(d);
    d.Field("view", &HandStep::view);
    d.Field("tray", &HandStep::tray);
    d.Field("icon", &HandStep::icon);
  }

 protected:
  Routine Script() final;

  // The needle is there: it pricks the pimple, whose mark may be none, and leaves.
  Routine Prick(Ref<HeldTool> needle, Ref<Object> pimple, Ref<Object> mark);
  // The next touch anywhere squeezes it out.
  Routine SqueezeOut(Ref<Object> pimple, Ref<Object> mark);
  static void MakeShine(const std::vector<Ref<TouchSpot>>& spots);
};
