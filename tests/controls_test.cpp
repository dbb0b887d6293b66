// What a finger does to controls: which one gets the press, and when it clicks, slides or scrolls.
#include "engine/control/controls.h"

#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "engine/register.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "support.h"

namespace {

// Fixture with one canvas in an empty world. `canvas` is made by `world`, so `world` must stay
// declared above it. Listeners on the buttons append lines to `said`, `Stroke` plays the finger,
// and `Said` hands over what was heard.
struct ControlsTest : testing::Test {
  World world;
  Object& canvas = world.Create("canvas");
  std::vector<std::string> said;

  ControlsTest() { canvas.Add<Canvas>(); }

  // Boxes are centred on `at`: a size of 100 by 100 at {0, 0} reaches from -50 to 50 each way.
  // With no parent given, the box goes directly on the canvas.
  Image& Box(const std::string& name, vec2 at, vec2 size, Object* parent = nullptr) {
    Object& object = world.Create(name, parent ? parent : &canvas);
    object.SetPosition(at);
    Image& image = object.Add<Image>();
    image.size = size;
    return image;
  }
  // The button goes on the same object as its image, which gives it its area. The listeners copy
  // `name` because they outlive this call.
  Button& AddButton(const std::string& name, vec2 at, vec2 size = {100, 100},
                    Object* parent = nullptr) {
    Button& button = Box(name, at, size, parent).Owner().Add<Button>();
    button.onDown.Add(&button, [this, name] { said.push_back(name + " down"); });
    button.onUp.Add(&button, [this, name] { said.push_back(name + " up"); });
    button.onClick.Add(&button, [this, name] { said.push_back(name); });
    return button;
  }
  // The finger touches the first place, passes the others, a frame each, and leaves at the last.
  void Stroke(const std::vector<vec2>& way) {
    // One step goes before the touch, so that the world takes in what the test has just built or
    // changed.
    world.Step();
    world.input->TouchDown(0, way.front());
    world.Step();
    // The first place is visited again as a move, so a way with one place is a tap that stays
    // still.
    for (vec2 place : way) {
      world.input->TouchMove(0, place);
      world.Step();
    }
    world.input->TouchUp(0, way.back());
    world.Step();
  }
  // Taking the lines also empties the list, so each expectation sees only what was said since the
  // last call.
  std::vector<std::string> Said() { return std::exchange(said, {}); }
};
using Lines = std::vector<std::string>;
// The release is told before the click, and a release without a click is still told.
const Lines kClick{"a down", "a up", "a"}, kNoClick{"a down", "a up"};

TEST_F(ControlsTest, AButtonClicksWhenTheFingerLeavesOverIt) {
  AddButton("a", {0, 0});
  AddButton("b", {200, 0});
  // Button "a" covers -50 to 50 and "b" 150 to 250, so {0, 60} misses both. The touch belongs to
  // the button under its first place: coming back to it still clicks, while entering another one
  // does nothing.
  const struct {
    const char* what;
    std::vector<vec2> way;
    Lines expected;
  } cases[] = {
      {"tap", {{10, 10}}, kClick},
      {"beside", {{0, 60}}, {}},
      {"slides off", {{0, 0}, {0, 300}}, kNoClick},
      {"slides off and comes back", {{0, 0}, {0, 300}, {20, 20}}, kClick},
      {"slides to another", {{0, 0}, {200, 0}}, kNoClick},
      {"comes from outside", {{0, 300}, {0, 0}}, {}},
  };
  for (const auto& c : cases) {
    Stroke(c.way);
    EXPECT_EQ(Said(), c.expected) << c.what;
  }
  world.input->TouchDown(0, {0, 0});
  world.Step();
  // The last argument marks the touch as taken away: the button hears its release, but no click.
  world.input->TouchUp(0, {0, 0}, true);
  world.Step();
  EXPECT_EQ(Said(), kNoClick) << "the system took the touch away";
}

TEST_F(ControlsTest, WhatLiesOnAButtonTakesItsPressesUnlessMarked) {
  Button& a = AddButton("a", {0, 0});
  // The lock covers -25 to 25 in the middle of the button, so {0, 0} hits the lock while {40, 40}
  // still hits the button itself.
  Image& lock = Box("lock", {0, 0}, {50, 50}, &a.Owner());
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), Lines{});
  Stroke({{40, 40}});
  EXPECT_EQ(Said(), kClick) << "beside the lock";
  // With the mark off, the press falls through the lock to the button under it.
  lock.takesPresses = false;
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), kClick);

  Object& panel = world.Create("panel", &canvas);
  CanvasGroup& group = panel.Add<CanvasGroup>();
  // This reaches from -450 to 450, so {-400, 0} lies on it and well clear of button "a".
  // `OverControl` there can answer for the panel alone.
  Box("back", {0, 0}, {900, 900}, &panel);
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), Lines{});
  EXPECT_TRUE(world.controls->OverControl({-400, 0}));
  // The group speaks for the images below it, and the very next question sees the change, with no
  // step between.
  group.takesPresses = false;
  EXPECT_FALSE(world.controls->OverControl({-400, 0}));
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), kClick);
}

