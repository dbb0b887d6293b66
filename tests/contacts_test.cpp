// Contacts, presses and queries: what tools and spots rely on.
#include "engine/touch/contacts.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <functional>

#include "engine/base/log.h"
#include "engine/picture/texture.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "finger.h"

namespace {

// Shared by all components and tests here, so a test has to start with it empty.
std::string said;
// Hands over the notes and empties them in one go, so no note is returned twice.
std::string Said() { return std::exchange(said, ""); }
void Note(const std::string& what) { said += (said.empty() ? "" : " ") + what; }

// Notes contacts as "tool+spot" (enter), "tool=spot" (stay) and "tool-spot" (exit).
struct Feeler : Component {
  // Run after the note is made, so the note stands even if the callback throws or destroys
  // something.
  std::function<void(Collider&)> atEnter, atStay;
  void OnContactEnter(Collider& other) override {
    Note(Name() + "+" + other.Name());
    if (atEnter) atEnter(other);
  }
  void OnContactStay(Collider& other) override {
    Note(Name() + "=" + other.Name());
    if (atStay) atStay(other);
  }
  void OnContactExit(Collider& other) override { Note(Name() + "-" + other.Name()); }
};

struct Contact : testing::Test {
  World world;
  Contact() { said.clear(); }

  // A box of 1 x 1.
  Object& Spot(const std::string& name, vec2 place, vec2 size = vec2(1)) {
    Object& spot = world.Create(name);
    spot.SetPosition(place);
    spot.Add<BoxCollider>().size = size;
    return spot;
  }
  Feeler& Tool(vec2 place, const std::string& name = "tool") {
    return Spot(name, place).Add<Feeler>();
  }
  // What one fixed step tells.
  std::string Step() {
    // Drops notes made since the last step, then lets exactly one fixed step pass, so each contact
    // is told at most once as enter or stay.
    Said();
    world.Step(World::kFixedStep);
    return Said();
  }
};

// ---- a tool, a spot at the origin, and what each step tells after something was done

struct Pair {
  // The colliders are those the objects had at the start. Once a turn has destroyed one, later
  // turns must not use its reference.
  Object &tool, &spot;
  Collider &tip, &target;
};
struct Case {
  std::string name;
  // `before` is carried out, one step follows, and the notes of that step must equal `told`
  // exactly, order included.
  struct Turn {
    std::function<void(Pair&)> before;
    std::string told;
  };
  std::vector<Turn> turns;
};
void Nothing(Pair&) {}
std::function<void(Pair&)> ToolTo(float x, float y = 0) {
  // Captures by value, because the function runs long after the coordinates passed in are gone.
  return [=](Pair& p) { p.tool.SetPosition(vec2(x, y)); };
}

class Rules : public Contact, public testing::WithParamInterface<Case> {};

TEST_P(Rules, TellEachStep) {
  Object& spot = Spot("spot", {0, 0});
  Object& tool = Tool({5, 0}).Owner();
  Pair pair{tool, spot, *tool.Get<Collider>(), *spot.Get<Collider>()};
  // The boxes are 5 apart and reach 0.5 each, so nothing is told and every case starts from a pair
  // that does not touch.
  EXPECT_EQ(Step(), "");
  int number = 0;
  for (const auto& turn : GetParam().turns) {
    turn.before(pair);
    EXPECT_EQ(Step(), turn.told) << "step " << number;
    ++number;
  }
}

// Unit boxes touch up to a distance of 1. Turned by 45 degrees, the tool reaches 0.707 sideways,
// so 1.1 is within 0.5 + 0.707 = 1.207. On the diagonal the spot's corner gives the 0.707: (0.8,
// 0.8) is 1.13 away and touches, (0.95, 0.95) is 1.34 away and does not. At scale 2 the tool
// reaches 1, so 1.4 is within 1.5.
INSTANTIATE_TEST_SUITE_P(
    Contacts, Rules,
    testing::ValuesIn(std::vector<Case>{
        {"ComeStayAndGo",
         {{ToolTo(0.5f), "tool+spot"},
          {Nothing, "tool=spot"},
          {Nothing, "tool=spot"},
          {ToolTo(5), "tool-spot"},
          {Nothing, ""},
          {ToolTo(0), "tool+spot"}}},
        {"TouchingEdgesCount", {{ToolTo(1.01f), ""}, {ToolTo(1), "tool+spot"}}},
        {"SwitchedOnWhileItOverlaps",
         {{[](Pair& p) {
             p.target.SetEnabled(false);
             ToolTo(0)(p);
           },
           ""},
          {Nothing, ""},
          {[](Pair& p) { p.target.SetEnabled(true); }, "tool+spot"},
          {[](Pair& p) { p.tip.SetEnabled(false); }, "tool-spot"},
          {Nothing, ""},
          {[](Pair& p) { p.tip.SetEnabled(true); }, "tool+spot"}}},
        {"ObjectSwitchedOffAndOn",
         {{ToolTo(0), "tool+spot"},
          {[](Pair& p) { p.spot.SetActive(false); }, "tool-spot"},
          {[](Pair& p) { p.spot.SetActive(true); }, "tool+spot"}}},
        {"OffAndOnBetweenTwoStepsStartsAnew",
         {{ToolTo(0), "tool+spot"},
          {[](Pair& p) {
             // No step sees the collider off, yet the contact must end and begin again, with the
             // exit told before the enter.
             p.target.SetEnabled(false);
             p.target.SetEnabled(true);
           },
           "tool-spot tool+spot"},
          {Nothing, "tool=spot"}}},
        {"AReplacedBoxStartsAnew",
         {{ToolTo(0), "tool+spot"},
          {[](Pair& p) {
             // A contact belongs to the collider, not to its object, so a new box in the same
             // place is a new contact.
             p.target.Destroy();
             p.spot.Add<BoxCollider>();
           },
           "tool-spot tool+spot"},
          {Nothing, "tool=spot"}}},
        {"TheDestroyedAreLeft",
         {{ToolTo(0), "tool+spot"},
          {[](Pair& p) { p.spot.Destroy(); }, "tool-spot"},
          {Nothing, ""}}},
        {"AToolArmedOverASpotHearsNoEnter",
         {{[](Pair& p) {
             // Only the listener is off; the boxes still meet. Once on, it hears the stay but no
             // late enter, and since it heard no enter it is not told of the exit either.
             p.tool.Get<Feeler>()->SetEnabled(false);
             ToolTo(0)(p);
           },
           ""},
          {[](Pair& p) { p.tool.Get<Feeler>()->SetEnabled(true); }, "tool=spot"},
          {ToolTo(5), ""},
          {ToolTo(0), "tool+spot"}}},
        {"BoxesTurnWithTheirObjects",
         {{ToolTo(1.1f), ""},
          {[](Pair& p) { p.tool.SetTurn(45); }, "tool+spot"},
          {ToolTo(0.8f, 0.8f), "tool=spot"},
          {ToolTo(0.95f, 0.95f), "tool-spot"}}},
        {"BoxesGrowWithTheirObjects",
         {{ToolTo(1.4f), ""},
          {[](Pair& p) { p.tool.SetScale(2); }, "tool+spot"},
          {[](Pair& p) {
             // A box scaled to nothing touches nothing, even in the middle of the spot. Mirrored
             // by -1 it has its full size again.
             p.tool.SetScale(0);
             ToolTo(0)(p);
           },
           "tool-spot"},
          {Nothing, ""},
          {[](Pair& p) { p.tool.SetScale(vec3(-1, 1, 1)); }, "tool+spot"}}},
        {"AChildMovesWithItsParent",
         {{[](Pair& p) {
             // Taking a parent keeps the tool's place in the world: at 5 under an arm at 7 it sits
             // at -2, so moving the arm to 2 brings it to 0, onto the spot.
             Object& arm = p.tool.Home().Create("arm");
             arm.SetPosition(vec2(7, 0));
             p.tool.SetParent(&arm);
           },
           ""},
          {[](Pair& p) { p.tool.Parent()->SetPosition(vec2(2, 0)); }, "tool+spot"}}},
    }),
    [](const auto& info) { return info.param.name; });

// ---- several at once

TEST_F(Contact, BothSidesAreTold) {
  Feeler& tool = Tool({0, 0});
  Tool({0, 0}, "spot");
  EXPECT_EQ(Step(), "tool+spot spot+tool");
  // Switching off one listener silences only its side; the boxes still touch and the other goes on
  // hearing.
  tool.SetEnabled(false);
  EXPECT_EQ(Step(), "spot=tool");
}

TEST_F(Contact, TheNearestComesFirstAndOneThatIsSwitchedOffGetsNothingMore) {
  Feeler& tool = Tool({0, 0});
  // The farthest is made first, so the expected order can come only from the distances 0.2, 0.5
  // and 0.9.
  Spot("far", {0.9f, 0});
  Spot("near", {0.2f, 0});
  Spot("middle", {0, -0.5f});
  tool.atEnter = [&](Collider& other) {
    // Switches the tool off in the middle of the step, before "far" has its turn. The next step
    // then tells exits only for the two that were entered.
    if (other.Name() == "middle") tool.Get<Collider>()->SetEnabled(false);
  };
  EXPECT_EQ(Step(), "tool+near tool+middle");
  EXPECT_EQ(Step(), "tool-near tool-middle");
  tool.atEnter = nullptr;
  tool.Get<Collider>()->SetEnabled(true);
  EXPECT_EQ(Step(), "tool+near tool+middle tool+far");
}

TEST_F(Contact, WhatACallbackSwitchesOnAgainIsMetInTheNextStep) {
  Feeler& tool = Tool({0, 0});
  Spot("near", {0.1f, 0});
  Spot("far", {0.5f, 0});
  tool.atEnter = [&](Collider&) {
    tool.atEnter = nullptr;
    // Although it is on again at once, the rest of this step is lost to it, so "far" is not
    // entered until the next step, which also leaves and enters "near" anew.
    tool.Get<Collider>()->SetEnabled(false);
    tool.Get<Collider>()->SetEnabled(true);
  };
  EXPECT_EQ(Step(), "tool+near");
  EXPECT_EQ(Step(), "tool-near tool+near tool+far");
}

TEST_F(Contact, OneThatACallbackDestroysGetsNothingMore) {
  Feeler& tool = Tool({0, 0});
  Object& far = Tool({0.5f, 0}, "far").Owner();
  Tool({0.1f, 0}, "near");
  // The nearer pair is told first, so "far" is gone before its turn. It was never entered, so no
  // exit follows.
  tool.atEnter = [&](Collider&) { far.Destroy(); };
  EXPECT_EQ(Step(), "tool+near near+tool");
  EXPECT_EQ(Step(), "tool=near near=tool");
}

TEST_F(Contact, AMistakeInOneCallbackLeavesTheOthersTheirs) {
  Feeler& tool = Tool({0, 0});
  Tool({0, 0}, "spot");
  // The error must be caught and logged for each callback; if it ended the step, the spot would
  // not hear its own enter.
  tool.atEnter = [](Collider&) { throw std::runtime_error("oh"); };
  LogCapture log;
  EXPECT_EQ(Step(), "tool+spot spot+tool");
  EXPECT_TRUE(log.HasError("oh"));
}

// ---- the finger

// A tool that follows the finger and notes what it is told.
struct Grip : Component {
  bool sweeps = true;
  std::function<void()> atPress;
  vec2 hold{0};
  void OnPress() override {
    Note(Name() + ":press");
    // The distance from finger to object, kept so that the object does not jump to the finger.
    // Pressed at 0.2 on an object at 0 it is -0.2, and a finger at 3 then puts the object at 2.8.
    hold = Flat(Owner().WorldPosition()) - Owner().Home().input->WorldPlace();
    if (atPress) atPress();
  }
  void OnDrag() override {
    Note(Name() + ":drag");
    Owner().SetWorldPosition(Owner().Home().input->WorldPlace() + hold);
    // Called after the move, so that the way just covered counts as carried by the finger and
    // spots along it are met.
    if (sweeps) Owner().Home().contacts->CarriedByFinger(Owner());
  }
  void OnRelease() override { Note(Name() + ":release"); }
};

struct Pressing : Contact {
  Finger finger{world};
  Grip& Thing(const std::string& name, vec2 place) { return Spot(name, place).Add<Grip>(); }
  // What the world tells in a frame without time for contacts.
  std::string Frame() {
    Said();
    // A frame of no length runs no fixed step, so the notes hold presses and drags but no
    // contacts.
    world.Step(0);
    return Said();
  }
  // Earlier notes are dropped first, so only what `act` causes is returned.
  std::string After(const std::function<void()>& act) {
    Said();
    act();
    return Said();
  }
};

TEST_F(Pressing, AFastSwipeMissesNoSpotButScriptedMovesTouchOnlyWhereTheyAre) {
  Grip& tool = Thing("tool", {-4, 0});
  tool.Owner().Add<Feeler>();
  tool.Get<BoxCollider>()->size = vec2(0.2f);
  // Spots stand at -2.5 to 2.5, one apart and 0.1 wide. The swipe covers 8 in 0.05 seconds, about
  // 2.7 in a sixtieth of a second, so the tool's resting places alone would skip most of them.
  for (int i = 0; i < 6; ++i) Spot(std::to_string(i), {float(i) - 2.5f, 0}, vec2(0.1f));
  const auto met = [] {
    std::string enters;
    const std::string told = Said();
    // Takes the one character after "tool+", which is the whole name of a spot here. They are
    // sorted because the order does not matter, and a spot entered twice would show up twice.
    for (size_t at = 0; (at = told.find("tool+", at)) != told.npos; ++at) enters += told[at + 5];
    std::sort(enters.begin(), enters.end());
    return enters;
  };
  world.Step();
  finger.Press("tool");
  finger.DragTo(vec2(4, 0), 0.05f);
  finger.Hold(0.1f);
  EXPECT_EQ(met(), "012345");

  // At 0.5 up the tool passes clear of the spots, as the two boxes together reach only 0.1 + 0.05.
  finger.DragTo(vec2(4, 0.5f), 0.05f);
  finger.DragTo(vec2(-4, 0.5f), 0.05f);  // above them
  finger.Hold(0.1f);
  EXPECT_EQ(met(), "");

  // Its way back to the tray is not the finger's.
  finger.DragTo(vec2(-4, 0), 0.05f);
  finger.Release();
  // Crosses all the spots in one jump, but with no press to carry it, so none may be entered.
  tool.Owner().SetPosition(vec2(4, 0));
  finger.Hold(0.1f);
  EXPECT_EQ(met(), "");

  // Nor is its jump to the finger.
  finger.Press("tool");
  tool.Owner().SetPosition(vec2(-4, 0));
  // The finger is at 4, so the changed hold makes the next drag aim at -4, where the tool has just
  // been put. Without this the drag would pull it back across the spots.
  tool.hold.x -= 8;
  finger.DragBy({-0.2f, 0}, 0.05f);
  finger.Hold(0.1f);
  EXPECT_EQ(met(), "");
}

TEST_F(Pressing, ASpotPassedByTheFingerIsEnteredAndLeft) {
  Grip& tool = Thing("tool", {-2, 0});
  tool.Owner().Add<Feeler>();
  Spot("spot", {0, 0}, vec2(0.1f));
  Step();
  // Marks where the carried way starts; the same call after the move marks its end. Neither end
  // touches the spot, so the enter can come only from the way between.
  world.contacts->CarriedByFinger(tool.Owner());
  tool.Owner().SetPosition(vec2(2, 0));
  world.contacts->CarriedByFinger(tool.Owner());
  EXPECT_EQ(Step(), "tool+spot");
  tool.Owner().SetPosition(vec2(-2, 0));  // rubbed back over it
  world.contacts->CarriedByFinger(tool.Owner());
  // Passing again before an exit was told counts as staying. The exit comes a step later, when the
  // tool has rested beside the spot.
  EXPECT_EQ(Step(), "tool=spot");
  EXPECT_EQ(Step(), "tool-spot");
}

TEST_F(Pressing, GoToTheFrontmostThatAnswersThemAndOnlyItHearsTheRest) {
  // A higher order is drawn in front, so the cover with 3 lies over both but must let presses
  // through, having nothing that answers them.
  const auto draw = [](Object& object, int order) { object.Add<Sprite>().order = order; };
  Grip& back = Thing("back", {0, 0});
  Grip& front = Thing("front", {0, 0});
  Object& cover = Spot("cover", {0, 0});  // answers nothing
  draw(back.Owner(), 1);
  draw(front.Owner(), 2);
  draw(cover, 3);
  world.Step();
  EXPECT_EQ(After([&] { finger.Press(vec2(0.2f, 0)); }), "front:press");
  // Added in the middle of a press, so it must stay silent: one "front:drag" is expected, not two.
  front.Owner().Add<Grip>();  // took no press, so it hears nothing of it
  EXPECT_EQ(Frame(), "front:drag");
  EXPECT_EQ(After([&] { finger.DragTo(vec2(3, 0), 1 / 60.0f); }), "front:drag");
  EXPECT_EQ(After([&] { finger.Release(); }), "front:release");
  // The drag left "front" at 2.8, away from the origin, so the one behind is pressed now. Only the
  // first ten characters are compared, because a tap may tell more than the press.
  EXPECT_EQ(After([&] { finger.Tap(vec2(0, 0)); }).substr(0, 10), "back:press");

  // This query gives the frontmost collider whether or not it answers presses, unlike the finger.
  EXPECT_EQ(world.contacts->At({0, 0})->Name(), "cover");
  back.Get<Sprite>()->order = 9;
  EXPECT_EQ(world.contacts->At({0, 0})->Name(), "back");
  back.Get<Collider>()->SetEnabled(false);
  EXPECT_EQ(After([&] { finger.Press(vec2(0, 0)); }), "");
}

TEST_F(Pressing, MayMissTheirTargetByAFingertip) {
  Camera& camera = world.Create("camera").Add<Camera>();
  camera.main = true;
  camera.size = 9.6f;  // 100 of the view's units to one here
  Thing("a", {0, 0});
  Thing("b", {1.5f, 0});
  world.Step();
  // Keeps only the first letter, which names the one that was pressed; an empty result means a
  // miss.
  const auto tapped = [&](vec2 place) { return After([&] { finger.Tap(place); }).substr(0, 1); };
  EXPECT_EQ(tapped({0.45f, 0}), "a");
  // The boxes end at 0.5 and begin at 1. From 0.7 it is 0.2 to "a" and 0.3 to "b", and from 0.8
  // the other way round, so the nearer one wins. Upwards, a miss of 0.3 still counts and one of
  // 0.4 does not.
  EXPECT_EQ(tapped({0.7f, 0}), "a");
  EXPECT_EQ(tapped({0.8f, 0}), "b");
  EXPECT_EQ(tapped({0, 0.8f}), "a");
  EXPECT_EQ(tapped({0, 0.9f}), "");
}

TEST_F(Pressing, EndSilentlyWhenTheirTargetIsSwitchedOff) {
  struct {
    const char* name;
    std::function<void(Grip&)> act;
    std::string then;  // the drag of the next frame and the release
  } const cases[] = {
      {"nothing", [](Grip&) {}, "tool:drag tool:release"},
      {"collider off", [](Grip& g) { g.Get<Collider>()->SetEnabled(false); }, ""},
      {"collider off and on",
       [](Grip& g) {
         // The press is over for good once the collider goes off, even if it is on again before
         // the next frame.
         g.Get<Collider>()->SetEnabled(false);
         g.Get<Collider>()->SetEnabled(true);
       },
       ""},
      {"object off and on",
       [](Grip& g) {
         g.Owner().SetActive(false);
         g.Owner().SetActive(true);
       },
       ""},
      {"object destroyed", [](Grip& g) { g.Owner().Destroy(); }, ""},
      {"component destroyed", [](Grip& g) { g.Destroy(); }, ""},
      {"box removed", [](Grip& g) { g.Get<Collider>()->Destroy(); }, ""},
      {"box replaced",
       [](Grip& g) {
         // Unlike switching it off and on, a new box added within the same callback lets the press
         // go on.
         g.Get<Collider>()->Destroy();
         g.Owner().Add<BoxCollider>();
       },
       "tool:drag tool:release"},
      {"press cancelled", [](Grip& g) { g.Owner().Home().contacts->CancelPress(); }, ""},
  };
  for (const auto& test : cases) {
    Grip& tool = Thing("tool", {0, 0});
    // Some acts destroy the object, and this reference then becomes empty, which the cleaning up
    // below relies on.
    const Ref<Object> object = &tool.Owner();
    world.Step(0);
    // The act runs inside the press itself, after its note, so each result begins with
    // "tool:press".
    tool.atPress = [&] { test.act(tool); };
    EXPECT_EQ(After([&] {
                finger.Press(vec2(0, 0));
                world.Step(0);
                finger.Release();
              }),
              test.then.empty() ? "tool:press" : "tool:press " + test.then)
        << test.name;
    // Whatever is left must go before the next round, or two tools would lie under the finger.
    if (object) object->Destroy();
    world.Step(0);
  }
}

TEST_F(Pressing, AreNotTakenUnderAFullScreenAdAndAHeldToolIsLetGoAfterIt) {
  Thing("tool", {0, 0});
  Object& ad = world.Create("ad");
  world.Step();
  finger.Press(vec2(0, 0));
  world.fullScreen = &ad;
  // While the ad is up neither the release nor the new press may reach the tool.
  EXPECT_EQ(After([&] {
              finger.Release();
              finger.Press(vec2(0, 0));
            }),
            "");
  world.fullScreen = nullptr;
  // The release held back by the ad is made up for in the first frame after it, and only once.
  EXPECT_EQ(Frame(), "tool:release");
  EXPECT_EQ(Frame(), "");
  finger.Release();
  EXPECT_EQ(After([&] { finger.Tap(vec2(0, 0)); }), "") << "that was still meant for the ad";
  // Presses are ignored for a short while after the ad, and 0.4 seconds is long enough for that to
  // be over.
  world.Run(0.4);
  EXPECT_EQ(After([&] { finger.Press(vec2(0, 0)); }).substr(0, 10), "tool:press");
}

TEST_F(Contact, StayAsTheyAreUnderAFullScreenAd) {
  Spot("spot", {0, 0});
  Tool({0, 0});
  Object& ad = world.Create("ad");
  EXPECT_EQ(Step(), "tool+spot");
  world.Post(
      Action([&] { world.fullScreen = &ad; }));  // in the midst of a frame whose time has passed
  // Neither stay nor exit is told under the ad; the contact is merely held.
  EXPECT_EQ(Step(), "");
  EXPECT_EQ(Step(), "");
  // Destroying the ad is enough to end the full screen, and the contact goes on with a stay
  // instead of a new enter.
  ad.Destroy();
  Said();
  world.Run(0.05);
  EXPECT_EQ(Said().substr(0, 9), "tool=spot");
}

// ---- queries and falling pieces

TEST_F(Contact, QueriesFindWhatIsOn) {
  Spot("left", {-2, 0}).tag = "Tray";
  Spot("right", {2, 0}).Add<Sprite>();
  Object& round = world.Create("round");
  round.SetPosition(vec2(0, -3));
  round.Add<CircleCollider>().radius = 1;
  Object& broken = world.Create("broken");
  // Two points, or none at all, enclose no area. Such colliders must not be found and must not
  // upset the queries, though these lie at the origin where two rays start.
  broken.Add<PolygonCollider>().points = {{0, 0}, {1, 1}};
  broken.Add<PolygonCollider>();
  Contacts& contacts = *world.contacts;
  const auto name = [](const Collider* found) { return found ? found->Name() : "none"; };

  EXPECT_EQ(name(contacts.At({1.5f, 0.5f})), "right");  // its very corner
  // From the circle's centre at (0, -3) this is 0.9 both ways, a distance of 1.27 against a radius
  // of 1.
  EXPECT_EQ(name(contacts.At({0.9f, -2.1f})), "none");  // beside the circle, within its box
  EXPECT_EQ(name(contacts.At({-2, 0}, "Tray")), "left");
  EXPECT_EQ(name(contacts.At({2, 0}, "Tray")), "none");
  // Only "left" and "right" count: the circle's top is at -2, below the area, and the broken ones
  // have no extent.
  EXPECT_EQ(contacts.AllIn({{-3, -1}, {3, 1}}).size(), 2u);
  EXPECT_EQ(name(contacts.FirstOnRay({0, 0}, {0, -1})), "round");
  EXPECT_EQ(name(contacts.FirstOnRay({0, 0}, {0, 1})), "none");
  EXPECT_EQ(name(contacts.FirstOnRay({-5, 0}, {1, 0})), "left");
  EXPECT_EQ(name(contacts.FirstOnRay({2, 0}, {-1, 0})), "right");  // it starts inside
  world.Find("right")->SetActive(false);
  // With "right" switched off, the same ray goes on to the next collider.
  EXPECT_EQ(name(contacts.FirstOnRay({2, 0}, {-1, 0})), "left");
}

// A tool is taken by the end of its handle, too.
TEST_F(Contact, ABoxWithoutASizeHoldsAllPartsThatAreSeen) {
  Texture texture(Pixels{100, 200, std::vector<uint8_t>(4 * 100 * 200)});  // 1 x 2 in the world
  Object& tool = world.Create("tool");
  tool.SetPosition(vec2(5, 0));
  const auto part = [&](vec2 place, float turn) -> Object& {
    Object& made = world.Create("part", &tool);
    // Places are relative to the tool at 5. The first part covers 4.5 to 5.5 across and -1 to 1
    // upwards. The second, turned on its side, is 2 wide and 1 high and covers 4 to 6 and 1.5 to
    // 2.5. The switched-off one at 9 must not count.
    made.SetPosition(place);
    made.SetTurn(turn);
    made.Add<Sprite>().picture = texture.WholePicture("part");
    return made;
  };
  part({0, 0}, 0);
  part({0, 2}, 90);
  part({9, 0}, 0).SetActive(false);
  const Box bounds = tool.Add<BoxCollider>().Bounds();
  EXPECT_NEAR(glm::distance(bounds.low, vec2(4, -1)), 0, 0.001f);
  EXPECT_NEAR(glm::distance(bounds.high, vec2(6, 2.5f)), 0, 0.001f);
}

TEST_F(Contact, PiecesFallMeetWhatTheyPassAndGoFarBelowTheView) {
  Camera& camera = world.Create("camera").Add<Camera>();
  camera.main = true;
  camera.size = 5;
  Feeler& piece = Tool({0, 3}, "piece");
  FallingBody& body = piece.Owner().Add<FallingBody>();
  body.gravity = 0;
  // Far below the view but without gravity, so it must survive: its place alone does not get a
  // body removed.
  Object& waiting = Spot("waiting", {0, -40});
  waiting.Add<FallingBody>().gravity = 0;
  Spot("tray", {0, -3});
  const Ref<Object> alive = &piece.Owner();
  world.Run(1);
  EXPECT_EQ(alive->Position().y, 3);
  body.gravity = 1;
  Said();
  world.Run(1);
  // Falling from rest for one second covers 9.81 / 2, so about -1.9 is expected. The tolerance
  // leaves room for moving in steps.
  EXPECT_NEAR(alive->Position().y, 3 - 9.81 / 2, 0.2);
  // After two seconds it would be near 3 - 19.6 = -16.6, well below a view that ends at -5, so by
  // then it is destroyed. On the way it has passed the tray at -3.
  world.Run(1);
  EXPECT_EQ(Said().substr(0, 10), "piece+tray");
  EXPECT_FALSE(alive);
  EXPECT_TRUE(waiting.Alive());
}

}  // namespace
