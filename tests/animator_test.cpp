/*
 * Plays small XML clips in a World and checks what the Animator makes of them: when events are
 * told, how things are posed, how it pauses, resumes and changes clips, and what it logs. Make
 * writes the clips to a folder, builds a new world and puts a Listener and an Animator on the
 * tool. A test then lets time pass and compares the calls heard and the state of tool and lid. All
 * pointers of the fixture belong to the present world and end with it.
 */
#include "engine/motion/animator.h"

#include <gmock/gmock.h>

#include <functional>

#include "engine/base/log.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "support.h"

namespace {
using testing::ElementsAre;
using testing::IsEmpty;

// Takes the calls of clips.
class Listener : public Component {
 public:
  static void Describe(auto& d) {
    d.Operation("One", &Listener::One);
    d.Operation("Two", &Listener::Two);
    d.Operation("Number", &Listener::Number);
  }
  void One() { Hear("One"); }
  void Two() { Hear("Two"); }
  void Number(float value) { Hear("Number " + std::to_string(int(value))); }
  void Hear(const std::string& call) {
    // Noted before the handler runs, so that a handler that reads the list finds its own call in
    // it.
    heard.push_back(call);
    if (onHear) onHear(call);
  }
  std::vector<std::string> heard;
  std::function<void(const std::string&)> onHear;
};

struct AnimatorTest : testing::Test {
  TestFolder folder;
  std::unique_ptr<World> world;
  Object* tool = nullptr;
  Object* lid = nullptr;
  Animator* animator = nullptr;
  Listener* listener = nullptr;
  static constexpr float kFrame = 1 / 60.0f;

