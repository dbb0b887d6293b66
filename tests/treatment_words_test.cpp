// The words of scripts, one by one.
#include "engine/control/controls.h"
#include "engine/picture/texture.h"
#include "engine/view/input.h"
#include "treatment/black_screen.h"
#include "treatment/clock.h"
#include "treatment/errand.h"
#include "treatment/indication_manager.h"
#include "treatment/trail.h"
#include "treatment_stage.h"

namespace {

// Its script is a word that the test says.
struct Told : Step {
  // Script() hands the step itself to this function, so a test's lambda can call the words that
  // the using lines below open up. It is called anew at each run; what it captures by reference
  // must outlive that run.
  std::function<Routine(Told&)> script;
  Lines said;
  Routine Script() override { return script(*this); }
  // Runs both when the script comes to its end and when End() cuts it short, so "end" alone does
  // not tell which of the two it was.
  void Ended() override { said.push_back("end"); }

  // The number is noted before the wait, so the list shows the order in which treatments begin.
  // The half second is time that the tests have to hold out before "end" can follow.
  Routine Treat(int number) {
    said.push_back(std::to_string(number));
    co_await Seconds(0.5f);
  }
  Routine BringAndLead(Ref<HeldTool> tool, Ref<TouchSpot> spot) {
    co_await BringIn(tool);
    co_await Touch(tool, spot);
  }
  // The same gesture twice in one script: at the second call it is already known, and its hint may
  // behave differently.
  Routine SqueezeTwice(Ref<Object> gesture) {
    co_await Squeeze(gesture);
    co_await Squeeze(gesture);
  }
  void Say(const Object& thing) { said.push_back(thing.name); }

  using Step::BehindBlack, Step::Choose, Step::choice, Step::Gesture;
  using Step::BringIn, Step::SendOut;
  using Step::FadeIn;
  using Step::LayDown, Step::LetFall;
  using Step::OfferChoices, Step::OfferSkip, Step::PanTo, Step::Pick, Step::PressEach,
      Step::PressNext, Step::Reach;
  using Step::Rub, Step::Run, Step::Scrub, Step::Squeeze, Step::Swipe, Step::TouchAny;
  using Step::TakeTouched, Step::TouchEach, Step::TreatAll, Step::WaitOnClock, Step::Wash;
};

// A stage with one step whose script each test supplies through Say(). The test then plays the
// player with finger, and compares what the step has noted down. Objects made by the helpers
// belong to the world, so the references stay good until the world or the test destroys them.
struct Words : Stage {
  Told& step = world.Create("step").Add<Told>();
  Texture texture{Pixels{100, 100, std::vector<uint8_t>(100 * 100 * 4, 255)}};

