#pragma once
// The letters of the game's one font, cut out of a texture. Measures need no drawing context; a
// letter's shape is made when it is first drawn, at the size in which it is seen.
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "engine/base/maths.h"

class Texture;

std::u32string FromUtf8(std::string_view text);  // what is no UTF-8 becomes U+FFFD

class Font {
 public:
  explicit Font(
      const std::filesystem::path& file);  // a missing file is logged; then nothing is seen
  ~Font();
  Font(const Font&) = delete;

  // ---- in heights of a line
  float Advance(char32_t letter, char32_t next = 0);  // to the next letter, which may move closer
  float CapHeight() const { return capHeight; }

  struct Letter {
    Texture* texture = nullptr;  // null: nothing to see, such as a space
    Box part;                    // of the texture, 0 to 1
    Box box;                     // about the point on the base line where the letter begins
  };
  // In units of the canvas, for lines of that height. With an outline: the letter grown by it on
  // all sides, to be drawn beneath. The address stays.
  const Letter& Shape(char32_t letter, float lineHeight, float outline = 0);

 private:
  struct Sheet;
  struct Face;
  void Cut(char32_t letter, float lineHeight, float outline, Letter& into);
  int Width(const std::u32string& text) const;

  std::unique_ptr<Face> measure, shapes;
  float capHeight = 0.6f, emToLine = 0.8f;
  std::map<std::pair<char32_t, char32_t>, float> advances;
  std::map<std::tuple<char32_t, int, int>, Letter> letters;
  std::vector<std::unique_ptr<Sheet>> sheets;
};
