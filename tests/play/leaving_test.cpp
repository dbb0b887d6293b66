// Home and Replay may be pressed at any time: whatever a treatment has begun is put right.
#include "play/knowing_finger.h"
#include "play/play_test.h"
#include "shell/coin_break.h"
#include "shell/level_table.h"
#include "treatment/step.h"

namespace {

struct Leaving : PlayTest, testing::WithParamInterface<int> {
  KnowingFinger player{world, finger};

  // False when no treatment follows.
  bool AwaitTreatment() {
    for (const double end = world.realNow + 12; !Step::Live(); world.Step(0.1f)) {
      if (world.realNow > end) return false;
      if (CoinBreak::Live().IsShown()) CoinBreak::Live().Collect();
    }
    return true;
  }
  // Those before it end as they begin.
  bool GoTo(int treatment) {
    for (; AwaitTreatment(); Step::Live()->End()) {
      if (treatment-- == 0) return true;
    }
    return false;
  }
};

TEST_P(Leaving, IsPossibleInEveryTreatment) {
  ::StartLevel(LevelTable().levels.at(GetParam() - 1));
  world.Step();
  const std::string scene = world.sceneName;
  int treatments = 0;
  for (; GoTo(treatments); ++treatments) {
    const std::string name = Step::Live()->Name();
    for (const double end = world.realNow + 1; world.realNow < end && Step::Live();) player.Act();
    world.LoadScene(scene);
    world.Step();
    finger.Release();
    EXPECT_THAT(std::exchange(log.errors, {}), testing::IsEmpty()) << name;
  }
  EXPECT_GT(treatments, 5);
}
INSTANTIATE_TEST_SUITE_P(At, Leaving, testing::Range(1, 23), testing::PrintToStringParamName());

}  // namespace
