/*
 * Runs tweens in a small world, frame by frame, and reads back where the object stands or how it
 * looks. A tween is started by a function such as Move or Fade, shaped by chained calls and kept
 * in world.tweens, so most tests do not hold on to it. Time moves only through Pass() or Step();
 * what a test sets in between is what a tween finds at its next step. The last part drives
 * TweenAnimation components by their id instead.
 */
#include "engine/motion/tween.h"

#include <gmock/gmock.h>

#include <cmath>

#include "engine/base/log.h"
#include "engine/control/controls.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "engine/world/world.h"

namespace {
using testing::ElementsAre;
using testing::FloatNear;

// Does nothing itself; it gives tweens a target that is a component without a place or colour of
// its own.
class Host : public Component {};

struct TweenTest : testing::Test {
  World world;
  Object& thing = world.Create("thing");
  static constexpr float kFrame = 1 / 60.0f;

  // Half a frame less than asked, so that rounding cannot tip the count by one: 0.25 s are 15
  // frames, and 14.5 are requested.
  void Pass(double seconds) { world.Run(seconds - kFrame / 2); }
  float X() const { return thing.Position().x; }
};

TEST_F(TweenTest, StartsFromWhereTheTargetStandsAfterTheDelay) {
  Move(thing, vec3(10, 0, 0), 1).Easing(Ease::Linear).After(0.5f);
  Pass(0.25);
  thing.SetPosition(vec3(6, 0, 0));
  EXPECT_EQ(X(), 6);
  // The tween has now run for half of its second, from 6 to 10, and stands at 8. Had it taken its
  // start when it was created, it would be at 5.
  Pass(0.25 + 0.5);
  EXPECT_NEAR(X(), 8, 0.1);
  Pass(0.6);
  EXPECT_EQ(X(), 10);
}

TEST_F(TweenTest, LaterCreatedOneWritesLastAndTheLongerOneGoesOn) {
  Move(thing, vec3(10, 0, 0), 1).Easing(Ease::Linear);
  Move(thing, vec3(-10, 0, 0), 0.5f).Easing(Ease::Linear);
  Pass(0.4);
  // Here the first tween alone would be at 4 and the second at -8. Once the second is over, the
  // first shows through again, at 8 after 0.8 s.
  EXPECT_LT(X(), -7);
  Pass(0.4);
  EXPECT_NEAR(X(), 8, 0.3);
}

TEST_F(TweenTest, OneAxisLeavesTheOthersFree) {
  MoveX(thing, 4, 0.5f);
  ScaleY(thing, 3, 0.5f);
  Move(thing, vec2(4, 0), 0.2f);
  Pass(0.3);
  // Set while MoveX and ScaleY still run. They may write only their own axis, so the other numbers
  // have to survive to the end.
  thing.SetPosition(vec3(0, 7, 5));
  thing.SetScale(vec3(2, 1, 1));
  Pass(0.4);
  EXPECT_EQ(thing.Position(), vec3(4, 7, 5));
  EXPECT_EQ(thing.Scale(), vec3(2, 3, 1));
}

TEST_F(TweenTest, TurnsTheShortestWayFromAnglesReadBackAsWholeTurns) {
  const struct {
    float from, to, halfway;
  } cases[] = {{0, 90, 45},   {0, -90, -45}, {350, 10, 0},   {10, 350, 0},    {-30, 30, 0},
               {720, 40, 20}, {0, 270, 315}, {-450, 0, 315}, {200, -160, 200}};
  for (const auto& turn : cases) {
    thing.SetTurn(turn.from);
    auto halfway = std::make_shared<float>(0);
    Turn(thing, turn.to, 0.2f).Easing(Ease::Linear).EachStep([this, halfway](float part) {
      // Overwritten until half the time is over, so the last value kept is the one at the middle;
      // 0.51 leaves room for rounding.
      if (part < 0.51f) *halfway = thing.Turn().z;
    });
    Pass(0.4);
    // Compared as angles, since -45 and 315 are the same direction. For 0 to 270 the short way is
    // 90 back, which passes 315.
    EXPECT_LT(std::abs(ShortestTurn(*halfway, turn.halfway)), 5) << turn.from << " to " << turn.to;
    EXPECT_EQ(thing.Turn().z, turn.to);
  }
}

TEST_F(TweenTest, FullTurnsAndLoopsAdd) {
  thing.SetTurn(20);
  TurnFully(thing, vec3(0, 0, 360), 0.2f).Loops(2, Loop::Incremental);
  Pass(0.5);
  // 20 to begin with and two rounds of 360, with neither taken off as a whole turn.
  EXPECT_EQ(thing.Turn().z, 740);
}

TEST_F(TweenTest, LoopsEndWhereTheyShould) {
  const struct {
    Loop loop;
    int rounds;
    float end;
  } cases[] = {{Loop::Restart, 3, 5},
               {Loop::PingPong, 2, 0},
               {Loop::PingPong, 3, 5},
               {Loop::Incremental, 3, 15}};
  for (const auto& turn : cases) {
    thing.SetPosition(vec3(0));
    int ends = 0;
    Tween tween = MoveX(thing, 5, 0.1f).Loops(turn.rounds, turn.loop).Then([&] { ++ends; });
    // Ends in the middle of the last round, so the tween must still be running; the next 0.2 s
    // take it past its end.
    Pass(0.1 * turn.rounds - 0.05);
    EXPECT_TRUE(tween.Running());
    Pass(0.2);
    EXPECT_FLOAT_EQ(X(), turn.end);
    EXPECT_EQ(ends, 1);
  }
  Tween endless = MoveX(thing, 5, 0.1f).Loops(-1, Loop::PingPong);
  Pass(20);
  EXPECT_TRUE(endless.Running());
}

TEST_F(TweenTest, GoesOnWhileItsTargetIsOffAndEndsSilentlyWithIt) {
  thing.SetActive(false);
  int ends = 0;
  MoveX(thing, 5, 0).Then([&] { ++ends; });
  world.Step();
  EXPECT_EQ(X(), 5);
  EXPECT_EQ(ends, 1);

  Tween tween = MoveX(thing, 9, 0.2f).Then([&] { ++ends; });
  world.Step();
  thing.Destroy();
  EXPECT_FALSE(tween.Running());
  Pass(0.5);
  // Destroying the target ends the tween without its Then(), so the count stays at 1.
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(world.tweens->Count(), 0);
}

TEST_F(TweenTest, StopsByTarget) {
  Host& host = thing.Add<Host>();
  Sprite& sprite = thing.Add<Sprite>();
  sprite.colour.a = 0;
  Object& other = world.Create("other");
  const auto start = [&] {
    world.tweens->StopAll();
    thing.SetPosition(vec3(0));
    Move(thing, vec3(8, 0, 0), 1).Named("walk");
    Fade(sprite, 1, 1);
    Move(host, vec3(0, 8, 0), 1);
    Move(other, vec3(1, 0, 0), 1);
  };
  start();
  world.tweens->Stop(sprite);
  EXPECT_EQ(world.tweens->Count(), 3);
  world.tweens->Stop(thing);
  // Stopping the object also stops what runs on its components, here the host's tween. Only the
  // other object's is left.
  EXPECT_EQ(world.tweens->Count(), 1);
  start();
  world.tweens->Stop(host);
  EXPECT_EQ(world.tweens->Count(), 3);
  world.tweens->StopPlace(thing);
  // The host's tween is gone already. Of the remaining three only the walk changes the place, so
  // the fade goes on.
  EXPECT_EQ(world.tweens->Count(), 2);
  start();
  // With true a stopped tween first jumps to its end, hence 8 without any time passing.
  world.tweens->StopNamed("walk", true);
  EXPECT_EQ(X(), 8);
  world.tweens->Stop(sprite, true);
  EXPECT_EQ(sprite.colour.a, 1);
  world.tweens->StopAll();
  EXPECT_EQ(world.tweens->Count(), 0);
}

TEST_F(TweenTest, CallbacksMayStopStartHideAndDestroy) {
  std::vector<std::string> told;
  Object& second = world.Create("second");
  Tween own, other = MoveX(second, 3, 1).Then([&] { told.push_back("other"); });
  // Lasts 0 s and so ends in the first step. Its callback finishes another tween, starts a new one
  // and hides the target while the tweens are being stepped.
  own = MoveX(thing, 1, 0).Then([&] {
    told.push_back("own");
    own.Stop(true);  // over already: nothing happens twice
    thing.SetActive(false);
    other.Stop(true);
    MoveX(thing, 2, 0).Then([&] { told.push_back("next"); });
    world.tweens->Stop(second, true);
  });
  MoveY(thing, 5, 1)
      .EachStep([&](float) {
        if (told.size() < 3) return;
        told.push_back("stopped in its step");
        world.tweens->StopAll();
        thing.Destroy();
      })
      .Then([&] { told.push_back("never"); });
  world.Step();
  // The tween started in the callback does not run within the same step; "next" comes later.
  EXPECT_THAT(told, ElementsAre("own", "other"));
  EXPECT_EQ(second.Position().x, 3);
  Pass(2);
  EXPECT_THAT(told, ElementsAre("own", "other", "next", "stopped in its step"));
}

TEST_F(TweenTest, AnErrorInACallbackIsToldOnceAndTheTweenStillEnds) {
  LogCapture log;
  int ends = 0;
  Value(thing, 0, 1, 0.3f, [](float) { throw std::runtime_error("no such value"); }).Then([&] {
    ++ends;
  });
  MoveX(thing, 1, 0.3f).EachStep([](float) { throw std::runtime_error("no such step"); }).Then([&] {
    ++ends;
  });
  Pass(0.5);
  EXPECT_EQ(ends, 2);
  // Both callbacks throw in each step, yet one error per tween is logged, and both tweens still
  // reach their Then().
  EXPECT_EQ(log.errors.size(), 2u);
}

TEST_F(TweenTest, ShakeSwingsWithinItsStrengthAndEndsWhereItBegan) {
  thing.SetPosition(vec3(3, 4, 0));
  float widest = 0, crossings = 0, last = 0;
  Shake(thing, 0.8f, vec3(0.5f, 0, 0), 20).EachStep([&](float) {
    const float away = X() - 3;
    widest = std::max(widest, std::abs(away));
    // A negative product means that the thing has passed its resting place since the last step.
    if (away * last < 0) ++crossings;
    last = away;
    EXPECT_EQ(thing.Position().y, 4);
  });
  Pass(0.3);
  Shake(thing, 0.2f, vec3(0.5f, 0.5f, 0));  // from the same place, though the first has moved it
  Pass(0.8);
  EXPECT_EQ(thing.Position(), vec3(3, 4, 0));
  EXPECT_GT(widest, 0.2f);
  EXPECT_LE(widest, 0.5f);
  EXPECT_GT(crossings, 5);

  Tween stopped = Shake(thing, 0.5f, vec3(1, 1, 0));
  Pass(0.2);
  stopped.Stop();
  // A shake that is stopped early also puts the thing back, rather than leaving it where it swung.
  EXPECT_EQ(thing.Position(), vec3(3, 4, 0));
}

TEST_F(TweenTest, JumpsInArcs) {
  float top = 0;
  Jump(thing, vec3(4, 1, 0), 2, 1, 0.5f).EachStep([&](float) {
    top = std::max(top, thing.Position().y);
  });
  Pass(0.25);
  EXPECT_NEAR(X(), 2, 0.2);
  Pass(0.4);
  // Half way up the rise of 1 is 0.5, and the arc adds its 2. The highest step is kept, as Pass()
  // need not stop right at the top.
  EXPECT_NEAR(top, 2.5, 0.1);
  EXPECT_EQ(thing.Position(), vec3(4, 1, 0));
}

TEST_F(TweenTest, FindsTheLookBesideItsTarget) {
  Host& host = thing.Add<Host>();
  Image& image = thing.Add<Image>();
  Fade(host, 0.25f, 0.1f);
  Fill(thing, 0.5f, 0.1f);
  Tint(image, {0, 0, 1, 1}, 0.1f);
  Pass(0.2);
  // Tint was made last and names an alpha of 1, but it leaves alpha alone, so the fade's 0.25
  // stands. The host has no colour; its fade finds the image on the same object.
  EXPECT_EQ(image.colour, (Colour{0, 0, 1, 0.25f}));
  EXPECT_EQ(image.fill, 0.5f);

  LogCapture log;
  int ends = 0;
  Zoom(thing, 5, 0.1f).Then([&] { ++ends; });
  Pass(0.2);
  EXPECT_TRUE(log.HasError("no camera"));
  EXPECT_EQ(ends, 1);
}

TEST_F(TweenTest, OnlyTheFullScreenObjectGoesOnWhileGameTimeStandsStill) {
  Object& ad = world.Create("ad");
  Object& inside = world.Create("inside", &ad);
  MoveX(thing, 10, 1).Easing(Ease::Linear);
  MoveX(inside, 10, 1).Easing(Ease::Linear);
  Pass(0.2);
  world.fullScreen = &ad;
  Pass(0.5);
  // Still where it was after 0.2 s, while the thing inside the full-screen object has gone on to
  // 0.7 s.
  EXPECT_NEAR(X(), 2, 0.4);
  EXPECT_NEAR(inside.Position().x, 7, 0.4);
  world.fullScreen = nullptr;
  Pass(0.4);
  EXPECT_NEAR(X(), 6, 0.4);
  EXPECT_EQ(inside.Position().x, 10);
}

// ---- set up in scene data

struct TweenAnimationTest : TweenTest {
  // The length is left at its default, which the tests below reckon as 0.5 s.
  TweenAnimation& Add(const std::string& id, TweenGoal to) {
    TweenAnimation& animation = thing.Add<TweenAnimation>();
    animation.id = id;
    animation.to = to;
    animation.ease = Ease::Linear;
    return animation;
  }
};

TEST_F(TweenAnimationTest, RestartsByIdFromWhereItStandsWithItsDelay) {
  Add("in", vec3(10, 0, 0)).delay = 0.2f;
  Add("out", vec3(-10, 0, 0));
  int ends = 0;
  thing.Get<TweenAnimation>()->onEnd.Add([&] { ++ends; });
  EXPECT_FALSE(PlayTweens(thing, "up"));
  EXPECT_TRUE(PlayTweens(thing, "in"));
  Pass(0.45);
  EXPECT_NEAR(X(), 5, 0.4);
  thing.SetPosition(vec3(8, 0, 0));
  PlayTweens(thing, "in");
  Pass(0.15);
  // The delay of 0.2 s applies again after a restart, and the interrupted run no longer moves the
  // thing. It does not call onEnd either, so one end is counted.
  EXPECT_EQ(X(), 8);
  Pass(0.3);
  EXPECT_NEAR(X(), 9, 0.2);
  Pass(0.3);
  EXPECT_EQ(X(), 10);
  EXPECT_EQ(ends, 1);
}

TEST_F(TweenAnimationTest, StandsAtAGivenStartAtOnce) {
  TweenAnimation& animation = Add("in", vec3(10, 0, 0));
  animation.fromGiven = true;
  animation.from = vec3(-20, 0, 0);
  animation.delay = 0.3f;
  animation.Play();
  EXPECT_EQ(X(), -20);
  Pass(0.2);
  EXPECT_EQ(X(), -20);
  Pass(0.7);
  EXPECT_EQ(X(), 10);
}

TEST_F(TweenAnimationTest, PausesAndGoesOn) {
  Add("stir", vec3(10, 0, 0)).seconds = 1;
  // Never played before, so resuming has to start it.
  ResumeTweens(thing, "stir");
  Pass(0.3);
  PauseTweens(thing, "stir");
  const float held = X();
  EXPECT_NEAR(held, 3, 0.3);
  Pass(1);
  EXPECT_EQ(X(), held);
  ResumeTweens(thing, "stir");
  Pass(0.3);
  EXPECT_NEAR(X(), 6, 0.4);
}

TEST_F(TweenAnimationTest, WobblesAlsoWhenRestartedInEveryFrame) {
  Add("wobble", vec3(0.2f, 0, 0)).kind = TweenAnimation::Kind::Shake;
  bool moved = false;
  for (int i = 0; i < 30; ++i) {
    PlayTweens(thing, "wobble");
    world.Step();
    moved |= X() != 0;
    // Restarts must keep to the first resting place. If each took the shaken place as its new
    // middle, the thing could drift out of these bounds.
    EXPECT_LE(std::abs(X()), 0.2f);
  }
  EXPECT_TRUE(moved);
  StopTweens(thing);
  EXPECT_EQ(X(), 0);
}

TEST_F(TweenAnimationTest, AnEndlessHintBeginsAlikeEachTimeItIsShown) {
  // Off while it is set up, so that playOnEnable first acts in the loop.
  thing.SetActive(false);
  TweenAnimation& hint = Add("", vec3(1, 0, 0));
  hint.relative = true;
  hint.loop = Loop::PingPong;
  hint.playOnEnable = true;
  for (int i = 0; i < 5; ++i) {
    thing.SetActive(true);
    Pass(0.3);
    EXPECT_NEAR(X(), 0.6, 0.1);
    thing.SetActive(false);
    // Hiding puts the thing back. As the goal is relative, a start from 0.6 would otherwise lead
    // to 1.6 the next time.
    EXPECT_EQ(X(), 0);
  }
}
}  // namespace
