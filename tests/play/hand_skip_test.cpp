// The skips of the palm's black heads and pimples.
#include "play/hand_treatments.h"

namespace {

struct HandSkips : HandTreatments {
  bool IsSeen(const std::string& path) { return world.Find(path)->Active(); }
  // Waits for a live step other than the given one, since for a while after a skip the old step,
  // or none at all, may be live.
  Step* Next(const Step* before) {
    Await([&] { return Step::Live() && Step::Live() != before; }, 8, "the next activity");
    return Step::Live();
  }
};

TEST_F(HandSkips, EndTheirActivityOnceAndTakeAwayItsOwnOnly) {
  StartWith(16, {"Palm-1/blackheads", "Palm-1/pimples", "Palm-1/ring-finger"});
  const Step* blackHeads = Step::Live();
  // Skip must stay hidden until three black heads are out, so it is checked before each of the
  // three presses.
  for (int i = 1; i <= 3; ++i) {
    EXPECT_FALSE(IsSeen("/More/skip"));
    PressOutOne();
  }
  AwaitTool("remover");
  finger.Tap("More/skip");
  EXPECT_FALSE(IsSeen("/Palm/blackheads/6"));

  const Step* pimples = Next(blackHeads);
  LeadToNext("needle", "Palm/pimples", 1.7f);
  TapAnywhere();
  LeadToNext("needle", "Palm/pimples", 1.7f);
  finger.Tap("More/skip");  // while a touch anywhere would squeeze
  EXPECT_FALSE(IsSeen("/Palm/pimples/4"));

  EXPECT_EQ(Next(pimples)->Owner().name, "ring-finger");
  EXPECT_TRUE(IsSeen("/Palm/ring-finger/pimples/1"));
  EXPECT_TRUE(IsSeen("/Palm/worms/all/1"));
  // Activities 0 and 1 are the two skipped ones. Each must be reported exactly once: a count of 0
  // means a lost end, 2 a doubled one.
  const std::vector<std::string> events = Events();
  for (const std::string number : {"0", "1"})
    EXPECT_EQ(std::ranges::count(events, "Activity_Completed_L_16_Activity_" + number), 1);
}

}  // namespace
