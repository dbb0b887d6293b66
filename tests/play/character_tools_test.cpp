// Single treatments of character 1: what a hasty finger does to them.
#include "play/play_test.h"
#include "scenes/character/dragged_tool.h"
#include "scenes/character/new_level_manager.h"
#include "scenes/character/page_curl.h"

namespace {

struct CharacterTool : PlayTest {
  // A level of this activity and another after it.
  void Start(const std::string& module) {
    world.LoadScene("NewCharacter1");
    world.Step();
    NewLevelManager::Instance->levels[0].modules = {{.module = module},
                                                    {.module = "character/pinch"}};
    world.Step();
  }
  Object* Activity() const { return NewLevelManager::Instance->currentActivity.Get(); }
};

TEST_F(CharacterTool, EndsOnceHoweverOftenItIsToldTo) {
  for (const char* module : {"character/right-drops", "character/clean-1", "character/green-mask",
                             "character/foundation", "character/sponge"}) {
    SCOPED_TRACE(module);
    Start(module);
    const Ref<DraggedTool> tool = Activity()->GetBelow<DraggedTool>();
    Await([&] { return !tool->Get<Grip>()->isAnimationPlaying; }, 4, "the tool");
    int ends = 0;
    tool->activityEnd.Add([&ends] { ++ends; });
    tool->EndActivity();
    tool->EndActivity();
    finger.Tap(vec2(0, -12));  // on its way home it obeys nobody
    Await([&] { return !tool; }, 3, "the end");
    finger.Hold(1.5f);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(NewLevelManager::Instance->activityNumber, 1);
  }
}

TEST_F(CharacterTool, RubbingEndsOnlyAfterEnoughAndWithTheFingerUp) {
  Start("character/green-mask");
  const Ref<DraggedTool> tool = Activity()->GetBelow<DraggedTool>();
  Await([&] { return !tool->Get<Grip>()->isAnimationPlaying; }, 4, "the brush");
  finger.Hold(0.3f);
  const auto paint = [&](Box area) {
    finger.Press(*tool);
    finger.Aim(tool->Owner().Find("tip"));
    finger.Rub(area, 2);
    finger.Hold(0.1f);
  };
  const Ref<Grip> grip = tool->Get<Grip>();
  paint({{-5, 10}, {5, 14}});
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_FALSE(grip->isAnimationPlaying) << "a quarter is not enough";
  paint({{-6, -2}, {6, 14}});
  EXPECT_FALSE(grip->isAnimationPlaying) << "the finger still paints";
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_TRUE(grip->isAnimationPlaying);
}

TEST_F(CharacterTool, AFingerThatStaysDownMassagesWithEachHandThatComes) {
  Start("character/massage");
  finger.Press(vec2(0, -10));
  Await([] { return NewLevelManager::Instance->activityNumber == 1; }, 15, "the next activity");
  finger.Release();
}

TEST_F(CharacterTool, APatchFallsBackOrTurnsOver) {
  Start("character/peel");
  finger.Hold(0.3f);
  BandageAnimationController& peel = *Activity()->GetBelow<BandageAnimationController>();
  int flips = 0;
  peel.onPageFlipped.Add([&flips] { ++flips; });
  const auto pull = [&](float way) {
    finger.Press("bandage/corner");
    finger.DragBy({-way, 0}, 0.3f);
    finger.Hold(0.5f);
    EXPECT_EQ(peel.currentPaper, 1);
    finger.Release();
  };
  pull(2);
  finger.Press("bandage/corner");  // while it still falls back
  finger.Release();
  finger.Hold(0.5f);
  EXPECT_EQ(peel.currentPaper, 0);
  EXPECT_EQ(flips, 0);
  EXPECT_TRUE(peel.indication->Active());

  peel.SetCurrentPaper(7);
  EXPECT_EQ(peel.currentPaper, peel.endFlippingPaper + 1);
  peel.SetCurrentPaper(0);

  pull(9);
  EXPECT_EQ(flips, 1);
  EXPECT_TRUE(log.Has("Page Flipped"));
  Await([&] { return NewLevelManager::Instance->activityNumber == 1; }, 3, "the next activity");
}

}  // namespace
