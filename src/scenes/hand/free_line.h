#pragma once
// The finger draws lines wherever it goes, one at each press; they stay. Nothing is drawn on by
// hand yet; the piece waits for that.
#include "engine/sprite/masks.h"

class DrawLineHandASMR : public Component {
 public:
  Ref<Object> lineParent;  // without one the lines lie below this object
  Colour colour;
  float width = 1, threshold = 0.001f;  // world units; a new point after so long a way
  static void Describe(auto& d) {
    d.Field("lineParent", &DrawLineHandASMR::lineParent);
    d.Field("colour", &DrawLineHandASMR::colour);
    d.Field("width", &DrawLineHandASMR::width);
    d.Field("threshold", &DrawLineHandASMR::threshold);
  }
  void OnFrame() override;

 private:
  Ref<Stroke> line;  // while it is drawn
  vec2 last{0};
};