TEST_F(ControlsTest, CanvasesLieByOrderThenByTree) {
  AddButton("a", {0, 0});
  Object& second = world.Create("second");
  Canvas& over = second.Add<Canvas>();
  AddButton("b", {0, 0}, {100, 100}, &second);
  world.Step();
  // With equal orders, the canvas that comes later in the tree lies on top.
  EXPECT_EQ(world.controls->At({0, 0})->Name(), "b");
  over.order = -1;
  world.Step();
  EXPECT_EQ(world.controls->At({0, 0})->Name(), "a");
  // Switching a canvas off, and destroying one below, count at once: neither answer waits for a
  // step.
  canvas.SetActive(false);
  EXPECT_EQ(world.controls->At({0, 0})->Name(), "b");
  second.Destroy();
  EXPECT_FALSE(world.controls->OverControl({0, 0}));
}

TEST_F(ControlsTest, ACanvasKeepsItsPlaceWhereverItsParentIs) {
  Object& mover = world.Create("mover");
  mover.SetPosition(vec3(7, -3, 0));
  mover.SetScale(2);
  // The parent is moved and doubled in size. If the canvas followed it, the button's 300 would no
  // longer be 300 in the view, and the stroke at {300, 0} would miss.
  canvas.SetParent(&mover, Keep::Local);
  Button& a = AddButton("a", {300, 0});
  EXPECT_EQ(a.Get<Control>()->ViewPlace(), vec2(300, 0));
  Stroke({{300, 0}});
  EXPECT_EQ(Said(), kClick);
}

TEST_F(ControlsTest, ADisabledButtonTakesThePressAndDoesNothing) {
  // "b" lies under "a". A disabled button must still take the press, or "b" would be heard here.
  AddButton("b", {0, 0});
  Button& a = AddButton("a", {0, 0});
  a.interactable = false;
  Stroke({{0, 0}});
  // Clicking from code obeys `interactable` as well.
  a.Click();
  EXPECT_EQ(Said(), Lines{});
  a.interactable = true;
  // Switched off in the middle of its own press, the button still tells the release but leaves out
  // the click.
  a.onDown.Add(&a, [&] { a.interactable = false; });
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), kNoClick);
}

struct Listener : Component {
  int wired = 0;
  void Hear(int by) { wired += by; }
  // Describing `Hear` by name is what lets a scene file call it. `with` in the file becomes its
  // argument, so `wired` grows by 3 for each call.
  static void Describe(auto& d) { d.Operation("Hear", &Listener::Hear); }
};

