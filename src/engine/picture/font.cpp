/*
 * Measures letters and cuts their shapes into shared textures with SDL_ttf. Two faces of the same
 * file are open: measure stays at one large size and serves Advance, while shapes changes its size
 * and outline with each Cut. Shape rounds what is asked for to a key, and only a new key leads to
 * Cut, which draws the letter, trims it to its ink and places it on the last sheet. Advances and
 * letters are both kept for the life of the font.
 */
#include "engine/picture/font.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>

#include "engine/base/log.h"
#include "engine/picture/texture.h"

namespace {
constexpr int kMeasureSize = 200;  // large, so that measures hardly round
constexpr int kSheetWidth = 1024, kSheetHeight = 512;
constexpr int kGap = 2;           // between letters, so that none bleeds into another
constexpr int kOutlineSteps = 2;  // outlines are cut in halves of a unit

// Each branch puts the high bits in the first byte and six bits in each further one: U+00E9
// becomes C3 A9.
std::string ToUtf8(const std::u32string& text) {
  std::string bytes;
  for (char32_t c : text) {
    if (c < 0x80) {
      bytes += char(c);
    } else if (c < 0x800) {
      bytes += {char(0xC0 | c >> 6), char(0x80 | (c & 63))};
    } else if (c < 0x10000) {
      bytes += {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 63)), char(0x80 | (c & 63))};
    } else {
      bytes += {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 63)), char(0x80 | (c >> 6 & 63)),
                char(0x80 | (c & 63))};
    }
  }
  return bytes;
}
}  // namespace

std::u32string FromUtf8(std::string_view text) {
  constexpr char32_t kBroken = 0xFFFD;
  std::u32string letters;
  for (size_t i = 0; i < text.size();) {
    const unsigned char first = text[i++];
    const int more = first < 0x80         ? 0
                     : first >> 5 == 0x06 ? 1
                     : first >> 4 == 0x0E ? 2
                     : first >> 3 == 0x1E ? 3
                                          : -1;
    if (more < 0) {
      letters += kBroken;
      continue;
    }
    // Keeps only the bits of the first byte that belong to the letter: the mask is 1F, 0F or 07
    // when one, two or three bytes follow.
    char32_t letter = more == 0 ? first : first & (0x3F >> more);
    int read = 0;
    // Stops at a byte that does not continue the letter and leaves it for the next round. So C3
    // followed by 41 gives U+FFFD and then an A; the A is not swallowed.
    for (; read < more && i < text.size() && (text[i] & 0xC0) == 0x80; ++read) {
      letter = letter << 6 | (text[i++] & 0x3F);
    }
    letters += read == more ? letter : kBroken;
  }
  return letters;
}

struct Font::Face {
  explicit Face(const std::filesystem::path& file) {
    TTF_Init();  // counted by the library, as is the end
    font = TTF_OpenFont(file.c_str(), kMeasureSize);
    // Hinting would bend the letters to whole pixels at this one size, and measures could not be
    // carried over to others.
    if (font) TTF_SetFontHinting(font, TTF_HINTING_NONE);
  }
  ~Face() {
    if (font) TTF_CloseFont(font);
    TTF_Quit();
  }
  Face(const Face&) = delete;
  TTF_Font* font;
};

// Letters stand in rows, each row as high as its highest.
struct Font::Sheet {
  Texture texture{
      Pixels{kSheetWidth, kSheetHeight, std::vector<uint8_t>(kSheetWidth* kSheetHeight * 4)}};
  int x = kGap, y = kGap, rowHeight = 0;

  bool Place(int width, int height, int& left, int& top) {
    // With x at 1000, a letter 30 wide would need 1032 of 1024 pixels, so it begins a new row
    // below the highest letter of this one.
    if (x + width + kGap > kSheetWidth) {
      x = kGap;
      y += rowHeight + kGap;
      rowHeight = 0;
    }
    if (y + height + kGap > kSheetHeight) return false;
    left = x;
    top = y;
    x += width + kGap;
    rowHeight = std::max(rowHeight, height);
    return true;
  }
};

Font::Font(const std::filesystem::path& file)
    : measure(std::make_unique<Face>(file)), shapes(std::make_unique<Face>(file)) {
  if (!measure->font || !shapes->font) {
    LogError("the font " + file.string() + " cannot be read");
    return;
  }
  const float line = float(TTF_FontHeight(measure->font));
  // Turns the height of a line into a size of the font. If the line is 250 high at size 200, this
  // is 0.8, and a line of 40 is drawn at size 32.
  emToLine = kMeasureSize / line;
  int top = 0;
  if (TTF_GlyphMetrics32(measure->font, 'H', nullptr, nullptr, nullptr, &top, nullptr) == 0) {
    capHeight = top / line;
  }
}

Font::~Font() = default;

int Font::Width(const std::u32string& text) const {
  int width = 0;
  TTF_SizeUTF8(measure->font, ToUtf8(text).c_str(), &width, nullptr);
  return width;
}

