#pragma once
// A camera looks at the world straight ahead. The main one fills the window's 9:16 view; others
// take pictures on demand.
#include <memory>
#include <string>

#include "engine/base/maths.h"
#include "engine/world/component.h"

class Texture;

class Camera : public Component {
 public:
  float size = 0;  // half the view's height in world units; 0: the page's height
  bool main = false;
  Colour background{1, 1, 1, 1};
  std::string upTo;  // the frontmost sorting layer that it sees; all when empty
  static constexpr float kAspect = 9 / 16.0f;

  static void Describe(auto& d) {
    d.Field("size", &Camera::size);
    d.Field("main", &Camera::main);
    d.Field("background", &Camera::background);
    d.Field("upTo", &Camera::upTo);
  }

  void OnEnable() override;
  void OnDisable() override;

  static Camera* Main();  // of the live scene; null when there is none
  float Size() const;
  Box View() const;                    // what it sees, in the world
  vec2 ToWorld(vec2 viewPlace) const;  // from the 1080 x 1920 view, its centre 0, y up
  vec2 ToView(vec2 worldPoint) const;

  // What it sees now, drawn at once (the sprites, no controls). Null without a display of any kind.
  std::shared_ptr<Texture> TakePicture(int width, int height, bool transparent = false) const;
};
