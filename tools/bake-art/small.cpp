/*
 * Turns an XML list into small Layers, each showing a scaled part of an SVG drawing. The
 * constructor reads the list and the drawings it names, checks names and attributes, and gathers
 * the texts in `source`, whose checksum decides in main.cpp whether to bake again. Draw then
 * parses each drawing once and, picture by picture, chooses layers, settles the box, fits it to
 * the size and paints it. The values of `layers`, `box` and `size` are checked only there, so
 * their errors come from Draw.
 */
#include "small.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <fstream>
#include <memory>
#include <numbers>
#include <set>
#include <sstream>
#include <stdexcept>

namespace {

const std::vector<std::string> known = {"name", "art",  "prefix", "layers",
                                        "box",  "trim", "size",   "round"};

[[noreturn]] void Fail(const DataNode& at, const std::string& what) {
  throw std::runtime_error(DataError{at.Where(), what}.Text());
}

// A file that cannot be opened gives an empty string, not an exception; the constructor uses this
// to report a missing drawing at the picture that names it.
std::string ReadText(const std::filesystem::path& file) {
  std::stringstream text;
  text << std::ifstream(file, std::ios::binary).rdbuf();
  return text.str();
}

template <size_t count>
std::array<double, count> Numbers(const DataNode& node, const char* attribute) {
  std::array<double, count> numbers{};
  std::istringstream text(node.Attribute(attribute, ""));
  for (double& number : numbers) text >> number;
  // A failed read leaves the stream failed, so one test after the loop is enough. An absent
  // attribute is read as empty text and fails too.
  if (!text || numbers.back() <= 0) {
    Fail(node, std::string(attribute) + " takes " + std::to_string(count) + " numbers");
  }
  return numbers;
}

// Those that a word of `layers` means; none when it is misspelt.
std::set<size_t> Meant(std::string_view word, const std::string& prefix,
                       const SvgDrawing& drawing) {
  std::set<size_t> meant;
  // The bare name is tried only if the prefixed one finds nothing, so a picture can also name
  // layers outside its prefix.
  for (const std::string& begin : {prefix, std::string()}) {
    const std::string name = begin + std::string(word);
    for (size_t i = 0; i < drawing.layers.size(); ++i) {
      const auto& [id, start] = drawing.layers[i];
      // The added hyphen keeps numbers apart: "hair-1" means "hair-1" and "hair-1-back", but not
      // "hair-10".
      const bool isMeant = word == "start" ? start && id.starts_with(begin)
                                           : id == name || id.starts_with(name + "-");
      if (isMeant) meant.insert(i);
    }
    if (!meant.empty()) break;
  }
  return meant;
}

std::vector<std::string> Chosen(const DataNode& node, const SvgDrawing& drawing) {
  const std::string prefix = node.Attribute("prefix", "");
  // Indices in a set: a layer meant by two words is painted once, and the drawing, not the order
  // of the words, decides what lies in front.
  std::set<size_t> chosen;
  std::istringstream words(node.Attribute("layers", "start"));
  for (std::string word; words >> word;) {
    const bool takesAway = word.front() == '-';
    const std::string name = word.substr(takesAway);
    const std::set<size_t> meant = Meant(name, prefix, drawing);
    // Words work from left to right: this takes away only what earlier words chose, and a later
    // word can bring it back.
    if (takesAway) std::erase_if(chosen, [&](size_t layer) { return meant.contains(layer); });
    else chosen.insert(meant.begin(), meant.end());
    if (!meant.empty()) continue;
    std::vector<std::string> names;
    for (const SvgDrawing::Layer& layer : drawing.layers) names.push_back(layer.id);
    Fail(node, UnknownName("layer", prefix + name, names));
  }
  std::vector<std::string> backToFront;
  for (const size_t layer : chosen) backToFront.push_back(drawing.layers[layer].id);
  return backToFront;
}

cairo_rectangle_t Extent(const SvgDrawing& drawing, const std::vector<std::string>& layers) {
  double left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
  for (const std::string& layer : layers) {
    const cairo_rectangle_t one = drawing.Extent(layer);
    left = std::min(left, one.x);
    top = std::min(top, one.y);
    right = std::max(right, one.x + one.width);
    bottom = std::max(bottom, one.y + one.height);
  }
  return {left, top, right - left, bottom - top};
}

// Cairo joins the arcs with straight lines. At 160 x 160 with radius 80, all four centres fall on
// (80, 80) and a circle is left.
void ClipCorners(cairo_t* pen, const Layer& small, double radius) {
  constexpr double quarter = std::numbers::pi / 2;
  const double right = small.width - radius, bottom = small.height - radius;
  cairo_arc(pen, right, radius, radius, -quarter, 0);
  cairo_arc(pen, right, bottom, radius, 0, quarter);
  cairo_arc(pen, radius, bottom, radius, quarter, 2 * quarter);
  cairo_arc(pen, radius, radius, radius, 2 * quarter, 3 * quarter);
  cairo_clip(pen);
}

template <class T>
using Held = std::unique_ptr<T, void (*)(T*)>;

// That part of the page on a surface of its own, so many pixels wide and high.
struct Sheet {
  Sheet(const cairo_rectangle_t& box, double scale)
      : width(std::max(1, int(std::lround(box.width * scale)))),
        height(std::max(1, int(std::lround(box.height * scale)))),
        surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height),
                cairo_surface_destroy),
        pen(cairo_create(surface.get()), cairo_destroy) {}
  std::vector<uint32_t> Draw(const SvgDrawing& drawing, const std::vector<std::string>& layers,
                             const cairo_rectangle_t& box, double scale) {
    // Moves the corner of the box to (0, 0): with x 190, width 700 and scale 160/700, page x 890
    // lands on 160. The pen keeps this transformation, so a Sheet is drawn on once.
    cairo_scale(pen.get(), scale, scale);
    cairo_translate(pen.get(), -box.x, -box.y);
    for (const std::string& layer : layers) drawing.Draw(layer, pen.get());
    return TakePixels(surface.get(), 0, 0, width, height);
  }
  int width, height;
  // Declared after the sizes it is made with and before the pen, which is thus destroyed first.
  Held<cairo_surface_t> surface;
  Held<cairo_t> pen;
};

