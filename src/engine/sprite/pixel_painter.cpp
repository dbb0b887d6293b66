/*
 * Paints into a texture of its own that begins as a copy of a picture, and counts how much of that
 * picture has taken colour. A stamp is cut beforehand into horizontal runs of painting pixels, so
 * that stamping walks only those. The constructor settles for each pixel how much colour it takes
 * and whether it counts as wanted; Stamp then writes the texture and moves wanted pixels to
 * painted. Rows count from the bottom in places and runs but from the top in the pixel data, hence
 * the `height - 1 - row`.
 */
#include "engine/sprite/pixel_painter.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

#include "engine/sprite/sprite.h"

namespace {
constexpr int kHalfSolid = 128;
constexpr float kStampsInWidth = 4;  // of a stroke: how many overlap

int Byte(float part) { return int(std::lround(Clamp01(part) * 255)); }
}  // namespace

PaintStamp::PaintStamp(const Picture& picture, float solid) : PaintStamp(CutOut(picture), solid) {}

PaintStamp::PaintStamp(const Pixels& pixels, float solid)
    : width(pixels.width), height(pixels.height) {
  // The small subtraction keeps a rounding error from raising the threshold by one. Solid 1 gives
  // 255, 0.5 gives 128, and 0 gives 0, so that even clear pixels paint.
  const int least = int(std::ceil(Clamp01(solid) * 255 - 0.001f));
  const auto paints = [&](int column, int row) {
    return pixels.rgba[(size_t(height - 1 - row) * width + column) * 4 + 3] >= least;
  };
  for (int row = 0; row < height; ++row) {
    for (int from = 0; from < width;) {
      int to = from;
      while (to < width && paints(to, row)) ++to;
      if (to > from) runs.push_back({row, from, to});
      from = to + 1;
    }
  }
}

PixelPainter::PixelPainter(const Picture& picture, Start how, Reach reach)
    : start(CutOut(picture)), texture(start), result(picture) {
  const size_t count = size_t(start.width) * start.height;
  states.resize(count, Pixel::Empty);
  takes.resize(count, 255);
  for (size_t i = 0; i < count; ++i) {
    const uint8_t alpha = start.rgba[i * 4 + 3];
    // With Reach::Everywhere clear pixels keep 255 and can be painted, but they are not wanted and
    // so never move the share.
    if (reach == Reach::Shape) takes[i] = alpha >= kHalfSolid ? alpha : 0;
    if (alpha > 0 && takes[i] > 0) {
      states[i] = Pixel::Wanted;
      ++wanted;
    }
  }
  // Must follow the loop above, which needs the picture's alpha. From here on `start` is what
  // Clear() brings back.
  if (how == Start::Clear) {
    std::fill(start.rgba.begin(), start.rgba.end(), 0);
    texture.Write() = start;
  }
  // Points into this very object, so a copied painter's result would show the other one's texture.
  result.texture = &texture;
  result.part = {{0, 0}, {1, 1}};
}

void PixelPainter::Stamp(const PaintStamp& stamp, vec2 place, Colour colour) {
  const int width = texture.width, height = texture.height;
  // A pixel's column is its place rounded up, and must come from a place above 0.
  const int left = int(std::ceil(place.x)) - stamp.width / 2;
  const int bottom = int(std::ceil(place.y)) - stamp.height / 2;
  const int paint[4] = {Byte(colour.r * colour.a), Byte(colour.g * colour.a),
                        Byte(colour.b * colour.a), Byte(colour.a)};
  Pixels* pixels = nullptr;
  for (const PaintStamp::Run& run : stamp.runs) {
    const int row = bottom + run.row;
    if (row < 1 || row >= height) continue;
    const int to = std::min(left + run.to, width);
    for (int column = std::max(left + run.from, 1); column < to; ++column) {
      const size_t i = size_t(height - 1 - row) * width + column;
      if (!takes[i]) continue;
      // Asked for at the first pixel that takes colour, so a stamp that falls wholly outside
      // leaves the texture alone.
      if (!pixels) pixels = &texture.Write();
      for (int part = 0; part < 4; ++part) {
        // Replaces the old colour instead of blending, so stamping twice makes nothing denser. The
        // 127 rounds to the nearest: paint 200 on a pixel that takes 128 gives 25727 / 255 = 100.
        pixels->rgba[i * 4 + part] = uint8_t((paint[part] * takes[i] + 127) / 255);
      }
      if (states[i] == Pixel::Wanted) {
        states[i] = Pixel::Painted;
        ++painted;
      }
    }
  }
}

void PixelPainter::Stamp(const PaintStamp& stamp, vec2 from, vec2 to, Colour colour) {
  const float apart = std::max(1.0f, float(std::min(stamp.width, stamp.height)) / kStampsInWidth);
  // A stamp 40 pixels wide and high steps at most 10, so a stroke of 25 needs 3 steps after the
  // first stamp. Without movement the count is 0 and the division below is never reached.
  const int count = int(std::ceil(glm::distance(from, to) / apart));
  Stamp(stamp, from, colour);
  for (int i = 1; i <= count; ++i)
    Stamp(stamp, glm::mix(from, to, float(i) / float(count)), colour);
}

vec2 PixelPainter::PixelAt(const Sprite& sprite, vec2 worldPoint) const {
  const Box box = sprite.LocalBox();
  vec2 share = (Flat(sprite.Owner().FromWorld(vec3(worldPoint, 0))) - box.low) / box.Size();
  if (sprite.flipX) share.x = 1 - share.x;
  if (sprite.flipY) share.y = 1 - share.y;
  return share * vec2(texture.width, texture.height);
}

vec2 PixelPainter::WorldAt(const Sprite& sprite, vec2 pixel) const {
  vec2 share = pixel / vec2(texture.width, texture.height);
  if (sprite.flipX) share.x = 1 - share.x;
  if (sprite.flipY) share.y = 1 - share.y;
  const Box box = sprite.LocalBox();
  return Flat(vec3(sprite.Owner().ToWorld() * vec4(box.low + share * box.Size(), 0, 1)));
}

std::vector<vec2> PixelPainter::Missing(int apart) const {
  std::vector<vec2> pixels;
  // `apart` must be at least 1, or the loop would not advance. With 10 it looks at rows 5, 15, 25
  // and so on.
  for (int row = apart / 2; row < texture.height; row += apart) {
    for (int column = apart / 2; column < texture.width; column += apart) {
      const size_t i = size_t(texture.height - 1 - row) * texture.width + column;
      if (states[i] == Pixel::Wanted) pixels.emplace_back(column, row);
    }
  }
  return pixels;
}

int PixelPainter::CountSolid() {
  const Pixels& pixels = texture.Read();
  int solid = 0;
  for (size_t i = 3; i < pixels.rgba.size(); i += 4) solid += pixels.rgba[i] == 255;
  return solid;
}

void PixelPainter::Clear() {
  texture.Write() = start;
  painted = 0;
  std::replace(states.begin(), states.end(), Pixel::Painted, Pixel::Wanted);
}
