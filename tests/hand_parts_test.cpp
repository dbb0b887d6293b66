// Pieces of the hand scene that no level of the menu shows.
#include <gmock/gmock.h>

#include "engine/view/drawing.h"
#include "engine/view/window.h"
#include "scenes/hand/free_line.h"
#include "scenes/hand/screen_shots.h"
#include "treatment_stage.h"

namespace {

using testing::ElementsAre;
// Judges two pieces of the hand scene by the pixels they leave: photographs of the screen and
// lines drawn by a finger. An off-screen window of 90 by 160 gives the drawing, and where it
// cannot be opened the tests are skipped. Both run the world first and read the pixels at the end.
struct Screen {
  // Declared before the drawing, so it is there when the drawing is made and outlives it.
  Window window{"tests", {90, 160}, Window::Place::OffScreen};
  Drawing2D drawing;
};

struct HandParts : Stage {
  static std::unique_ptr<Screen> OpenScreen() {
    try {
      return std::make_unique<Screen>();
    } catch (const std::exception&) {
      return nullptr;
    }
  }
};

TEST_F(HandParts, TheWholeScreenIsPhotographedASecondAfterItWasAskedFor) {
  const auto screen = OpenScreen();
  if (!screen) GTEST_SKIP() << "there is no OpenGL here";
  screen->drawing.DrawFrame(world, 90, 160);
  Object& buttons = world.Create("buttons");
  buttons.Add<Canvas>();
  Image& image = world.Create("image", &buttons).Add<Image>();
  image.size = {200, 200};
  ScreenShotManager& shots = world.Create("shots").Add<ScreenShotManager>();
  shots.finishPanelImageBefore = &world.Create("before").Add<Image>();
  shots.finishPanelImageAfter = &world.Create("after").Add<Image>();
  // The second manager does not survive being added: its object reads as gone at once, and the
  // first stays the instance.
  const Ref<Object> second = &world.Create("second");
  second->Add<ScreenShotManager>();
  EXPECT_FALSE(second);
  EXPECT_EQ(ScreenShotManager::instance, &shots);

  // The image is blue when the photograph is asked for and gets its last colour after 0.9 seconds,
  // before the picture is due. Blue in the result would mean that it was taken too early.
  const auto photograph = [&](void (ScreenShotManager::*take)(), Colour atLast) {
    image.colour = {0, 0, 1, 1};
    (shots.*take)();
    world.Run(0.9);
    image.colour = atLast;
    world.Run(0.2);
  };
  photograph(&ScreenShotManager::TakeScreenShotBefore, {1, 0, 0, 1});
  photograph(&ScreenShotManager::TakeScreenShotAfter, {0, 1, 0, 1});
  shots.UpdateFinishPanel();
  const auto middle = [](const Ref<Image>& shown) {
    const Pixels pixels = CutOut(*shown->picture);
    EXPECT_EQ(pixels.width, 90);
    // Four bytes to a pixel: row 80, column 45 is pixel 7245 and starts at byte 28980.
    const auto at = pixels.rgba.begin() + 4 * (80 * 90 + 45);
    return std::vector<int>(at, at + 4);
  };
  EXPECT_THAT(middle(shots.finishPanelImageBefore), ElementsAre(255, 0, 0, 255));
  EXPECT_THAT(middle(shots.finishPanelImageAfter), ElementsAre(0, 255, 0, 255));
}

TEST_F(HandParts, EachPressDrawsALineThatStays) {
  const auto screen = OpenScreen();
  if (!screen) GTEST_SKIP() << "there is no OpenGL here";
  Object& pen = world.Create("pen");
  Stroke& line = pen.Add<Stroke>();
  line.asMask = false;
  line.colour = {1, 0, 0, 1};
  pen.Add<DrawLineHandASMR>().line = &line;
  for (const float y : {-2.0f, 2.0f}) {
    finger.Press(vec2(-2, y));
    finger.DragTo(vec2(2, y));
    finger.Release();
  }
  screen->drawing.DrawFrame(world, 90, 160);
  const Pixels seen = screen->drawing.ReadWindow(90, 160);
  const auto isRed = [&seen](vec2 place) {  // ten pixels to a unit
    // World y goes up while rows go down: (-1, 2) is column 35, row 60.
    const int x = int(45 + 10 * place.x), y = int(80 - 10 * place.y);
    return seen.rgba[4 * (y * 90 + x) + 1] < 100;
  };
  for (const float y : {-2.0f, 2.0f}) EXPECT_TRUE(isRed({-1, y}) && isRed({1, y})) << y;
  // A line that joined the two strokes would run from (2, -2) to (-2, 2) and cross this row at x =
  // 0.
  for (const float x : {-1.0f, 0.0f, 1.0f}) EXPECT_FALSE(isRed({x, 0})) << x;
}

}  // namespace