float Font::Advance(char32_t letter, char32_t next) {
  // Without a font, text can still be laid out, with each letter half a line wide.
  if (!measure->font) return 0.5f;
  const auto known = advances.find({letter, next});
  if (known != advances.end()) return known->second;
  int own = 0;
  TTF_GlyphMetrics32(measure->font, letter, nullptr, nullptr, nullptr, nullptr, &own);
  // How much closer a pair stands than its letters do beside upright ones.
  int closer = 0;
  if (next > ' ' && letter > ' ') {
    // The widths of the letters cancel out and only the kerning is left. With H 140 wide, two
    // letters of 130 and a pair 15 closer: 525 - 410 - 410 + 280 = -15.
    closer = Width({'H', letter, next, 'H'}) - Width({'H', letter, 'H'}) - Width({'H', next, 'H'}) +
             Width({'H', 'H'});
  }
  return advances[{letter, next}] = float(own + closer) / TTF_FontHeight(measure->font);
}

const Font::Letter& Font::Shape(char32_t letter, float lineHeight, float outline) {
  // Sizes that round alike share one shape: a line of 39.6 with an outline of 1.3 is kept under 40
  // and 3 half units. The limits bound how large a letter is cut.
  const int height = std::clamp(int(std::lround(lineHeight)), 4, 400);
  const int grown = std::clamp(int(std::lround(outline * kOutlineSteps)), 0, 60 * kOutlineSteps);
  // A map does not move its entries, so the reference stays good. A letter without ink keeps its
  // entry with a null texture and is not tried again.
  const auto [at, isNew] = letters.try_emplace({letter, height, grown});
  if (isNew && shapes->font) Cut(letter, float(height), float(grown) / kOutlineSteps, at->second);
  return at->second;
}

void Font::Cut(char32_t letter, float lineHeight, float outline, Letter& into) {
  const int size = std::max(4, int(std::lround(lineHeight * emToLine)));
  const int grown = int(std::lround(outline));
  TTF_Font* font = shapes->font;
  // The metrics are taken from the bare letter; what the outline adds on each side is put in by
  // hand at the corner below.
  TTF_SetFontOutline(font, 0);
  TTF_SetFontSize(font, size);
  int left = 0, top = 0;
  if (TTF_GlyphMetrics32(font, letter, &left, nullptr, nullptr, &top, nullptr) != 0) return;
  TTF_SetFontOutline(font, grown);
  SDL_Surface* drawn =
      TTF_RenderUTF8_Blended(font, ToUtf8({letter}).c_str(), SDL_Color{255, 255, 255, 255});
  if (!drawn) return;
  const auto alpha = [&](int x, int y) {
    const uint8_t* row = static_cast<const uint8_t*>(drawn->pixels) + y * drawn->pitch;
    return uint8_t(reinterpret_cast<const uint32_t*>(row)[x] >> drawn->format->Ashift);
  };
  // The library leaves room around a letter; only its ink is kept.
  int x0 = drawn->w, y0 = drawn->h, x1 = -1, y1 = -1;
  for (int y = 0; y < drawn->h; ++y) {
    for (int x = 0; x < drawn->w; ++x) {
      if (!alpha(x, y)) continue;
      x0 = std::min(x0, x), x1 = std::max(x1, x);
      y0 = std::min(y0, y), y1 = std::max(y1, y);
    }
  }
  const int width = x1 - x0 + 1, height = y1 - y0 + 1;
  if (width > 0 && height > 0 && width + 2 * kGap <= kSheetWidth &&
      height + 2 * kGap <= kSheetHeight) {
    int x = 0, y = 0;
    if (sheets.empty() || !sheets.back()->Place(width, height, x, y)) {
      sheets.push_back(std::make_unique<Sheet>());
      // This cannot fail: the test above has made sure that the letter fits an empty sheet with
      // its gaps.
      sheets.back()->Place(width, height, x, y);
    }
    Texture& texture = sheets.back()->texture;
    Pixels& pixels = texture.Write();
    for (int row = 0; row < height; ++row) {
      uint8_t* to = &pixels.rgba[((y + row) * kSheetWidth + x) * 4];
      for (int column = 0; column < width; ++column, to += 4) {
        // The same value in all four channels is white premultiplied by alpha, ready to be tinted.
        std::fill(to, to + 4, alpha(x0 + column, y0 + row));
      }
    }
    // Sheets are held by pointer, so this address stays when the list of sheets grows.
    into.texture = &texture;
    const vec2 sheet{kSheetWidth, kSheetHeight};
    into.part = {vec2(x, y) / sheet, vec2(x + width, y + height) / sheet};
    // In the box y points up from the base line. A letter with left 3 and top 28, grown by 2 to
    // ink of 24 by 32, gets the box from (1, -2) to (25, 30).
    const vec2 corner{left - grown, top + grown};
    into.box = {{corner.x, corner.y - height}, {corner.x + width, corner.y}};
  }
  SDL_FreeSurface(drawn);
}
