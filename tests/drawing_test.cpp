// What the player sees: real pixels, drawn in memory.
#include "engine/view/drawing.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/control/controls.h"
#include "engine/picture/painter.h"
#include "engine/sprite/effects.h"
#include "engine/sprite/masks.h"
#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "engine/view/window.h"
#include "engine/world/world.h"

namespace {

// The same form as the world in view, 9 by 16, with 30 pixels to a unit.
constexpr int kWidth = 270, kHeight = 480;
constexpr Colour kRed{1, 0, 0, 1}, kGreen{0, 1, 0, 1}, kBlue{0, 0, 1, 1}, kWhite{1, 1, 1, 1};

// Each channel falls into one of three coarse steps, so small differences in rounding or blending
// between machines do not matter. Alpha is left out, and a place beyond the picture gives
// "outside" instead of reading past the buffer.
std::string Named(const Pixels& pixels, int x, int y) {
  if (x < 0 || y < 0 || x >= pixels.width || y >= pixels.height) return "outside";
  const uint8_t* pixel = &pixels.rgba[4 * (size_t(y) * pixels.width + x)];
  std::string name;
  for (int i = 0; i < 3; ++i) name += pixel[i] > 170 ? 'F' : pixel[i] > 85 ? '8' : '0';
  return name;  // "F00" is red, "FFF" white, "F88" half of red on white
}

// The window must stay declared first: it is opened before the drawing is made and closed after it
// is gone.
struct Screen {
  Window window{"tests", {kWidth, kHeight}, Window::Place::OffScreen};
  Drawing2D drawing;
};

// A world 9 wide and 16 high, seen whole: 30 pixels to a unit, the origin in the middle.
struct DrawingTest : testing::Test {
  // One screen serves the whole suite. It stays null when it could not be opened, and then each
  // test is skipped.
  static std::unique_ptr<Screen> screen;
  // Also called by a test that closes the screen and needs a new one.
  static void Open() {
    try {
      screen = std::make_unique<Screen>();
    } catch (const std::exception& fault) {
      std::printf("no OpenGL: %s\n", fault.what());
    }
  }
  static void SetUpTestSuite() { Open(); }
  static void TearDownTestSuite() { screen.reset(); }

  World world;
  // 4 by 4 pixels of 4 bytes make the 64.
  Texture white{Pixels{4, 4, std::vector<uint8_t>(64, 255)}};
  // The left pixel is red and the right one blue, so a mirrored picture shows at once.
  Texture redBlue{Pixels{2, 1, {255, 0, 0, 255, 0, 0, 255, 255}}};
  Camera* camera = nullptr;

  void SetUp() override {
    // The skip leaves `SetUp` at once and the test's body does not run, so `camera` is not used
    // while it is null.
    if (!screen) GTEST_SKIP() << "there is no OpenGL here, not even in software";
    camera = &world.Create("camera").Add<Camera>();
    // Half the height in view: 480 pixels over 16 units gives the 30 pixels to a unit that `At`
    // counts with.
    camera->size = 8;
    camera->main = true;
  }

  Sprite& Add(vec2 place, vec2 size, Colour colour, Object* parent = nullptr) {
    Object& object = world.Create("sprite", parent);
    object.SetPosition(place);
    object.SetScale(vec3(size, 1));
    Sprite& sprite = object.Add<Sprite>();
    sprite.picture = white.WholePicture("white");
    // 4 pixels at 4 to a unit make the picture 1 wide, so the object's scale is its size in the
    // world.
    sprite.unit = 4;
    sprite.colour = colour;
    return sprite;
  }

