/*
 * Rubs a sprite shaped like the letter L and compares what the scratch surface counts with shares
 * worked out from the letter's area. The fixture ties a world, a texture, a sprite, the surface
 * and a brush object together and steps once before each test. Some tests call Rub with points
 * given in the object's own space; others move the brush between steps while a finger is down, as
 * in a game. Touched() is -1 until something has been rubbed, so a reset or an ignored stroke can
 * be told from a small share.
 */
#include "engine/sprite/scratch.h"

#include <gtest/gtest.h>

#include "engine/picture/texture.h"
#include "engine/sprite/sprite.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

namespace {

// An L of 200 x 200 pixels: an upright bar at the left, a lying one at the bottom.
constexpr int kSide = 200, kBar = 40;
// The bars share a corner, which must count once: the upright one has 200 * 40 = 8000 pixels and
// the lying one adds 160 * 40 = 6400. That makes 8000 / 14400, about 0.56.
constexpr float kUprightShare = 200.0f * 40 / (200 * 40 + 160 * 40);
// The square end of a bar is 40 * 40 = 1600 of the 14400 pixels, about 0.11.
constexpr float kCornerShare = 40.0f * 40 / (200 * 40 + 160 * 40);

// Everything starts as zero and only alpha is set, since the shape alone matters. Rows run from
// top to bottom, so the lying bar is in the rows from 160 on.
Pixels LetterL() {
  Pixels pixels{kSide, kSide, std::vector<uint8_t>(kSide * kSide * 4)};
  for (int y = 0; y < kSide; ++y) {
    for (int x = 0; x < kSide; ++x) {
      if (x < kBar || y >= kSide - kBar) pixels.rgba[(y * kSide + x) * 4 + 3] = 255;
    }
  }
  return pixels;
}

class Scratch : public testing::Test {
 protected:
  // The references below are initialized in the order of declaration, so the world has to come
  // first and the object before its sprite.
  World world;
  Texture texture{LetterL()};
  Object& object = world.Create("Surface");
  Object& brush = world.Create("Brush");
  Sprite& sprite = object.Add<Sprite>();
  ScratchSurface* surface = nullptr;

