/*
 * Tests how a component's routines start, wait and end. The routines of Actor write a line at each
 * stage, and a guard among their locals writes "put back" when it is destroyed, so comparing the
 * lines shows both the order of things and whether a routine ended early was unwound. Time passes
 * only through the world's Step and Run. The last two tests bring components of their own, to look
 * at what is destroyed around a waiting routine.
 */
#include <gtest/gtest.h>

#include <map>

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/world/component.h"
#include "engine/world/world.h"
#include "support.h"

namespace {

struct Actor : Component {
  std::vector<std::string> said;

  struct Guard {
    Actor& actor;
    ~Guard() { actor.said.push_back("put back"); }
  };

  // The guard goes with the routine's locals, so "put back" follows "end", or follows "begin"
  // directly when the routine is stopped while it waits.
  Routine Play(float seconds) {
    Guard guard{*this};
    said.push_back("begin");
    co_await Seconds(seconds);
    said.push_back("end");
  }
  // Waits for another routine by its handle, then on the real clock, which goes on when the
  // world's time stands still.
  Routine Chain() {
    Routine first = Play(0.1f);
    co_await first;
    said.push_back("after first");
    co_await RealSeconds(0.1f);
    said.push_back("real time");
  }
  // Puts a third routine on top: this one waits for Chain, which waits for Play.
  Routine Outer() {
    Guard guard{*this};
    const Routine chain = Chain();
    co_await chain;
    said.push_back("never");
  }
  Routine Fail() {
    co_await NextFrame();
    throw std::runtime_error("a slip");
  }
  // The condition follows the reference at each check. Once the other object is destroyed that is
  // a fault, which ends the routine.
  Routine WaitFor(Ref<Object> other) {
    Guard guard{*this};
    const Until hidden{[other] { return !other->Active(); }};
    co_await hidden;
    said.push_back("hidden");
  }
  Routine Glide() {
    co_await Move(*this, vec2(4, 0), 0.5f).Easing(Ease::Linear);
    said.push_back("there");
  }
  // Switching its own object off does not cut the routine short in mid-step: it goes on to its
  // next wait and ends there.
  Routine StopsItself() {
    Guard guard{*this};
    co_await NextFrame();
    Owner().SetActive(false);
    said.push_back("still here");
    co_await NextFrame();
    said.push_back("never");
  }
};

using Lines = std::vector<std::string>;

struct Routines : testing::Test {
  World world;
  Actor& actor = world.Create("actor").Add<Actor>();
  Routines() { world.Step(); }
};

// The handle is dropped at once, and the routine runs on without it. After 0.4 of its 0.5 seconds
// it still waits, after 0.6 it is done.
TEST_F(Routines, RunToTheirFirstWaitWithinTheCall) {
  actor.Play(0.5f);
  EXPECT_EQ(actor.said, Lines{"begin"});
  world.Run(0.4);
  EXPECT_EQ(actor.said, Lines{"begin"});
  world.Run(0.2);
  EXPECT_EQ(actor.said, (Lines{"begin", "end", "put back"}));
}

TEST_F(Routines, EndWithTheirObjectsSwitchAndByHandle) {
  actor.Play(0.5f);
  actor.SetEnabled(false);  // the component's own switch does not end them
  world.Run(0.1);
  EXPECT_EQ(actor.said, Lines{"begin"});
  actor.Owner().SetActive(false);
  // Looked at without a step between: the routine has ended within the call that switched the
  // object off.
  EXPECT_EQ(actor.said, (Lines{"begin", "put back"}));

  actor.Owner().SetActive(true);
  actor.said.clear();
  Routine script = actor.Play(0.5f);
  EXPECT_TRUE(script.Running());
  script.Stop();
  EXPECT_FALSE(script.Running());
  EXPECT_EQ(actor.said, (Lines{"begin", "put back"}));
  // Well past the half second: a stopped routine that still woke would add "end" as a third line.
  world.Run(1);
  EXPECT_EQ(actor.said.size(), 2u);
}

TEST_F(Routines, EndTogetherWithWhatTheyWaitFor) {
  Routine script = actor.Outer();
  // Play is still within its 0.1 seconds, so all three are waiting when the outermost is stopped.
  // The two "put back" come from the guards of Play and Outer; Chain has none.
  world.Run(0.05);
  script.Stop();
  world.Run(1);
  EXPECT_EQ(actor.said, (Lines{"begin", "put back", "put back"}));
}

TEST_F(Routines, WaitForOthersAndForRealTime) {
  actor.Chain();
  world.Run(0.15);
  EXPECT_EQ(actor.said, (Lines{"begin", "end", "put back", "after first"}));
  // Play was done at 0.1, so the real wait has begun by now. With the scale at 0 only that clock
  // can finish it.
  world.timeScale = 0;
  world.Run(0.2);
  EXPECT_EQ(actor.said.back(), "real time");
}

TEST_F(Routines, WaitForTweensThatAreStoppedToo) {
  actor.Glide();
  world.Run(0.4);
  EXPECT_EQ(actor.said, Lines{});
  world.Run(0.15);
  EXPECT_EQ(actor.said, Lines{"there"});
  actor.Glide();
  world.Run(0.1);
  // Stopping the tween after 0.1 of its 0.5 seconds lets the waiting routine go on, as if the move
  // were complete, so no script hangs on a stopped tween.
  world.tweens->StopAll();
  world.Run(0.05);
  EXPECT_EQ(actor.said, (Lines{"there", "there"}));
}

TEST_F(Routines, MaySwitchTheirOwnObjectOff) {
  actor.StopsItself();
  world.Run(0.2);
  EXPECT_EQ(actor.said, (Lines{"still here", "put back"}));
}

// Both run on the same component: the one that throws is logged and ended, the other still comes
// to its end.
TEST_F(Routines, AFaultIsLoggedAndEndsTheRoutineOnly) {
  LogCapture log;
  Routine failing = actor.Fail();
  actor.Play(0.1f);
  world.Run(0.3);
  EXPECT_TRUE(log.HasError("a slip"));
  EXPECT_FALSE(failing.Running());
  EXPECT_EQ(actor.said, (Lines{"begin", "end", "put back"}));
}

TEST_F(Routines, WaitUntilSomethingHoldsAndEndWhenItsTargetIsGone) {
  LogCapture log;
  Object& other = world.Create("other");
  actor.WaitFor(&other);
  world.Step();
  other.SetActive(false);
  world.Step();
  EXPECT_EQ(actor.said, (Lines{"hidden", "put back"}));
  other.SetActive(true);
  Routine second = actor.WaitFor(&other);
  other.Destroy();
  // No second "hidden" may appear: a target that is gone does not count as one that is switched
  // off, but the guard still runs.
  world.Run(0.1);
  EXPECT_EQ(actor.said, (Lines{"hidden", "put back", "put back"}));
  EXPECT_FALSE(second.Running());
  EXPECT_TRUE(log.HasError("Actor"));
}

TEST_F(Routines, EndWhenTheirObjectIsDestroyed) {
  // Static because a local class cannot use the function's ordinary variables; it is therefore
  // cleared, in case the test runs more than once in a process.
  static Lines said;
  said.clear();
  struct Mortal : Component {
    Routine Live(bool destroysIt) {
      co_await NextFrame();
      said.push_back("lives");
      if (destroysIt) Owner().Destroy();
    }
  };
  Mortal& mortal = world.Create("mortal").Add<Mortal>();
  // Both are due in the same frame. The first destroys the object, so the second must not wake any
  // more, and the handles can still be asked afterwards.
  Routine first = mortal.Live(true), second = mortal.Live(false);
  world.Step();
  EXPECT_EQ(said, Lines{"lives"});  // also what was due in the same moment
  EXPECT_FALSE(first.Running() || second.Running());
}

// However a routine ends, what its guards put right is still there, also where it is its object's
// own or that of another object which goes at the same time.
TEST(RoutinesThatEnd, StillFindWhatTheyPutRight) {
  struct Lifter : Component {
    Routine Lift(Ref<Object> thing, int* putBack) {
      struct Guard {
        Ref<Object> thing;
        int* putBack;
        // Counts only when the reference still leads to an object; a guard that runs too late adds
        // nothing.
        ~Guard() { *putBack += thing ? 1 : 0; }
      } guard{thing, putBack};
      // Far longer than the two steps below, so it is always the ending that finishes the routine.
      co_await Seconds(9);
    }
  };
  const TestFolder assets;
  // LoadScene needs a scene to go to; an empty one is enough.
  assets.Write("scenes/Next.xml", "<scene/>");
  const std::map<std::string, std::function<void(World&, Lifter&)>> ends{
      {"the object is switched off",
       [](World&, Lifter& lifter) { lifter.Owner().SetActive(false); }},
      {"the object is destroyed", [](World&, Lifter& lifter) { lifter.Owner().Destroy(); }},
      {"the component is destroyed", [](World&, Lifter& lifter) { lifter.Destroy(); }},
      {"the scene is left", [](World& world, Lifter&) { world.LoadScene("Next"); }},
      {"the game ends", [](World&, Lifter&) {}},
  };
  for (const auto& [how, end] : ends) {
    // Outside the block, since guards may still write to it while the world is being destroyed.
    int putBack = 0;
    {
      World world({.assets = assets.path});
      Object& before = world.Create("before");
      Lifter& lifter = world.Create("lifter").Add<Lifter>();
      // One thing is the lifter's own child, one was created before it and one after, so whichever
      // order objects are destroyed in, each guard must still find its thing. That makes three for
      // every way of ending.
      lifter.Lift(&world.Create("own", &lifter.Owner()), &putBack);
      lifter.Lift(&before, &putBack);
      lifter.Lift(&world.Create("after"), &putBack);
      world.Step();
      end(world, lifter);
      world.Step();
    }
    EXPECT_EQ(putBack, 3) << how;
  }
}

}  // namespace
