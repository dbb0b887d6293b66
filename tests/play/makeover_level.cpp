/*
 * Plays makeover levels by repeatedly looking at the scene and doing the one thing it asks for
 * next. PlayOn calls DoNext until the finish panel or the main menu is there, and fails if a
 * treatment takes too long. DoNext hands over to a method for coins, choices, swipes, tools,
 * stirring or the tattoo. Beside this, NoteChanges polls the guest on a timer and writes down
 * which pictures each finished treatment switched on or off.
 */
#include "play/makeover_level.h"

#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "shell/coin_break.h"
#include "simulated/ad_screen.h"
#include "treatment/press_spot.h"
#include "treatment/ui_manager.h"

namespace {
// Relative to the camera's position, so the press lands in the same part of the view wherever the
// camera stands.
constexpr vec2 kAnywhere{1.8f, -2};
// Allowed for one treatment: PlayOn starts the count anew whenever the runner's activity counter
// changes.
constexpr double kLongestStep = 60;

template <class T>
std::vector<T*> ArmedOnes(World& world) {
  std::vector<T*> armed = world.FindEvery<T>();
  std::erase_if(armed, [](T* one) { return !one->IsArmed() || !one->Owner().Active(); });
  return armed;
}
}  // namespace

void MakeoverLevel::Picture(const std::string& what) {
  const std::string number = std::to_string(++pictures);
  // The minimum keeps the padding from going below zero. 7 gives "007", and 1000 gets no padding
  // and stays whole; without it the unsigned difference would wrap round to a huge length.
  TakePicture(std::string(3 - std::min<size_t>(number.size(), 3), '0') + number + "-" + what);
}

ActivityControllerGirlAsmr& MakeoverLevel::Runner() {
  return *world.FindAny<ActivityControllerGirlAsmr>();
}

// The order played is that of the names given, not that of the levels. A module planned more than
// once is taken each time, so the count may exceed the number of names. Each level gets the same
// list, so it does not matter which of them is in play.
void MakeoverLevel::Only(const std::string& modules) {
  const std::vector<std::string> names = SplitList(modules);
  std::vector<Activity> chosen;
  for (const ActivityLevel::Plan& level : Runner().levels) {
    for (const std::string& name : names) {
      for (const Activity& activity : level.activities) {
        if (activity.module == name) chosen.push_back(activity);
      }
    }
  }
  EXPECT_GE(chosen.size(), names.size()) << modules;
  for (ActivityLevel::Plan& level : Runner().levels) level.activities = chosen;
}

// All pictures that are switched on; those of a treatment's own do not count, nor does a blink.
std::set<std::string> MakeoverLevel::Seen() {
  std::set<std::string> names;
  const Object* guest = world.Find("/Level/guest");
  if (!guest) return names;
  for (const Object* part : guest->Children()) {
    if (part->Get<Step>()) continue;
    for (const Sprite* sprite : part->GetAllBelow<Sprite>()) {
      // Names are relative to the guest, "/Level/guest/nose" becoming "nose", so the same list
      // fits any guest.
      const std::string path = sprite->Owner().Path().substr(guest->Path().size() + 1);
      if (sprite->Owner().ActiveSelf() && !path.ends_with("lids-shut")) names.insert(path);
    }
  }
  return names;
}

void MakeoverLevel::NoteChanges() {
  if (world.sceneName == "MainMenu") return;
  // Posted before the returns below, so the polling goes on until the main menu is reached, even
  // when there is nothing to note.
  world.PostLater(0.1f, Action([this] { NoteChanges(); }));
  const auto& activities = Runner().levels[Kept("ActivityLevel")].activities;
  // Once each activity has its line, a further step would read past the end of the list.
  if (noted == int(activities.size())) return;
  const Ref<Object> guest = world.Find("/Level/guest");
  // Notes one treatment per poll. If the counter has moved from 1 to 3, the first line takes all
  // the changes and the next poll adds a line for the other, holding only what changed since.
  if (Runner().activityCounter > noted) {
    const std::set<std::string> now = Seen();
    std::string line = activities[noted++].module + ":";
    for (const std::string& name : now) line += seen.contains(name) ? "" : " +" + name;
    for (const std::string& name : seen) line += now.contains(name) ? "" : " -" + name;
    changes.push_back(line);
    seen = now;
  }
  // Another guest begins with his own looks. They become the new starting point, so that the
  // difference between two guests is not credited to a treatment.
  if (guest != seenGuest) seen = Seen();
  seenGuest = guest;
}

