// Single treatments of character 1: what a hasty finger does to them.
#include "play/play_test.h"
#include "scenes/character/new_level_manager.h"
#include "scenes/character/page_curl.h"
#include "treatment/step.h"

namespace {

struct CharacterTool : PlayTest {
  // A level of this activity and another after it.
  void Start(const std::string& module, int level = 0) {
    world.preferences->Set("NewLevelNumber", level);
    world.LoadScene("NewCharacter1");
    world.Step();
    // Replaces the modules before the second step runs. The level must be a valid index, as it
    // also picks the entry to change. The pinch is there so that the number has something to go on
    // to.
    NewLevelManager::Instance->levels[level].modules = {{.module = module},
                                                        {.module = "character/pinch"}};
    world.Step();
  }
  // Null between two activities, so wait for the activity before following the pointer.
  Object* Activity() const { return NewLevelManager::Instance->currentActivity.Get(); }
};

TEST_F(CharacterTool, EndsOnceHoweverOftenItIsToldTo) {
  for (const char* module : {"character/right-drops", "character/clean-1", "character/green-mask",
                             "character/foundation", "character/sponge"}) {
    SCOPED_TRACE(module);
    Start(module);
    AwaitTool("tool");
    // A Ref, because the treatment is destroyed when it is over; the wait below watches for it to
    // become empty.
    const Ref<Step> treatment = Activity()->Get<Step>();
    treatment->End();
    treatment->End();
    finger.Tap(vec2(0, -12));  // on its way home the tool obeys nobody
    EXPECT_FALSE(Armed("tool"));
    Await([&] { return !treatment; }, 3, "the end");
    // Gives a second end the time to show: had both been counted, the number would have gone past
    // 1.
    finger.Hold(1.5f);
    EXPECT_EQ(NewLevelManager::Instance->activityNumber, 1);
  }
}

TEST_F(CharacterTool, RubbingEndsOnlyAfterEnoughAndWithTheFingerUp) {
  Start("character/green-mask");
  // Leaves the finger down on purpose, so that each caller decides when it is lifted.
  const auto paint = [&](Box area) {
    Take("tool");
    finger.Aim("tool");
    finger.Rub(area, 2);
    finger.Hold(0.1f);
  };
  paint({{-5, 10}, {5, 14}});
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_TRUE(Armed("tool")) << "a quarter is not enough";
  // Now nearly the whole face is rubbed, 12 by 16 against 10 by 4 before. That is enough, but the
  // treatment waits for the release.
  paint({{-6, -2}, {6, 14}});
  EXPECT_TRUE(Armed("tool")) << "the finger still paints";
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_FALSE(Armed("tool"));
}

TEST_F(CharacterTool, WhoHasWipedHalfOfTheFaceSeesNextAndGoesOnByLiftingTheFinger) {
  Start("character/sponge");
  const Ref<Object> next = world.Find("More/next");
  Take("tool");
  finger.Aim("tool");
  // A strip only 2 high, while the next one is 18 high and covers the face down to the mouth and
  // chin.
  finger.Rub(Box{{-6, 12}, {6, 14}}, 1);
  EXPECT_FALSE(next->Active()) << "only the forehead";
  finger.Rub(Box{{-6, -4}, {6, 14}}, 2);
  EXPECT_TRUE(next->Active());
  EXPECT_TRUE(Armed("tool")) << "the finger still wipes";
  // Lifting the finger goes on just as the button would, so the button is never tapped here.
  finger.Release();
  Await([] { return NewLevelManager::Instance->activityNumber == 1; }, 2, "the next activity");
  EXPECT_FALSE(next->Active());
}

TEST_F(CharacterTool, FoundationIsSpreadOnceNoDabIsLeft) {
  Start("character/foundation-sponge", 4);
  Take("tool");
  finger.Aim("tool");
  const std::vector<Object*> dabs = world.Root().FindAll("Character/*/treated/FoundationData/*");
  // All five dabs are crossed in one stroke, in an order of the test's own. With fewer than five,
  // at() throws instead of reading past the end.
  finger.DragOver(std::vector{dabs.at(4), dabs.at(1), dabs.at(3), dabs.at(0), dabs.at(2)});
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_FALSE(Armed("tool"));
}

TEST_F(CharacterTool, AFingerThatStaysDownMassagesWithEachHandThatComes) {
  Start("character/massage");
  // Pressed once for all the hands; each new hand must take up the finger that is already down.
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
  // Pulls the corner to the left by that much. The page counts as 1 while it is being pulled, and
  // only the release decides whether it stays so.
  const auto pull = [&](float way, float seconds) {
    finger.Press("bandage/corner");
    finger.DragBy({-way, 0}, seconds);
    EXPECT_EQ(peel.currentPaper, 1);
    finger.Release();
  };
  // Two units are too few to turn it, so after the release the page goes back to 0 and no flip is
  // reported.
  pull(2, 0.8f);
  finger.Press("bandage/corner");  // while it still falls back
  finger.Release();
  finger.Hold(0.5f);
  EXPECT_EQ(peel.currentPaper, 0);
  EXPECT_EQ(flips, 0);
  // The hint has to return, as the player has yet to learn how to peel it.
  EXPECT_TRUE(peel.indication->Active());

  // A page beyond the last one is limited to one past endFlippingPaper; then it is set back to 0
  // for the pull below.
  peel.SetCurrentPaper(7);
  EXPECT_EQ(peel.currentPaper, peel.endFlippingPaper + 1);
  peel.SetCurrentPaper(0);

  pull(9, 0.1f);  // the page is far behind the finger
  EXPECT_EQ(flips, 1);
  EXPECT_TRUE(log.Has("Page Flipped"));
  Await([&] { return NewLevelManager::Instance->activityNumber == 1; }, 3, "the next activity");
}

}  // namespace
