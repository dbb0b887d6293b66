// Pieces of the hand scene that no level of the menu shows.
#include <gmock/gmock.h>

#include "engine/view/drawing.h"
#include "engine/view/window.h"
#include "scenes/hand/free_line.h"
#include "scenes/hand/screen_shots.h"
#include "treatment_stage.h"

namespace {

using testing::ElementsAre;
struct HandParts : Stage {};

TEST_F(HandParts, TheWholeScreenIsPhotographedASecondAfterItWasAskedFor) {
  std::unique_ptr<Window> window;
  try {
    window = std::make_unique<Window>("tests", glm::ivec2(90, 160), Window::Place::OffScreen);
  } catch (const std::exception& fault) {
    GTEST_SKIP() << fault.what();
  }
  Drawing2D drawing;
  drawing.DrawFrame(world, 90, 160);
  Object& buttons = world.Create("buttons");
  buttons.Add<Canvas>();
  Image& image = world.Create("image", &buttons).Add<Image>();
  image.size = {200, 200};
  ScreenShotManager& shots = world.Create("shots").Add<ScreenShotManager>();
  shots.finishPanelImageBefore = &world.Create("before").Add<Image>();
  shots.finishPanelImageAfter = &world.Create("after").Add<Image>();
  const Ref<Object> second = &world.Create("second");
  second->Add<ScreenShotManager>();
  EXPECT_FALSE(second);
  EXPECT_EQ(ScreenShotManager::instance, &shots);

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
    const auto at = pixels.rgba.begin() + 4 * (80 * 90 + 45);
    return std::vector<int>(at, at + 4);
  };
  EXPECT_THAT(middle(shots.finishPanelImageBefore), ElementsAre(255, 0, 0, 255));
  EXPECT_THAT(middle(shots.finishPanelImageAfter), ElementsAre(0, 255, 0, 255));
}

TEST_F(HandParts, EachPressDrawsALineThatStays) {
  Object& hand = world.Create("hand");
  hand.Add<DrawLineHandASMR>();
  for (int i = 1; i <= 2; ++i) {
    finger.Press(vec2(0, i));
    finger.DragBy({2, 0});
    finger.Release();
    finger.Hold(0.1f);
    EXPECT_EQ(hand.ChildCount(), i);
  }
  EXPECT_FALSE(hand.Child(1)->Get<Stroke>()->asMask);
}

}  // namespace
