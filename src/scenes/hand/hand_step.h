#pragma once
// What the treatments of the hand have in common: the camera comes near, a tray brings the tool, a
// dish waits for what is pulled out, and coins follow.
//
//   <WormRemover_HandASMR icon="tweezers" dish="/Tools/dish" worms="/Back/worms/*">
//     <view place="-0.27 -0.35" size="4.61"/>
//   </WormRemover_HandASMR>
#include "treatment/step.h"

class HandStep : public Step {
 public:
  View view;           // without one the camera stays
  Ref<ToolTray> tray;  // with that icon, to be tapped first
  std::string icon;
  Ref<Tray> dish;
  bool paysCoins = false;  // at the end, with an ad
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("view", &HandStep::view);
    d.Field("tray", &HandStep::tray);
    d.Field("icon", &HandStep::icon);
    d.Field("dish", &HandStep::dish);
    d.Field("paysCoins", &HandStep::paysCoins);
  }

 protected:
  Routine Script() final;
  virtual Routine Treat() = 0;
  void Ended() override;

  // For gestures that would hide what is at work.
  static constexpr vec2 kBelowIt{0.5f, -2}, kBesideIt{-1.1f, -1};
  // One of the scene's gestures ("right", "hold", "pinch" ...), to be seen at that place.
  Ref<Object> Gesture(const std::string& name, Thing at, vec2 beside = vec2(0)) const;
  // The same, but only the first time that the step asks for it.
  Ref<Object> FirstGesture(const std::string& name, Thing at, vec2 beside = vec2(0));
  // The tool that has hold of it takes it along, and the player carries it to the dish.
  Routine Collect(Ref<HeldTool> tool, Ref<Object> thing);
  static void MakeShine(const std::vector<Ref<TouchSpot>>& spots);

 private:
  bool knowsGesture = false, knowsDish = false;
};
