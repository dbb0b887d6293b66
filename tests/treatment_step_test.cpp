// Tools, spots and scripts that all treatments are made of, on an empty stage.
#include "shell/input_gates.h"
#include "treatment/indication_manager.h"
#include "treatment_stage.h"

namespace {

// A tool is led to two spots, then it pulls for a second.
struct Pluck : Step {
  Ref<HeldTool> tool;
  Ref<TouchSpot> first, second;
  std::vector<std::string> said;

  // Speaks from its destructor, so it is heard when the pull is over and also when the script is
  // dropped in the middle of it.
  struct Guard {
    std::vector<std::string>& said;
    ~Guard() { said.push_back("put right"); }
  };
  // Each wait must end before the next begins, so the second spot feels nothing until the first
  // has been touched and the pull is over.
  Routine Script() override {
    co_await BringIn(tool);
    co_await Touch(tool, first);
    said.push_back("first");
    co_await Pull();
    co_await Touch(tool, second);
    said.push_back("second");
    // Not awaited: the step ends at once and the tool is still on its way out after it.
    SendOut(tool);
  }
  Routine Pull() {
    const Guard guard{said};
    co_await Seconds(1);
  }
  void Ended() override { said.push_back("end"); }
};

struct Treatment : Stage {
  Pluck* step = nullptr;

