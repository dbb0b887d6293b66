/*
 * Keeps strokes and mask pictures painted in a texture that lasts from frame to frame. Update
 * first decides whether the old strokes still hold, then adds new stroke points in red and after
 * that the masks in alpha. Both share one surface, so each leaves the other's channel alone,
 * except for the clearing that starts everything anew. Strokes must come sorted by number, since
 * they are matched with the drawn lines in one walk.
 */
#include "engine/view/cover.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include "engine/sprite/masks.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"

namespace {

constexpr float kFullShare = 0.8f;  // of the brush's picture; from there it thins out to its edge
// With smoothstep from 0.8 to 1, cover is just one half at 0.9, so a line looks as wide as its
// stroke says.
constexpr float kNominalShare = 0.9f;  // where the line's width is measured
constexpr float kNearPoints = 0.05f;   // of the width: points this close are one

// A white round spot with a soft edge. A line is this spot, pulled apart in its middle.
Texture& Brush() {
  static Texture brush = [] {
    constexpr int kSize = 128;
    Pixels pixels{kSize, kSize, {}};
    for (int y = 0; y < kSize; ++y) {
      for (int x = 0; x < kSize; ++x) {
        const float distance = glm::length((vec2(x, y) + 0.5f) / (kSize / 2.0f) - 1.0f);
        const auto cover = uint8_t(255 * (1 - glm::smoothstep(kFullShare, 1.0f, distance)));
        pixels.rgba.insert(pixels.rgba.end(), 4, cover);
      }
    }
    return Texture(std::move(pixels), Texture::Sizes::Many);
  }();
  return brush;
}

void AddPiece(Sheet& sheet, vec2 from, vec2 to, vec2 side, float partFrom, float partTo) {
  constexpr uint32_t kWhite = ~0u;
  sheet.AddQuad(&Brush(), {{sheet.ToTarget(from - side), {partFrom, 0}, kWhite},
                           {sheet.ToTarget(to - side), {partTo, 0}, kWhite},
                           {sheet.ToTarget(to + side), {partTo, 1}, kWhite},
                           {sheet.ToTarget(from + side), {partFrom, 1}, kWhite}});
}

void AddSpot(Sheet& sheet, vec2 at, float radius) {
  AddPiece(sheet, at - vec2(radius, 0), at + vec2(radius, 0), {0, radius}, 0, 1);
}

// The ends must differ, as normalize would divide by zero. The two caps take the brush's halves;
// the middle stays at 0.5 across, so its soft sides keep their form at any length.
void AddSegment(Sheet& sheet, vec2 from, vec2 to, float radius) {
  const vec2 along = glm::normalize(to - from) * radius, side{-along.y, along.x};
  AddPiece(sheet, from - along, from, side, 0, 0.5f);
  AddPiece(sheet, from, to, side, 0.5f, 0.5f);
  AddPiece(sheet, to, to + along, side, 0.5f, 1);
}

}  // namespace

void Cover::Update(Painter& painter, const Projection& through, std::span<Stroke* const> strokes,
                   std::span<SpriteMask* const> masks) {
  const bool anew = surface.Lost() || !(view == through) || !Continues(strokes);
  view = through;
  UpdateStrokes(painter, strokes, anew);
  UpdateMasks(painter, masks, anew);
}

// Whether all that was drawn is still there.
bool Cover::Continues(std::span<Stroke* const> strokes) const {
  // Both lists rise by number, so one walk is enough. With 3 and 5 drawn, the strokes 3, 4, 5 go
  // on, while 3, 4 lack 5 and force a new start. The count of points isn't compared, because
  // growing is what may go on.
  size_t i = 0;
  for (const Line& line : lines) {
    while (i < strokes.size() && strokes[i]->number < line.number) ++i;
    if (i == strokes.size()) return false;
    const Stroke& stroke = *strokes[i];
    if (stroke.number != line.number || stroke.version != line.version ||
        stroke.width != line.width)
      return false;
  }
  return true;
}

