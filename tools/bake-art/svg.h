#pragma once

#include <cairo.h>

#include <string>
#include <vector>

#include "engine/picture/art.h"

struct _RsvgHandle;

// An SVG drawing whose layers are drawn one by one.
class SvgDrawing {
 public:
  // Reads its text. Throws std::runtime_error naming what is wrong in it.
  explicit SvgDrawing(const std::string& svg);
  ~SvgDrawing();
  SvgDrawing(const SvgDrawing&) = delete;

  struct Layer {
    std::string id;
    bool start;
  };
  std::vector<Layer> layers;  // back to front
  std::vector<ArtMark> marks;

  // The upper left corner of the page lies at the pen's origin.
  void Draw(const std::string& layer, cairo_t* pen) const;
  // What is seen of it, on the page.
  cairo_rectangle_t Extent(const std::string& layer) const;

 private:
  _RsvgHandle* drawing;
};

// Red, green, blue, alpha; premultiplied. Takes them off the surface, which is clear there
// afterwards.
std::vector<uint32_t> TakePixels(cairo_surface_t* surface, int left, int top, int width,
                                 int height);