void MakeoverLevel::PlayOn() {
  double since = world.now;
  int ended = -1;
  while (world.sceneName != "MainMenu" && !world.FindNamed("Finish")->Active()) {
    // The first pass compares with -1 and so starts the clock; later the clock restarts only when
    // the counter has moved.
    if (std::exchange(ended, Runner().activityCounter) != Runner().activityCounter)
      since = world.now;
    ASSERT_LT(world.now, since + kLongestStep) << "a step hangs: " << Step::Live()->Owner().Path();
    DoNext();
    // An assertion that fails inside a helper ends just that helper, and the loop would go on
    // playing a broken level.
    if (HasFatalFailure()) return;
  }
  finger.Hold(1);
  Picture("finish");
}

// Waits for the time to pass and for the screen to be free of ads. With 0 it returns as soon as no
// ad is shown, which is how DoNext begins.
void MakeoverLevel::Pause(double seconds) {
  const double until = world.now + seconds;
  Await([&] { return world.now >= until && !AdScreens::Live().shown; }, seconds + 5,
        "the end of an ad");
}

// One action for each call, and the first match wins, so the order matters. Coins and the buttons
// to skip or go on come before the treatment itself; the press on any place comes last, when
// nothing else is on offer.
void MakeoverLevel::DoNext() {
  Pause(0);
  if (CoinBreak::Live().IsShown()) return CollectCoins();
  if (skips && UiManager::Instance->skipButton->Active()) return finger.Tap("More/skip");
  if (UiManager::Instance->nextButton->Active()) return finger.Tap("More/next");
  // The gun is a held tool as well. It has to be caught here, or the general way for tools below
  // would lead it to touch spots and not to the parts of the tattoo.
  if (const Object* gun = world.FindNamed("gun"); gun && gun->Get<HeldTool>()->IsArmed())
    return PaintTattoo();
  if (const Object* closing = world.FindNamed("closing"); closing && closing->Active())
    return CloseLevel();
  if (ChoiceBar::Instance->bar->Active()) return TakeChoice();
  for (const auto& [name, way] : std::vector<std::pair<std::string, vec2>>{
           {"left", {-1, 0}}, {"right", {1, 0}}, {"up", {0, 1}}, {"down", {0, -1}}}) {
    if (world.Find("/Gestures/" + name)->Active()) return Swipe(way, "swipe-" + name);
  }
  if (const auto things = ArmedOnes<PressSpot>(world); !things.empty()) {
    Picture("tap-" + things.front()->Name());
    finger.Tap(things.front()->Owner());
    return Pause(0.3);
  }
  if (const Object* spoon = world.FindNamed("mixing"); spoon && spoon->Active()) return Stir();
  if (const auto tools = ArmedOnes<HeldTool>(world); !tools.empty()) return Lead(*tools.front());
  finger.Press(Flat(Camera::Main()->Owner().Position()) + kAnywhere);  // some wait for any touch
  finger.Hold(1);
  Picture("held");
  finger.Release();
  Pause(0.3);
}