  void Make(const std::string& clips, bool enabled = true) {
    folder.Write("clips/tool.xml", "<clips>" + clips + "</clips>");
    world = std::make_unique<World>(WorldOptions{.assets = folder.path, .art = {}, .data = {}});
    tool = &world->Create("tool");
    lid = &world->Create("lid", tool);
    listener = &tool->Add<Listener>();
    // Off while the Animator gets its clips and its enabled state, so that it comes to life with
    // both set.
    tool->SetActive(false);
    animator = &tool->Add<Animator>();
    animator->clips = "tool";
    animator->SetEnabled(enabled);
    tool->SetActive(true);
  }
  // Half a frame short, so that rounding does not decide whether one more frame is run: Pass(0.5)
  // asks for about 0.492 seconds.
  void Pass(double seconds) { world->Run(seconds - kFrame / 2); }
};

TEST_F(AnimatorTest, TellsEachEventOnceARoundWhateverTheFrameLength) {
  // From a small part of the 0.5 second clip to five whole rounds in one step.
  for (const float frame : {0.001f, 1 / 60.0f, 0.02f, 0.1f, 0.25f, 0.3f, 0.5f, 0.7f, 1.3f, 2.5f}) {
    Make(R"(<clip name="a" seconds="0.5" loop="true">
              <event at="0" call="Number" with="0"/> <event at="0.25" call="Number" with="1"/>
              <event at="0.25" call="Number" with="2"/> <event call="Number" with="3"/>
            </clip>)");
    world->Step(0.001f);
    while (world->now < 5.1) world->Step(frame);
    const double rounds = (world->now - 0.001) / 0.5;
    // Four events make a round. One round of difference is allowed, as the last may be unfinished.
    EXPECT_NEAR(listener->heard.size() / 4.0, rounds, 1) << frame;
    for (size_t i = 0; i < listener->heard.size(); ++i) {
      // The order must hold as well: the two events at 0.25 come as written, and none is left out
      // or told twice.
      ASSERT_EQ(listener->heard[i], "Number " + std::to_string(i % 4)) << frame;
    }
    // Make builds the new world before its assignment frees the old one; without this, two would
    // live at once.
    world.reset();
  }
}

TEST_F(AnimatorTest, ChangesFollowEachOtherAndCountFromWhereThingsStand) {
  Make(R"(<clip name="a">
            <move object="lid" by="2 0" for="0.2"/>
            <move object="lid" by="0 1" for="0.2" ease="Linear"/>
            <turn to="90" for="0.1"/>
            <scale object="lid" by="2" at="0.1" for="0.1"/>
            <hide object="lid" at="0.5"/>
          </clip>)");
  lid->SetPosition(vec3(5, 5, 1));
  lid->SetScale(vec3(3, 1, 1));
  // The first move is done, 5 + 2 = 7, and the second, which follows it, is half way at 5.5. The
  // turn has not waited for the moves, or it would not be at 90 yet.
  Pass(0.3);
  EXPECT_NEAR(lid->Position().x, 7, 0.01);
  EXPECT_NEAR(lid->Position().y, 5.5, 0.2);
  EXPECT_EQ(lid->Scale(), vec3(6, 2, 1));
  EXPECT_EQ(tool->Turn(), vec3(0, 0, 90));
  EXPECT_TRUE(lid->Active());
  Pass(0.3);
  EXPECT_EQ(lid->Position(), vec3(7, 6, 1));
  EXPECT_FALSE(lid->Active());
  EXPECT_EQ(animator->Part(), 1);
  lid->SetPosition(vec3(0));  // free again
  Pass(0.1);
  EXPECT_EQ(lid->Position(), vec3(0));
}

TEST_F(AnimatorTest, ThereAndBackSeveralTimes) {
  Make(R"(<clip name="a"><move by="1 0" for="0.2" back="true" times="3"/></clip>)");
  float turns = 0, last = 0, widest = 0;
  bool away = true;
  while (animator->IsPlaying()) {
    world->Step();
    const float x = tool->Position().x;
    // Counts a turn at the first frame that falls back after going out, so each way there and back
    // counts once.
    if (away && x < last) ++turns;
    away = x >= last;
    last = x;
    widest = std::max(widest, x);
  }
  EXPECT_EQ(turns, 3);
  EXPECT_EQ(last, 0);
  // Frames need not meet the far end at 1 exactly.
  EXPECT_GT(widest, 0.9f);
}

TEST_F(AnimatorTest, PausesAndResumesWhereItWas) {
  Make(R"(<clip name="a"><move to="10 0" for="1" ease="Linear"/><event call="One"/></clip>)",
       false);
  Pass(0.5);
  EXPECT_EQ(tool->Position().x, 0);
  animator->SetEnabled(true);
  Pass(0.4);
  const float held = tool->Position().x;
  EXPECT_NEAR(held, 4, 0.3);
  animator->SetEnabled(false);
  Pass(2);
  EXPECT_EQ(tool->Position().x, held);
  // Enabled on an inactive object, it must hold too. Only the 0.4 and 0.3 seconds of play count,
  // which brings x near 7; the four seconds between add nothing.
  tool->SetActive(false);
  animator->SetEnabled(true);
  Pass(2);
  tool->SetActive(true);
  EXPECT_THAT(listener->heard, IsEmpty());
  Pass(0.3);
  EXPECT_NEAR(tool->Position().x, 7, 0.4);
  Pass(0.4);
  EXPECT_EQ(tool->Position().x, 10);
  EXPECT_THAT(listener->heard, ElementsAre("One"));
}

TEST_F(AnimatorTest, SpeedZeroHoldsAFrame) {
  Make(R"(<clip name="idle"/>
          <clip name="a"><move from="3 0" to="10 0" for="1" ease="Linear"/><event at="0" call="One"/></clip>)");
  // At speed 0 the first pose is laid, x = 3, but the event at 0 waits until the clip moves.
  animator->speed = 0;
  animator->Play("a");
  Pass(0.5);
  EXPECT_EQ(tool->Position().x, 3);
  EXPECT_THAT(listener->heard, IsEmpty());
  animator->speed = 2;
  // 0.25 seconds at speed 2 are half the clip: 3 + 7 * 0.5 = 6.5.
  Pass(0.25);
  EXPECT_NEAR(tool->Position().x, 6.5, 0.3);
  EXPECT_THAT(listener->heard, ElementsAre("One"));
}

TEST_F(AnimatorTest, AHandlerMayHoldSwitchPlayAndDestroy) {
  const std::string clips = R"(<clip name="a"><move to="1 0" for="1" ease="Linear"/>
                                 <event at="0.5" call="One"/><event at="0.5" call="Two"/></clip>
                               <clip name="b"><event at="0.1" call="Number" with="7"/></clip>)";
  const auto on = [&](const std::string& call, auto run) {
    Make(clips);
    // Copies call and run, because the handler stays in the listener after this helper has
    // returned.
    listener->onHear = [=](const std::string& heard) {
      if (heard == call) run();
    };
    // The event at 0.5 is no multiple of 0.4, so the handler acts in the middle of a frame.
    for (int i = 0; i < 5; ++i) world->Step(0.4f);
  };

  on("One", [this] { animator->SetEnabled(false); });
  EXPECT_THAT(listener->heard, ElementsAre("One"));
  EXPECT_FLOAT_EQ(tool->Position().x, 0.5f);  // the pose of the event, not of the frame
  animator->SetEnabled(true);
  Pass(1);
  // "Two" stands at the same moment as "One". It was held back with the rest of the frame and is
  // told on resuming, while "One" is not repeated.
  EXPECT_THAT(listener->heard, ElementsAre("One", "Two"));
  world.reset();

  on("One", [this] { animator->speed = 0; });
  EXPECT_THAT(listener->heard, ElementsAre("One"));
  EXPECT_FLOAT_EQ(tool->Position().x, 0.5f);
  world.reset();

  on("One", [this] { animator->Play("b"); });
  // The switch drops what was left of "a", so "Two" is not heard.
  EXPECT_THAT(listener->heard, ElementsAre("One", "Number 7"));
  world.reset();

