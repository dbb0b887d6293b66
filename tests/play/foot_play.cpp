/*
 * Carries out what a player does in the foot scene, as gestures of a simulated finger with waits
 * between them. PlayLevel goes through a level's activities and gives each name to a callback;
 * Begin and Treat do the same for one activity alone. The gestures look things up relative to the
 * owner of the live step, so they need an activity in play. Most wait for a tool or spot to be
 * armed before they touch it, and take pictures as they go.
 */
#include "play/foot_play.h"

#include "engine/touch/contacts.h"
#include "shell/coin_break.h"
#include "simulated/ad_screen.h"
#include "treatment/press_spot.h"
#include "treatment/rub_fade.h"
#include "treatment/step.h"
#include "treatment/tool_tray.h"
#include "treatment/touch_spot.h"
#include "treatment/tray.h"

namespace {
constexpr float kCountdown = 1.8f;  // the level goes on meanwhile, but the ad would cover it
}

void FootPlay::Begin(const std::string& activity) {
  StartLevel(FootTreatment::Places().at(activity));
  const auto isIt = [&](const ::Activity& one) { return one.object->name == activity; };
  // A reference, so the changes below reach the level that is being played.
  std::vector<::Activity>& activities = Level().levels[Kept("ActivityLevel")].activities;
  Ref<Object> side;
  for (::Activity& one : activities) {
    // An activity without a side takes the last one named before it. With sides A, none, B, none,
    // the fourth gets B. This has to be settled before the earlier entries are erased, as the side
    // would go with them.
    if (one.side) side = one.side;
    one.side = side;
    if (isIt(one)) break;
    one.object->SetActive(false);  // treated
  }
  // Erased after the loop, which still walks the list and needs the earlier entries.
  std::erase_if(activities, [&](const ::Activity& one) { return !isIt(one); });
}

void FootPlay::Treat(const std::string& activity) {
  Await([&] { return Activity() == activity; }, 5, activity);
  FootTreatment::All().at(activity)(*this);
  Await([&] { return Activity() != activity; }, 8, "the end of " + activity);
}

void FootPlay::PlayLevel(int place, const std::function<void(const std::string&)>& treat) {
  StartLevel(place);
  for (const ::Activity& activity : Level().levels.at(Kept("ActivityLevel")).activities) {
    const std::string name = activity.object->name;
    SCOPED_TRACE(name);
    Await([&] { return Activity() == name; }, 8, name);
    treat(name);
    if (HasFatalFailure()) return;
    // Read after the treatment. If the counter has already moved by then, the change of name ends
    // the wait instead.
    const int count = Level().activityCounter;
    Await([&] { return Activity() != name || Level().activityCounter > count; }, 8, "its end");
    finger.Hold(0.1f);
    // Collect waits for coins and fails without them, so it is called just when they are there.
    if (CoinBreak::Live().IsShown()) Collect();
  }
  Await([&] { return world.FindNamed("Finish")->Active(); }, 8, "the finish panel");
  finger.Hold(0.8f);
  Picture("finish");
}

std::string FootPlay::Activity() const {
  if (!Step::Live()) return "";
  for (const ActivityLevel::Plan& level : Level().levels) {
    for (const ::Activity& one : level.activities) {
      // The step may sit anywhere below the activity's object, so the activity is found by what
      // contains the step. The name is empty when no step is live or none of the activities holds
      // it.
      if (Step::Live()->Owner().IsWithin(one.object.Get())) return one.object->name;
    }
  }
  return "";
}

Object* FootPlay::Thing(const std::string& path) const {
  if (!Step::Live()) return nullptr;
  return Step::Live()->Owner().Find(path);
}

void FootPlay::LeadToNext(const std::string& tool, const std::string& spots) {
  AwaitTool(tool);
  for (Object* spot : Step::Live()->Owner().FindAll(spots)) {
    // Spots that are already treated, or not yet ready, are not armed and are passed over.
    if (!spot->Get<TouchSpot>() || !spot->Get<TouchSpot>()->IsArmed()) continue;
    Lead(tool, spot);
    return;
  }
  FAIL() << "nothing waits for " << tool;
}

