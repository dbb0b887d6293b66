// Single treatments of characters 2 to 13: what counts as done, and in which order.
#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "play/play_test.h"
#include "scenes/character/new_level_manager.h"
#include "treatment/step.h"
#include "treatment/touch_spot.h"
#include "treatment/tray.h"

namespace {

struct GuestTool : PlayTest {
  // The guest of that level in the scene's list, with this activity alone.
  void Start(int level, const NewLevelManager::ModulesData& activity) {
    // The level is chosen before the scene loads. One step later the manager is there, and its
    // list is replaced before the next step, after which the guest is looked up.
    world.preferences->Set("NewLevelNumber", level);
    world.LoadScene("NewCharacter1");
    world.Step();
    // The foundation is there to be gone on to: Ends knows the end of the activity by its number
    // leaving 0.
    NewLevelManager::Instance->levels[size_t(level)].modules = {activity,
                                                                {.module = "character/foundation"}};
    world.Step();
    guest = world.Find("/Character")->Child(0)->Find("treated");
  }
  void Rub(const std::string& picture) {
    finger.Rub(guest->Find(picture)->Get<Sprite>()->Bounds(), 3);
  }
  // Waits 0.8 seconds before it looks, so a false also means that nothing ended in that time.
  bool Ends() {  // the activity, now or already
    finger.Hold(0.8f);
    return NewLevelManager::Instance->activityNumber > 0;
  }
  Ref<Object> guest;
};

TEST_F(GuestTool, SpreadsFoamOnFaceAndNeck) {
  Start(3, {.module = "character/face-tube-spreading"});
  Take("tool");
  finger.Aim("tool");
  Rub("neck-foam");
  finger.Release();
  // The neck alone is not enough, and the dust on the face stays until the face has its foam too.
  EXPECT_FALSE(Ends()) << "the face is dry";
  EXPECT_TRUE(guest->Find("face-dust")->Active());
  Take("tool");
  finger.Aim("tool");
  Rub("face-foam");
  // Both places are covered, but the activity goes on until the finger lifts.
  EXPECT_TRUE(Armed("tool")) << "the finger still rubs";
  finger.Release();
  EXPECT_TRUE(Ends());
  EXPECT_FALSE(guest->Find("face-dust")->Active());
}

TEST_F(GuestTool, TakesTattoosOffOneByOneAndEndsWithTheFingerDown) {
  Start(2, {.module = "character/laser"});
  Take("tool");
  // Counts from 0 while the pictures count from 1. A tattoo is gone when it is scratched off
  // completely or when its surface has been removed.
  const auto seen = [&](int n) {
    const ScratchSurface* tattoo = guest->Find("LaserAssetData")->Child(n)->Get<ScratchSurface>();
    return tattoo && tattoo->Touched() < 1;
  };
  for (int n = 0; n < 6; ++n) {
    EXPECT_TRUE(seen(n));
    Rub("LaserAssetData/tattoo-" + std::to_string(n + 1));
    EXPECT_FALSE(seen(n));
  }
  // There was no Release before this: the last tattoo ends the activity under the finger.
  EXPECT_TRUE(Ends());
}

TEST_F(GuestTool, FindsTheRingWhereFluffIsLeft) {
  Start(8, {.module = "character/face-hair", .with = "side=left"});
  Take("tool");
  const ScratchSurface& fluff = *guest->GetBelow<ScratchSurface>();
  const Ref<Object> ring = fluff.Owner().Find("marker");
  // Rubs away the fluff where the ring is now. The ring has to move on, and afterwards some
  // untouched place must lie inside its new bounds.
  finger.Rub(BoundsOf(*ring), 1);
  const auto isRinged = [&](vec2 place) { return BoundsOf(*ring).Holds(place); };
  EXPECT_TRUE(std::ranges::any_of(fluff.Untouched(), isRinged));
}

TEST_F(GuestTool, CombsTheRightBrowFirst) {
  Start(8, {.module = "character/wild-brows"});
  for (const std::string side : {"left", "right", "left"}) {
    // Read before the tool is led there, as combing changes it. The first left is out of turn and
    // stays wild; after the right one, the same move works.
    const bool isNext = guest->Find(side + "-brow/combed")->Get<TouchSpot>()->IsArmed();
    AwaitTool("tool");
    Lead("tool", guest->Find(side + "-brow/combed"));
    finger.Hold(2.5f);
    EXPECT_EQ(!guest->Find(side + "-brow/wild")->Active(), isNext) << side;
  }
  AwaitTool("tool");
  EXPECT_TRUE(guest->Find("right-brow/combed")->Get<TouchSpot>()->IsArmed()) << "for the scissors";
}

TEST_F(GuestTool, LaysTheLipTubeOnItsSideBetweenTwoSores) {
  Start(1, {.module = "character/lips-tube"});
  Lead("tool", guest->Find("Character2LipsData/1/cream"));
  Await([&] { return Armed("tool"); }, 6, "the tube again");
  Take("tool");
  finger.DragBy({0, -6});
  // The turn is taken the short way round, so that 270 degrees reads as -90.
  EXPECT_NEAR(ShortestTurn(0, Armed("tool")->Owner().Turn().z), -90, 1);
  finger.Release();
}

TEST_F(GuestTool, PullsTheRightStripOfWaxFirst) {
  Start(2, {.module = "character/wax"});
  // Both strips are waxed in one go, before the release. Then the right one comes off, and the
  // left one must still be there 0.9 seconds later.
  Take("tool");
  Rub("Character3WaxData/strip-1/wax");
  Rub("Character3WaxData/strip-2/wax");
  finger.Release();
  const auto strip = [&](const char* name) { return guest->Find("Character3WaxData")->Find(name); };
  Await([&] { return !strip("strip-1")->Active(); }, 2, "the right strip");
  EXPECT_FALSE(guest->Find("hairs")->Active());
  finger.Hold(0.9f);
  EXPECT_TRUE(strip("strip-2/wax")->Active()) << "a second of peace";
  AwaitTool("tool");
  EXPECT_FALSE(strip("strip-2")->Active()) << "gone before the next treatment";
}

TEST_F(GuestTool, ShowsTheTeethThatWereFreedFromBraces) {
  Start(5, {.module = "character/braces-tweezers"});
  const Ref<Object> teeth = guest->Find("wide-mouth");
  Lead("tool", teeth->Find("braces"));
  // The step is over before the teeth go: they are still seen with the sparkles on them, and are
  // hidden 0.6 seconds later at the latest.
  Await([] { return !Step::Live(); }, 5, "the end");
  EXPECT_TRUE(teeth->Active());
  EXPECT_EQ(Flat(world.Find("/Sparkles")->WorldPosition()), Flat(teeth->WorldPosition()));
  finger.Hold(0.6f);
  EXPECT_FALSE(teeth->Active());
}

}  // namespace
