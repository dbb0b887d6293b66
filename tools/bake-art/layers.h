#pragma once

#include <string>
#include <vector>

#include "svg.h"

// A layer of a drawing, cut out along the outermost pixels that are not clear.
struct Layer {
  std::string id;
  bool start = false;
  int unitsPerPixel = 1;
  int width = 0, height = 0;     // in pixels
  glm::ivec2 corner{0};          // upper left, on the drawing
  std::vector<uint32_t> pixels;  // red, green, blue, alpha; premultiplied
};

// Draws layers, one after the other on the same surface. One thread needs one LayerPainter.
class LayerPainter {
 public:
  LayerPainter();
  ~LayerPainter();
  LayerPainter(const LayerPainter&) = delete;

  // Throws std::runtime_error naming the layer that is empty.
  std::vector<Layer> CutOut(const SvgDrawing& drawing);

 private:
  cairo_surface_t* surface;

  void Paint(const SvgDrawing& drawing, Layer& layer);
};