  Treatment() {
    step = &world.Create("step").Add<Pluck>();
    step->tool = tool;
    step->first = &AddSpot("first", {-2, 3});
    step->second = &AddSpot("second", {2, 3});
  }
  // The pause gives the tool time to come in from (0, -12) to its rest; before that a finger would
  // not find it there.
  void Begin() {
    step->Begin();
    finger.Hold(0.6f);
  }
};

TEST_F(Treatment, IsToldByItsScript) {
  Begin();
  Lead("second");  // does not wait yet
  EXPECT_EQ(step->said, Lines{});
  EXPECT_EQ(ToolPlace(), vec2(0, -5)) << "lifted, the finger leaves it where it rests";
  Lead("first");
  EXPECT_EQ(step->said, Lines{"first"});
  EXPECT_NE(ToolPlace(), vec2(0, -5)) << "a tool at work stays where it works";
  // Just over the one second of the pull, so that the script waits for the second spot.
  finger.Hold(1.1f);
  Lead("second");
  // The extra brackets keep the macro from taking the commas between the braces for its own.
  EXPECT_EQ(step->said, (Lines{"first", "put right", "second", "end"}));
  finger.Hold(0.6f);
  EXPECT_EQ(ToolPlace(), vec2(0, -12));
}

// Its last frame may fall between two steps of the contacts.
TEST_F(Treatment, ASpotIsMetHoweverSoonTheFingerLifts) {
  // Each round waits one frame longer before the press, which moves the release along against the
  // steps of the contacts.
  for (int frames = 0; frames < 6; ++frames) {
    Begin();
    finger.Hold(float(frames) / 60);
    finger.Press("tool");
    finger.Aim("tip");
    finger.DragTo("first");
    finger.Release();
    EXPECT_EQ(step->said, Lines{"first"});
    EXPECT_NE(ToolPlace(), vec2(0, -5)) << "it works where the finger has left it";
    // Ends the step halfway and forgets what it said, so that the next round can begin it afresh.
    step->End();
    step->said.clear();
    finger.Hold(0.6f);
  }
}

TEST_F(Treatment, AFingerThatStaysDownHasTheToolAgainAfterTheScript) {
  Begin();
  finger.Press("tool");
  finger.Aim("tip");
  finger.DragTo("first");
  // From the first spot at (-2, 3) this leads exactly to the second at (2, 3).
  finger.DragBy({4, 0});  // on to the second while the tool still pulls
  EXPECT_EQ(step->said, Lines{"first"});
  // One second for the pull, the rest for the tool to come to the finger. There is no new press.
  finger.Hold(1.3f);
  EXPECT_EQ(step->said, (Lines{"first", "put right", "second", "end"}));
  finger.Release();
}

// A skip while the tool pulls: what runs is put right, the tool leaves, and nothing comes after the
// end.
TEST_F(Treatment, EndsOnceWhereverItIs) {
  Begin();
  Lead("first");
  step->End();
  EXPECT_EQ(step->said, (Lines{"first", "put right", "end"}));
  // The second call must add no second "end", and the two seconds after it would show a script
  // that still ran.
  step->End();
  finger.Hold(2);
  EXPECT_EQ(step->said.size(), 3u);
  EXPECT_FALSE(step->tool->IsArmed());
  EXPECT_EQ(ToolPlace(), vec2(0, -12));
}

TEST_F(Treatment, ToolsWaitForTheLoadingPanel) {
  Begin();
  InputGates::Set(kLoadingPanel, true);
  finger.Press("tool");
  finger.DragBy({1, 3});
  EXPECT_EQ(ToolPlace(), vec2(0, -5));
  finger.Release();
  InputGates::Set(kLoadingPanel, false);
  // Pressed 0.7 right of its middle and 0.5 below, the tool goes from (0, -5) by (1, 3) to (1, -2)
  // and does not jump to the finger.
  finger.Press(vec2(0.7f, -5.5f));  // not its middle: it keeps its distance to the finger
  finger.DragBy({1, 3});
  EXPECT_NEAR(ToolPlace().x, 1, 0.01);
  EXPECT_NEAR(ToolPlace().y, -2, 0.01);
  // The panel may also come while the tool is in the hand: it stops following, and after the
  // release it is back at rest.
  InputGates::Set(kLoadingPanel, true);
  finger.DragBy({1, 1});
  EXPECT_NEAR(ToolPlace().y, -2, 0.01);
  finger.Release();
  InputGates::Set(kLoadingPanel, false);
  EXPECT_EQ(ToolPlace(), vec2(0, -5));
}

TEST_F(Treatment, AHintGoesWithTheTouchAndWithTheStep) {
  Object& hints = world.Create("hints");
  hints.Add<IndicationManager>();
  Begin();
  // With the pause in Begin the step has now waited for a second, long enough for a hint.
  finger.Hold(0.4f);
  EXPECT_TRUE(hints.Find("hand"));
  Lead("first");
  EXPECT_EQ(hints.ChildCount(), 0);
  // The pull takes the first second of this; the wait for the second spot takes the rest.
  finger.Hold(2.5f);
  EXPECT_TRUE(hints.Find("hand")) << "it waits for the second";
  step->End();
  finger.Hold(0.1f);
  EXPECT_EQ(hints.ChildCount(), 0);
}

TEST_F(Treatment, AToolThatCouldNotBeUsedIsAFaultOfItsData) {
  tool->Owner().Add<TweenAnimation>().id = "in";
  std::vector<std::string> faults;
  step->tool->OnCheck(faults);
  EXPECT_EQ(faults, Lines{});
  // The only tween on the tool has the id "in", so this name is unknown, but near enough to be
  // offered the right one.
  step->tool->comesIn = "inn";
  step->tool->tip = &world.Create("tip without a collider");
  step->tool->OnCheck(faults);
  EXPECT_EQ(faults, (Lines{"unknown tween 'inn'; did you mean 'in'?",
                           "without a collider its tip touches nothing"}));
}

// 1 falls by 0.01 below 0 in 101 steps; the next one finds it done. The handle of the tool rubs
// nothing.
TEST_F(Treatment, GlueIsRubbedOffInTwoSeconds) {
  Object& glue = world.Create("glue");
  glue.SetPosition(vec2(0, 3));
  glue.Add<BoxCollider>().size = {0.6f, 0.6f};
  RubFade& patch = glue.Add<RubFade>();
  patch.toolTag = "Tip";
  step->tool->tip->tag = "Tip";
  Begin();
  finger.Press("tool");
  // Without Aim it is the middle of the tool that gets there. It lies on the glue for a second,
  // but only what is tagged "Tip" may rub.
  finger.DragTo(Flat(glue.WorldPosition()));
  finger.Hold(1);
  EXPECT_EQ(patch.value, 1);
  finger.Aim("tip");
  finger.DragTo(Flat(glue.WorldPosition()), 0.1f);
  finger.Hold(1.7f);
  EXPECT_FALSE(patch.IsDone());
  finger.Hold(0.5f);
  EXPECT_TRUE(patch.IsDone());
}

TEST_F(Treatment, WhoRubsIsDoneSoonerThanWhoRests) {
  Begin();
  // Indexed by the bool of the loop: 0 is who rests, 1 is who rubs.
  float done[2];
  for (const bool rubs : {false, true}) {
    Object& glue = world.Create("glue");
    glue.SetPosition(vec2(0, 3));
    glue.Add<BoxCollider>().size = {0.6f, 0.6f};
    const RubFade& patch = glue.Add<RubFade>();
    finger.Press("tool");
    finger.Aim("tip");
    finger.DragTo(Flat(glue.WorldPosition()), 0.1f);
    // Taken on arrival, since the way there may already have rubbed some off and only the half
    // second after it is compared.
    const float before = patch.value;
    if (rubs) finger.DragBy({0.1f, 0.1f}, 0.5f);
    else finger.Hold(0.5f);
    done[rubs] = before - patch.value;
    finger.Release();
    glue.Destroy();
  }
  EXPECT_NEAR(done[true], 2 * done[false], 0.05f);
}

TEST_F(Treatment, WhatTheThresholdLeavesVanishesToo) {
  Object& spot = world.Create("spot");
  const Sprite& seen = spot.Add<Sprite>();
  RubFade& patch = spot.Add<RubFade>();
  patch.step = 0.2f;
  patch.threshold = 0.3f;
  // Leaves 1 - 4 * 0.2 = 0.2. That is below the threshold of 0.3 already, but only the next rub
  // finds it done and takes the rest away.
  for (int touches = 0; touches < 4; ++touches) patch.Rub();
  finger.Hold(0.2f);
  EXPECT_FALSE(patch.IsDone());
  EXPECT_NEAR(seen.colour.a, 0.2f, 0.01f);
  patch.Rub();
  finger.Hold(0.2f);
  EXPECT_TRUE(patch.IsDone());
  EXPECT_EQ(seen.colour.a, 0);
}

}  // namespace
