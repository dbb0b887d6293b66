/*
 * Turns pictures, plain boxes, partly filled pictures and convex shapes into quads with
 * premultiplied tints and hands them to the sheet, which clips and batches them. Drawing takes one
 * of two routes: AddBox for whole parallelograms, DrawShape for corners that each have a place in
 * the texture. Both map places through the sheet's current view, so a pass must have begun before
 * anything visible is drawn. Clips sit on the same sheet as edges in target space, and hold for
 * what is added between PushClip and PopClip.
 */
#include "engine/picture/painter.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/control/controls.h"
#include "engine/picture/sheet.h"

namespace {

// Red lands in the lowest byte, alpha in the highest. {1, 0.5, 0, 0.5} gives red 128, green 64,
// blue 0 and alpha 128. An alpha that rounds to 0 makes the whole value 0, which is what callers
// test to skip drawing.
uint32_t Premultiplied(Colour colour) {
  const float alpha = Clamp01(colour.a);
  const auto part = [&](float value) { return uint32_t(Clamp01(value) * alpha * 255 + 0.5f); };
  return part(colour.r) | part(colour.g) << 8 | part(colour.b) << 16 |
         uint32_t(alpha * 255 + 0.5f) << 24;
}

// The point is taken to lie at z = 0, and only x and y of the result are kept. Column 3 is the
// shift.
vec2 Place(const mat4& place, vec2 p) {
  return {place[0].x * p.x + place[1].x * p.y + place[3].x,
          place[0].y * p.x + place[1].y * p.y + place[3].y};
}

// From the lower left corner along both sides; `part` has its top left corner first.
void AddBox(Sheet& sheet, Texture* texture, const Box& part, vec2 corner, vec2 right, vec2 up,
            Colour colour) {
  const uint32_t tint = Premultiplied(colour);
  if (tint == 0) return;
  // Only the corner takes the view's shift. The sides are directions and are merely scaled;
  // shifting them too would move the far corners.
  const vec2 a = sheet.ToTarget(corner);
  right *= sheet.view.scale;
  up *= sheet.view.scale;
  // The corners run lower left, lower right, upper right, upper left. Texture rows count
  // downwards, so the lower corners take part.high.y.
  sheet.AddQuad(texture, {{a, {part.low.x, part.high.y}, tint},
                          {a + right, part.high, tint},
                          {a + right + up, {part.high.x, part.low.y}, tint},
                          {a + up, part.low, tint}});
}

void AddBox(Sheet& sheet, Texture* texture, const Box& part, const mat4& place, Box box,
            Colour colour) {
  const vec2 size = box.Size();
  // The first two columns are where the unit axes end up, so a box 100 wide under a quarter turn
  // gets the right side (0, 100).
  AddBox(sheet, texture, part, Place(place, box.low), vec2(place[0]) * size.x,
         vec2(place[1]) * size.y, colour);
}

}  // namespace

Painter::Painter() : sheet(std::make_unique<Sheet>()) {}
Painter::~Painter() = default;

void Painter::Draw(const Picture& picture, const mat4& place, Box box, Colour colour) {
  AddBox(*sheet, picture.texture, picture.part, place, box, colour);
}

void Painter::Draw(const Picture& picture, vec2 centre, vec2 size, float turn, Colour colour) {
  vec2 right{size.x, 0}, up{0, size.y};
  if (turn != 0) {
    // The turn is in degrees, anticlockwise with y up. For 90 and a size of 40 x 20, right is (0,
    // 40) and up is (-20, 0), so the corner passed on is the centre plus (10, -20).
    const float angle = glm::radians(turn), c = std::cos(angle), s = std::sin(angle);
    right = vec2(c, s) * size.x;
    up = vec2(-s, c) * size.y;
  }
  AddBox(*sheet, picture.texture, picture.part, centre - (right + up) * 0.5f, right, up, colour);
}

void Painter::DrawPart(Texture& texture, Box part, const mat4& place, Box box, Colour colour) {
  AddBox(*sheet, &texture, part, place, box, colour);
}

void Painter::DrawBox(const mat4& place, Box box, Colour colour) {
  AddBox(*sheet, nullptr, {{0, 0}, {1, 1}}, place, box, colour);
}

void Painter::DrawStretched(const Picture& picture, const mat4& place, Box box, Colour colour) {
  const vec2 size = box.Size();
  // The sizes are divisors below, directly or through shrink, so none of them may be 0.
  if (picture.size.x <= 0 || picture.size.y <= 0 || size.x <= 0 || size.y <= 0) return;
  // A low box gets smaller ends; a narrow one loses their inner part, so its corners stay round.
  const float shrink = std::min(1.0f, size.y / picture.size.y);
  // `low` is the end at the left and top of the picture, `high` the one at the right and bottom. A
  // 100 x 40 picture with its middle at 0.5 in a 300 x 20 box shrinks by 0.5: each end is 25 wide
  // and 10 high, and the middle column spans the other 250.
  const vec2 part = picture.part.Size(), low = picture.size * picture.middle * shrink,
             high = picture.size * shrink - low;
  // Together the ends never exceed the box's width. In a box 30 wide, ends of 25 are cut to 15
  // each.
  const float left = std::min(low.x, size.x * picture.middle.x),
              right = std::min(high.x, size.x - left);
  // Texture share for one unit of the box. A shortened end thereby shows just its outer strip
  // instead of being squeezed.
  const vec2 cut = part / (picture.size * shrink);
  const float x[4] = {box.low.x, box.low.x + left, box.high.x - right, box.high.x};
  const float y[4] = {box.high.y, box.high.y - low.y, box.low.y + high.y, box.low.y};
  const float u[4] = {picture.part.low.x, picture.part.low.x + left * cut.x,
                      picture.part.high.x - right * cut.x, picture.part.high.x};
  const float v[4] = {picture.part.low.y, picture.part.low.y + low.y * cut.y,
                      picture.part.high.y - high.y * cut.y, picture.part.high.y};
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      const Box piece{{x[column], y[row + 1]}, {x[column + 1], y[row]}};
      // The middle row has no height when the box is no higher than the picture, as the two ends
      // then fill it.
      if (piece.Size().x <= 0 || piece.Size().y <= 0) continue;
      AddBox(*sheet, picture.texture, {{u[column], v[row]}, {u[column + 1], v[row + 1]}}, place,
             piece, colour);
    }
  }
}

