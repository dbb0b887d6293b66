#include "pages.h"

#include <algorithm>
#include <glm/common.hpp>
#include <numeric>

namespace {

// A layer of this many pixels (1 MB) has a page to itself.
constexpr int alonePixels = 512 * 512;
// Small layers are put together until they fill a page of this many pixels (2 MB).
constexpr int sharedPagePixels = 1024 * 512;
constexpr int longestSharedSide = 2048;
constexpr int widthStep = 16;
// Each picture has a frame, so that smoothing never mixes in a neighbour.
constexpr int frame = 1;

int RoundUp(int number, int step) { return (number + step - 1) / step * step; }

struct Sheet {
  int width = 0, height = 0;
  std::vector<glm::ivec2> places;  // one for each piece
};

// Puts each piece, the tallest first, where it reaches least far down.
Sheet ArrangeInWidth(std::span<const glm::ivec2> pieces, int width) {
  std::vector<size_t> order(pieces.size());
  std::iota(order.begin(), order.end(), 0);
  std::ranges::stable_sort(order, std::greater(), [&](size_t i) { return pieces[i].y; });

  // The lower edge of what is placed, as steps from left to right: from x on, it is full down to y.
  std::vector<glm::ivec2> edge{{0, 0}};
  Sheet sheet{width, 0, std::vector<glm::ivec2>(pieces.size())};
  for (size_t piece : order) {
    const glm::ivec2 size = pieces[piece];
    size_t bestFirst = 0, bestLast = 0;
    int bestY = INT32_MAX;
    for (size_t first = 0; first < edge.size() && edge[first].x + size.x <= width; ++first) {
      int y = 0;
      size_t last = first;
      for (; last < edge.size() && edge[last].x < edge[first].x + size.x; ++last) {
        y = std::max(y, edge[last].y);
      }
      if (y >= bestY) continue;
      bestY = y;
      bestFirst = first;
      bestLast = last;
    }
    const glm::ivec2 place(edge[bestFirst].x, bestY);
    const int right = place.x + size.x;
    const int yBehind = edge[bestLast - 1].y;
    const bool stepBehind = right < (bestLast < edge.size() ? edge[bestLast].x : width);
    edge.erase(edge.begin() + bestFirst, edge.begin() + bestLast);
    if (stepBehind) edge.insert(edge.begin() + bestFirst, {right, yBehind});
    edge.insert(edge.begin() + bestFirst, {place.x, place.y + size.y});
    sheet.places[piece] = place;
    sheet.height = std::max(sheet.height, RoundUp(place.y + size.y, 4));
  }
  return sheet;
}

// Tries many widths and keeps the smallest sheet.
Sheet Arrange(std::span<const glm::ivec2> pieces) {
  glm::ivec2 largest(0);
  for (glm::ivec2 piece : pieces) largest = glm::max(largest, piece);
  Sheet best = ArrangeInWidth(pieces, RoundUp(largest.x, 4));
  if (pieces.size() == 1) return best;
  auto tooHigh = [&](const Sheet& sheet) {
    return sheet.height > std::max(longestSharedSide, RoundUp(largest.y, 4));
  };
  for (int width = best.width; width <= longestSharedSide; width += widthStep) {
    Sheet sheet = ArrangeInWidth(pieces, width);
    if (tooHigh(sheet)) continue;
    if (tooHigh(best) || sheet.width * sheet.height < best.width * best.height) best = sheet;
  }
  return best;
}

int PixelCount(const Layer& layer) { return layer.width * layer.height; }

std::string_view FirstWord(const Layer& layer) {
  return std::string_view(layer.id).substr(0, layer.id.find('-'));
}

// For each layer the first one that looks the same: states of a person often repeat a layer.
std::vector<size_t> FindTwins(std::span<const Layer> layers) {
  std::vector<size_t> twins;
  for (const Layer& layer : layers) {
    auto same = [&](const Layer& other) {
      return other.width == layer.width && other.pixels == layer.pixels;
    };
    twins.push_back(std::ranges::find_if(layers, same) - layers.begin());
  }
  return twins;
}

// Which layers go on which page, as indices. Twins are left out.
std::vector<std::vector<size_t>> ShareOut(std::span<const Layer> layers,
                                          std::span<const size_t> twins) {
  std::vector<std::vector<size_t>> pages;
  std::vector<std::string_view> words;
  for (size_t i = 0; i < layers.size(); ++i) {
    if (twins[i] != i) continue;
    if (PixelCount(layers[i]) >= alonePixels) {
      pages.push_back({i});
    } else if (std::ranges::find(words, FirstWord(layers[i])) == words.end()) {
      words.push_back(FirstWord(layers[i]));
    }
  }
  int room = 0;
  for (std::string_view word : words) {
    for (size_t i = 0; i < layers.size(); ++i) {
      const int pixels = PixelCount(layers[i]);
      if (twins[i] != i || pixels >= alonePixels || FirstWord(layers[i]) != word) continue;
      if (pixels > room) {
        pages.emplace_back();
        room = sharedPagePixels;
      }
      pages.back().push_back(i);
      room -= pixels;
    }
  }
  return pages;
}

// Copies a layer on the page. Where its edge is solid the frame repeats it, so that pictures that
// meet edge to edge show no seam; elsewhere the frame stays clear.
void Paint(const Layer& layer, glm::ivec2 corner, PagePixels& page) {
  auto* target = reinterpret_cast<uint32_t*>(page.rgba.data());
  for (int y = -frame; y < layer.height + frame; ++y) {
    for (int x = -frame; x < layer.width + frame; ++x) {
      const int nearX = std::clamp(x, 0, layer.width - 1);
      const int nearY = std::clamp(y, 0, layer.height - 1);
      const uint32_t pixel = layer.pixels[size_t(nearY) * layer.width + nearX];
      const bool solid = pixel >> 24 == 0xff;
      if (solid || (x == nearX && y == nearY)) {
        target[size_t(corner.y + y) * page.width + corner.x + x] = pixel;
      }
    }
  }
}

}  // namespace

PackedDrawing Pack(std::span<const Layer> layers) {
  PackedDrawing packed;
  packed.pictures.resize(layers.size());
  const std::vector<size_t> twins = FindTwins(layers);
  for (const std::vector<size_t>& members : ShareOut(layers, twins)) {
    std::vector<glm::ivec2> pieces;
    for (size_t i : members) {
      pieces.emplace_back(layers[i].width + 2 * frame, layers[i].height + 2 * frame);
    }
    const Sheet sheet = Arrange(pieces);
    PagePixels page{sheet.width, sheet.height, {}};
    page.rgba.resize(size_t(4) * page.width * page.height);
    for (size_t i = 0; i < members.size(); ++i) {
      const glm::ivec2 corner = sheet.places[i] + frame;
      Paint(layers[members[i]], corner, page);
      ArtPicture& picture = packed.pictures[members[i]];
      picture.page = int(packed.pages.size());
      picture.x = corner.x;
      picture.y = corner.y;
    }
    packed.pages.push_back(std::move(page));
  }
  for (size_t i = 0; i < layers.size(); ++i) {
    const Layer& layer = layers[i];
    ArtPicture& picture = packed.pictures[i];
    picture = packed.pictures[twins[i]];
    picture.id = layer.id;
    picture.start = layer.start;
    picture.width = layer.width;
    picture.height = layer.height;
    picture.size = glm::ivec2(layer.width, layer.height) * layer.unitsPerPixel;
    picture.centre = glm::vec2(layer.corner) + picture.size / 2.0f;
  }
  return packed;
}