void MakeoverLevel::CollectCoins() {
  Pause(0.6);
  finger.Tap("CoinBreak/panel/card/collect");
  Await([&] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
  // Read after the panel has closed, so the sum counts coins that were paid and not merely
  // offered.
  coinsPaid += CoinBreak::Live().coins;
}

void MakeoverLevel::TakeChoice() {
  Pause(0.5);
  Picture("choose");
  finger.Tap("Choices/bar/row/" + std::to_string(choice));
  Pause(0.3);
}

void MakeoverLevel::Swipe(vec2 way, const std::string& name) {
  Pause(0.5);
  Picture(name);
  finger.Press(Flat(Camera::Main()->Owner().Position()) + vec2(0, 0.5f));
  finger.DragBy(way, 0.2f);
  finger.Release();
  Pause(0.5);
  Picture(name + "-done");
}

void MakeoverLevel::Lead(HeldTool& tool) {
  const std::string name = tool.Owner().Parent()->name;
  Pause(0.3);
  Picture(name);
  Object* const tip = tool.tip ? tool.tip.Get() : &tool.Owner();
  // A tool that can be gripped anywhere is pressed at its tip; others have to be pressed
  // themselves.
  if (tool.reach == Grip::Reach::Anywhere) finger.Press(Flat(tip->WorldPosition()));
  else finger.Press(tool);
  finger.Aim(tip);
  // Some tools have no spots waiting at first. Up to four strokes, 2 units up and down in turn,
  // give them time to appear, and the tool is back at its height after an even number.
  for (int i = 0; i < 4 && ArmedOnes<TouchSpot>(world).empty() && tool.IsArmed(); ++i) {
    finger.DragBy({0, i % 2 ? -2 : 2}, 0.5f);  // it sprays
  }
  int touched = 0;
  const std::vector<TouchSpot*> spots = ArmedOnes<TouchSpot>(world);
  // The list is fixed before the first move. Spots that vanish meanwhile are passed over, and
  // those armed later are left to the next call of DoNext.
  for (const Ref<TouchSpot>& spot : std::vector<Ref<TouchSpot>>(spots.begin(), spots.end())) {
    if (!tool.IsArmed()) break;
    if (!spot || !spot->IsArmed()) continue;
    finger.DragTo(Flat(spot->Owner().WorldPosition()), 0.2f);
    // With 9 spots the picture comes at the fourth touch. A single spot gives 0, which the count
    // never equals, so there is none.
    if (++touched == int(spots.size()) / 2) Picture(name + "-half");
  }
  finger.Hold(0.1f);
  finger.Release();
  Pause(0.6);
  Picture(name + "-done");
}

void MakeoverLevel::Stir() {
  Pause(0.5);
  Picture("stir");
  finger.Press(Flat(Camera::Main()->Owner().Position()));
  // The finger stays down for all 16 rounds, about 11 seconds in all, and ends where it began; the
  // picture is taken after the eighth.
  for (int i = 0; i < 16; ++i) {
    finger.DragBy({1, 0}, 0.35f);
    finger.DragBy({-1, 0}, 0.35f);
    if (i == 7) Picture("stir-half");
  }
  finger.Release();
  Picture("stirred");
}

// The gun is lifted three times over each part.
void MakeoverLevel::PaintTattoo() {
  const Ref<HeldTool> gun = world.FindNamed("gun")->Get<HeldTool>();
  // Parts are numbered from 1 while the counter starts at 0, so it must be raised after each part
  // for the next call to find the following one.
  const std::string part = "part-" + std::to_string(tattooParts + 1);
  Picture("tattoo-" + part);
  for (int i = 0; i < 3; ++i) {
    finger.Press(Flat(gun->tip->WorldPosition()));
    finger.Aim(gun->tip);
    finger.DragTo(part);
    // A zigzag over the part: up to the right, across to the left, then down to the right. It ends
    // 0.3 below the place where it began.
    for (const vec2 way : {vec2(0.6f, 0.3f), vec2(-1.2f, 0), vec2(0.6f, -0.6f)})
      finger.DragBy(way, 0.3f);
    finger.Release();
    finger.Hold(0.1f);
  }
  ++tattooParts;
  Picture("tattoo-" + part + "-done");
}

void MakeoverLevel::CloseLevel() {
  Pause(4);  // an ad may come
  Picture("tattoo-on-body");
  finger.Tap("closing/end");
  // PlayOn ends on the menu's scene here, for this level closes with a panel of its own.
  Await([&] { return world.sceneName == "MainMenu"; }, 8, "the menu");
}
