/*
 * Parses the SVG text twice: pugixml finds layers and marks among the root's direct children, then
 * librsvg builds the handle that renders them. Draw and Extent take a layer's id and put # before
 * it to select that one element. TakePixels needs no drawing: it moves a rectangle of pixels out
 * of a cairo surface, leaving that area clear for the next use.
 */
#include "svg.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <iterator>
#include <pugixml.hpp>
#include <set>
#include <stdexcept>

namespace {

// Draw and Extent share this viewport, so an extent is in the same coordinates as the drawn
// pixels.
constexpr RsvgRectangle page{0, 0, 1080, 1920};

// Takes over the error: its message is copied before the error is freed.
void Check(bool good, GError* error) {
  if (good) return;
  std::string message = error ? error->message : "cannot be drawn";
  g_clear_error(&error);
  throw std::runtime_error(message);
}

// Spaces around both strings make only whole words match: "start" is not found in "restart".
bool HasClass(pugi::xml_node node, std::string_view name) {
  std::string classes = std::string(" ") + node.attribute("class").value() + " ";
  return classes.find(" " + std::string(name) + " ") != std::string::npos;
}

// A circle's r stands in for a missing rx or ry, so r="40" alone gives radii 40 and 40.
ArtMark ReadMark(pugi::xml_node node) {
  const float radius = node.attribute("r").as_float();
  return {node.attribute("id").value(),
          {node.attribute("cx").as_float(), node.attribute("cy").as_float()},
          {node.attribute("rx").as_float(radius), node.attribute("ry").as_float(radius)}};
}

// The surface holds blue, green, red, alpha.
uint32_t SwapRedAndBlue(uint32_t pixel) {
  // Alpha and green stay put while the outer two swap: 0x80112233 becomes 0x80332211.
  return (pixel & 0xff00ff00) | (pixel & 0xff) << 16 | (pixel >> 16 & 0xff);
}

}  // namespace

SvgDrawing::SvgDrawing(const std::string& svg) {
  pugi::xml_document document;
  const pugi::xml_parse_result parsed = document.load_string(svg.c_str());
  if (!parsed) throw std::runtime_error(parsed.description());

  std::set<std::string> ids;
  for (pugi::xml_node node : document.child("svg").children()) {
    const bool isLayer = node.name() == std::string_view("g");
    if (!isLayer && !HasClass(node, "mark")) continue;
    const std::string id = node.attribute("id").value();
    if (id.empty()) throw std::runtime_error("a layer or mark has no id");
    // Layers and marks share one set of ids, so a mark cannot reuse a layer's.
    if (!ids.insert(id).second) throw std::runtime_error("two layers or marks are called " + id);
    if (isLayer) layers.push_back({id, HasClass(node, "start")});
    else marks.push_back(ReadMark(node));
  }
  GError* error = nullptr;
  const auto* bytes = reinterpret_cast<const guint8*>(svg.data());
  drawing = rsvg_handle_new_from_data(bytes, svg.size(), &error);
  Check(drawing != nullptr, error);
}

SvgDrawing::~SvgDrawing() { g_object_unref(drawing); }

void SvgDrawing::Draw(const std::string& layer, cairo_t* pen) const {
  GError* error = nullptr;
  Check(rsvg_handle_render_layer(drawing, pen, ("#" + layer).c_str(), &page, &error), error);
}

cairo_rectangle_t SvgDrawing::Extent(const std::string& layer) const {
  GError* error = nullptr;
  RsvgRectangle seen{}, unused{};
  Check(rsvg_handle_get_geometry_for_layer(drawing, ("#" + layer).c_str(), &page, &seen, &unused,
                                           &error),
        error);
  return {seen.x, seen.y, seen.width, seen.height};
}

std::vector<uint32_t> TakePixels(cairo_surface_t* surface, int left, int top, int width,
                                 int height) {
  cairo_surface_flush(surface);
  auto* pixels = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface));
  // Cairo gives the stride in bytes, while the row arithmetic below counts whole pixels.
  const int stride = cairo_image_surface_get_stride(surface) / int(sizeof *pixels);
  std::vector<uint32_t> taken;
  taken.reserve(size_t(width) * height);
  for (int y = top; y < top + height; ++y) {
    uint32_t* row = pixels + ptrdiff_t(y) * stride + left;
    std::transform(row, row + width, std::back_inserter(taken), SwapRedAndBlue);
    std::fill_n(row, width, 0);
  }
  cairo_surface_mark_dirty(surface);
  return taken;
}