  void SetUp() override {
    // 200 pixels become 2 units around the object's middle, so a bar is 0.4 wide and the upright
    // one reaches from x = -1 to -0.6.
    sprite.picture = texture.WholePicture("L");  // 2 x 2 in the world
    surface = &object.Add<ScratchSurface>();
    surface->brush = &brush;
    world.Step();
  }
  // Along the object's left side, just wide enough for the bar that is upright there.
  void RubLeftSide() {
    // The brush size is in world units while the points are in the object's space, so it has to
    // grow with the object's scale to rub the same share.
    surface->brushSize = 1.22f * object.WorldScale().x;
    surface->Rub(OnObject({-1.1f, -1.2f}), OnObject({-1.1f, 1.2f}));
  }
  // The 1 in the fourth place makes this a point, so the object's position counts as well as its
  // turn and scale.
  vec2 OnObject(vec2 place) { return Flat(vec3(object.ToWorld() * vec4(place, 0, 1))); }
};

TEST_F(Scratch, TellsWhereMostIsLeft) {
  // The middle of the picture is empty, so this dab covers nothing that counts and must not change
  // the answer.
  surface->Rub(OnObject({0, 0}), OnObject({0, 0}));
  RubLeftSide();
  const std::vector<vec2> left = surface->Untouched();
  ASSERT_FALSE(left.empty());
  for (const vec2 place : left) {
    // With the upright bar gone, what is left is the lying bar to the right of x = -0.6 and below
    // y = -0.6.
    EXPECT_GT(place.x, -0.6f);
    EXPECT_LT(place.y, -0.6f) << "the bar that lies at the bottom";
  }
}

// Nobody sees that it is left.
TEST_F(Scratch, ABlurredEdgeNeedsNoRubbing) {
  Pixels pixels = LetterL();
  // Starts at the fourth byte and goes on in steps of four, so it visits alpha only. The empty
  // pixels become faint, and the share must still be that of the plain L.
  for (int i = 3; i < int(pixels.rgba.size()); i += 4) {
    if (pixels.rgba[i] == 0) pixels.rgba[i] = 60;
  }
  Texture blurred{pixels};
  sprite.picture = blurred.WholePicture("blurred");
  RubLeftSide();
  EXPECT_NEAR(surface->Touched(), kUprightShare, 0.03f);
}

TEST_F(Scratch, CountsWhatThePictureCoversHoweverItStands) {
  struct Case {
    const char* how;
    vec3 turn;
    float scale;
    bool flipX, flipY;
    float expected;
  };
  // A turn carries the object's space along, so its left side still holds the upright bar. A flip
  // changes the picture inside that space: flipX moves the upright bar to the right and leaves
  // just the lying bar's end at the left.
  for (const Case& c : {Case{"upright", {0, 0, 0}, 1, false, false, kUprightShare},
                        Case{"turned and larger", {0, 0, 70}, 3, false, false, kUprightShare},
                        Case{"mirrored by its turn", {0, 180, 0}, 1, false, false, kUprightShare},
                        Case{"upside down", {0, 0, 0}, 1, false, true, kUprightShare},
                        Case{"flipped: only the lying bar's end is there",
                             {0, 0, 0},
                             1,
                             true,
                             false,
                             kCornerShare}}) {
    SCOPED_TRACE(c.how);
    object.SetPosition(vec2(5, -3));
    object.SetTurn(c.turn);
    object.SetScale(c.scale);
    sprite.flipX = c.flipX;
    sprite.flipY = c.flipY;
    // Without the reset the strokes of earlier cases would add up.
    surface->Reset();
    EXPECT_EQ(surface->Touched(), -1);
    RubLeftSide();
    EXPECT_NEAR(surface->Touched(), c.expected, 0.02);
    EXPECT_NEAR(surface->Seen(), 1 - c.expected, 0.02);
  }
}

TEST_F(Scratch, WhatIsDrawnFitsWhatIsCounted) {
  for (const auto mode : {ScratchSurface::Mode::Wipe, ScratchSurface::Mode::Paint}) {
    surface->mode = mode;
    surface->Reset();
    // Averages the map over the pixels of the L only, where a cell of 255 counts as fully seen.
    const auto seenOfPicture = [&] {
      const ScratchSurface::Map map = surface->SeenMap();
      double seen = 0, whole = 0;
      for (int y = 0; y < kSide; ++y) {
        for (int x = 0; x < kSide; ++x) {
          if (x >= kBar && y < kSide - kBar) continue;
          // Scales pixel to cell in whole numbers. The division by kSide must come before the
          // multiplication by columns, since it rounds down to a whole row.
          seen += map.cells[y * map.rows / kSide * map.columns + x * map.columns / kSide] / 255.0;
          ++whole;
        }
      }
      return seen / whole;
    };
    const bool painted = mode == ScratchSurface::Mode::Paint;
    // Wiping starts with the whole picture visible and painting with none of it.
    EXPECT_EQ(seenOfPicture(), painted ? 0 : 1);
    const unsigned version = surface->SeenMap().version;
    RubLeftSide();
    // A changed version number tells whoever draws the map that it has to be taken anew.
    EXPECT_NE(surface->SeenMap().version, version);
    EXPECT_NEAR(seenOfPicture(), surface->Seen(), 0.05);
    surface->FinishAll();
    EXPECT_EQ(seenOfPicture(), painted ? 1 : 0);
    EXPECT_EQ(surface->Touched(), 1);
  }
}

TEST_F(Scratch, OnlyAHeldFingerRubsAndAFastOneLeavesNoGap) {
  surface->brushSize = 0.6f;
  const auto sweep = [&] {
    brush.SetPosition(vec2(-0.8f, 2));
    world.Step();
    // The two brush positions both lie off the picture, which ends at y = -1 and 1. The share is
    // therefore right only if the line between them is rubbed.
    brush.SetPosition(vec2(-0.8f, -2));  // right over the bar, from one frame to the next
    world.Step();
  };
  sweep();
  EXPECT_EQ(surface->Touched(), -1);

  world.input->TouchDown(1, {0, 0});
  sweep();
  EXPECT_NEAR(surface->Touched(), kUprightShare, 0.05);
}

TEST_F(Scratch, SwitchedOffItKeepsItsStateAndTakesNothing) {
  world.input->TouchDown(1, {0, 0});
  surface->brushSize = 0.6f;
  brush.SetPosition(vec2(-0.8f, 0.8f));
  world.Step();
  const float before = surface->Touched();
  ASSERT_GT(before, 0);

  object.SetActive(false);
  // While the surface is off the brush crosses the rest of the bar. Had the old position been
  // kept, switching on again would rub everything between 0.8 and -3.
  brush.SetPosition(vec2(-0.8f, -3));
  world.Step();
  object.SetActive(true);
  world.Step();
  EXPECT_EQ(surface->Touched(), before);  // and no line from where the brush was
  brush.SetPosition(vec2(-0.8f, -0.8f));
  world.Step();
  EXPECT_GT(surface->Touched(), before);
}

TEST_F(Scratch, AToolThatIsGoneRubsNothing) {
  world.input->TouchDown(1, {0, 0});
  brush.SetPosition(vec2(9, 9));
  world.Step();
  brush.Destroy();  // without a brush of its own the finger would rub
  world.Step();
  world.Step();
  EXPECT_EQ(surface->Touched(), -1);
}

}  // namespace
