#pragma once
// A tray that slides in with one tool on it, waits to be tapped, and goes. It lies at the foot of
// the view, above the banner, wherever the camera is. templates/tool-tray brings one with all
// icons.
//
//   const Ref<PressSpot> icon = tray->Bring("tweezers");   // the child of that name
//   co_await Seconds(tray->slideSeconds);
//   co_await Press(icon);
//   tray->PutAway();
#include "engine/motion/tween.h"
#include "treatment/press_spot.h"

class ToolTray : public Component {
 public:
  float slideSeconds = 1;
  float size = 0.8f;  // on the screen, to its drawing
  static void Describe(auto& d) {
    d.Field("slideSeconds", &ToolTray::slideSeconds);
    d.Field("size", &ToolTray::size);
  }

  Ref<PressSpot> Bring(std::string_view item);
  void PutAway();

 private:
  Tween slide;
};