  // Draws the world as it stands without stepping it: time passes only where a test asks for it.
  Pixels Draw() {
    screen->drawing.DrawFrame(world, kWidth, kHeight);
    return screen->drawing.ReadWindow(kWidth, kHeight);
  }
  // The world's y goes up and the rows go down, so y is taken away: {2, 3} is column 135 + 60 =
  // 195, row 240 - 90 = 150.
  static std::string At(const Pixels& pixels, vec2 place) {
    return Named(pixels, int(std::lround(kWidth / 2 + place.x * 30)),
                 int(std::lround(kHeight / 2 - place.y * 30)));
  }
  // Draws a new frame at each call. To compare several places in one frame, keep the result of
  // `Draw`.
  std::string At(vec2 place) { return At(Draw(), place); }
};
std::unique_ptr<Screen> DrawingTest::screen;

TEST_F(DrawingTest, ASpriteStandsWhereItsObjectIsInItsTint) {
  // The sprite reaches from 1 to 3 across and from 2.5 to 3.5 in height. The places tested lie
  // just inside and just outside, and {2, -3} would be red if the picture stood on its head.
  Sprite& sprite = Add({2, 3}, {2, 1}, kRed);
  const Pixels seen = Draw();
  EXPECT_EQ(At(seen, {2, 3}), "F00");
  EXPECT_EQ(At(seen, {1.1f, 3.4f}), "F00");
  EXPECT_EQ(At(seen, {0.9f, 3}), "FFF");
  EXPECT_EQ(At(seen, {2, 3.6f}), "FFF");
  EXPECT_EQ(At(seen, {2, -3}), "FFF");

  sprite.colour.a = 0.5f;
  EXPECT_EQ(At({2, 3}), "F88");
  // Alpha beyond its range is held to it when drawn: 7 shows as full, and -1 as nothing.
  sprite.colour.a = 7;
  EXPECT_EQ(At({2, 3}), "F00");
  sprite.colour.a = -1;
  EXPECT_EQ(At({2, 3}), "FFF");
  sprite.colour.a = 1;
  // Turned, it is 1 wide and 2 high and reaches up to 4, so 3.9 is now red.
  sprite.Owner().SetTurn(90);
  EXPECT_EQ(At({2, 3.9f}), "F00");
  sprite.Owner().SetActive(false);
  EXPECT_EQ(At({2, 3}), "FFF");
}

TEST_F(DrawingTest, LayerThenOrderThenAgeDecideWhatIsInFront) {
  // The layers are listed from back to front.
  world.sortingLayers = {"Back", "Default", "Tools"};
  Sprite& first = Add({0, 0}, {2, 2}, kRed);
  Sprite& second = Add({0, 0}, {2, 2}, kGreen);
  // Layer and order are equal here, so the sprite made later is in front.
  EXPECT_EQ(At({0, 0}), "0F0");
  first.Owner().SetActive(false);  // coming back does not bring it forward, nor does a new parent
  Draw();
  first.Owner().SetActive(true);
  first.Owner().SetParent(&world.Create("parent"));
  EXPECT_EQ(At({0, 0}), "0F0");
  first.order = 1;
  EXPECT_EQ(At({0, 0}), "F00");
  second.layer = "Tools";
  EXPECT_EQ(At({0, 0}), "0F0");
  second.layer = "Back";
  // Even an order of 100 does not lift it out of a layer further back.
  second.order = 100;
  EXPECT_EQ(At({0, 0}), "F00");
}

TEST_F(DrawingTest, FlipsAndHalfTurnsMirrorAboutTheOrigin) {
  Sprite& sprite = Add({0, 0}, {1, 1}, kWhite);
  sprite.picture = redBlue.WholePicture("red and blue");
  sprite.unit = 0.5f;     // 4 wide, 2 high
  sprite.shift = {3, 0};  // from 1 to 5, so 1.2 is red and 4 blue
  EXPECT_EQ(At({1.2f, 0}), "F00");
  EXPECT_EQ(At({4, 0}), "00F");
  // A half turn about y and a flip must look alike. Both mirror the shift too, so 1 to 5 becomes
  // -5 to -1, with red still nearest the origin.
  for (const bool byTurning : {true, false}) {
    sprite.Owner().SetTurn(vec3(0, byTurning ? 180 : 0, 0));
    sprite.flipX = !byTurning;
    const Pixels seen = Draw();
    EXPECT_EQ(At(seen, {-1.2f, 0}), "F00");
    EXPECT_EQ(At(seen, {-4, 0}), "00F");
    EXPECT_EQ(At(seen, {1.2f, 0}), "FFF");
    EXPECT_NEAR(sprite.Bounds().low.x, -5, 1e-4f);
    EXPECT_NEAR(sprite.Bounds().high.x, -1, 1e-4f);
  }
  sprite.flipX = false;
  // A quarter of the 4 units leaves 1 to 2 in sight, so 2.2 is bare.
  sprite.fill = 0.25f;  // the left quarter
  EXPECT_EQ(At({1.2f, 0}), "F00");
  EXPECT_EQ(At({2.2f, 0}), "FFF");
}

TEST_F(DrawingTest, MasksCutWhatIsInsideOrOutside) {
  Sprite& sprite = Add({0, 0}, {8, 2}, kRed);
  sprite.mask = MaskUse::Inside;
  EXPECT_EQ(At({-2, 0}), "FFF");  // no mask: nothing is inside
  sprite.mask = MaskUse::Outside;
  EXPECT_EQ(At({-2, 0}), "F00");

  Object& cut = world.Create("mask");
  cut.SetPosition(vec2(-2, 0));
  SpriteMask& mask = cut.Add<SpriteMask>();
  mask.picture = white.WholePicture("white");
  mask.unit = 4;  // 1 wide
  Object& pen = world.Create("stroke");
  Stroke& stroke = pen.Add<Stroke>();
  stroke.AddPoint({1, 0});
  Draw();  // the stroke grows over several frames
  stroke.AddPoint({3, 0});
  Draw();

  // The mask covers -2.5 to -1.5. The stroke runs from 1 to 3 and has a width of its own: it
  // reaches past its last point to 3.3, but not as far up as 0.7.
  const auto expect = [&](const std::string& inside, const std::string& outside) {
    const Pixels seen = Draw();
    EXPECT_EQ(At(seen, {-2, 0}), inside);
    EXPECT_EQ(At(seen, {2, 0}), inside);
    EXPECT_EQ(At(seen, {3.3f, 0}), inside);
    EXPECT_EQ(At(seen, {0, 0}), outside);
    EXPECT_EQ(At(seen, {2, 0.7f}), outside);
  };
  expect("FFF", "F00");
  sprite.mask = MaskUse::Inside;
  expect("F00", "FFF");
  camera->Owner().SetPosition(vec2(1, 0));  // all is drawn anew: the masks stay in the world
  // Places are counted from the middle of the view. With the camera at 1, -3 shows the mask at -2,
  // 1 shows the stroke at 2, and -1 the uncut 0.
  EXPECT_EQ(At({-3, 0}), "F00");
  EXPECT_EQ(At({1, 0}), "F00");
  EXPECT_EQ(At({-1, 0}), "FFF");
  camera->Owner().SetPosition(vec2(0, 0));

  cut.SetPosition(vec2(0, 0));
  // From here only the moved mask cuts, so both old places must be whole again. Nothing of the
  // frames before may remain.
  stroke.Clear();
  const Pixels seen = Draw();
  EXPECT_EQ(At(seen, {0, 0}), "F00");
  EXPECT_EQ(At(seen, {-2, 0}), "FFF");
  EXPECT_EQ(At(seen, {2, 0}), "FFF");
  cut.SetActive(false);
  EXPECT_EQ(At({0, 0}), "FFF");
}

TEST_F(DrawingTest, AMaskCutsOnlyItsOwnGroup) {
  Object& group = world.Create("group");
  group.Add<MaskGroup>();
  Add({-2, 0}, {2, 2}, kRed, &group).mask = MaskUse::Outside;
  Add({2, 0}, {2, 2}, kBlue).mask = MaskUse::Outside;
  // The stroke belongs to the group though an object lies between them. It runs from -4 to 4,
  // across both sprites, yet only the red one in its group is cut.
  Stroke& inGroup = world.Create("stroke", &world.Create("deeper", &group)).Add<Stroke>();
  for (const float x : {-4.0f, 4.0f}) inGroup.AddPoint({x, 0});
  Pixels seen = Draw();
  EXPECT_EQ(At(seen, {-2, 0}), "FFF");
  EXPECT_EQ(At(seen, {2, 0}), "00F");
  // Out of the group it cuts the blue sprite, which has no group either, and no longer reaches
  // into the group.
  inGroup.Owner().SetParent(&world.Root());
  seen = Draw();
  EXPECT_EQ(At(seen, {-2, 0}), "F00");
  EXPECT_EQ(At(seen, {2, 0}), "FFF");
}

TEST_F(DrawingTest, ALineThatIsSeenIsEvenWhereItCrossesItself) {
  Stroke& line = world.Create("line").Add<Stroke>();
  // The stroke is now drawn in its own colour instead of cutting others.
  line.asMask = false;
  // Blended once on white, this shows as "F88". Blended twice where the line crosses itself, green
  // and blue would fall to a quarter, about 64 of 255, and read as "F00".
  line.colour = {1, 0, 0, 0.5f};
  // The way goes right, up, left and then down through {0, 0}, where it crosses its own beginning.
  for (const vec2 point : {vec2(-2, 0), vec2(2, 0), vec2(2, 2), vec2(0, 2), vec2(0, -2)})
    line.AddPoint(point);
  line.BreakLine();
  // After the break this point stands alone as a dot. Without the break a line would join it to
  // {0, -2} and cover {-1, -2}.
  line.AddPoint({-2, -2});
  const Pixels seen = Draw();
  for (const vec2 place : {vec2(-1, 0), vec2(0, 0), vec2(0, 2), vec2(-2, -2)})
    EXPECT_EQ(At(seen, place), "F88");
  EXPECT_EQ(At(seen, {-1, -2}), "FFF");
}

TEST_F(DrawingTest, AWipedPictureVanishesWhereItWasRubbed) {
  Sprite& sprite = Add({0, 0}, {1, 1}, kRed);
  sprite.unit = 1;  // 4 wide
  ScratchSurface& surface = sprite.Owner().Add<ScratchSurface>();
  surface.needsFinger = false;
  EXPECT_EQ(At({-1, 1}), "F00");
  // Rubs along the upper half only, so the lower half shows what an untouched part looks like.
  surface.Rub({-2, 1}, {2, 1});
  Pixels seen = Draw();
  EXPECT_EQ(At(seen, {-1, 1}), "FFF");
  EXPECT_EQ(At(seen, {-1, -1}), "F00");
  surface.mode = ScratchSurface::Mode::Paint;
  // In `Paint` the picture starts hidden and appears where it is rubbed, the reverse of before.
  // The reset takes away what the first rub left.
  surface.Reset();
  surface.Rub({-2, 1}, {2, 1});
  seen = Draw();
  EXPECT_EQ(At(seen, {-1, 1}), "F00");
  EXPECT_EQ(At(seen, {-1, -1}), "FFF");
}

// As foam, first spread and then wiped. Soon a new surface lies where the last one has lain.
TEST_F(DrawingTest, APictureCanBeRubbedAgainAndAgain) {
  Object& foam = Add({0, 0}, {4, 4}, kRed).Owner();
  for (int i = 0; i < 10; ++i) {
    const bool isWiped = i % 2;
    ScratchSurface& surface = foam.Add<ScratchSurface>();
    surface.mode = isWiped ? ScratchSurface::Mode::Wipe : ScratchSurface::Mode::Paint;
    // Does the whole surface at once: wiping ends with nothing to see, painting with the whole
    // picture.
    surface.FinishAll();
    EXPECT_EQ(At({0, 0}), isWiped ? "FFF" : "F00");
    surface.Destroy();
    // The step lets the destroyed surface go before the next one is added to the same object. What
    // was drawn for the old one must not show on the new one.
    world.Step();
  }
}

TEST_F(DrawingTest, AShineCrossesItsSpriteOnly) {
  // The tint has no green, so the green measured below comes from the shine alone.
  Sprite& sprite = Add({0, 0}, {4, 4}, {0.4f, 0, 0, 1});
  sprite.Owner().Add<Shine>().seconds = 1;
  const auto brightest = [&] {
    const Pixels seen = Draw();
    int most = 0;
    // The sprite covers 60 pixels to each side of the middle. Stopping at 58 keeps the white
    // background out of the measure.
    for (int x = kWidth / 2 - 58; x < kWidth / 2 + 58; ++x) {
      most = std::max<int>(most, seen.rgba[4 * (size_t(kHeight / 2) * kWidth + x) + 1]);
    }
    return most;
  };
  EXPECT_LT(brightest(), 20);
  // Half of its one second, when the shine is on its way across.
  world.Run(0.5);
  EXPECT_GT(brightest(), 100);
  EXPECT_EQ(At({2.5f, 0}), "FFF");
}

TEST_F(DrawingTest, APictureIsTakenAtOnceByAnyCameraWithoutControls) {
  // At 20 it is far outside the main camera's view, so only the second camera can show it.
  Add({20, 0}, {2, 2}, kBlue);
  Camera& second = world.Create("second").Add<Camera>();
  second.size = 2;
  second.Owner().SetPosition(vec2(20, 1));
  second.background = kGreen;

  const auto picture = second.TakePicture(90, 160);
  ASSERT_TRUE(picture);
  // A size of 2 shows 4 units on 160 rows, 40 to a unit. The sprite's middle is one unit below the
  // camera's, at row 80 + 40 = 120. Row 30 lies 1.25 above the middle, where only background is.
  EXPECT_EQ(Named(picture->Read(), 45, 120), "00F");  // one below the middle, rows from the top
  EXPECT_EQ(Named(picture->Read(), 45, 30), "0F0");
  // With the last argument set, the background is left transparent, so alpha is 0 there and 255 on
  // the sprite.
  const auto cutOut = second.TakePicture(90, 160, true);
  EXPECT_EQ(cutOut->Read().rgba[4 * (30 * 90 + 45) + 3], 0);
  EXPECT_EQ(cutOut->Read().rgba[4 * (120 * 90 + 45) + 3], 255);

  world.sortingLayers = {"Default", "Tools"};
  // It stands one unit above the camera's middle, at row 80 - 40 = 40.
  Add({20, 2}, {2, 1}, kRed).layer = "Tools";
  EXPECT_EQ(Named(second.TakePicture(90, 160)->Read(), 45, 40), "F00");
  second.upTo = "Default";  // what lies in front is left out
  EXPECT_EQ(Named(second.TakePicture(90, 160)->Read(), 45, 40), "0F0");

  Sprite& shown = Add({0, 0}, {1, 1}, kWhite);
  // The picture taken is a texture like any other and keeps what it showed, without the red sprite
  // added since. At 20 pixels to a unit it is 4.5 by 8, with blue from the middle down.
  shown.picture = picture->WholePicture("before");
  shown.unit = 20;
  const Pixels seen = Draw();
  EXPECT_EQ(At(seen, {0, -2}), "00F");
  EXPECT_EQ(At(seen, {0, 3}), "0F0");
}

TEST_F(DrawingTest, TheViewKeepsItsFormInAnyWindow) {
  camera->background = kGreen;
  screen->drawing.DrawFrame(world, 240, 240);
  // At a height of 240 the view is 240 * 9 / 16 = 135 wide, 67.5 to each side of 120. So 65 is
  // still inside, 70 is in the black border, and the background colour does not spill into it.
  const Pixels wide = screen->drawing.ReadWindow(240, 240);
  EXPECT_EQ(Named(wide, 120, 120), "0F0");
  EXPECT_EQ(Named(wide, 120 - 65, 5), "0F0");
  EXPECT_EQ(Named(wide, 120 - 70, 5), "000");
  EXPECT_EQ(Named(wide, 235, 235), "000");
}

TEST_F(DrawingTest, ATextureOutlivesTheWindowThatDrewIt) {
  Add({0, 0}, {2, 2}, kRed);
  EXPECT_EQ(At({0, 0}), "F00");
  // The window goes while the textures and the world live on. Taking a picture then gives nothing,
  // and the world can still step.
  screen.reset();
  EXPECT_FALSE(camera->TakePicture(9, 16));
  world.Step();
  // The texture must be brought to the new window by itself. The suite's later tests also need
  // this screen.
  Open();
  ASSERT_TRUE(screen);
  EXPECT_EQ(At({0, 0}), "F00");
}

TEST_F(DrawingTest, PagesAreReadAtFirstUseAndGoWithTheirScene) {
  int reads = 0;
  // The size is given at once, but the pixels come from the function, which runs only when the
  // page is first needed for drawing. `reads` counts its calls.
  Texture page(1, 1, [&] {
    ++reads;
    return Pixels{1, 1, {255, 0, 0, 255}};
  });
  Sprite& sprite = Add({0, 0}, {1, 1}, kWhite);
  sprite.picture = page.WholePicture("page");
  sprite.unit = 1;
  sprite.Owner().SetActive(false);
  Draw();
  EXPECT_EQ(reads, 0);
  sprite.Owner().SetActive(true);
  for (int i = 0; i < 3; ++i) EXPECT_EQ(At({0, 0}), "F00");
  EXPECT_EQ(reads, 1);
  // A change of scene alone does not drop the page while something in view still uses it.
  world.sceneName = "next";  // it is still seen there
  for (int i = 0; i < 3; ++i) EXPECT_EQ(At({0, 0}), "F00");
  EXPECT_EQ(reads, 1);
  sprite.Owner().SetActive(false);
  world.sceneName = "last";
  // This frame, in a new scene with the page out of sight, is what lets it go. Seen again, it is
  // read a second time.
  Draw();
  sprite.Owner().SetActive(true);
  EXPECT_EQ(At({0, 0}), "F00");
  EXPECT_EQ(reads, 2);
}

// Something that draws itself.
struct Sketch : Drawn {
  // Set this before the first frame: an empty function throws when it is called.
  std::function<void(Painter&)> draw;
  void Draw(Painter& painter) override { draw(painter); }
};

TEST_F(DrawingTest, APainterClipsStretchesAndFills) {
  Sketch& sketch = world.Create("sketch").Add<Sketch>();
  const Picture& picture = *redBlue.WholePicture("red and blue");
  const mat4 here(1);
  const Box all = Box::Around({0, 0}, {8, 8});

  sketch.draw = [&](Painter& painter) {
    // The corners of the turned square reach 2.83 along the axes, so {-2.5, 0} is inside. {-1.9,
    // 1.9} would be inside an unturned one but is cut off here.
    painter.PushClip(Placement({0, 0, 0}, {0, 0, 45}, vec3(1)), Box::Around({0, 0}, {4, 4}));
    // A clip within a clip narrows it: {1.5, 0} is inside the first but beyond this one's edge at
    // 1.
    painter.PushClip(here, Box{{-9, -9}, {1, 9}});
    painter.DrawBox(here, all, kRed);
    painter.PopClip();
    // Each push needs its pop. The blue box is drawn after both, far outside the clips, and must
    // be whole.
    painter.PopClip();
    painter.DrawBox(here, Box::Around({3, 6}, {1, 1}), kBlue);
  };
  Pixels seen = Draw();
  EXPECT_EQ(At(seen, {-2.5f, 0}), "F00");     // in the turned box's corner
  EXPECT_EQ(At(seen, {-1.9f, 1.9f}), "FFF");  // beside it
  EXPECT_EQ(At(seen, {0.8f, 0}), "F00");
  EXPECT_EQ(At(seen, {1.5f, 0}), "FFF");  // both clips count
  EXPECT_EQ(At(seen, {3, 6}), "00F");

  sketch.draw = [&](Painter& painter) { painter.DrawStretched(picture, here, all, kWhite); };
  seen = Draw();
  EXPECT_EQ(At(seen, {-3.8f, 0}), "F00");
  EXPECT_EQ(At(seen, {3.8f, 0}), "00F");

  // The box reaches from -4 to 4, so a quarter is a strip 2 wide: -3 is filled and -1 is not.
  // `Clockwise` starts at the top: 0.7 is 252 degrees, which takes in {-1, -2} at about 207 but
  // not {-2, 2} at 315.
  const struct {
    FillWay way;
    float share;
    vec2 in, out;
  } cases[] = {
      {FillWay::LeftToRight, 0.25f, {-3, 0}, {-1, 0}},
      {FillWay::RightToLeft, 0.25f, {3, 0}, {1, 0}},
      {FillWay::BottomToTop, 0.25f, {-1, -3}, {-1, -1}},
      {FillWay::TopToBottom, 0.25f, {-1, 3}, {-1, 1}},
      {FillWay::Clockwise, 0.25f, {1, 1}, {1, -1}},
      {FillWay::Clockwise, 0.7f, {-1, -2}, {-2, 2}},
  };
  for (const auto& [way, share, in, out] : cases) {
    sketch.draw = [&](Painter& painter) {
      painter.DrawFilled(picture, here, all, kWhite, share, way);
    };
    seen = Draw();
    // What is filled may be red or blue, so it only must not be the white background.
    EXPECT_NE(At(seen, in), "FFF") << int(way);
    EXPECT_EQ(At(seen, out), "FFF") << int(way);
  }
}

TEST_F(DrawingTest, WhatThrowsWhileItIsDrawnHidesNothingElse) {
  world.Create("broken").Add<Sketch>().draw = [](Painter&) {
    throw std::runtime_error("no picture");
  };
  Add({0, 0}, {2, 2}, kRed);
  // Catching must begin before `At`, which draws the frame in which the error is written.
  testing::internal::CaptureStderr();
  EXPECT_EQ(At({0, 0}), "F00");
  EXPECT_THAT(testing::internal::GetCapturedStderr(), testing::HasSubstr("no picture"));
}

}  // namespace