// The extent of a layer counts what is clipped away, too.
cairo_rectangle_t Trimmed(const SvgDrawing& drawing, const std::vector<std::string>& layers,
                          const cairo_rectangle_t& box) {
  constexpr double fine = 256;  // pixels along the longer side
  constexpr uint32_t faint = 24;
  const double scale = std::min(1.0, fine / std::max(box.width, box.height));
  Sheet sheet(box, scale);
  const std::vector<uint32_t> pixels = sheet.Draw(drawing, layers, box, scale);
  int left = sheet.width, top = sheet.height, right = 0, bottom = 0;
  for (int y = 0; y < sheet.height; ++y) {
    for (int x = 0; x < sheet.width; ++x) {
      if (pixels[size_t(y) * sheet.width + x] >> 24 < faint) continue;
      left = std::min(left, x), right = std::max(right, x + 1);
      top = std::min(top, y), bottom = std::max(bottom, y + 1);
    }
  }
  // If all is fainter than the threshold, the box stays whole. Otherwise pixels become page units
  // again: for a box 700 wide and high at x 190, pixel 64 lies at 190 + 64 * 700 / 256 = 365.
  if (left >= right) return box;
  return {box.x + left / scale, box.y + top / scale, (right - left) / scale,
          (bottom - top) / scale};
}

Layer DrawOne(const DataNode& node, const SvgDrawing& drawing) {
  const std::vector<std::string> layers = Chosen(node, drawing);
  cairo_rectangle_t box;
  if (node.Attribute("box")) {
    const auto [left, top, width, height] = Numbers<4>(node, "box");
    box = {left, top, width, height};
  } else {
    box = Extent(drawing, layers);
  }
  if (!node.Attribute("box") || node.Attribute("trim")) box = Trimmed(drawing, layers, box);
  const auto [mostWidth, mostHeight] = Numbers<2>(node, "size");
  // The smaller ratio keeps the proportions: a box of 700 x 350 with size "160 160" becomes 160 x
  // 80.
  const double scale = std::min(mostWidth / box.width, mostHeight / box.height);
  Sheet sheet(box, scale);
  Layer small;
  small.id = node.Attribute("name", "");
  small.width = sheet.width;
  small.height = sheet.height;
  // Must come before Draw scales the pen and paints: the radius is in pixels of the small picture,
  // and a clip affects only later painting.
  if (node.Attribute("round")) ClipCorners(sheet.pen.get(), small, Numbers<1>(node, "round")[0]);
  small.pixels = sheet.Draw(drawing, layers, box, scale);
  return small;
}

}  // namespace

SmallPictures::SmallPictures(const std::filesystem::path& file) {
  const DataErrors errors;
  source = ReadText(file);
  if (const DataNode list = DataNode::Parse(source, file.filename())) {
    const auto values = list.Attributes();
    pictures = list.With({values.begin(), values.end()}).Children();
  }
  std::set<std::string> names;
  for (const DataNode& picture : pictures) {
    if (!names.insert(picture.Attribute("name", "")).second) picture.Error("two have this name");
    for (const auto& [name, value] : picture.Attributes()) {
      if (std::ranges::find(known, name) == known.end())
        picture.Error(UnknownName("attribute", name, known));
    }
    const std::string art = picture.Attribute("art", "");
    std::string& drawing = drawings[art];
    // Empty means not read yet, so a drawing that several pictures share is added to `source`
    // once.
    if (drawing.empty()) source += drawing = ReadText(file.parent_path() / (art + ".svg"));
    if (drawing.empty()) picture.Error("there is no drawing '" + art + "'");
  }
  if (!errors.list.empty()) throw std::runtime_error(errors.list.front().Text());
}

std::vector<Layer> SmallPictures::Draw() const {
  std::map<std::string, SvgDrawing> read;
  std::vector<Layer> layers;
  for (const DataNode& picture : pictures) {
    const std::string art = picture.Attribute("art", "");
    layers.push_back(DrawOne(picture, read.try_emplace(art, drawings.at(art)).first->second));
  }
  return layers;
}