void FootPlay::Sweep(const std::string& tool, const std::string& spots) {
  AwaitTool(tool);
  finger.Hold(0.3f);
  Picture(tool);
  Take(tool);
  const std::vector<Object*> all = Step::Live()->Owner().FindAll(spots);
  // Places can be destroyed as the tool passes over them. The references then turn empty and are
  // skipped, where plain pointers would dangle.
  const std::vector<Ref<Object>> places(all.begin(), all.end());
  for (size_t i = 0; i < places.size() && Armed(tool); ++i) {
    if (places[i]) finger.DragTo(Flat(places[i]->WorldPosition()), 0.15f);
    // A third of the way through the list: with nine places, on reaching the fourth.
    if (i == places.size() / 3) Picture(tool + "-half");
  }
  finger.Hold(0.1f);
  finger.Release();
  EXPECT_FALSE(Armed(tool)) << tool << " went over all of them and is not done";
  finger.Hold(0.3f);
  Picture(tool + "-done");
}

void FootPlay::CarryToDish(const std::string& tool, const std::string& things) {
  const size_t count = Step::Live()->Owner().FindAll(things).size();
  for (size_t i = 0; i < count; ++i) {
    AwaitTool(tool);
    if (i == 0) finger.Hold(0.3f), Picture(tool);
    // Searches again each round and takes the first match, which relies on things in the dish no
    // longer matching. With three things, the searches find three, two and one.
    Lead(tool, Step::Live()->Owner().FindAll(things).front());
    finger.Hold(0.5f);
    if (i == 0) Picture(tool + "-grips");
    // Once it has gripped, the tool must be armed again before it can be led to the dish.
    AwaitTool(tool);
    finger.Hold(0.6f);
    if (i == 0) Picture(tool + "-carries");
    Lead(tool, "Tools/dish");
  }
  finger.Hold(0.7f);
  Picture(tool + "-done");
}

void FootPlay::Cut(const std::string& skin, vec2 way) {
  Lead("blade", Thing(skin));
  finger.Hold(1.2f);
  // Makes four strokes there and back, at times 0, 0.5, 1 and 1.5.
  Scrub(way, 1.6f);
}

void FootPlay::CutAndPull(const std::string& skin, vec2 way) {
  // Looked up before the cut, because the piece may be gone afterwards and the wait at the end has
  // to tell that it is.
  const Ref<Object> piece = Thing(skin);
  Cut(skin, way);
  finger.Hold(2.8f);
  Picture("held");
  finger.Press(vec2(-2.8f, 2));
  finger.DragBy({1, 0}, 0.3f);
  finger.Release();
  Await([&] { return !piece || !piece->Active(); }, 3, skin + " to be gone");
}

void FootPlay::PullEggs(const std::string& eggs) {
  // Counted once, as the eggs grow fewer with each round. It differs from CarryToDish in the press
  // between grip and dish, which pulls the egg out.
  const size_t count = Step::Live()->Owner().FindAll(eggs).size();
  for (size_t i = 0; i < count; ++i) {
    AwaitTool("tweezers");
    if (i == 0) finger.Hold(0.3f), Picture("eggs");
    Lead("tweezers", Step::Live()->Owner().FindAll(eggs).front());
    finger.Hold(1);
    if (i == 0) Picture("pull");
    HoldDown(0.3f);
    AwaitTool("tweezers");
    finger.Hold(0.6f);
    if (i == 0) Picture("egg");
    Lead("tweezers", "Tools/dish");
  }
  finger.Hold(0.7f);
}

void FootPlay::Prick(const std::string& pimples) {
  AwaitTool("needle");
  finger.Hold(0.3f);
  Picture("needle");
  LeadToNext("needle", pimples);
  finger.Hold(2);
  Picture("pricked");
  // The squeeze is a press held on a fixed place of the screen, not on the pimple.
  HoldDown(0.2f);
  finger.Hold(0.3f);
  Picture("squeezed");
}