TEST(ControlsInScenes, WiredListenersRunBeforeAddedOnesAndClearLeavesThem) {
  // The types must be registered before the scene is loaded, since the file names them.
  RegisterEngine();
  Register<Listener>();
  TestFolder folder;
  folder.Write("scenes/hud.xml", R"(
    <scene>
      <object name="canvas"><Canvas/>
        <object name="go" at="100 200">
          <Image size="80 80"/>
          <Button><onClick call="/listener.Hear" with="3"/></Button>
        </object>
      </object>
      <object name="listener"><Listener/></object>
    </scene>)");
  WorldOptions options;
  options.assets = folder.path;
  World world(options);
  world.LoadScene("hud");
  world.Step();
  Listener& listener = *world.FindAny<Listener>();
  Button& go = *world.FindAny<Button>();
  int heardByThen = 0;
  // This notes what the wired call has added by the time the added listener runs: 3 means the
  // wired one came first, 0 would mean it came after.
  go.onClick.Add(&go, [&] { heardByThen = listener.wired; });
  // Press and release arrive before the world runs again, and this must still count as a whole
  // tap.
  const auto tap = [&] {
    world.input->TouchDown(0, {100, 200});
    world.input->TouchUp(0, {100, 200});
    world.Run(0.1);
  };
  tap();
  EXPECT_EQ(heardByThen, 3);
  // Only the listener added in code goes. The second tap brings `wired` to 3 + 3 = 6, while
  // `heardByThen` stays at 3 because nobody writes it now.
  go.onClick.Clear();
  tap();
  EXPECT_EQ(listener.wired, 6);
  EXPECT_EQ(heardByThen, 3);
}

TEST(ControlsInScenes, PicturesOnACanvasBecomeImagesInItsUnits) {
  RegisterEngine();
  TestFolder folder;
  folder.Write("scenes/hud.xml", R"(
    <scene unit="40">
      <object name="canvas" art="controls"><Canvas/>
        <object name="home" picture="button-home" at="-400 800"><object name="tick" picture="tick"/></object>
      </object>
    </scene>)");
  folder.Write("templates/badge.xml",
               R"(<object name="badge" picture="controls:lock" alpha="0.5"/>)");
  WorldOptions options;
  options.assets = folder.path;
  World world(options);
  world.LoadScene("hud");
  world.Step();
  Object& home = *world.Find("canvas/home");
  ASSERT_TRUE(home.Get<Image>());
  // The bare name in the scene is looked up in the `art` given on the canvas, and an image without
  // a size of its own takes that of its picture.
  EXPECT_EQ(home.Get<Image>()->Size(), FindPicture("controls:button-home")->size);
  // The tick has no place of its own, so it sits where its parent does. The scene's unit of 40
  // does not scale places on a canvas.
  EXPECT_EQ(home.Find("tick")->Get<Image>()->ViewPlace(), vec2(-400, 800));
  // A template made below a canvas also gets an image instead of a sprite. Its picture names the
  // art in full, and its `alpha` lands in the colour.
  Object* badge = world.Instantiate("badge", &home);
  ASSERT_TRUE(badge->Get<Image>());
  EXPECT_EQ(badge->Get<Image>()->colour.a, 0.5f);
  EXPECT_EQ(badge->Position(), vec3(0));
}

TEST_F(ControlsTest, AListenerMayDestroyItsPanelAndSeesWhatWasSelected) {
  Object& panel = world.Create("panel", &canvas);
  Button& a = AddButton("a", {0, 0}, {100, 100}, &panel);
  Ref<Object> selected;
  // The button is already the selected object when its own listeners hear the press.
  a.onDown.Add(&panel, [&] { selected = world.controls->selected; });
  // The panel holds the button whose click is being told, and also owns this listener. Both must
  // last until the call returns, and the new "b" under the finger must hear nothing of this touch.
  a.onClick.Add(&panel, [&] {
    panel.Destroy();
    AddButton("b", {0, 0});
  });
  world.Step();
  world.input->TouchDown(0, {0, 0});
  world.Step();
  EXPECT_EQ(selected, &a.Owner());
  world.input->TouchUp(0, {0, 0});
  world.Step();
  EXPECT_EQ(Said(), kClick);
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), (Lines{"b down", "b up", "b"}));

  // Destroyed already by the release: no click comes after it.
  Button& c = AddButton("c", {0, 0});
  // The listener that writes "c up" was added earlier, so it has spoken before this one destroys
  // the button.
  c.onUp.Add(&canvas, [&] { c.Owner().Destroy(); });
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), (Lines{"c down", "c up"}));
}

