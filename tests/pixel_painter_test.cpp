/*
 * Checks a painter that stamps colour on a picture, with pictures written as rows of text. Made
 * turns rows into pixels for textures and stamps, and Shown cuts out the painter's result and
 * turns it back into rows, so that an expectation looks like the picture. Places for stamps count
 * pixels from the lower left, while the rows are listed from the top.
 */
#include "engine/sprite/pixel_painter.h"

#include <gtest/gtest.h>

#include "engine/sprite/sprite.h"
#include "engine/world/world.h"

namespace {

constexpr Colour kRed{1, 0, 0, 1};

// From rows of text, top row first; each letter is an alpha in sixteenths: 0 to 9 and a to g.
Pixels Made(const std::vector<std::string>& rows) {
  // Takes the width from the first row, so there must be one and the others must be as long.
  Pixels pixels{int(rows[0].size()), int(rows.size()), {}};
  for (const std::string& row : rows) {
    for (const char c : row) {
      // An 8 gives 128 and an f 240; a g would give 256, which no longer fits a byte, and is cut
      // to 255.
      const int alpha = std::min(255, (c >= 'a' ? c - 'a' + 10 : c - '0') * 16);
      // Green equals alpha, as in a colour multiplied by its alpha. Red stays 0, and by that Shown
      // tells the picture from the paint.
      pixels.rgba.insert(pixels.rgba.end(), {0, uint8_t(alpha), 0, uint8_t(alpha)});
    }
  }
  return pixels;
}

// Top row first: R red, + another colour, . nothing.
std::vector<std::string> Shown(const PixelPainter& painter) {
  const Pixels pixels = CutOut(painter.Result());
  std::vector<std::string> rows;
  for (int y = 0; y < pixels.height; ++y) {
    std::string& row = rows.emplace_back();
    for (int x = 0; x < pixels.width; ++x) {
      const uint8_t* at = &pixels.rgba[(size_t(y) * pixels.width + x) * 4];
      row += at[0] > 0 ? 'R' : at[3] > 0 ? '+' : '.';
    }
  }
  return rows;
}

using Rows = std::vector<std::string>;

TEST(PixelPainter, StampsOnlySolidPixelsAndNeverTheFirstColumnOrRow) {
  Texture nail(Made({"gggggg", "gggggg", "gggggg", "gggggg", "gggg00"}));
  PixelPainter painter(*nail.WholePicture("nail"));
  EXPECT_EQ(Shown(painter), (Rows{"......", "......", "......", "......", "......"}));
  // 6 x 5 pixels less the two clear ones at the lower right. The first column and row count here
  // although they take no paint.
  EXPECT_EQ(painter.Wanted(), 28);

  const PaintStamp stamp(Made({"0g0", "ggg", "0gf"}));
  painter.Stamp(stamp, {0.5f, 0}, kRed);  // its middle in column 1 and row 0
  EXPECT_EQ(Shown(painter), (Rows{"......", "......", "......", ".R....", "......"}));
  // The middle row of the stamp reaches columns 4 to 6 of row 4, and 6 is outside; its lower row
  // adds column 5 of row 3. That makes three new pixels, four with the first.
  painter.Stamp(stamp, {5, 4}, kRed);  // over the upper right corner
  EXPECT_EQ(Shown(painter), (Rows{"....RR", ".....R", "......", ".R....", "......"}));
  painter.Stamp(stamp, {5, 4}, kRed);
  EXPECT_EQ(painter.Painted(), 4);
  // Wholly outside, so it adds nothing; the single pixel after it is the fifth.
  painter.Stamp(stamp, {-90, 900}, kRed);
  painter.Stamp(PaintStamp(Made({"g"})), {5, 1}, kRed);
  EXPECT_FLOAT_EQ(painter.Share(), 5 / 28.0f);

  painter.Clear();
  EXPECT_EQ(painter.Share(), 0);
  EXPECT_EQ(Shown(painter), (Rows{"......", "......", "......", "......", "......"}));
}

TEST(PixelPainter, AQuickStrokeHasNoGaps) {
  Texture nail(Made(Rows(5, std::string(16, 'g'))));
  PixelPainter painter(*nail.WholePicture("nail"));
  painter.Stamp(PaintStamp(Made({"gg", "gg"})), {3, 1}, {13, 3}, kRed);
  // A row without a gap has one right end of red at most, so the first and the last "R." are the
  // same, or both are missing.
  for (const std::string& row : Shown(painter)) EXPECT_EQ(row.find("R."), row.rfind("R.")) << row;
  EXPECT_GE(painter.Painted(), 2 * 10);
}

TEST(PixelPainter, RecoloursAShapeWithinItsOutline) {
  Texture part(Made({"0000", "07g0", "08g0", "0gg0", "0000"}));
  PixelPainter painter(*part.WholePicture("part"), PixelPainter::Start::AsItIs,
                       PixelPainter::Reach::Shape);
  // The four are the g's. The 7 and the 8 are the soft edge: neither counts as solid, yet the 8
  // takes the paint below and the 7 does not.
  EXPECT_EQ(painter.CountSolid(), 4);
  const PaintStamp stamp(Made({"9999", "9999", "9999", "9999", "9998"}), 0.51f);
  painter.Stamp(stamp, {2, 2}, kRed);
  EXPECT_EQ(Shown(painter), (Rows{"....", ".+R.", ".RR.", ".RR.", "...."}));
  EXPECT_EQ(painter.CountSolid(), 4);  // its soft edge stays soft
}

TEST(PixelPainter, FindsThePixelUnderAPointOfTheWorld) {
  World world;
  Texture nail(Made(Rows(20, std::string(40, 'g'))));
  PixelPainter painter(*nail.WholePicture("nail"));
  Object& object = world.Create("Nail");
  Sprite& sprite = object.Add<Sprite>();
  sprite.picture = &painter.Result();
  sprite.unit = 10;  // 4 x 2 in the world
  object.SetPosition(vec2(7, 1));
  object.SetTurn(90);
  const auto expect = [&](vec2 place, vec2 pixel) {
    const vec2 found = painter.PixelAt(sprite, place);
    EXPECT_NEAR(found.x, pixel.x, 0.01);
    EXPECT_NEAR(found.y, pixel.y, 0.01);
  };
  expect({7, 1}, {20, 10});
  // After a quarter turn the picture's x runs up in the world and its y to the left. One unit up
  // is thus 10 pixels in x, and half a unit to the left is 5 pixels in y.
  expect({7, 2}, {30, 10});
  expect({6.5f, 1}, {20, 15});
  sprite.flipX = true;
  // Mirrored across the width of 40: 30 becomes 10.
  expect({7, 2}, {10, 10});
}

}  // namespace
