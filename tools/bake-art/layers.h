#pragma once

#include <cairo.h>

#include <string>
#include <vector>

#include "engine/art.h"

// A layer of a drawing, cut out along the outermost pixels that are not clear.
struct Layer {
  std::string id;
  bool start = false;
  int unitsPerPixel = 1;
  int width = 0, height = 0;      // in pixels
  glm::ivec2 corner{0};           // upper left, on the drawing
  std::vector<uint32_t> pixels;   // red, green, blue, alpha; premultiplied
};

struct DrawingSource {
  std::vector<Layer> layers;
  std::vector<ArtMark> marks;
};

// Draws layers, one after the other on the same surface. One thread needs one LayerPainter.
class LayerPainter {
 public:
  LayerPainter();
  ~LayerPainter();
  LayerPainter(const LayerPainter&) = delete;

  // Reads the text of an SVG drawing. Throws std::runtime_error naming what is wrong in it.
  DrawingSource Read(const std::string& svg);

 private:
  cairo_surface_t* surface;

  void Cut(Layer& layer);
};
