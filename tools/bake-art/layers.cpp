#include "layers.h"

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace {

// The page of every drawing, and how far layers may reach beyond it.
constexpr int pageWidth = 1080, pageHeight = 1920;
constexpr int besidePage = 400, aboveAndBelowPage = 700;
constexpr int areaWidth = pageWidth + 2 * besidePage;
constexpr int areaHeight = pageHeight + 2 * aboveAndBelowPage;

// Backgrounds and large shadows are kept at half their size: nobody sees the difference in their
// soft shapes, and they take a quarter of the memory. So is whatever is larger than the page.
constexpr int mostPixelsAtFullSize = 2'500'000, mostOfSoftShapes = 500'000;

bool IsSoft(const Layer& layer) {
  return layer.id.ends_with("background") || layer.id.ends_with("shadow");
}

}  // namespace

LayerPainter::LayerPainter()
    : surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, areaWidth, areaHeight)) {}

LayerPainter::~LayerPainter() { cairo_surface_destroy(surface); }

std::vector<Layer> LayerPainter::CutOut(const SvgDrawing& drawing) {
  std::vector<Layer> layers;
  for (const SvgDrawing::Layer& drawn : drawing.layers) {
    Layer layer;
    layer.id = drawn.id;
    layer.start = drawn.start;
    Paint(drawing, layer);
    if (layer.width * layer.height > (IsSoft(layer) ? mostOfSoftShapes : mostPixelsAtFullSize)) {
      layer.unitsPerPixel = 2;
      Paint(drawing, layer);
    }
    if (layer.pixels.empty()) throw std::runtime_error("nothing is seen of the layer " + layer.id);
    layers.push_back(std::move(layer));
  }
  return layers;
}

// Draws it and cuts it out; the surface is clear afterwards.
void LayerPainter::Paint(const SvgDrawing& drawing, Layer& layer) {
  const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(surface),
                                                               cairo_destroy);
  cairo_scale(pen.get(), 1.0 / layer.unitsPerPixel, 1.0 / layer.unitsPerPixel);
  cairo_translate(pen.get(), besidePage, aboveAndBelowPage);
  drawing.Draw(layer.id, pen.get());
  cairo_surface_flush(surface);
  const auto* pixels = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(surface));
  const int stride = cairo_image_surface_get_stride(surface) / int(sizeof *pixels);
  int left = areaWidth, right = 0, top = areaHeight, bottom = 0;
  for (int y = 0; y < areaHeight; ++y) {
    const uint32_t* row = pixels + y * stride;
    uint32_t seen = 0;
    for (int x = 0; x < areaWidth; ++x) seen |= row[x];  // the whole row: the fastest way
    if (!seen) continue;
    top = std::min(top, y);
    bottom = y + 1;
    for (int x = 0; x < left; ++x) {
      if (row[x]) left = x;
    }
    for (int x = areaWidth; x > right; --x) {
      if (row[x - 1]) right = x;
    }
  }
  layer.width = std::max(0, right - left);
  layer.height = std::max(0, bottom - top);
  layer.corner =
      glm::ivec2(left, top) * layer.unitsPerPixel - glm::ivec2(besidePage, aboveAndBelowPage);
  layer.pixels = TakePixels(surface, left, top, layer.width, layer.height);
}