  std::vector<std::string> heard;
  on("One", [&, this] {
    // Copied out, as the listener goes with the tool.
    heard = listener->heard;
    tool->Destroy();
  });
  EXPECT_THAT(heard, ElementsAre("One"));
}

TEST_F(AnimatorTest, TriggersAreKeptWhileItIsOff) {
  Make(R"(<clip name="idle"/><clip name="close"><event call="One"/><hide object="lid"/></clip>
          <clip name="open" then="idle"><show object="lid"/></clip>)");
  Pass(0.1);
  animator->SetEnabled(false);
  // Off, it only remembers the clip: the lid stays until the animator is enabled.
  animator->Play("close");
  Pass(0.1);
  EXPECT_TRUE(lid->Active());
  animator->SetEnabled(true);
  Pass(0.1);
  EXPECT_FALSE(lid->Active());
  animator->SetBool("close", true);  // it is on already
  Pass(0.1);
  EXPECT_THAT(listener->heard, ElementsAre("One"));
  animator->SetBool("close", false);
  EXPECT_EQ(animator->State(), "idle");
  animator->Play("open");
  // "open" only shows the lid, so it is over within this pass and has led on to "idle".
  Pass(0.1);
  EXPECT_TRUE(lid->Active());
  EXPECT_EQ(animator->State(), "idle");
}

TEST_F(AnimatorTest, GoesOnFromAStoredPart) {
  Make(
      R"(<clip name="a"><move by="10 0" for="1" ease="Linear"/><event at="0.5" call="One"/></clip>)");
  Pass(0.6);
  // Each round plays 0.1 seconds more, 0.6 + 3 * 0.1 = 0.9, so x is near 9. The move is a "by":
  // counted from the place reached, it would overshoot. Starting beyond 0.5 must not tell the
  // event again.
  for (int i = 0; i < 3; ++i) {
    const float part = animator->Part();
    animator->SetEnabled(false);
    Pass(0.2);
    animator->SetEnabled(true);
    animator->PlayAt("a", part);
    Pass(0.1);
  }
  EXPECT_NEAR(tool->Position().x, 9, 0.6);
  EXPECT_THAT(listener->heard, ElementsAre("One"));
}

TEST_F(AnimatorTest, SayWhatIsWrongAndGoOn) {
  LogCapture log;
  // The misspelt names are meant: they are what has to be reported.
  Make(
      R"(<clip name="a" loop="true" seconds="0.1"><event call="Onee"/><move object="ldi" by="1 0" for="0.1"/></clip>
          <clip name="b" loop="true"/> <clip name="c" the="a"><mvoe/><move for="1"/></clip>)");
  Pass(0.5);
  animator->Play("d");
  // A clip that does not exist leaves the present one playing.
  EXPECT_EQ(animator->State(), "a");
  EXPECT_EQ(log.errors.size(), 7u) << testing::PrintToString(log.errors);
  EXPECT_TRUE(log.HasError("tool.xml:1: clip 'a' calls 'Onee'"));
  EXPECT_TRUE(log.HasError("did you mean 'move'?"));
  std::vector<std::string> faults;
  animator->OnCheck(faults);
  EXPECT_EQ(faults.size(), 2u) << testing::PrintToString(faults);

  // Without a clip file nothing plays; with the good one back it plays without another Play.
  animator->SetClips("nothing");
  animator->Play("a");
  Pass(0.1);
  EXPECT_FALSE(animator->IsPlaying());
  animator->SetClips("tool");
  EXPECT_TRUE(animator->IsPlaying());
}

TEST_F(AnimatorTest, TracksListManyValues) {
  Make(R"(<clip name="a" seconds="1">
            <track object="lid" of="place"><key at="0" to="1 1"/><key at="0.4" to="_ 5" ease="Linear"/></track>
            <track object="lid" of="on"><key at="0.2" to="false"/><key at="0.4" to="true"/></track>
            <track of="alpha"><key at="0" to="0"/><key at="0.4" to="1" ease="Linear"/></track>
          </clip>)");
  Sprite& sprite = tool->Add<Sprite>();
  // One frame more, as Pass stops half a frame short and the switch at 0.2 must be behind. Half
  // way to 0.4, y is 1 + 4 * 0.5 = 3 and alpha 0.5; the "_" leaves x at 1.
  Pass(0.2 + kFrame);
  EXPECT_NEAR(lid->Position().y, 3, 0.3);
  EXPECT_EQ(lid->Position().x, 1);
  EXPECT_NEAR(sprite.colour.a, 0.5, 0.1);
  EXPECT_FALSE(lid->ActiveSelf());
  world->Step(0.5f);  // over both switches at once: the last one counts
  EXPECT_TRUE(lid->ActiveSelf());
}
}  // namespace