void Cover::UpdateStrokes(Painter& painter, std::span<Stroke* const> strokes, bool anew) {
  Sheet& sheet = *painter.sheet;
  // With Greatest, overlapping caps keep the stronger cover instead of adding up at each joint.
  Sheet::Pass pass{.target = &surface,
                   .width = surface.width,
                   .height = surface.height,
                   .clear = anew,
                   .ground = {0, 0, 0, 0},
                   .blend = Sheet::Blend::Greatest,
                   .greenBlue = false,
                   .alpha = anew};
  if (anew) {
    // Its own pass: the strokes themselves must not touch the masks' channel.
    sheet.Begin(pass, view);
    // From here on red alone is written. The clearing pass stays even when no stroke follows.
    pass.clear = pass.alpha = false;
    lines.clear();
    strokesBounds = {vec2(1e9f), vec2(-1e9f)};
  }
  sheet.Begin(pass, view);
  size_t known = 0;
  std::vector<Line> now;
  now.reserve(strokes.size());
  for (const Stroke* stroke : strokes) {
    const bool wasThere = known < lines.size() && lines[known].number == stroke->number;
    // Points up to this count are on the surface already; after a fresh start lines is empty and
    // it is 0.
    const size_t from = wasThere ? lines[known++].points : 0;
    if (from < stroke->points.size()) DrawPoints(sheet, *stroke, from);
    now.push_back({stroke->number, stroke->version, stroke->width, stroke->points.size()});
  }
  lines = std::move(now);
  if (sheet.passes.back().batches == 0) sheet.DropLastPass();
}

void Cover::DrawPoints(Sheet& sheet, const Stroke& stroke, size_t from) {
  const std::vector<vec2>& points = stroke.points;
  const float radius = stroke.width / 2 / kNominalShare, near = stroke.width * kNearPoints;
  auto start = std::ranges::lower_bound(stroke.starts, int(from));
  // New points join on to the last drawn one. That works because the last point of each update is
  // drawn even when it is near, unless it lies exactly on the one before.
  size_t last = from ? from - 1 : 0;
  for (size_t i = from; i < points.size(); ++i) {
    strokesBounds = {glm::min(strokesBounds.low, points[i] - radius),
                     glm::max(strokesBounds.high, points[i] + radius)};
    if (start != stroke.starts.end() && *start == int(i)) {
      ++start;
      AddSpot(sheet, points[i], radius);
      last = i;
      continue;
    }
    // For a width of 10, points up to 0.5 apart are skipped, yet the end of a piece is still
    // reached.
    const bool ends =
        i + 1 == points.size() || (start != stroke.starts.end() && *start == int(i + 1));
    const float distance = glm::distance(points[last], points[i]);
    if (distance > near || (ends && distance > 0)) {
      AddSegment(sheet, points[last], points[i], radius);
      last = i;
    }
  }
}

void Cover::UpdateMasks(Painter& painter, std::span<SpriteMask* const> masks, bool anew) {
  Sheet& sheet = *painter.sheet;
  const size_t firstCorner = sheet.vertices.size();
  sheet.Begin({.target = &surface,
               .width = surface.width,
               .height = surface.height,
               .clear = true,
               .ground = {0, 0, 0, 0},
               .blend = Sheet::Blend::Greatest,
               .red = false,
               .greenBlue = false},
              view);
  std::vector<unsigned> textures;
  for (const SpriteMask* mask : masks) {
    const Sprite* sprite = mask->Get<Sprite>();
    const Picture* picture = mask->picture ? mask->picture : sprite ? sprite->picture : nullptr;
    if (!picture || !picture->texture) continue;
    const Object& owner = mask->Owner();
    Box box;
    if (sprite && !mask->picture) {
      box = sprite->LocalBox();
    } else {
      const float unit = mask->unit > 0 ? mask->unit : owner.Home().unit;
      box = Box::Around(mask->shift, picture->size / unit);
    }
    painter.Draw(*picture, owner.ToWorld(), box);
    textures.push_back(picture->texture->version);
  }
  // Unchanged corners and texture versions mean that the old alpha still holds, and the pass can
  // go. When the last mask has gone the corners differ, so the pass stays and clears.
  const std::span<const Sheet::Vertex> corners = std::span(sheet.vertices).subspan(firstCorner);
  // A cover that was just drawn anew has an empty channel.
  const bool same =
      anew ? corners.empty() : textures == maskTextures && std::ranges::equal(corners, maskCorners);
  maskCorners.assign(corners.begin(), corners.end());
  maskTextures = std::move(textures);
  if (same) sheet.DropLastPass();
}
