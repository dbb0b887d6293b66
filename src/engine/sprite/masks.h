#pragma once
// Masks: where sprites with mask="Inside" show and those with "Outside" don't. A mask belongs to
// the nearest ancestor with a MaskGroup, else to the scene, and cuts only sprites of the same
// group.
#include <vector>

#include "engine/picture/picture.h"
#include "engine/sprite/drawn.h"

class MaskGroup : public Component {
 public:
  void OnEnable() override;
  void OnDisable() override;
};

// The picture's shape is the mask, soft at its edges.
class SpriteMask : public Component {
 public:
  const Picture* picture = nullptr;  // none: that of the sprite beside it
  vec2 shift{0};
  float unit = 0;  // 0: the scene's
  static void Describe(auto& d) {
    d.Field("picture", &SpriteMask::picture);
    d.Field("shift", &SpriteMask::shift);
  }
  void OnEnable() override;
  void OnDisable() override;
};

// A round, soft line that grows while a finger draws. It is a mask, or is seen itself with a
// colour. A new point costs the same however many there are.
class Stroke : public Drawn {
 public:
  float width = 1;  // world units
  bool asMask = true;
  Colour colour;  // of a line that is seen
  static void Describe(auto& d) {
    d.Field("width", &Stroke::width);
    d.Field("asMask", &Stroke::asMask);
    d.Field("colour", &Stroke::colour);
    d.Field("layer", &Stroke::layer);
    d.Field("order", &Stroke::order);
  }
  void AddPoint(vec2 worldPoint);
  void BreakLine();  // the next point begins a new line
  void Clear();
  void Draw(Painter& painter) override;

 private:
  friend class Cover;
  std::vector<vec2> points;  // world; a line's first point is marked in `starts`
  std::vector<int> starts;
  int version = 0;  // grows when points are taken away
};
