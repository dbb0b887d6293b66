#pragma once
// Where strokes and mask pictures cover the view, as a texture. A stroke's new points are drawn
// once; everything is drawn anew only when the view moves or something was taken away. Mask
// pictures, which may move in every frame, lie in a channel of their own, so they never cost the
// strokes.
#include <span>
#include <vector>

#include "engine/picture/sheet.h"

class SpriteMask;
class Stroke;

class Cover {
 public:
  Cover(int width, int height) : surface(width, height) {}
  // Adds the passes that are needed, if any.
  void Update(Painter& painter, const Projection& view, std::span<Stroke* const> strokes,
              std::span<SpriteMask* const> masks);

  Surface surface;    // strokes in red, masks in alpha
  Box strokesBounds;  // in the world

 private:
  struct Line {
    unsigned number;  // of the stroke
    int version;
    float width;
    size_t points;
  };
  bool Continues(std::span<Stroke* const> strokes) const;
  void UpdateStrokes(Painter& painter, std::span<Stroke* const> strokes, bool anew);
  void UpdateMasks(Painter& painter, std::span<SpriteMask* const> masks, bool anew);
  void DrawPoints(Sheet& sheet, const Stroke& stroke, size_t from);

  Projection view;
  std::vector<Line> lines;  // what was drawn of them, by number
  std::vector<Sheet::Vertex> maskCorners;
  std::vector<unsigned> maskTextures;  // their versions
};