void Painter::DrawFilled(const Picture& picture, const mat4& place, Box box, Colour colour,
                         float share, FillWay way) {
  share = Clamp01(share);
  if (share == 0) return;
  // The whole picture needs one quad; going round clockwise would take five wedges.
  if (share == 1) return Draw(picture, place, box, colour);
  // Places in the picture, 0 to 1 from its top left corner.
  const auto corner = [&](vec2 at) {
    // The same `at` picks the place in the box and in the texture, so the picture is uncovered and
    // not squeezed. The box has y up and `at` has y down, hence high before low.
    return Corner{Place(place, {glm::mix(box.low.x, box.high.x, at.x),
                                glm::mix(box.high.y, box.low.y, at.y)}),
                  glm::mix(picture.part.low, picture.part.high, at)};
  };
  const auto piece = [&](vec2 low, vec2 high) {
    const Corner corners[] = {corner(low), corner({high.x, low.y}), corner(high),
                              corner({low.x, high.y})};
    DrawShape(picture.texture, corners, colour);
  };
  switch (way) {
    case FillWay::LeftToRight:
      return piece({0, 0}, {share, 1});
    case FillWay::RightToLeft:
      return piece({1 - share, 0}, {1, 1});
    case FillWay::BottomToTop:
      return piece({0, 1 - share}, {1, 1});
    case FillWay::TopToBottom:
      return piece({0, 0}, {1, share});
    case FillWay::Clockwise:
      break;
  }
  // Wedges around the centre: to each corner of the picture, the last one to where the share ends.
  const auto onEdge = [](float turn) {  // in whole turns from the top
    const float angle = turn * 6.28318531f;
    // Y is down here, so turn 0 points to (0.5, 0). Dividing by the larger part pushes the point
    // from a circle out to the square: a turn of 0.125 reaches the corner (1, 0).
    const vec2 way{std::sin(angle), -std::cos(angle)};
    return vec2(0.5f) + way * (0.5f / std::max(std::abs(way.x), std::abs(way.y)));
  };
  // Top middle, the four corners, top middle again. Between two stops the edge is straight, so one
  // triangle fills each wedge exactly. A share of 0.25 gives two wedges, the second ending at (1,
  // 0.5).
  const float stops[] = {0, 0.125f, 0.375f, 0.625f, 0.875f, 1};
  for (int i = 0; i < 5 && stops[i] < share; ++i) {
    const Corner wedge[] = {corner({0.5f, 0.5f}), corner(onEdge(stops[i])),
                            corner(onEdge(std::min(stops[i + 1], share)))};
    DrawShape(picture.texture, wedge, colour);
  }
}

void Painter::DrawShape(Texture* texture, std::span<const Corner> corners, Colour colour) {
  const uint32_t tint = Premultiplied(colour);
  if (tint == 0 || corners.size() < 3) return;
  const auto vertex = [&](size_t i) {
    const Corner& corner = corners[std::min(i, corners.size() - 1)];
    return Sheet::Vertex{sheet->ToTarget(corner.place), corner.part, tint};
  };
  // A fan around corner 0, two triangles to a quad. Five corners give 0 1 2 3 and 0 3 4 4: the
  // clamp in `vertex` repeats the last corner, which leaves the spare triangle empty.
  for (size_t i = 1; i + 1 < corners.size(); i += 2) {
    sheet->AddQuad(texture, {vertex(0), vertex(i), vertex(i + 1), vertex(i + 2)});
  }
}

void Painter::PushClip(const mat4& place, Box box) {
  // The corners are brought to the target at once, so a later change of the view does not move a
  // clip that already holds.
  const vec2 corners[4] = {sheet->ToTarget(Place(place, box.low)),
                           sheet->ToTarget(Place(place, {box.high.x, box.low.y})),
                           sheet->ToTarget(Place(place, box.high)),
                           sheet->ToTarget(Place(place, {box.low.x, box.high.y}))};
  const vec2 a = corners[1] - corners[0], b = corners[3] - corners[0];
  const float side = a.x * b.y - a.y * b.x;  // below 0 when the box is mirrored
  for (int i = 0; i < 4; ++i) {
    const vec2 along = corners[(i + 1) % 4] - corners[i];
    // The inward side is to the left of an edge when the corners run anticlockwise, to the right
    // when mirrored. The length is not brought to 1, since AddQuad uses only signs and ratios of
    // the distances.
    const vec2 inward = side < 0 ? vec2(along.y, -along.x) : vec2(-along.y, along.x);
    // An empty box lets nothing through.
    sheet->clips.push_back(side == 0 ? Sheet::Edge{{0, 0}, -1}
                                     : Sheet::Edge{inward, -glm::dot(inward, corners[i])});
  }
}

// Takes off the four edges of the latest PushClip. Each call needs its own push before it, with no
// Sheet::Clear in between, because the unsigned size would wrap below 0.
void Painter::PopClip() { sheet->clips.resize(sheet->clips.size() - 4); }