void FootPlay::PressOut(const std::string& blackHeads) {
  LeadToNext("presser", blackHeads);
  finger.Hold(0.7f);
  Picture("press");
  HoldDown(1.2f);
  AwaitTool("plucker");
  finger.Hold(0.6f);
  Picture("plucked");
  const HeldTool& plucker = *Armed("plucker");
  // The tip must lie within the bounds of what the plucker holds.
  EXPECT_TRUE(BoundsOf(*plucker.grasp).Holds(plucker.TipPlace())) << "the plug hangs beside it";
  Lead("plucker", "Tools/dish");
}

void FootPlay::RubOff(const std::string& tool, const std::string& things) {
  Take(tool);
  finger.Hold(0.2f);
  Picture(tool);
  // Things fade at their own pace, so each round looks for those still armed and rubs them a
  // little. The finger stays down throughout, and 40 rounds are the limit if the tool never gets
  // done.
  for (int round = 0; round < 40 && Armed(tool); ++round) {
    for (Object* thing : Step::Live()->Owner().FindAll(things)) {
      if (Armed(tool) && thing->Get<RubFade>()->IsArmed()) finger.Rub(thing, 0.3f);
    }
    if (round == 2) Picture(tool + "-half");
  }
  finger.Release();
  EXPECT_FALSE(Armed(tool)) << things << " were rubbed and are still there";
}

// What lies right under the finger needs no aiming.
void FootPlay::Spread(const std::string& tool, const std::vector<std::string>& things) {
  AwaitTool(tool);
  finger.Hold(0.6f);
  finger.Press(*Armed(tool));
  for (const std::string& thing : things) {
    finger.DragTo(Flat(Thing(thing)->WorldPosition()), 0.3f);
    finger.Hold(0.4f);
    Picture(tool);
  }
  finger.Release();
}

void FootPlay::HoldDown(float seconds) {
  finger.Press(vec2(-2.5f, 3));
  finger.Hold(seconds);
  finger.Release();
}

void FootPlay::AwaitPress(const std::string& thing) {
  // Looked up once, so the thing must already be in the scene when this is called; the wait is for
  // its spot to be armed.
  const Ref<Object> object = world.Find(thing);
  Await([&] { return object->Get<PressSpot>()->IsArmed(); }, 8, thing + " to be free");
  finger.Hold(0.3f);
  Picture("press");
  finger.Tap(object);
}

void FootPlay::TapIcon(const std::string& item) {
  const auto icon = [&] { return world.Find("/Tools/tool-tray/" + item); };
  // The icon is looked up anew at each poll. It must be both visible and armed, or the tap would
  // be lost.
  Await([&] { return icon()->Active() && icon()->Get<PressSpot>()->IsArmed(); }, 5,
        item + " on the tray");
  finger.Hold(0.3f);
  Picture("icon-" + item);
  finger.Tap(icon());
}

void FootPlay::TapWhenFree(const std::string& spot) {
  // Here the spot may not exist yet; the wait covers its appearance as well.
  Await([&] { return Thing(spot) && Thing(spot)->Get<PressSpot>()->IsArmed(); }, 12,
        spot + " to be free");
  finger.Tap(Thing(spot));
}

