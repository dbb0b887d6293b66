#pragma once
// Where the scene's camera looks. It rests at one view, and may go near something for a while.
//
//   PanTo(View{.place = {0, 5}, .size = 7});    // a word of Step: from now on it rests there
//   const CloseUp near(pimple, 3.8f);           // near while this lives, then back
#include "engine/motion/tween.h"
#include "engine/view/camera.h"
#include "treatment/thing.h"

struct View {
  vec2 place{0};   // its centre
  float size = 0;  // half its height; 0: as the camera rests
  static void Describe(auto& d) {
    d.Field("place", &View::place);
    d.Field("size", &View::size);
  }
};

// On the main camera, which gets one when it has none.
class CameraTransitionManager : public Component {
 public:
  static CameraTransitionManager* Live();  // null without a camera
  View rest;
  View whole;  // as the scene begins

  Tween DoCameraPosition(View view, float duration);
  void ResetCameraPosition();
  // From the resting place only as far as the spot is well within.
  View Near(const Object& spot, float size) const;
  // With this scale hints and stars look no larger when the camera is near.
  float SameOnScreen() const;
  void OnCreate() override;

 private:
  Tween way, zoom;
};

class CloseUp {
 public:
  explicit CloseUp(View view, float seconds = 0.5f);
  CloseUp(Thing spot, float size);
  ~CloseUp();
  CloseUp(const CloseUp&) = delete;
};