  // The list is emptied before Begin(), because a script may note something at once; so a test
  // that speaks several times can compare whole lists. The 0.1 s at the end carry the script to
  // its first wait and count towards later times: Hold(0.6f) after it makes 0.7 s.
  void Say(std::function<Routine(Told&)> script) {
    step.said.clear();
    step.script = std::move(script);
    step.Begin();
    finger.Hold(0.1f);
  }
  // For tests that begin with the tool at rest. 0.6 s are enough for it to arrive, and only then
  // do ToolPlace() and TipPlace() give its resting place.
  void BringTool() {
    tool->ComeIn();
    finger.Hold(0.6f);
  }
  // The place is relative to the parent, if there is one. Names matter, since the finger and
  // FindNamed() look things up by them.
  Object& AddPicture(const std::string& name, vec2 place = vec2(0), Object* parent = nullptr) {
    Object& object = world.Create(name, parent);
    object.SetPosition(place);
    object.Add<Sprite>().picture = texture.WholePicture(name);  // 1 x 1
    return object;
  }
  Object& AddControl(const std::string& name, vec2 viewPlace, Object* parent) {
    Object& object = world.Create(name, parent);
    object.SetPosition(viewPlace);
    object.Add<Image>().size = {200, 200};
    return object;
  }
  Object& AddCanvas(const std::string& name) {
    Object& canvas = world.Create(name);
    canvas.Add<Canvas>();
    return canvas;
  }
};

// ---- led to spots

TEST_F(Words, SpotsAreTreatedInAnyOrderEachOnce) {
  const std::vector<Ref<TouchSpot>> spots{&AddSpot("a", {-3, 3}), &AddSpot("b", {3, 3}),
                                          &AddSpot("c", {0, 6})};
  tool->atRelease = Grip::AtRelease::Glide;
  BringTool();
  // Treat() is given the spot's index in the list, not its turn: "c" is led to first but stands
  // third, so "2" is noted first.
  Say([&](Told& s) { return s.TreatAll(tool, spots, &Told::Treat); });
  for (const char* next : {"c", "a", "b"}) {
    EXPECT_EQ(ToolPlace(), vec2(0, -5));
    Lead(next);
    // Long enough for the 0.5 s of Treat() and for the tool to glide back, which the next round
    // checks before it leads again.
    finger.Hold(1.2f);
  }
  EXPECT_EQ(step.said, (Lines{"2", "0", "1", "end"}));
}

TEST_F(Words, SpotsAnswerAtOnceAndTheLastOnesByThemselves) {
  const std::vector<Ref<TouchSpot>> spots{&AddSpot("a", {-3, 3}), &AddSpot("b", {0, 3}),
                                          &AddSpot("c", {3, 3}), &AddSpot("d", {3, 6})};
  BringTool();
  Say([&](Told& s) {
    // The last argument is how many spots may be left over. With four spots and 1, the third touch
    // is enough, and "d" follows without the tool having been there.
    return s.TouchEach(
        tool, spots, [&s](Object& spot) { s.Say(spot); }, 1);
  });
  finger.Press("tool");
  finger.Aim("tip");
  finger.DragTo("c");
  finger.DragTo("b");
  // Compared without a Hold() in between: the answer must come with the touch itself, while the
  // finger is still down.
  EXPECT_EQ(step.said, (Lines{"c", "b"}));
  finger.DragTo("a");
  finger.Hold(0.1f);
  EXPECT_EQ(step.said, (Lines{"c", "b", "a", "d", "end"}));
  finger.Release();
}

TEST_F(Words, AToolReachesAPlaceWithItsTip) {
  BringTool();
  // Called outside any script, so nothing awaits it; the tool goes there all the same. The place
  // is at the origin, and it is the tip that must arrive there, not the tool's own position.
  step.Reach(tool, &world.Create("place"));
  finger.Hold(0.6f);
  EXPECT_EQ(TipPlace(), vec2(0));
}

// The sound of arrival: not for a tool that only returns, nor for one that works by itself.
TEST_F(Words, AToolIsHeardOnceWhenThePlayerMayTakeIt) {
  TouchSpot& goal = AddSpot("goal", {2, 3});
  Say([&](Told& s) { return s.BringAndLead(tool, &goal); });
  // Say() has let only 0.1 s pass, so the tool is still on its way and its first arrival is yet to
  // come.
  EXPECT_TRUE(tool->firstFree);
  finger.Hold(0.6f);
  EXPECT_FALSE(tool->firstFree);
  step.SendOut(tool);
  step.BringIn(tool);
  // Sent out and brought in again, it must not count as new, or its arrival would be heard a
  // second time.
  EXPECT_FALSE(tool->firstFree);
}

// Where the tool's pale copy has its tip, as long as the hand leads it.
struct Hints : Words {
  // Whatever is being shown hangs below this object, so ChildCount() == 0 means that no hint is to
  // be seen.
  const Object& hints = world.Create("hints").Add<IndicationManager>().Owner();
  Hints() { tool->Owner().Add<Sprite>(); }
  // Null while no pale tool is shown. It is looked up afresh at each call because the copy comes
  // and goes; ask this before PaleTip(), which does not check.
  const Ghost* Pale() const { return hints.GetBelow<Ghost>(); }
  // The copy keeps its distance from the real tool, not a place of its own, so its tip is the real
  // tip plus that distance.
  vec2 PaleTip() const { return TipPlace() + Pale()->beside; }
  // Until it rests at its end.
  void Watch() {
    // True once two looks in a row find the tip at the same place: exchange() stores the new place
    // and hands back the former one. Seen at 1, 1.5 and 1.5, it rests at the third look. The start
    // value of -99 matches no place in use, and a distance of zero is refused because the copy has
    // not set out yet.
    const auto rests = [this, last = vec2(-99)]() mutable {
      return Pale() && Pale()->beside != vec2(0) && std::exchange(last, PaleTip()) == PaleTip();
    };
    WaitUntil(rests, 5, "the pale tool");
  }
};

TEST_F(Hints, APaleToolGoesToItsSpotUntilTheFingerMoves) {
  // The spot is made in the capture, so it exists once, however often the script is called.
  Say([&, goal = &AddSpot("goal", {2, 3})](Told& s) { return s.BringAndLead(tool, goal); });
  finger.Hold(0.6f);
  Watch();
  EXPECT_LT(glm::distance(PaleTip(), vec2(2, 3)), 0.01f);
  const vec2 hand = Flat(hints.Find("hand")->WorldPosition());
  // The hand stands where a finger would have to be for the tip to lie on the spot, which is not
  // the spot itself when the tool is held by its handle.
  EXPECT_LT(glm::distance(hand, tool->FingerFor({2, 3})), 0.01f);
  finger.Press("tool");
  finger.DragBy({1, 2});
  EXPECT_FALSE(Pale()) << "it would hide the work";
  Watch();  // whoever hesitates sees it again
  EXPECT_LT(glm::distance(PaleTip(), vec2(2, 3)), 0.01f);
  finger.Aim("tip");
  finger.DragTo("goal");
  finger.Release();
  // Two seconds give a hint for hesitating players time to come back, so an empty parent
  // afterwards means that the work is really over.
  finger.Hold(2);
  EXPECT_EQ(hints.ChildCount(), 0);
}

// Who holds it by its handle where the hand shows that would paint beside the nail.
TEST_F(Hints, WhatComesUnderTheFingerIsShownWithTheHandAtItsTip) {
  tool->underFinger = true;
  Say([&, goal = &AddSpot("goal", {2, 3})](Told& s) { return s.BringAndLead(tool, goal); });
  Watch();
  EXPECT_LT(glm::distance(Flat(hints.Find("hand")->WorldPosition()), PaleTip()), 0.01f);
}

// Right through where the most is left.
TEST_F(Hints, APaleToolRubsOverWhatIsLeft) {
  // One stray point and a 3 x 3 grid, as i = 5 gives (2, 1). The grid's middle is (1, 1). The
  // average of all ten points would be (0.5, 1.5), about 0.7 away, and would fail the 0.2 allowed
  // below.
  std::vector<vec2> left{{-4, 6}};
  for (int i = 0; i < 9; ++i) left.emplace_back(i % 3, i / 3);
  BringTool();
  const Errand errand(tool, [&left] { return left; });
  const std::vector<vec2> way = errand.Way();
  // The way is the tip, then the two ends of the stroke. This has to be an ASSERT, since the lines
  // below index into the way.
  ASSERT_EQ(way.size(), 3);
  EXPECT_EQ(way.front(), TipPlace());
  EXPECT_LT(glm::distance((way[1] + way[2]) / 2.0f, vec2(1, 1)), 0.2f);
  EXPECT_GT(glm::distance(way[1], way[2]), 1.5f);
}

TEST_F(Hints, AHandTapsWhatIsToBePressed) {
  const std::vector<Ref<PressSpot>> caps{&AddPicture("a", {-3, 3}).Add<PressSpot>(),
                                         &AddPicture("b", {3, 3}).Add<PressSpot>()};
  Say([&](Told& s) { return s.PressEach(caps, [](Object&) {}); });
  for (const char* next : {"a", "b"}) {
    finger.Hold(0.4f);
    // An ASSERT, because Child(0) is read next. Just one hand may be shown, although two caps are
    // waiting at first.
    ASSERT_EQ(hints.ChildCount(), 1);
    const vec2 hand = Flat(hints.Child(0)->WorldPosition());
    EXPECT_TRUE(BoundsOf(*world.FindNamed(next)).Holds(hand));
    finger.Tap(next);
    finger.Hold(0.1f);
  }
  EXPECT_EQ(hints.ChildCount(), 0);
}

// Of two things that wait beside each other the other one's turn comes.
TEST_F(Hints, AHandShowsWhatIsLeftBesideWhatIsDone) {
  // An errand counts for as long as the object lives. This one lasts through the whole test, while
  // the second is built inside the optional so that reset() can end it in the middle.
  const Errand first(AddPicture("first", {-3, 3}));
  // Twice, so that the newer errand also takes over again after the hand has gone back to the
  // first. The pictures stand at x = 3 and x = -3, hence the limits of 2 and -2.
  for (int i = 0; i < 2; ++i) {
    std::optional<Errand> second(std::in_place, AddPicture("second", {3, 3}));
    finger.Hold(0.4f);
    EXPECT_GT(hints.Child(0)->WorldPosition().x, 2);
    second.reset();
    finger.Hold(0.4f);
    EXPECT_LT(hints.Child(0)->WorldPosition().x, -2);
  }
}

// What is known is left to the player for a while.
TEST_F(Hints, WhoLeavesAToolLyingIsLedToWhatIsLeft) {
  const std::vector<Ref<TouchSpot>> spots{&AddSpot("a", {-3, 3}), &AddSpot("b", {2, 3})};
  BringTool();
  Say([&](Told& s) { return s.TreatAll(tool, spots, &Told::Treat); });
  Lead("a");
  // The tool has been used once, so nothing may be shown yet at 0.9 s. Watch() then waits for the
  // pale tool, which must lead to "b" and not back to the finished "a".
  finger.Hold(0.9f);
  EXPECT_EQ(hints.ChildCount(), 0);
  Watch();
  EXPECT_LT(glm::distance(PaleTip(), vec2(2, 3)), 0.01f);
  Lead("b");
  finger.Hold(2);
  EXPECT_EQ(hints.ChildCount(), 0);
}

// What is left right beside the tool would look as if it had to be tapped.
TEST_F(Words, WhoIsLedSeesAWayWhileThereIsOne) {
  BringTool();
  // One place is half a unit from the tip, the others about 6.3 and 7.3 away. The errand skips the
  // one that is too near and takes the nearer of the far ones.
  const vec2 tip = TipPlace(), near = tip + vec2(0.5f, 0), far = tip + vec2(-2, 6);
  std::vector<vec2> left{near, far, far + vec2(0, 1)};
  const Errand errand(
      tool, [&] { return left; }, Errand::How::Brought);
  EXPECT_EQ(errand.Way().back(), far);
  // The errand asks its function again at each Way(), so changing the list is enough. With nothing
  // else left, the near place has to do after all.
  left = {near};
  EXPECT_EQ(errand.Way().back(), near);
}

// However near the camera is, it hides neither the banner nor the buttons at the top.
TEST_F(Words, AGestureStaysWellInsideTheView) {
  const Object& hold = world.Create("hold", &world.Create("Gestures"));
  // The corners are the same for both camera sizes, so the gesture has to be drawn in by a
  // different amount each time.
  for (const float size : {8.0f, 4.0f}) {
    Camera::Main()->size = size;
    for (const vec2 corner : {vec2{-5, -9}, vec2{5, 9}}) {
      step.Gesture("hold", &AddPicture("thing", corner));
      const vec2 seen = Camera::Main()->ToView(Flat(hold.WorldPosition()));
      // Measured in the view's units, not the world's. Left and right have the same limit, hence
      // abs(); below and above differ, -600 and 750.
      EXPECT_LT(std::abs(seen.x), 340);
      EXPECT_GT(seen.y, -600);
      EXPECT_LT(seen.y, 750);
    }
  }
}

TEST_F(Words, ThingsLieInTheTraysSlotsMadeToFit) {
  Object& dish = AddPicture("dish", {0, -4});
  dish.Add<BoxCollider>().size = {4, 2};
  dish.Add<TouchSpot>();
  Tray& tray = dish.Add<Tray>();
  // What is too large is shrunk to fit. The large picture is 1 x 4; laid on its side it is 4 x 1,
  // and the smaller of 1 / 4 and 0.5 / 1 makes it 1 x 0.25. Upright it would end up only 0.125
  // wide. The small one, 0.2 wide, already fits and keeps its size.
  tray.slotSize = {1, 0.5f};
  for (const float x : {-1.0f, 1.0f}) {
    Object& slot = world.Create("slot", &dish);
    slot.SetPosition(vec2(x, 0));
    tray.slots.push_back(&slot);
  }
  Object& small = AddPicture("small");
  Object& large = AddPicture("large");
  small.SetScale(0.2f);
  large.SetScale(vec3(1, 4, 1));
  BringTool();
  for (Object* thing : {&small, &large}) {
    Say([&](Told& s) { return s.LayDown(tool, thing, &tray); });
    finger.Press("tool");
    finger.Aim("tip");
    // The dish covers x from -2 to 2 and y from -5 to -3, so the resting tip is already at it. The
    // finger leads the tool away first, so that it then comes to the dish from outside.
    finger.DragTo(vec2(-4, 0));
    finger.DragTo("dish");
    finger.Release();
    finger.Hold(1.2f);
    EXPECT_EQ(step.said, Lines{"end"});
    EXPECT_EQ(ToolPlace(), vec2(0, -5));
  }
  // The slots hang below the dish at (0, -4), so the first one, at x = -1, lies at (-1, -4) in the
  // world.
  EXPECT_EQ(BoundsOf(small).Centre(), vec2(-1, -4));
  EXPECT_NEAR(BoundsOf(small).Size().x, 0.2f, 0.01f);
  EXPECT_NEAR(BoundsOf(large).Centre().x, 1, 0.01f);
  EXPECT_NEAR(BoundsOf(large).Size().x, 1, 0.01f) << "it lies down";
  tray.GoOut();
  finger.Hold(0.6f);
  EXPECT_EQ(dish.Position().x, tray.awayX);
  // Both slots were taken; that the first is free again shows that the tray gives up its things
  // when it leaves.
  EXPECT_EQ(&tray.FreeSlot(), tray.slots[0].Get());
  tray.ComeIn();
  finger.Hold(0.6f);
  EXPECT_EQ(dish.Position().x, tray.restX);
}

TEST_F(Words, WhatFallsIsGone) {
  // A Ref turns false when its object is destroyed, which the last line relies on. A plain pointer
  // would dangle there.
  const Ref<Object> worm = &AddPicture("worm", {0, 2}, &world.Create("skin"));
  step.LetFall(*worm);
  finger.Hold(0.3f);
  EXPECT_LT(worm->WorldPosition().y, 2);
  finger.Hold(3);
  EXPECT_FALSE(worm);
}

// ---- rubbed

struct Washes : Words {
  // A person with foam to be uncovered, dirt to be hidden and a shine that grows with the work.
  // The constructor also starts the washing and waits for the tool, so the tests can rub at once.
  // Wash() gets only the address of wash, which therefore has to be a member and live as long as
  // the step runs.
  Object& person = world.Create("person");
  Object& foam = AddPicture("foam", {0, 2}, &person);
  Object& dirt = AddPicture("dirt", {0, 2}, &person);
  Object& shine = AddPicture("shine", {0, 2}, &person);
  WashStep wash;
  Washes() {
    person.Add<MaskGroup>();
    Trail& trail = tool->Owner().Add<Trail>();
    // The strokes begin at the tool's own tip and are hung below the person, beside the pictures
    // they mask. That is also why the tests look for Stroke there.
    trail.tip = tool->tip;
    trail.lineParent = &person;
    Object& areas = world.Create("areas", &person);
    for (const float x : {-3.0f, -1.0f, 1.0f, 3.0f}) AddSpot("area", {x, 2}, &areas);
    wash.tool = tool;
    wash.areas = &areas;
    // One of the four areas may be missed, so three make the whole: two rubbed give 2 / 3 and the
    // third one finishes.
    wash.leftOut = 1;
    wash.inside = {&foam};
    wash.outside = {&dirt};
    wash.growing = {shine.Get<Sprite>()};
    wash.bar = &AddCanvas("bar").Add<Image>();
    Say([this](Told& s) { return s.Wash(&wash); });
    finger.Hold(0.6f);
  }
  // The finger stays down afterwards, so a test can go on rubbing and has to release it itself. No
  // more than the four areas may be asked for, as they are fetched by index.
  void RubOver(int areas) {
    finger.Press("tool");
    finger.Aim("tip");
    for (int i = 0; i < areas; ++i) finger.DragTo(wash.areas->Child(i));
    finger.Hold(0.3f);
  }
  // The same look is demanded whether the washing was finished or cut short.
  void ExpectDone() {
    EXPECT_EQ(step.said, Lines{"end"});
    EXPECT_TRUE(foam.Active());
    // The strokes are gone by now, and with Inside still set the foam would have nothing left to
    // be seen through.
    EXPECT_EQ(foam.Get<Sprite>()->mask, MaskUse::None);
    EXPECT_FALSE(dirt.Active());
    EXPECT_FALSE(person.GetBelow<Stroke>());
    EXPECT_FALSE(tool->IsArmed());
  }
};

TEST_F(Washes, StrokesUncoverAndHideAndTheShareIsSeen) {
  RubOver(2);
  EXPECT_TRUE(person.GetBelow<Stroke>());
  EXPECT_EQ(foam.Get<Sprite>()->mask, MaskUse::Inside);
  EXPECT_EQ(dirt.Get<Sprite>()->mask, MaskUse::Outside);
  EXPECT_NEAR(wash.bar->fill, 2 / 3.0f, 0.01f);
  EXPECT_NEAR(shine.Get<Sprite>()->colour.a, 2 / 3.0f, 0.01f);
  finger.DragTo(wash.areas->Child(2));
  finger.Hold(1);
  ExpectDone();
  EXPECT_EQ(wash.bar->fill, 1);
  finger.Release();
}

TEST_F(Washes, EndedEarlyItLooksDone) {
  RubOver(2);
  // Only two of the three needed areas are rubbed and the finger is still down, so the final look
  // has to come from ending the step, not from the work.
  step.End();
  finger.Release();
  finger.Hold(0.1f);
  ExpectDone();
}

TEST_F(Words, PicturesAreWipedOffOrPaintedInAndNeverHalf) {
  using Mode = ScratchSurface::Mode;
  struct Case {
    const char* how;
    Mode mode;
    bool untilLifted, isSkipped;
  };
  for (const Case& c :
       {Case{"wiped", Mode::Wipe, false, false}, Case{"painted", Mode::Paint, false, false},
        Case{"painted until the finger lifts", Mode::Paint, true, false},
        Case{"wiped, skipped half way", Mode::Wipe, false, true},
        Case{"painted, skipped half way", Mode::Paint, false, true}}) {
    SCOPED_TRACE(c.how);
    Object& lip = AddPicture("lip", {-1, -3});  // right under the resting tip
    BringTool();
    Say([&](Told& s) { return s.Rub(tool, &lip, c.mode, 0.9f, c.untilLifted); });
    // A press away from the tool. The tip lies over the lip, but as nobody holds the tool this
    // must not count as rubbing.
    finger.Press(vec2(3, 3));
    finger.Hold(0.1f);
    finger.Release();
    EXPECT_EQ(lip.Get<ScratchSurface>()->Touched(), -1) << "the tool is not in the hand";
    finger.Press("tool");
    finger.Aim("tip");
    if (c.isSkipped) {
      finger.DragTo("lip");
      EXPECT_GT(lip.Get<ScratchSurface>()->Touched(), 0);
      step.End();
    } else {
      finger.Rub("lip", 3);
      // When the word waits for the finger to lift, the step must still be running after enough
      // has been rubbed. Otherwise it is over before the release.
      EXPECT_EQ(step.said.empty(), c.untilLifted);
    }
    finger.Release();
    finger.Hold(0.1f);
    EXPECT_EQ(step.said, Lines{"end"});
    // Wiped means gone and painted means there, also for the two cases that were skipped half way.
    EXPECT_EQ(lip.Active(), c.mode == Mode::Paint);
    EXPECT_FALSE(lip.Get<ScratchSurface>()) << "another tool begins afresh";
    // The next case makes another "lip", and the finger finds its goals by name.
    lip.Destroy();
  }
}

// ---- the bare finger

struct Gestures : Words {
  Animator& clip = AddPicture("clip").Add<Animator>();
  Object& button = AddControl("button", {400, 600}, &AddCanvas("buttons"));
  Object& hint = world.Create("hint");
  Gestures() {
    clip.clips = "character/pink-cream";
    hint.SetActive(false);
    world.Create("hints").Add<IndicationManager>();
  }
  const char* const kClip = "RubbedIn";  // 5 s
};

TEST_F(Gestures, AClipGoesOnAsTheFingerDoes) {
  struct Case {
    const char* how;
    Way way;
    bool runsOn;
    vec2 moves;
    bool goesOn, goesOnStill;
  };
  // The last two columns tell whether the clip moves during the drag, and whether it still moves
  // while the finger is down but resting. "Held" has no movement at all: there the press alone
  // drives it.
  for (const Case& c : {Case{"that way", kRight, false, {2, 0}, true, false},
                        Case{"the other way", kRight, false, {-2, 0}, false, false},
                        Case{"either way", kUpOrDown, false, {0, -2}, true, false},
                        Case{"runs on", kRight, true, {2, 0}, true, true},
                        Case{"held", kHold, false, {0, 0}, true, true}}) {
    SCOPED_TRACE(c.how);
    const Scrubbing how{.way = c.way, .speed = 0.5f, .runsOn = c.runsOn};
    Say([&](Told& s) { return s.Scrub(&clip, kClip, how); });
    finger.Hold(0.2f);
    EXPECT_EQ(clip.Part(), 0);
    finger.Press(vec2(0));
    finger.DragBy(c.moves);
    const float moved = clip.Part();
    EXPECT_EQ(moved > 0, c.goesOn);
    // The first 0.2 s let the drag's effect die away. Only the second 0.2 s tell whether the clip
    // moves under a resting finger.
    finger.Hold(0.2f);
    const float still = clip.Part();
    finger.Hold(0.2f);
    EXPECT_EQ(clip.Part() > still, c.goesOnStill);
    finger.Release();
    finger.Hold(0.1f);
    const float lifted = clip.Part();
    finger.Hold(0.2f);
    // Once the finger is lifted the clip stands still in all cases, even the one that runs on.
    EXPECT_EQ(clip.Part(), lifted);
    step.End();
    // While scrubbing the clip's speed is not its own, so ending the step has to give it back, or
    // later clips would play wrongly.
    EXPECT_EQ(clip.speed, 1);
  }
}

TEST_F(Gestures, AreSeenUntilTheyAreDone) {
  const std::vector<std::function<Routine(Told&)>> words{
      [this](Told& s) { return s.Squeeze(&hint); },
      [this](Told& s) { return s.Swipe(kUp, &hint); }};
  for (const auto& word : words) {
    Say(word);
    finger.Hold(0.1f);
    EXPECT_TRUE(hint.Active());
    finger.Press(vec2(0));
    // One movement answers both words: the squeeze needs the press and the swipe its upward way.
    // The hint must be off right after the release, with no time passed.
    finger.DragBy({0, 1});
    finger.Release();
    EXPECT_FALSE(hint.Active());
  }
}

TEST_F(Gestures, ComeToWhoeverHesitatesOnceTheyAreKnown) {
  Say([this](Told& s) { return s.SqueezeTwice(&hint); });
  finger.Hold(0.1f);
  // This answers the first squeeze. The second uses the same hint, now known, which therefore
  // stays away at 0.9 s and is there at 1.1 s.
  finger.Tap(vec2(0));
  finger.Hold(0.9f);
  EXPECT_FALSE(hint.Active());
  finger.Hold(0.2f);
  EXPECT_TRUE(hint.Active());
}

TEST_F(Gestures, AHintIsSeenWhileNobodyDrivesTheClip) {
  const Scrubbing how{.way = kHold, .hint = &hint, .newPress = true};
  // Pressed before the script begins. With newPress set, this finger does not drive the clip, so
  // the hint has to stay until it is lifted and put down again.
  finger.Press(vec2(0));
  Say([&](Told& s) { return s.Scrub(&clip, kClip, how); });
  finger.Hold(0.1f);
  EXPECT_TRUE(hint.Active()) << "the finger was down before";
  finger.Release();
  finger.Press(vec2(0));
  finger.Hold(0.1f);
  EXPECT_FALSE(hint.Active());
  // Together with the 0.1 s before, this outlasts the clip's 5 s, and the word ends with the clip.
  finger.Hold(5);
  EXPECT_EQ(step.said, Lines{"end"});
  finger.Release();
}

TEST_F(Gestures, NothingCountsOnAButton) {
  struct Case {
    const char* how;
    std::function<Routine(Told&)> word;
  };
  // At 100 times the speed the 5 s clip takes 0.05 s, so the short drag below is enough to finish
  // it.
  const Scrubbing hold{.way = kHold, .speed = 100};
  for (const Case& c : {Case{"swipe", [](Told& s) { return s.Swipe(kLeft, nullptr); }},
                        Case{"squeeze", [](Told& s) { return s.Squeeze(nullptr); }},
                        Case{"hold", [&](Told& s) { return s.Scrub(&clip, kClip, hold); }}}) {
    SCOPED_TRACE(c.how);
    Say(c.word);
    finger.Press("button");
    finger.DragBy({-0.1f, 0}, 0.1f);
    finger.Release();
    // The press on the button has been ignored but has not spoilt anything: the same script is
    // still waiting and takes the same movement beside the button.
    EXPECT_EQ(step.said, Lines{});
    finger.Press(vec2(0));
    finger.DragBy({-0.1f, 0}, 0.1f);
    finger.Release();
    EXPECT_EQ(step.said, Lines{"end"});
  }
}

TEST_F(Gestures, AFingerThatIsDownAlreadySqueezesWhenTheHintWasSeen) {
  finger.Press(vec2(0));
  Say([](Told& s) { return s.Squeeze(nullptr); });
  EXPECT_EQ(step.said, Lines{});
  // A finger that was down before counts only after a while: not yet at 0.1 s, but by 0.7 s.
  finger.Hold(0.6f);
  EXPECT_EQ(step.said, Lines{"end"});
  finger.Release();
}

TEST_F(Gestures, TwoFingersPressTogetherOrAMouseDoesForBoth) {
  for (const std::vector<long>& down : {std::vector<long>{101, 102}, {Touch::kMouse}}) {
    Say([](Told& s) { return s.Squeeze(nullptr, 2); });
    finger.Tap(vec2(0));
    EXPECT_EQ(step.said, Lines{}) << "one finger is not enough";
    // The ids go straight to the input, because finger plays only one touch at a time. The mouse
    // has no second finger, so its single id must do.
    for (const long id : down) world.input->TouchDown(id, vec2(0));
    finger.Hold(0.1f);
    EXPECT_EQ(step.said, Lines{"end"}) << down.size();
    for (const long id : down) world.input->TouchUp(id, vec2(0));
    // Time for the input to see the fingers lifted, so that none is still down when the next round
    // begins.
    finger.Hold(0.1f);
  }
}

TEST_F(Gestures, ThingsArePressedInAnyOrderEachOnce) {
  std::vector<Ref<PressSpot>> things;
  for (const float x : {-3.0f, 0.0f, 3.0f})
    things.push_back(&AddPicture(std::to_string(int(x)), {x, 0}).Add<PressSpot>());
  Say([&](Told& s) { return s.PressEach(things, [&s](Object& thing) { s.Say(thing); }); });
  for (const char* next : {"3", "-3", "0"}) finger.Tap(next);
  finger.Hold(0.1f);
  EXPECT_EQ(step.said, (Lines{"3", "-3", "0", "end"}));
}

// ---- choices and ways on

TEST_F(Words, AToolIsPickedFromATrayThatLeavesWithTheScript) {
  ToolTray& tray = world.Create("tray").Add<ToolTray>();
  for (const char* name : {"tweezers", "tube"})
    AddPicture(name, {0, 0}, &tray.Owner()).Add<PressSpot>();
  // The skipped round comes second, so it also shows that the tray can be brought back after it
  // has left.
  for (const bool isSkipped : {false, true}) {
    Say([&](Told& s) { return s.Pick(&tray, "tube"); });
    finger.Hold(1);
    EXPECT_FALSE(tray.Owner().Find("tweezers")->Active());
    if (isSkipped) step.End();
    else finger.Tap("tube");
    finger.Hold(1.1f);
    EXPECT_EQ(step.said, Lines{"end"});
    EXPECT_FALSE(tray.Owner().Active());
  }
}

struct Choices : Words {
  Object& choices = AddCanvas("Choices");
  ChoiceBar& bar = choices.Add<ChoiceBar>();
  // Two choices with nothing set: only their number and order matter here.
  const std::vector<Choice> two = std::vector<Choice>(2);
  Choices() {
    bar.bar = &AddControl("bar", {0, 0}, &choices);
    bar.row = &world.Create("row", bar.bar.Get());
    bar.cover = &world.Create("cover", &choices);
  }
  // Counts from 1, as step.choice does, while the row's children count from 0. The click is called
  // directly, so the bar must be offering its buttons at that moment.
  void Take(int number) {
    bar.row->Child(number - 1)->Get<Button>()->onClick();
    finger.Hold(0.1f);
  }
};

TEST_F(Choices, OneIsAwaitedOnABarThatLeavesWithTheScript) {
  for (const bool isSkipped : {false, true}) {
    Say([&](Told& s) { return s.Choose(two); });
    EXPECT_TRUE(bar.bar->Active());
    if (isSkipped) step.End();
    else Take(2);
    EXPECT_EQ(step.said, Lines{"end"});
    // 0 stands for no choice, as the numbers begin at 1. The skipped round follows one that chose
    // 2, so the old value has to be cleared as well.
    EXPECT_EQ(step.choice, isSkipped ? 0 : 2);
    EXPECT_FALSE(bar.bar->Active());
  }
}

TEST_F(Choices, MayBeTriedOnUntilTheStepEnds) {
  // Nobody makes this swipe. It only keeps the step running while the choices are offered beside
  // it.
  Say([](Told& s) { return s.Swipe(kUp, nullptr); });
  step.OfferChoices(two, "", [this](int taken) { step.said.push_back(std::to_string(taken)); });
  Take(2);
  Take(1);
  EXPECT_EQ(step.said, (Lines{"2", "1"}));
  EXPECT_TRUE(bar.bar->Active());
  step.End();
  EXPECT_FALSE(bar.bar->Active());
}

struct Offers : Words {
  Object& more = AddCanvas("More");
  UiManager& offers = more.Add<UiManager>();
  Offers() {
    offers.skipButton = &AddControl("skip", {0, 0}, &more);
    offers.skipBadge = &AddControl("badge", {0, 0}, offers.skipButton.Get());
    offers.nextButton = &AddControl("next", {0, 300}, &more);
    offers.skipButton->SetActive(false);
    offers.nextButton->SetActive(false);
  }
};

TEST_F(Offers, SkipGoesOnWithThatPartOrEndsTheStep) {
  const IndicationManager& hints = world.Create("hints").Add<IndicationManager>();
  const std::vector<Ref<PressSpot>> caps{&AddPicture("cap").Add<PressSpot>()};
  for (const bool hasRest : {true, false}) {
    Say([&](Told& s) { return s.PressEach(caps, [](Object&) {}); });
    finger.Hold(0.4f);
    EXPECT_EQ(hints.Owner().ChildCount(), 1);
    // With a routine given, skipping drops the waiting word and runs that routine instead, so "7"
    // comes before "end". Without one the step simply ends.
    if (hasRest) step.OfferSkip([this] { return step.Treat(7); });
    else step.OfferSkip();
    EXPECT_TRUE(offers.skipButton->Active());
    EXPECT_FALSE(offers.skipBadge->Active());
    offers.OnSkipPressed();
    EXPECT_FALSE(offers.skipButton->Active());
    // Outlasts the 0.5 s of Treat(), and gives the hint of the dropped word time to go.
    finger.Hold(0.6f);
    EXPECT_EQ(hints.Owner().ChildCount(), 0);
    EXPECT_EQ(step.said, hasRest ? (Lines{"7", "end"}) : Lines{"end"});
  }
}

// Of two steps that run beside each other only the one that ends takes its offer along.
TEST_F(Offers, AnOfferGoesWithItsStep) {
  Told& other = world.Create("other").Add<Told>();
  // Set by hand, because Say() drives only the stage's own step. This one waits for a swipe that
  // does not come, and so stays alive beside it.
  other.script = [](Told& s) { return s.Swipe(kUp, nullptr); };
  other.Begin();
  other.OfferSkip();
  Say([](Told& s) { return s.PressNext(); });
  EXPECT_TRUE(offers.nextButton->Active());
  step.End();
  EXPECT_FALSE(offers.nextButton->Active());
  EXPECT_TRUE(offers.skipButton->Active());
  other.End();
  EXPECT_FALSE(offers.skipButton->Active());
}

TEST_F(Words, AStepRunsAnotherAsItsPart) {
  Told& part = world.Create("part").Add<Told>();
  part.script = [](Told& s) { return s.Treat(1); };
  Say([&](Told& s) { return s.Run(&part); });
  // While a part runs, the part is the live step and not the one that awaits it.
  EXPECT_EQ(Step::Live(), &part);
  finger.Hold(0.5f);
  EXPECT_EQ(step.said, Lines{"end"});
  EXPECT_EQ(Step::Live(), nullptr);
  Say([&](Told& s) { return s.Run(&part); });
  step.End();
  // Say() does not clear the part's list, so it holds both runs. The second "end" comes although
  // Treat() was not through its half second: ending the outer step ends its part too.
  EXPECT_EQ(part.said, (Lines{"1", "end", "1", "end"}));
}

// ---- what is seen

TEST_F(Words, TheCameraGoesNearAndBackToWhereItRests) {
  const Camera& camera = *Camera::Main();
  const auto expectView = [&](vec2 place, float size) {
    finger.Hold(0.6f);
    EXPECT_EQ(Flat(camera.Owner().Position()), place);
    EXPECT_EQ(camera.size, size);
  };
  step.PanTo({.place = {0, 5}, .size = 6});
  expectView({0, 5}, 6);
  {
    // CloseUp goes near when it is made and back when its scope ends. It returns to the view set
    // by PanTo(), not to where the camera first stood.
    const CloseUp near(View{.place = {1, 1}, .size = 3});
    expectView({1, 1}, 3);
  }
  expectView({0, 5}, 6);
  {
    // At (0, 5.5) the picture is well in sight at size 4, so the camera comes nearer without
    // moving aside.
    const CloseUp near(AddPicture("in the middle", {0, 5.5f}), 4);
    expectView({0, 5}, 4);
  }
  const CloseUp near(AddPicture("at the edge", {3, 5}), 4);
  finger.Hold(0.6f);
  // The picture reaches to x = 3.5, so the camera has to move until there is at least half a unit
  // of room beside it.
  EXPECT_GT(camera.View().high.x, 4);
}

TEST_F(Words, APictureComesIntoSightWithoutAFlash) {
  Object& patch = AddPicture("patch");
  patch.SetActive(false);
  step.FadeIn(patch, 0.5f);
  EXPECT_TRUE(patch.Active());
  // Checked before any time passes: if the first step of the fade set this, the picture would be
  // seen at full strength for a frame.
  EXPECT_EQ(patch.Get<Sprite>()->colour.a, 0);  // as this frame shows it
  finger.Hold(0.6f);
  EXPECT_EQ(patch.Get<Sprite>()->colour.a, 1);
}

TEST_F(Words, SomethingChangesWhileAllIsBlack) {
  BlackScreen& screen = AddCanvas("Black").Add<BlackScreen>();
  screen.picture = AddControl("picture", {0, 0}, &screen.Owner()).Get<Image>();
  Say([&](Told& s) {
    // The change notes how dark the screen is at the moment it runs, which shows that it waits for
    // full black.
    return s.BehindBlack(
        [&s, &screen] { s.said.push_back(screen.picture->colour.a == 1 ? "black" : "clear"); });
  });
  finger.Hold(1);
  EXPECT_EQ(step.said, (Lines{"black", "end"}));
  EXPECT_FALSE(screen.picture->Owner().Active());
}

TEST_F(Words, AClockRunsEmpty) {
  Clock& clock = AddCanvas("More").Add<Clock>();
  clock.dial = &AddControl("clock", {0, 0}, &clock.Owner());
  clock.dial->Add<AudioSource>().clip = "clock";
  clock.rest = AddControl("rest", {0, 0}, clock.dial.Get()).Get<Image>();
  Say([](Told& s) { return s.WaitOnClock(2); });
  finger.Hold(0.9f);
  // 0.1 s from Say() and 0.9 s here make half of the 2 s, so the dial is half full.
  EXPECT_NEAR(clock.rest->fill, 0.5f, 0.02f);
  finger.Hold(1.1f);
  EXPECT_EQ(step.said, Lines{"end"});
  EXPECT_FALSE(clock.dial->Active());
}

TEST_F(Words, GuardsPutBackWhatTheyChange) {
  Object& skin = AddPicture("skin");
  Object& blade = AddPicture("blade");
  blade.Get<Sprite>()->order = 9;
  skin.Get<Sprite>()->order = 5;
  {
    const Hidden aside(&skin);
    const Beneath under(blade, skin);
    EXPECT_FALSE(skin.Active());
    // One below the skin's 5. The order is taken from the skin even though it is hidden at that
    // moment.
    EXPECT_EQ(blade.Get<Sprite>()->order, 4);
  }
  EXPECT_TRUE(skin.Active());
  EXPECT_EQ(blade.Get<Sprite>()->order, 9);
}

}  // namespace