void FootPlay::Collect() {
  Await([] { return CoinBreak::Live().IsShown(); }, 8, "coins");
  finger.Hold(0.6f);
  // Read before the tap, since the payment changes it.
  const int coins = Kept("Coins");
  finger.Tap("CoinBreak/panel/card/collect");
  Await([] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
  EXPECT_EQ(Kept("Coins"), coins + CoinBreak::Live().coins);
  // The ad appears after a countdown. Asked at once, the check below would find no ad and return
  // too early.
  finger.Hold(kCountdown);
  Await([] { return !AdScreens::Live().shown; }, 5, "the ad's end");
}

void FootPlay::Picture(const std::string& what) {
  const std::string number = std::to_string(++pictures);
  TakePicture((number.size() < 2 ? "0" : "") + number + "-" + what);
}

void FootPlay::Scrub(vec2 way, float seconds) {
  // Starts half a stroke back, so the strokes are centred on (-2.8, 2). For a way of (0.8, 0) the
  // finger goes between x = -3.2 and -2.4.
  finger.Press(vec2(-2.8f, 2) - way * 0.5f);
  // A round takes 0.3 s there and 0.2 s back, hence steps of 0.5.
  for (float time = 0; time < seconds; time += 0.5f) {
    finger.DragBy(way, 0.3f);
    if (time == 0) Picture("scrubs");
    finger.DragBy(-way, 0.2f);
  }
  finger.Release();
}

void FootPlay::Dab(const std::string& spots) {
  // The cap comes off first; then the tube goes over all the spots before the tissue does.
  TapWhenFree("tube/cap");
  Sweep("tube", spots);
  Sweep("tissue", spots);
}

void FootPlay::PullSplinter(const std::string& splinters) {
  LeadToNext("tweezers", splinters);
  finger.Hold(2.4f);
  Picture("held");
  Scrub({0.8f, 0}, 2);
  AwaitTool("tweezers");
  finger.Hold(0.6f);
  Picture("free");
  Lead("tweezers", "Tools/dish");
}

void FootPlay::TapNext(const std::string& things) {
  const auto next = [&]() -> Object* {
    for (Object* thing : Step::Live()->Owner().FindAll(things)) {
      // The press spot may sit on a child, so it is sought below the thing as well.
      if (thing->GetBelow<PressSpot>()->IsArmed()) return thing;
    }
    return nullptr;
  };
  Await([&] { return next(); }, 8, things);
  Picture("next");
  finger.Tap(next());
}

void FootPlay::Unlock() {
  Await([&] { return world.Find("/Tools/offer")->Active(); }, 6, "the offer");
  finger.Hold(1.5f);
  Picture("offer");
  finger.Tap("offer/lock");
  finger.Hold(1);
  finger.Tap("Offers/reward/offer/card/watch");
  // Gives the video time to come up; until it is shown, the wait below would be over at once.
  finger.Hold(0.3f);
  Await([] { return !AdScreens::Live().shown; }, 6, "the video");
  finger.Hold(1);
  finger.Tap("offer/nail-cutter");
}

void FootPlay::ClipNails() {
  for (int i = 0; i < 5; ++i) {
    // The nails lie outside the step's own object, hence the way up in the path. The cutter is led
    // to a nail first, and the tap then clips it.
    LeadToNext("nail-cutter", "../../long/*");
    finger.Hold(0.3f);
    TapNext("../../long/*");
  }
  for (int i = 0; i < 5; ++i) {
    LeadToNext("tweezers", "../../clipped/*");
    finger.Hold(1.5f);
    // Three short pulls downwards, each with a fresh press, before the tweezers are free to go to
    // the dish.
    for (int pull = 0; pull < 3; ++pull) {
      finger.Press(vec2(0, -2));
      finger.DragBy({0, -0.5f}, 0.2f);
      finger.Release();
      finger.Hold(0.2f);
    }
    if (i == 0) Picture("pulled");
    Lead("tweezers", "Tools/dish");
  }
}

void FootPlay::PaintNails() {
  Await([&] { return world.Find("/Choices/bar")->Active(); }, 8, "the colours");
  finger.Hold(0.8f);
  Picture("colours");
  finger.Tap("Choices/bar/row/2");
  // The brush stays in the hand for all five nails, since Rub moves a finger that is already down.
  Take("nail-brush");
  for (int i = 1; i <= 5; ++i) finger.Rub("paint/" + std::to_string(i), 1);
  finger.Release();
  Picture("painted");
  finger.Tap("More/next");
}

void FootPlay::Skip() {
  Await([&] { return world.Find("/More/skip")->Active(); }, 8, "the skip");
  finger.Hold(0.3f);
  Picture("skip");
  finger.Tap("More/skip");
  // As in Collect, the countdown has to pass before the absence of an ad means that it is over.
  finger.Hold(kCountdown);
  Await([] { return !AdScreens::Live().shown; }, 5, "the ad's end");
}
