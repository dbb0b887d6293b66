// The simulated finger itself: a play test is worth as much as what it refuses.
#include "finger.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/control/controls.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"

namespace {

// Tries the simulated finger on a live world, both in what it can do and in what it refuses. A
// component that follows the pointer stands for a tool in the hand, so leading, aiming and rubbing
// show up as places in the world. The fixture builds colliders and canvas buttons by name, and
// each test steps the world once before the finger acts. Refusals are caught as exceptions and
// judged by their text.
struct Held : Component {
  vec2 hold{0};
  int presses = 0;
  void OnPress() override {
    ++presses;
    // Keeps the way from the pointer to the object, so that it does not jump at the press: held at
    // (1, 1) while it lies at (3, 2), it keeps (2, 1) and goes to (6, 5) when the pointer is at
    // (4, 4).
    hold = Flat(Owner().WorldPosition()) - Owner().Home().input->WorldPlace();
  }
  void OnDrag() override { Owner().SetWorldPosition(Owner().Home().input->WorldPlace() + hold); }
};

struct FingerPlay : testing::Test {
  World world;
  // Holds a reference to the world, so it must be declared after it: made later, destroyed
  // earlier.
  Finger finger{world};

  Object& Thing(const std::string& name, vec2 place, Object* parent = nullptr) {
    Object& thing = world.Create(name, parent);
    thing.SetPosition(place);
    thing.Add<BoxCollider>();
    return thing;
  }
  Button& AddButton(const std::string& name, vec2 place, vec2 size) {
    Object* canvas = world.Find("canvas");
    if (!canvas) {
      canvas = &world.Create("canvas");
      canvas->Add<Canvas>();
    }
    Object& object = world.Create(name, canvas);
    object.SetPosition(place);
    object.Add<Image>().size = size;
    return object.Add<Button>();
  }
};

// An empty result means that the act went through.
std::string Refusal(const std::function<void()>& act) {
  try {
    act();
  } catch (const std::exception& refusal) {
    return refusal.what();
  }
  return "";
}

TEST_F(FingerPlay, LeadsAToolsTipToItsTargets) {
  Object& tool = Thing("tool", {-2, -2});
  tool.Add<Held>();
  Object& tip = Thing("tip", {0.3f, 1}, &tool);
  Thing("spot", {2, 3});
  world.Step();
  finger.Press("tool");
  finger.Aim("tool/tip");
  finger.DragTo("spot", 0.2f);
  // The tip must arrive, not the tool that was pressed: the tool itself ends near (1.7, 2), as the
  // tip sits (0.3, 1) from it.
  EXPECT_NEAR(tip.WorldPosition().x, 2, 0.01);
  EXPECT_NEAR(tip.WorldPosition().y, 3, 0.01);

  // Rubbing brings it over all of an area.
  Box been{vec2(99), vec2(-99)};
  // The box starts inside out, low at 99 and high at -99, so the first place becomes both corners
  // and later ones widen it.
  struct Track : Component {
    Box* been;
    void OnLateFrame() override {
      const vec2 at = Flat(Owner().WorldPosition());
      *been = {glm::min(been->low, at), glm::max(been->high, at)};
    }
  };
  tip.Add<Track>().been = &been;
  finger.Rub(Box{{1, 2}, {3, 4}}, 1);
  EXPECT_NEAR(been.Size().x, 2, 0.2);
  EXPECT_NEAR(been.Size().y, 2, 0.2);
}

TEST_F(FingerPlay, TapsButtons) {
  int clicks = 0;
  Button& button = AddButton("Next", {200, -300}, {100, 100});
  button.onClick.Add(&button, [&] { ++clicks; });
  world.Step();
  finger.Tap("Next");
  EXPECT_EQ(clicks, 1);
}

TEST_F(FingerPlay, RefusesWhatAPersonCouldNotDo) {
  Thing("tool", {0, 0}).Add<Held>();
  Thing("Pinch", {0, 3}).SetActive(false);
  Thing("needle", {0, 3}, world.Find("Pinch"));
  Thing("far", {40, 0});
  Object& low = Thing("low", {3, 3});
  Object& high = Thing("high", {3, 3});
  // Both lie at the same place and take the press, so the later one hides the earlier.
  for (Object* object : {&low, &high}) object->Add<Held>();
  Thing("covered", {-3, -3});
  AddButton("Buy", {-300, -300}, {200, 200});
  world.Step();

  using testing::AllOf;
  using testing::HasSubstr;
  // The refusal must name the calling file and offer the name that is nearly the same.
  EXPECT_THAT(Refusal([&] { finger.Press("tol"); }),
              AllOf(HasSubstr("finger_test.cpp:"), HasSubstr("tool")));
  EXPECT_THAT(Refusal([&] { finger.Press("needle"); }), HasSubstr("/Pinch is switched off"));
  EXPECT_THAT(Refusal([&] { finger.Press("far"); }), HasSubstr("outside the view"));
  EXPECT_THAT(Refusal([&] { finger.Press("low"); }), HasSubstr("hidden under /high"));
  EXPECT_THAT(Refusal([&] { finger.Press("covered"); }), HasSubstr("hidden under /canvas/Buy"));
  EXPECT_THAT(Refusal([&] { finger.DragTo("tool"); }), HasSubstr("must press"));
  EXPECT_THAT(Refusal([&] { WaitUntil([] { return false; }, 1, "rain"); }), HasSubstr("rain"));
  EXPECT_EQ(Refusal([&] { finger.Press("high"); }), "");
}

}  // namespace