TEST_F(ControlsTest, AFullScreenAdTakesAllPresses) {
  AddButton("a", {0, 0});
  AddButton("b", {200, 0});
  Object& ad = world.Create("ad", &canvas);
  ad.SetSiblingIndex(0);  // even below the others
  AddButton("close", {0, 0}, {100, 100}, &ad);
  world.Step();
  world.input->TouchDown(0, {200, 0});
  world.Step();
  // The ad opens while "b" is held. The release that follows reaches neither "b" nor the ad.
  world.fullScreen = &ad;
  world.input->TouchUp(0, {200, 0});
  world.Step();
  EXPECT_EQ(Said(), Lines{"b down"}) << "it stands still in the middle of a press";
  Stroke({{200, 0}});
  EXPECT_EQ(Said(), Lines{});
  // "a" lies above the ad at this place, yet "close" gets the press, because only what is in the
  // full-screen object counts.
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), (Lines{"close down", "close up", "close"}));
  world.fullScreen = nullptr;
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), Lines{}) << "a double tap on its X means nothing else";
  // Presses stay ignored for a short while after the ad closes. By now that has passed, and "a"
  // works again.
  world.Run(0.4);
  Stroke({{0, 0}});
  EXPECT_EQ(Said(), kClick);
}

TEST_F(ControlsTest, ASliderFollowsTheFingerAndTellsEachChangeOnce) {
  Image& track = Box("track", {0, 0}, {420, 20});
  Slider& slider = track.Owner().Add<Slider>();
  Image& knob = Box("knob", {0, 0}, {60, 60}, &track.Owner());
  slider.handle = &knob.Owner();
  slider.high = 10;
  slider.value = 5;
  std::vector<float> told;
  slider.onChange.Add(&slider, [&](float value) { told.push_back(value); });
  // By its knob, which sticks out of the track, to a quarter, past the end, and down beside it.
  Stroke({{0, 25}, {-100, 25}, {900, 0}, {900, -500}});
  // The knob's middle runs from -200 to 200, so -100 gives (-100 + 200) / 400 of 10 = 2.5. At 900
  // the value stops at 10, and moving on to {900, -500} changes nothing, so nothing more is told.
  EXPECT_EQ(told, (std::vector<float>{2.5f, 10}));
  EXPECT_EQ(knob.Owner().Position(), vec3(200, 0, 0));
  // A value set from code is held within the range and told as well: -3 becomes 0.
  slider.SetValue(-3);
  EXPECT_EQ(told.back(), 0);
  slider.interactable = false;
  Stroke({{100, 0}});
  EXPECT_EQ(slider.value, 0);
}

// The row shows 500 by 200 around the middle, so -250 to 250 across and -100 to 100 in height are
// in sight.
struct RowTest : ControlsTest {
  Object& object = world.Create("row", &canvas);
  ScrollRow& row = object.Add<ScrollRow>();
  RowTest() { row.size = {500, 200}; }
};

TEST_F(RowTest, ATapReachesItsButtonsAndADragScrollsThem) {
  for (const char* name : {"a", "b", "c", "d", "e", "f", "g", "h"}) AddButton(name, {0, 0});
  for (Object* child : canvas.Children()) {
    if (child != &object) child->SetParent(&object);
  }
  world.Step();
  // The first child starts at the left edge, -250 + 50 = -200. The next follows after its width of
  // 100 and a gap of 20, at -80.
  EXPECT_EQ(object.Child(0)->Position(), vec3(-200, 0, 0));
  EXPECT_EQ(object.Child(1)->Position(), vec3(-80, 0, 0));
  // A finger wobbles, so this small move is still a tap.
  Stroke({{-200, 0}, {-190, 5}});
  EXPECT_EQ(Said(), kClick);
  EXPECT_EQ(world.controls->At({0, 120}), nullptr);

  // After the pull of 100 the finger rests for many frames, so its speed has died down by the
  // release and the row stays near 100.
  Stroke({{-80, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0},
          {-180, 0}});
  EXPECT_EQ(Said(), (Lines{"b down", "b up"}))
      << "a drag is no click, though it ends over the button";
  EXPECT_NEAR(row.scrolled, 100, 5);
  // Thrown, it rolls on; pulled past its end, it comes back to it.
  constexpr float kEnd = 8 * 120 - 20 - 500;
  // This one lets go while still moving, so the row keeps some speed and rolls on, though not as
  // far as its end.
  Stroke({{0, 0}, {-30, 0}, {-60, 0}});
  const float thrown = row.scrolled;
  world.Run(0.1);
  EXPECT_GT(row.scrolled, thrown + 10);
  EXPECT_LT(row.scrolled, kEnd);
  Stroke({{200, 0}, {0, 0}, {-200, 0}, {-240, 0}});
  EXPECT_GT(row.scrolled, kEnd);
  // Time enough to come back. It must settle exactly on the end, not just near it.
  world.Run(3);
  EXPECT_EQ(row.scrolled, kEnd);
  Said();
  // At the end the last child stands at -200 + 7 * 120 - 440 = 200, right under the finger.
  Stroke({{200, 0}});
  EXPECT_EQ(Said().back(), "h");
  // What is scrolled out of sight is not there for the finger.
  const vec3 hidden = object.Child(0)->Position();
  EXPECT_EQ(world.controls->At(vec2(hidden)), nullptr);
  // The first child counts as reached at once, without a step or a roll.
  row.ScrollTo(*object.Child(0));
  EXPECT_EQ(row.scrolled, 0);
}

