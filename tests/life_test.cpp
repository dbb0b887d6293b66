// The rules of life on which every scene relies: creation, enabling, starts, ends, the frame's
// order.
#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/world/component.h"
#include "engine/world/world.h"
#include "support.h"

namespace {

// Pins down the life of objects and components: when their callbacks come, in which order, and
// what remains of things that are switched off, destroyed or left behind by a change of scene. A
// witness writes its callbacks into this one list, and its hooks let a test act from inside a
// callback. Tests read and empty the list between steps, so a comparison covers what happened
// since the last reading. The list outlives a single test and is therefore cleared at the start of
// each.
std::vector<std::string> said;

// Notes every callback as "object:callback".
struct Witness : Component {
  // Each hook runs after its callback was noted, so whatever it causes stands later in the list.
  std::function<void(Witness&)> atCreate, atEnable, atStart, atFrame, atDisable;
  void Note(const char* what) { said.push_back(Name() + ":" + what); }
  void OnCreate() override {
    Note("create");
    if (atCreate) atCreate(*this);
  }
  void OnEnable() override {
    Note("enable");
    if (atEnable) atEnable(*this);
  }
  void OnStart() override {
    Note("start");
    if (atStart) atStart(*this);
  }
  void OnFrame() override {
    Note("frame");
    if (atFrame) atFrame(*this);
  }
  void OnLateFrame() override { Note("late"); }
  void OnDisable() override {
    Note("disable");
    if (atDisable) atDisable(*this);
  }
  void OnDestroy() override { Note("destroy"); }
  void Called() { Note("called"); }
  // Makes the method known by its name, which is how Run, CallLater and CancelCalls are given it
  // here.
  static void Describe(auto& d) { d.Operation("Called", &Witness::Called); }
  // The first note is made during the call itself, the second when the next frame takes the
  // routine up again.
  Routine Script() {
    Note("script");
    co_await NextFrame();
    Note("scripted");
  }
};

// Hands over the notes and leaves an empty list, so a second call gives only what came in between.
std::vector<std::string> Said() { return std::exchange(said, {}); }
using Lines = std::vector<std::string>;

struct Life : testing::Test {
  World world;
  Life() { said.clear(); }
};

TEST_F(Life, ATreeIsCreatedThenEnabledParentsFirstAndStartsLater) {
  Object& parent = world.Create("parent");
  // Under an object that is off not even the creation is called; it is made up for when the object
  // is first switched on.
  parent.SetActive(false);
  parent.Add<Witness>();
  world.Create("child", &parent).Add<Witness>();
  EXPECT_EQ(Said(), Lines{});

  parent.SetActive(true);
  // The whole tree is created before any of it is enabled, so enabling the parent already finds
  // the child created.
  EXPECT_EQ(Said(), (Lines{"parent:create", "child:create", "parent:enable", "child:enable"}));
  world.Step();
  EXPECT_EQ(Said(), (Lines{"parent:start", "child:start", "parent:frame", "child:frame",
                           "parent:late", "child:late"}));
  parent.SetActive(false);
  parent.SetActive(true);
  EXPECT_EQ(Said(), (Lines{"parent:disable", "child:disable", "parent:enable", "child:enable"}));
  world.Step();
  EXPECT_EQ(Said().front(), "parent:frame");  // started once only
}

TEST_F(Life, AComponentThatIsOffIsCreatedButNeitherStartedNorFramedYetTakesCalls) {
  Witness& witness = world.Create("w").Add<Witness>();
  witness.SetEnabled(false);
  // Drops the notes of the setup, so that the step is judged alone.
  Said();
  world.Step();
  EXPECT_EQ(Said(), Lines{});
  witness.Run("Called");
  EXPECT_EQ(Said(), Lines{"w:called"});
  witness.SetEnabled(true);
  world.Step();
  EXPECT_EQ(Said(), (Lines{"w:enable", "w:start", "w:frame", "w:late"}));
}

TEST_F(Life, WhatIsSwitchedOnInAFrameCallStartsBeforeItsFirstFrame) {
  Witness& first = world.Create("first").Add<Witness>();
  first.atFrame = [&](Witness& w) {
    w.atFrame = nullptr;
    world.Create("late").Add<Witness>();
  };
  world.Step();
  Lines lines = Said();
  // The object came in during the frame calls of this step, so its start waits for the next one.
  EXPECT_EQ(std::count(lines.begin(), lines.end(), "late:start"), 0);
  world.Step();
  lines = Said();
  const auto start = std::find(lines.begin(), lines.end(), "late:start");
  const auto frame = std::find(lines.begin(), lines.end(), "late:frame");
  // A missing note is found at the end of the list. With the frame's note present and the start
  // before it, both are proved to be there.
  EXPECT_LT(start, frame);
  EXPECT_NE(frame, lines.end());
}

TEST_F(Life, TheFrameGoesInItsOrder) {
  Witness& w = world.Create("w").Add<Witness>();
  world.Step();
  Said();
  world.Post(Action([] { said.push_back("answer"); }));
  Value(w, 0, 1, 0, Callback<float>([](float) { said.push_back("tween"); }));
  // A delay of 0 does not run at once: it waits for its place in the step, after the frame calls
  // and the tweens.
  w.After(0, [] { said.push_back("delayed"); });
  w.Script();
  world.Step();
  EXPECT_EQ(Said(),
            (Lines{"w:script", "answer", "w:frame", "tween", "delayed", "w:scripted", "w:late"}));
}

TEST_F(Life, TheDestroyedReadAsGoneAtOnceAndEndWithTheFrame) {
  Object& object = world.Create("parent");
  Witness& child = world.Create("child", &object).Add<Witness>();
  Ref<Witness> reference = &child;
  world.Step();
  Said();
  // Destroying the parent from the child's own callback takes the child along.
  child.atFrame = [&](Witness&) { object.Destroy(); };
  Witness& other = world.Create("other").Add<Witness>();
  other.atFrame = [&](Witness&) {
    said.push_back(reference ? "alive" : "gone");
    EXPECT_THROW(reference->Called(), EmptyReference);
    EXPECT_EQ(world.Find("parent"), nullptr);
  };
  world.Step();
  // The child gets no late call any more, but its disabling and destruction wait until the late
  // calls of the others are done.
  EXPECT_EQ(Said(), (Lines{"other:create", "other:enable", "other:start", "child:frame",
                           "other:frame", "gone", "other:late", "child:disable", "child:destroy"}));
}

TEST_F(Life, UsingWhatIsNotThereIsAnErrorAndNoCrash) {
  Object& object = world.Create("o");
  EXPECT_FALSE(object.Get<Witness>() || object.Child(0) || world.Find("nowhere"));
  try {
    // A search that finds nothing can still be followed by an arrow: it throws an error that names
    // the type instead of reading through null.
    object.Get<Witness>()->Called();
    FAIL();
  } catch (const EmptyReference& fault) {
    EXPECT_STREQ(fault.what(), "the Witness that was to be used is gone or was never there");
  }
  EXPECT_THROW(object.GetAbove<Witness>()->Called(), EmptyReference);
  EXPECT_THROW(world.Find("nowhere")->SetActive(true), EmptyReference);
  EXPECT_THROW(object.Child(-1)->Destroy(), EmptyReference);
}

TEST_F(Life, OneComponentCanGoAlone) {
  Object& object = world.Create("o");
  object.Add<Witness>();
  Witness& second = object.Add<Witness>();
  world.Step();
  second.Destroy();
  // Searches leave the destroyed component out at once, before any step has passed.
  EXPECT_EQ(object.GetAll<Witness>().size(), 1u);
  world.Step();
  EXPECT_EQ(object.Components().size(), 1u);
}

TEST_F(Life, AFaultEndsItsCallbackOnly) {
  LogCapture log;
  Witness& bad = world.Create("bad").Add<Witness>();
  // This one was made first, so its fault comes before the good one's turn in the same step.
  bad.atFrame = [](Witness&) { throw std::runtime_error("oops"); };
  world.Create("good").Add<Witness>();
  world.Step();
  const Lines lines = Said();
  EXPECT_NE(std::find(lines.begin(), lines.end(), "good:frame"), lines.end());
  EXPECT_TRUE(log.HasError("oops"));
  EXPECT_TRUE(log.HasError("bad"));  // it says whose fault it was
}

TEST_F(Life, DelayedCallsOutliveHidingButNotDestruction) {
  Witness& w = world.Create("w").Add<Witness>();
  world.Step();
  w.CallLater("Called", 0.5f);
  w.CallLater("Called", 0.6f);
  w.Owner().SetActive(false);
  Said();
  // Ends between the two calls, at 0.5 and 0.6, so one has come and the other is still there to be
  // cancelled.
  world.Run(0.55);
  EXPECT_EQ(Said(), Lines{"w:called"});
  w.CancelCalls("Called");
  world.Run(0.5);
  EXPECT_EQ(Said(), Lines{});
  // A name that is not described is refused when the call is asked for, not when it is due.
  EXPECT_THROW(w.CallLater("Caled", 1), std::invalid_argument);
  w.CallLater("Called", 0.1f);
  w.Owner().Destroy();
  world.Run(0.5);
  // No disabling is noted, as the object was already off, and the waiting call is gone with it.
  EXPECT_EQ(Said(), Lines{"w:destroy"});
}

TEST_F(Life, ADelayedCallMayCancelAnotherOfTheSameMoment) {
  Witness& w = world.Create("w").Add<Witness>();
  // Asked for first, so it runs before the other call that is due at the same 0.1 seconds and can
  // still take it away.
  w.After(0.1f, [&] {
    w.CancelCalls("Called");
    w.CallLater("Called", 0.1f);  // meant for later, so it stays
  });
  w.CallLater("Called", 0.1f);
  // Passes the first moment at 0.1, but not the renewed call at about 0.2, which falls into the
  // next run.
  world.Run(0.15);
  Lines lines = Said();
  EXPECT_EQ(std::count(lines.begin(), lines.end(), "w:called"), 0);
  world.Run(0.2);
  lines = Said();
  EXPECT_EQ(std::count(lines.begin(), lines.end(), "w:called"), 1);
}

TEST_F(Life, GameTimeCanBeScaledAndAFullScreenAdStopsAllButItself) {
  Witness& game = world.Create("game").Add<Witness>();
  Witness& ad = world.Create("ad").Add<Witness>();
  world.Step();
  world.timeScale = 0;
  // At a time scale of 0 the frames have no length, so this delay does not run down however long
  // the world runs.
  game.After(0.1f, [] { said.push_back("delayed"); });
  world.Run(0.5);
  EXPECT_FLOAT_EQ(world.frameSeconds, 0);
  Said();
  world.timeScale = 1;
  // From here on only the ad goes on: the game gets no frames, the new object does not start and
  // the delay stands still.
  world.fullScreen = &ad.Owner();
  world.Create("late").Add<Witness>();
  world.Run(0.5);
  const Lines during = Said();
  EXPECT_EQ(std::count(during.begin(), during.end(), "late:start"), 0);
  EXPECT_EQ(std::count(during.begin(), during.end(), "game:frame"), 0);
  EXPECT_GT(std::count(during.begin(), during.end(), "ad:frame"), 10);
  EXPECT_EQ(std::count(during.begin(), during.end(), "delayed"), 0);
  // The full screen is not given back by hand; the end of its object is enough to let the rest go
  // on.
  ad.Owner().Destroy();
  world.Run(0.2);
  const Lines after = Said();
  EXPECT_EQ(std::count(after.begin(), after.end(), "delayed"), 1);
  EXPECT_EQ(std::count(after.begin(), after.end(), "late:start"), 1);
}

TEST(SceneChange, TheOldSceneEndsWhollyBeforeTheNewOneBegins) {
  said.clear();
  const TestFolder assets;
  assets.Write("scenes/One.xml", "<scene><object name='one'><Witness/></object></scene>");
  assets.Write("scenes/Two.xml", "<scene><object name='two'><Witness/></object></scene>");
  // The scene files name this type, so it must be known before they are loaded.
  Register<Witness>();
  World world({.assets = assets.path});
  world.LoadScene("One");
  world.Step();
  EXPECT_TRUE(world.sceneIsNew);
  world.Create("kept").Add<Witness>().Owner().KeepAcrossScenes();
  const Ref<Witness> one = world.Find("one")->Get<Witness>();
  world.Step();
  EXPECT_FALSE(world.sceneIsNew);

  one->After(0, [] { said.push_back("delayed"); });
  one->Script();
  Move(*one, vec2(9), 1).EachStep([](float) { said.push_back("tween"); });
  one->atFrame = [&](Witness&) {
    // This only asks for the change: the frame still runs to its end with tweens, delayed calls,
    // routines and late calls before the old scene is taken down.
    world.LoadScene("Two");
    said.push_back("asked for");  // the caller ends in peace
  };
  one->atDisable = [&](Witness& w) {
    EXPECT_TRUE(world.IsLeaving());
    EXPECT_FALSE(one);
    // Made while the scene is leaving, it gets none of its callbacks.
    world.Create("made too late").Add<Witness>();
    // Its first part runs at once, but it is not taken up again: the one "scripted" in the list
    // belongs to the earlier call.
    w.Script();
  };
  Said();
  world.Step();
  // The new scene is created and enabled in the same step, after the last destruction, and starts
  // with the next one.
  EXPECT_EQ(Said(), (Lines{"one:frame", "asked for", "kept:frame", "tween", "delayed",
                           "one:scripted", "one:late", "kept:late", "one:disable", "one:script",
                           "one:destroy", "two:create", "two:enable"}));
  // The kept object and the new scene's own; what was made too late is not among them.
  EXPECT_EQ(world.Root().ChildCount(), 2);
  world.Step();
  EXPECT_EQ(Said(), (Lines{"two:start", "kept:frame", "two:frame", "kept:late", "two:late"}));
}

TEST_F(Life, AChangeOfParentKeepsThePlaceInTheWorld) {
  Object& turned = world.Create("turned");
  turned.SetPosition(vec3(3, 1, 0));
  turned.SetTurn(90);
  turned.SetScale(2);
  Object& mirrored = world.Create("mirrored");
  mirrored.SetTurn(vec3(0, 180, 0));
  Object& piece = world.Create("piece");
  piece.SetPosition(vec3(1, 2, 0));
  piece.SetTurn(30);
  // Each parent asks for other local values: under the first, a quarter turn and a scale of 2 must
  // be made up for, so the piece's own scale becomes 0.5. Null puts it back at the top.
  for (Object* parent : {&turned, &mirrored, static_cast<Object*>(nullptr)}) {
    piece.SetParent(parent);
    EXPECT_NEAR(piece.WorldPosition().x, 1, 1e-4);
    EXPECT_NEAR(piece.WorldPosition().y, 2, 1e-4);
    EXPECT_NEAR(piece.WorldScale().x, 1, 1e-4);
  }
  // Read after all three changes, so errors that add up would show here.
  EXPECT_NEAR(piece.WorldTurn(), 30, 1e-3);
  EXPECT_THROW(piece.SetParent(&piece), std::logic_error);
}

}  // namespace
