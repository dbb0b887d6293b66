/*
 * Breaks a text into lines, shrinks it to its room and draws its letters. Written() keeps one
 * layout together with the text, height, size and align it was made from, and makes a new one when
 * any of these differs. Size, Area and Draw all go through it, so a changed field needs no notice
 * to anyone. Colours, outline and pivot are not compared because they do not move letters within
 * the layout.
 */
#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/control/controls.h"
#include "engine/picture/font.h"
#include "engine/picture/painter.h"
#include "engine/world/world.h"

namespace {
constexpr float kSmallest = 0.3f;  // of the height that was asked for
// From 1, twenty tries lead to about 0.29, the first below kSmallest, where the shrinking ends.
constexpr float kSmaller = 0.94f;  // from try to try
}  // namespace

// Written() fills this by position, so the order of the members matters.
struct Text::Layout {
  // What it was made from.
  std::string text;
  float height = 0;
  vec2 room{0};
  Align align = Align::Centre;

  struct Placed {
    char32_t letter;
    vec2 at;  // on the base line, from the middle of the text
  };
  std::vector<Placed> letters;
  vec2 size{0};
  float lineHeight = 0;  // smaller than asked for when there was too little room
};

Text::Text() { takesPresses = false; }
// Stands here because the unique_ptr can delete a Layout only where that type is complete.
Text::~Text() = default;

void Text::SetNumber(double value) {
  // The bound keeps the cast within long long; larger numbers, infinity and NaN go on to to_chars.
  if (value == std::floor(value) && std::abs(value) < 1e15) {
    text = std::to_string(static_cast<long long>(value));
    return;
  }
  char digits[64];
  // As a float, 0.1 + 0.2 is written "0.3"; as a double it would show its rounding error.
  const auto end = std::to_chars(digits, digits + sizeof digits, float(value)).ptr;
  text.assign(digits, end);
}

const Text::Layout& Text::Written() const {
  if (layout && layout->text == text && layout->height == height && layout->room == size &&
      layout->align == align) {
    return *layout;
  }
  layout = std::make_unique<Layout>(Layout{text, height, size, align, {}, {}, height});
  Font& font = Owner().Home().controls->Letters();
  const std::u32string all = FromUtf8(text);

  struct Line {
    size_t first, last;
    float width;
  };
  std::vector<Line> lines;
  // Advance is given the following letter as well, or 0 at the end of the line, and the sum is
  // scaled by the current line height.
  const auto width = [&](size_t first, size_t last) {
    float sum = 0;
    for (size_t i = first; i < last; ++i)
      sum += font.Advance(all[i], i + 1 < last ? all[i + 1] : 0);
    return sum * layout->lineHeight;
  };
  // Breaks at \n, and between words where the room ends.
  const auto breakLines = [&] {
    lines.clear();
    float widest = 0;
    // Up to and including the size, so an empty text has one line and "a\n" has two.
    for (size_t first = 0; first <= all.size();) {
      const size_t end = std::min(all.find(U'\n', first), all.size());
      size_t last = end;
      // Drops one word at a time from the end: "one two three" is tried up to 13, then 7, then 3.
      while (size.x > 0 && width(first, last) > size.x) {
        const size_t space = last > first ? all.rfind(U' ', last - 1) : all.npos;
        // A single word wider than the room stays whole; the shrinking below has to make it fit.
        if (space == all.npos || space <= first) break;
        last = space;
      }
      lines.push_back({first, last, width(first, last)});
      widest = std::max(widest, lines.back().width);
      // Steps over the space or \n at which the line ended.
      first = last + 1;
    }
    return vec2(widest, float(lines.size()) * layout->lineHeight);
  };
  vec2 needed = breakLines();
  while (((size.x > 0 && needed.x > size.x) || (size.y > 0 && needed.y > size.y)) &&
         layout->lineHeight > height * kSmallest) {
    layout->lineHeight *= kSmaller;
    // Broken anew, since smaller letters may bring more words onto a line.
    needed = breakLines();
  }

  layout->size = {size.x > 0 ? size.x : needed.x, size.y > 0 ? size.y : needed.y};
  // Capitals stand in the middle, as the eye wants it on a button.
  const float lineHeight = layout->lineHeight;
  // The base line of the first line. Three lines of 40 with capitals of 0.7 start at 40 - 14 = 26,
  // then follow -14 and -54, so the middle line's capitals are centred on 0.
  float y = float(lines.size() - 1) * lineHeight / 2 - font.CapHeight() * lineHeight / 2;
  for (const Line& line : lines) {
    float x = -line.width / 2;
    // Against the full width of the layout, which is the widest line when `size` gives none.
    if (align == Align::Left) x = -layout->size.x / 2;
    if (align == Align::Right) x = layout->size.x / 2 - line.width;
    for (size_t i = line.first; i < line.last; ++i) {
      layout->letters.push_back({all[i], {x, y}});
      x += font.Advance(all[i], i + 1 < line.last ? all[i + 1] : 0) * lineHeight;
    }
    y -= lineHeight;
  }
  return *layout;
}

vec2 Text::Size() const { return Written().size; }

Box Text::Area() const {
  const vec2 own = Size();
  vec2 origin = pivot;
  // Here the pivot's x is set aside: Left puts the box from 0 to its width, Right from minus its
  // width to 0.
  if (size.x <= 0 && align != Align::Centre) origin.x = align == Align::Left ? 0 : 1;
  return {-origin * own, (vec2(1) - origin) * own};
}

void Text::Draw(Painter& painter, const mat4& place, Colour tint) const {
  if (text.empty() || tint.a <= 0) return;
  Font& font = Owner().Home().controls->Letters();
  const Layout& written = Written();
  // Letters are placed from the middle of the text, so the middle of the area is added to each.
  const vec2 middle = Area().Centre();
  const auto write = [&](float grown, vec2 shift, Colour with) {
    for (const auto& [letter, at] : written.letters) {
      const Font::Letter& shape = font.Shape(letter, written.lineHeight, grown);
      if (!shape.texture) continue;
      const vec2 corner = middle + at + shift;
      painter.DrawPart(*shape.texture, shape.part, place,
                       {corner + shape.box.low, corner + shape.box.high}, with);
    }
  };
  if (outlineWidth > 0 && outline.a > 0) {
    // The rim also takes the text's own alpha, so both fade together.
    const Colour rim = Colour{outline.r, outline.g, outline.b, outline.a * colour.a} * tint;
    // Deeper below, as the edge of a button is.
    write(outlineWidth, {0, -outlineWidth * 0.6f}, rim);
    write(outlineWidth, {0, 0}, rim);
  }
  // Last, so the letters lie over both rims.
  write(0, {0, 0}, colour * tint);
}
