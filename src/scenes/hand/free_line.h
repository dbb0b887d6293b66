#pragma once
// The finger draws wherever it goes, a line at each press, and what it drew stays. No scene has it
// yet; one that wants it gives it a line to draw with:
//
//   <Stroke asMask="false" colour="#f28bb4" width="0.3" layer="Effects"/>
//   <DrawLineHandASMR line="."/>
#include "engine/sprite/masks.h"

class DrawLineHandASMR : public Component {
 public:
  Ref<Stroke> line;
  float threshold = 0.001f;  // world units; a new point after so long a way
  static void Describe(auto& d) {
    d.Needed("line", &DrawLineHandASMR::line);
    d.Field("threshold", &DrawLineHandASMR::threshold);
  }
  void OnFrame() override;

 private:
  vec2 last{0};
};
