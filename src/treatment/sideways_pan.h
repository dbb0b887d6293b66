#pragma once
// Beside a Grip: while the tool is carried, the camera goes to the side on which it works.
//
//   <HeldTool .../> <SidewaysPan left="-1" right="1" seconds="2"/>
#include "engine/motion/tween.h"
#include "engine/world/component.h"

class SidewaysPan : public Component {
 public:
  float border = 0;           // of the tool's place in the world: beyond it is the right side
  float left = 0, right = 0;  // where the camera goes
  float seconds = 1;
  static void Describe(auto& d) {
    d.Field("border", &SidewaysPan::border);
    d.Field("left", &SidewaysPan::left);
    d.Field("right", &SidewaysPan::right);
    d.Field("seconds", &SidewaysPan::seconds);
  }
  void OnFrame() override;

 private:
  Tween pan;  // ends with the hold: a script may lead the camera elsewhere then
  float goal = 0;
};