TEST_F(RowTest, LinesOfSeveralChildrenGoDownwardsAndHiddenOnesLeaveNoGap) {
  row.vertical = true;
  row.perLine = 2;
  row.cell = {120, 120};
  row.spacing = 10;
  row.size = {500, 390};
  for (int i = 0; i < 6; ++i) Box("box", {0, 0}, {100, 100}, &object);
  object.Child(0)->SetActive(false);
  world.Step();
  // Cells of 120 with gaps of 10 put columns at -65 and 65. Three lines take 3 * 120 + 2 * 10 =
  // 380 of the 390, and what fits is centred: the first line is at 190 - 60 = 130. The fifth box
  // keeps to the left column.
  const vec2 expected[] = {{-65, 130}, {65, 130}, {-65, 0}, {65, 0}, {-65, -130}};
  for (int i = 0; i < 5; ++i) EXPECT_EQ(vec2(object.Child(i + 1)->Position()), expected[i]) << i;
}

TEST_F(ControlsTest, ATurnedClipBoxHidesWhatIsOutside) {
  Object& object = world.Create("clip", &canvas);
  ClipBox& clip = object.Add<ClipBox>();
  clip.size = {400, 100};
  // The turn makes the box 100 wide and 400 high, so {0, 150} is inside and {150, 0} outside. The
  // page is square and covers both places either way.
  object.SetTurn(90);
  Box("page", {0, 0}, {400, 400}, &object);
  world.Step();
  EXPECT_TRUE(world.controls->OverControl({0, 150}));
  EXPECT_FALSE(world.controls->OverControl({150, 0}));
  // With its pivot on the left edge, the turned box reaches only upwards from the object, and
  // nothing below is left.
  clip.pivot = {0, 0.5f};
  EXPECT_FALSE(world.controls->OverControl({0, -150}));
}

TEST_F(ControlsTest, ATextMeasuresWithoutADisplay) {
  Text& text = world.Create("text", &canvas).Add<Text>();
  text.height = 50;
  text.SetNumber(25);
  EXPECT_EQ(text.text, "25");
  const float two = text.Size().x;
  EXPECT_GT(two, 20);
  EXPECT_LT(two, 80);
  // Numbers are written without needless zeros and without an exponent, even in the millions.
  text.SetNumber(25.5);
  EXPECT_EQ(text.text, "25.5");
  text.SetNumber(1250000);
  EXPECT_EQ(text.text, "1250000");

  text.text = "two\nlines";
  EXPECT_EQ(text.Size().y, 100);
  text.text = "one two three four five six";
  EXPECT_EQ(text.Size().y, 50);
  // A little more than half the width forces two lines of 50 each. A size of 0, as before, sets no
  // limit.
  text.size.x = text.Size().x / 2 + 30;
  EXPECT_EQ(text.Size().y, 100) << "it wraps";
  text.size.y = 60;  // then it must become smaller
  EXPECT_EQ(text.Size(), text.size);
  text.size = {0, 0};
  text.align = Align::Left;
  EXPECT_EQ(text.Area().low.x, 0);
  // FF is no valid byte in UTF-8, and the text ends in the middle of a three-byte character.
  // Measuring must get through both.
  text.text = "\xFF broken \xE2\x82";
  EXPECT_GT(text.Size().x, 0);
}

}  // namespace
