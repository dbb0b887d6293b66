#pragma once
// A tool's tip that lays a mask line behind it: what lies under is uncovered, or hidden, for every
// sprite that uses the masks of its group.
#include "engine/sprite/masks.h"
#include "engine/world/component.h"

class Trail : public Component {
 public:
  Ref<Object> tip;         // without one the object itself
  Ref<Object> lineParent;  // its mask group is cut; without one that of this object
  float width = 1;         // world units
  float threshold = 0.1f;  // a new point after so long a way
  bool whileHeld = true;   // draws by itself while a Grip beside it is held

  static void Describe(auto& d) {
    d.Field("tip", &Trail::tip);
    d.Field("lineParent", &Trail::lineParent);
    d.Field("width", &Trail::width);
    d.Field("threshold", &Trail::threshold);
    d.Field("whileHeld", &Trail::whileHeld);
    d.Operation("InitLine", &Trail::InitLine);
    d.Operation("ResetLine", &Trail::ResetLine);
    d.Operation("Clear", &Trail::Clear);
  }

  void InitLine();                       // begins a new line at the tip
  void ResetLine();                      // ends it; what was drawn stays
  void Clear();                          // takes all lines away
  void Spread(float by, float seconds);  // the lines grow wider, over what the finger has left out

  void OnLateFrame() override;

 private:
  void DrawLine();
  Ref<Stroke> stroke;
  bool drawing = false, begun = false;
  vec2 last{0};
};
