#include "layers.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <memory>
#include <pugixml.hpp>
#include <set>
#include <stdexcept>

namespace {

// The page of every drawing, and how far layers may reach beyond it.
constexpr int pageWidth = 1080, pageHeight = 1920;
constexpr int besidePage = 400, aboveAndBelowPage = 700;
constexpr int areaWidth = pageWidth + 2 * besidePage;
constexpr int areaHeight = pageHeight + 2 * aboveAndBelowPage;

// Layers of more pixels are backgrounds. They are kept at half their size: nobody sees the
// difference in their soft shapes, and they take a quarter of the memory.
constexpr int mostPixelsAtFullSize = 2'500'000;

void Check(bool good, GError* error) {
  if (good) return;
  std::string message = error ? error->message : "cannot be drawn";
  g_clear_error(&error);
  throw std::runtime_error(message);
}

bool HasClass(pugi::xml_node node, std::string_view name) {
  std::string classes = std::string(" ") + node.attribute("class").value() + " ";
  return classes.find(" " + std::string(name) + " ") != std::string::npos;
}

ArtMark ReadMark(pugi::xml_node node) {
  const float radius = node.attribute("r").as_float();
  return {node.attribute("id").value(),
          {node.attribute("cx").as_float(), node.attribute("cy").as_float()},
          {node.attribute("rx").as_float(radius), node.attribute("ry").as_float(radius)}};
}

void DrawLayer(RsvgHandle* drawing, const std::string& id, int unitsPerPixel,
               cairo_surface_t* surface) {
  cairo_t* pen = cairo_create(surface);
  cairo_scale(pen, 1.0 / unitsPerPixel, 1.0 / unitsPerPixel);
  const RsvgRectangle page{besidePage, aboveAndBelowPage, pageWidth, pageHeight};
  GError* error = nullptr;
  const bool good = rsvg_handle_render_layer(drawing, pen, ("#" + id).c_str(), &page, &error);
  cairo_destroy(pen);
  cairo_surface_flush(surface);
  Check(good, error);
}

// The surface holds blue, green, red, alpha.
uint32_t SwapRedAndBlue(uint32_t pixel) {
  return (pixel & 0xff00ff00) | (pixel & 0xff) << 16 | (pixel >> 16 & 0xff);
}

}  // namespace

LayerPainter::LayerPainter()
    : surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, areaWidth, areaHeight)) {}

LayerPainter::~LayerPainter() { cairo_surface_destroy(surface); }

DrawingSource LayerPainter::Read(const std::string& svg) {
  pugi::xml_document document;
  const pugi::xml_parse_result parsed = document.load_string(svg.c_str());
  if (!parsed) throw std::runtime_error(parsed.description());

  GError* error = nullptr;
  const auto* bytes = reinterpret_cast<const guint8*>(svg.data());
  std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> drawing(
      rsvg_handle_new_from_data(bytes, svg.size(), &error), g_object_unref);
  Check(drawing != nullptr, error);

  DrawingSource source;
  std::set<std::string> ids;
  for (pugi::xml_node node : document.child("svg").children()) {
    const bool isLayer = node.name() == std::string_view("g");
    if (!isLayer && !HasClass(node, "mark")) continue;
    const std::string id = node.attribute("id").value();
    if (id.empty()) throw std::runtime_error("a layer or mark has no id");
    if (!ids.insert(id).second) throw std::runtime_error("two layers or marks are called " + id);
    if (!isLayer) {
      source.marks.push_back(ReadMark(node));
      continue;
    }
    Layer layer;
    layer.id = id;
    layer.start = HasClass(node, "start");
    DrawLayer(drawing.get(), id, layer.unitsPerPixel, surface);
    Cut(layer);
    if (layer.width * layer.height > mostPixelsAtFullSize) {
      layer.unitsPerPixel = 2;
      DrawLayer(drawing.get(), id, layer.unitsPerPixel, surface);
      Cut(layer);
    }
    if (layer.pixels.empty()) throw std::runtime_error("nothing is seen of the layer " + id);
    source.layers.push_back(std::move(layer));
  }
  return source;
}

// Takes what was drawn off the surface and leaves it clear.
void LayerPainter::Cut(Layer& layer) {
  auto* pixels = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface));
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
  layer.corner = glm::ivec2(left, top) * layer.unitsPerPixel -
                 glm::ivec2(besidePage, aboveAndBelowPage);
  layer.pixels.clear();
  layer.pixels.reserve(size_t(layer.width) * layer.height);
  for (int y = top; y < bottom; ++y) {
    uint32_t* row = pixels + y * stride;
    std::transform(row + left, row + right, std::back_inserter(layer.pixels), SwapRedAndBlue);
    std::fill(row + left, row + right, 0);
  }
  cairo_surface_mark_dirty(surface);
}
