// What stands beside tools and pictures in all play scenes.
#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "finger.h"
#include "scenes/register.h"
#include "treatment/eyes_manager.h"
#include "treatment/held_tool.h"
#include "treatment/painted_part.h"
#include "treatment/sideways_pan.h"
#include "treatment/tilt.h"
#include "treatment/tool_tray.h"
#include "treatment/wear.h"

namespace {

// A world with the types of the real scenes, but only a camera in it; each test adds the parts it
// is about.
struct BesideTools : testing::Test {
  LogCapture log;
  World world{Real()};
  Finger finger{world};
  Camera& camera = world.Create("camera").Add<Camera>();

  // Called while world is being initialised, so the types are registered before there is a world.
  // The options themselves are the defaults.
  static WorldOptions Real() {
    RegisterScenes();
    return {};
  }
  BesideTools() {
    camera.main = true;
    camera.size = 8;
  }
  // The message is built only when the check fails, so front() is not asked of an empty list.
  ~BesideTools() override { EXPECT_TRUE(log.errors.empty()) << log.errors.front(); }

  // A tool at the origin that is its own tip and is armed at once, as no step is there to bring it
  // in.
  HeldTool& AddTool() {
    Object& object = world.Create("tool");
    object.Add<BoxCollider>().size = {1, 1};
    HeldTool& tool = object.Add<HeldTool>();
    tool.tip = &object;
    tool.Arm();
    return tool;
  }
};

struct Leaning {
  const char* name;
  Tilt::Toward toward;
  float speed, right, left;  // how it has turned on either side of the view
};
struct TiltTest : BesideTools, testing::WithParamInterface<Leaning> {};
TEST_P(TiltTest, LeansAsItIsCarried) {
  HeldTool& tool = AddTool();
  Tilt& tilt = tool.Owner().Add<Tilt>();
  tilt.toward = GetParam().toward;
  tilt.speed = GetParam().speed;
  // The bound to the left: the row "Side" runs into it at -10 but gets to 15 on the right, while
  // the other two rows lean equally far both ways.
  tilt.least = -10;
  // Measured from 0 the short way round, so a lean to the other side comes out negative, as the
  // table has it.
  const auto turn = [&] { return ShortestTurn(0, tool.Owner().Turn().z); };
  finger.Press("tool");
  finger.DragTo(vec2(3, 0));
  finger.Hold(1);
  EXPECT_NEAR(turn(), GetParam().right, 0.1f);
  finger.DragTo(vec2(-3, 0));
  finger.Hold(1);
  EXPECT_NEAR(turn(), GetParam().left, 0.1f);
  finger.Release();
  const float before = turn();
  // Moved by the test and not by a finger, the tool must not lean, though it goes from one side of
  // the view to the other.
  tool.Owner().SetPosition(vec2(3, 0));
  finger.Hold(1);
  EXPECT_EQ(turn(), before) << "at rest it keeps still";
}
// The last argument makes the name of each row part of the test's name, so it may hold only
// letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Toward, TiltTest,
                         testing::Values(Leaning{"Side", Tilt::Toward::Side, 8, 15, -10},
                                         Leaning{"Place", Tilt::Toward::Place, 1, 4, -4},
                                         Leaning{"Movement", Tilt::Toward::Movement, 2, 6, -6}),
                         [](const auto& info) { return info.param.name; });

TEST_F(BesideTools, TheCameraGoesToTheSideOnWhichAToolWorks) {
  SidewaysPan& pan = AddTool().Owner().Add<SidewaysPan>();
  pan.left = -1;
  pan.right = 1;
  const auto at = [&] { return camera.Owner().Position().x; };
  finger.Press("tool");
  finger.DragBy({2, 0});
  finger.Hold(1);
  EXPECT_EQ(at(), 1);
  finger.DragBy({-4, 0});
  // The tool is now at -2, but the camera needs longer than this to get from 1 to -1, so the
  // release catches it on its way.
  finger.Hold(0.2f);
  finger.Release();
  const float halfWay = at();
  EXPECT_GT(halfWay, -1);
  finger.Hold(1);
  EXPECT_EQ(at(), halfWay) << "then it is free for the next step";
}

TEST_F(BesideTools, EyesBlinkUnlessTheyAreHeld) {
  Object& face = world.Create("face");
  Object& open = world.Create("open", &face);
  Object& shut = world.Create("shut", &face);
  // Off while the manager is added and given its objects, so that it first becomes active with
  // both of them set.
  face.SetActive(false);
  EyesManager& eyes = face.Add<EyesManager>();
  eyes.open = &open;
  eyes.shut = {&shut};
  face.SetActive(true);
  // Counts the frames in which the eyes go from open to shut, and checks in every frame that
  // exactly one of the two pictures is on.
  const auto blinks = [&] {
    int count = 0;
    for (int frame = 0; frame < 600; ++frame) {
      const bool was = open.ActiveSelf();
      world.Step();
      EXPECT_NE(open.ActiveSelf(), shut.ActiveSelf());
      count += was && !open.ActiveSelf();
    }
    return count;
  };
  EXPECT_GE(blinks(), 3);
  {
    // Holds the eyes shut as long as it lives; the closing brace lets them blink again.
    const EyesShut guard;
    EXPECT_EQ(blinks(), 0);
    EXPECT_TRUE(shut.ActiveSelf());
  }
  EXPECT_GE(blinks(), 3);
  // From here on they are held open. A guard that comes and goes must not set them blinking again.
  eyes.ManageEyes(true);
  { const EyesShut guard; }
  EXPECT_EQ(blinks(), 0);
  EXPECT_TRUE(open.ActiveSelf());
}

TEST_F(BesideTools, ANailTakesTheBrushsColourAndKeepsIt) {
  HeldTool& brush = AddTool();
  Object& nail = world.Create("nail");
  nail.SetActive(false);
  nail.SetPosition(vec2(0, 3));
  Sprite& sprite = nail.Add<Sprite>();
  const Picture* bare = sprite.picture = FindPicture("hand-nails:nail-paint-3");
  PaintedPart& part = nail.Add<PaintedPart>();
  part.stamp = FindPicture("tools-makeup:paint-stamp");
  nail.SetActive(true);
  // Goes the way in twelve frames and paints after each, because nothing in this test calls Paint
  // by itself. At 6 units that is half a unit a frame.
  const auto drag = [&](vec2 to) {
    for (int frame = 0; frame < 12; ++frame) {
      finger.DragBy(to / 12.0f, 1 / 60.0f);
      part.Paint(brush, Colour{1, 0, 0, 1});
    }
  };
  finger.Press("tool");
  part.Paint(brush, {});
  drag({0, 6});
  const float share = part.Painter().Share();
  EXPECT_GT(share, 0.1f);
  drag({0, -6});
  // The way back leads over the same ground. Had the first stroke left gaps between its frames,
  // this one would fill some and the share would grow.
  EXPECT_FLOAT_EQ(part.Painter().Share(), share) << "there is no gap in a quick stroke";
  finger.Release();
  world.Step();
  EXPECT_NE(sprite.picture, bare);
  // The painted picture lasts only as long as the part does; without it the sprite has its bare
  // picture again.
  part.Destroy();
  world.Step();
  EXPECT_EQ(sprite.picture, bare);
}

TEST_F(BesideTools, OnlyOneLookOfAFamilyIsWorn) {
  Object& person = world.Create("person");
  // Two looks have a number and two a word, and one look has two layers. The hairband only begins
  // like the family and must stay on throughout.
  for (const char* layer : {"hair-own-front", "hair-1-back", "hair-1-front", "hair-2-front",
                            "hair-prize-front", "hairband", "lashes-1-open", "lashes-1-shut"}) {
    world.Create(layer, &person).Add<Sprite>();
  }
  const auto worn = [&] {
    std::string names;
    for (const Object* layer : person.Children()) {
      if (layer->ActiveSelf()) names += layer->name + " ";
    }
    return names;
  };
  const std::string rest = "hairband lashes-1-open lashes-1-shut ";
  Wear(person, "hair-#", 1);
  EXPECT_EQ(worn(), "hair-1-back hair-1-front " + rest);
  // There is no look 7, so what is worn stays on.
  Wear(person, "hair-#", 7);
  EXPECT_EQ(worn(), "hair-1-back hair-1-front " + rest);
  Wear(person, "hair-#", "prize");
  EXPECT_EQ(worn(), "hair-prize-front " + rest);
  // No layer is called lashes-own-open, yet unlike an unknown number "own" takes the lashes off,
  // the shut ones too, though the pattern ends in "open".
  Wear(person, "lashes-#-open", "own");
  EXPECT_EQ(worn(), "hair-prize-front " + rest);
}

// As if it were a control: in the same place whatever the camera looks at.
TEST_F(BesideTools, ATrayBringsATool) {
  const Ref<Object> object = world.Instantiate("tool-tray");
  ToolTray& tray = *object->Get<ToolTray>();
  for (const float size : {8.0f, 4.0f}) {
    camera.size = size;
    // Puts the camera at x = 0 for size 8 and at x = 4 for size 4, so a tray that kept its place
    // in the world would be off the middle in the second round.
    camera.Owner().SetPosition(vec2(8 - size, 1));
    const Ref<PressSpot> icon = tray.Bring("needle");
    icon->Arm();
    world.Run(1.1);
    EXPECT_NEAR(camera.ToView(Flat(icon->Owner().WorldPosition())).x, 0, 1);
    // The tray holds other tools as well; only the one asked for is shown.
    EXPECT_FALSE(object->Find("tweezers")->Active());
    finger.Tap("tool-tray/needle");
    EXPECT_TRUE(icon->WasPressed());
    tray.PutAway();
    world.Run(1.1);
    EXPECT_FALSE(object->Active());
  }
}

}  // namespace
