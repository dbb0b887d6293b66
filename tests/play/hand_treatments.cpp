/*
 * Trims a level of the hand to chosen activities and plays them through with a simulated finger.
 * StartWith cuts the plan and waits for the first step; Treat then looks up the method for the
 * step's activity, runs it and waits until the activity's last step has ended, collecting coins on
 * the way. The methods for single activities are built from the helpers below, which wait for a
 * tool, lead it to armed spots and take numbered pictures. The side of the hand, set by StartWith
 * and again by Treat, completes the paths these helpers use.
 */
#include "play/hand_treatments.h"

#include "treatment/trail.h"

void HandTreatments::StartWith(int place, const std::vector<std::string>& names) {
  StartLevel(place);
  // Names are given without the leading slash of a path, so "/Palm-1/pimples" is compared as
  // "Palm-1/pimples". The plan keeps its own order, whatever the order of the names.
  std::erase_if(Plan(place), [&](const Activity& activity) {
    return std::ranges::find(names, activity.object->Path().substr(1)) == names.end();
  });
  // A misspelt name matches no activity and leaves the plan too short, which shows here and not
  // later as a wait for the wrong step.
  ASSERT_EQ(Plan(place).size(), names.size());
  side = names.front().starts_with("Palm") ? "Palm" : "Back";
  Await([] { return Step::Live(); }, 5, "the activity");
}

void HandTreatments::Treat(const Step& step) {
  using Way = void (HandTreatments::*)();
  // Keyed by the name of the activity's object. A new activity needs an entry here, because at()
  // throws for a name it does not find. Both nail activities share one method.
  static const std::map<std::string, Way> ways = {{"wash", &HandTreatments::Wash},
                                                  {"blackheads", &HandTreatments::BlackHeads},
                                                  {"pimples", &HandTreatments::Pimples},
                                                  {"marks", &HandTreatments::Marks},
                                                  {"worms", &HandTreatments::Worms},
                                                  {"wound-1", &HandTreatments::Wound1},
                                                  {"wound-2", &HandTreatments::Wound2},
                                                  {"damage", &HandTreatments::Damage},
                                                  {"thumb", &HandTreatments::Thumb},
                                                  {"moving-worms", &HandTreatments::MovingWorms},
                                                  {"worm-holes", &HandTreatments::WormHoles},
                                                  {"callus", &HandTreatments::Callus},
                                                  {"callus-cream", &HandTreatments::CallusCream},
                                                  {"glass", &HandTreatments::Glass},
                                                  {"glass-cream", &HandTreatments::GlassCream},
                                                  {"ring-finger", &HandTreatments::RingFinger},
                                                  {"wound", &HandTreatments::PalmWound},
                                                  {"broken-finger", &HandTreatments::BrokenFinger},
                                                  {"Nails-0", &HandTreatments::Nails},
                                                  {"Nails-1", &HandTreatments::Nails}};
  const Ref<Object> activity = &step.Owner();
  side = activity->Path().starts_with("/Palm") ? "Palm" : "Back";
  (this->*ways.at(activity->name))();
  // A fatal assertion leaves just the function it stands in, so without this check the waits below
  // would still run after a failed treatment.
  if (HasFatalFailure()) return;
  // An activity can hold several steps, and it is over when the last of them stops. Coins may come
  // up while that step still runs, so the first wait accepts either; after collecting, the second
  // wait insists on the end.
  const Ref<const Step> last = activity->GetAll<Step>().back();
  Await([&] { return !last->Runs() || CoinBreak::Live().IsShown(); }, 8, "the activity's end");
  if (CoinBreak::Live().IsShown()) CollectCoins();
  Await([&] { return !last->Runs(); }, 3, "the end after the coins");
  Picture(activity->name + "-done");
}

void HandTreatments::Picture(const std::string& what) {
  const std::string number = std::to_string(++pictures);
  // Pads the number to three digits so that pictures sort in the order they were taken: 7 gives
  // "007", 42 gives "042".
  TakePicture(std::string(3 - number.size(), '0') + number + "-" + what);
}

void HandTreatments::CollectCoins() {
  Await([] { return CoinBreak::Live().IsShown(); }, 5, "coins");
  finger.Hold(0.6f);
  EXPECT_FALSE(world.Find("/More/skip")->Active()) << "it would cost the coins";
  finger.Tap("CoinBreak/panel/card/collect");
  Await([] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
  ++coinsPaid;
}

void HandTreatments::AwaitFinish() {
  Await([&] { return world.FindNamed("Finish")->Active(); }, 8, "the finish panel");
  finger.Hold(1);
  Picture("finish");
}

void HandTreatments::Pick(const std::string& icon) {
  // The icon has to be armed, not merely present, before it is tapped; a tap on a tray that is
  // still on its way could be lost.
  const auto isThere = [&] {
    for (PressSpot* spot : world.FindEvery<PressSpot>()) {
      if (spot->Name() == icon && spot->IsArmed()) return true;
    }
    return false;
  };
  Await(isThere, 8, "the tray with " + icon);
  Picture("tray-" + icon);
  finger.Tap("Tools/icons/" + icon);
}

void HandTreatments::LeadTo(const std::string& tool, const std::string& target, float workSeconds) {
  AwaitTool(tool);
  finger.Hold(0.5f);
  Picture(tool);
  Lead(tool, target);
  finger.Hold(workSeconds);
  Picture(tool + "-works");
}

void HandTreatments::LeadToNext(const std::string& tool, const std::string& group,
                                float workSeconds) {
  AwaitTool(tool);
  // Takes the first spot that is still armed, so repeated calls work through the group as spots
  // get done. With none left the test fails and does not pass over it silently.
  for (TouchSpot* spot : world.Find("/" + group)->GetAllBelow<TouchSpot>()) {
    if (spot->IsArmed()) return LeadTo(tool, spot->Owner().Path(), workSeconds);
  }
  FAIL() << "nothing is left below " << group;
}

void HandTreatments::RubOver(const std::string& tool, const std::string& places) {
  Take(tool);
  Picture(tool);
  // Held as references and tested before use, because a spot may vanish while the tool works on
  // its neighbours.
  std::vector<Ref<TouchSpot>> spots;
  for (TouchSpot* spot : world.Find("/" + places)->GetAllBelow<TouchSpot>()) spots.push_back(spot);
  const Ref<HeldTool> held = Armed(tool);
  size_t done = 0;
  for (const Ref<TouchSpot>& spot : spots) {
    // The tool is disarmed once its work is done, which may happen before the last spot; the rest
    // then need no visit.
    if (!held->IsArmed()) break;
    if (spot && spot->IsArmed()) finger.DragTo(Flat(spot->Owner().WorldPosition()), 0.15f);
    // Counts spots passed over as well as those touched. With 12 spots the picture is taken after
    // the fourth; with fewer than three the quotient is 0, which the count never equals, and no
    // picture is taken.
    if (++done == spots.size() / 3) Picture(tool + "-half");
  }
  finger.Hold(0.1f);
  finger.Release();
  EXPECT_FALSE(held->IsArmed()) << tool << " has touched everything and is not done";
}

// Both tools go over the same places: the spots have to be armed for the tube first and again for
// the tissue.
void HandTreatments::CreamAndWipe(const std::string& cream) {
  Pick("cream-tube");
  RubOver("cream-tube", side + "/" + cream);
  Pick("tissue");
  RubOver("tissue", side + "/" + cream);
}

// One stroke of 2.5 units at an even speed, split to take a picture on the way. For 2.8 seconds it
// covers 1.5 units in 1.68 seconds and 1 unit in 1.12, both about 0.9 units a second. The finger
// stays down until the end.
void HandTreatments::SwipeRight(float seconds) {
  finger.Press(vec2(-0.8f, -3));
  finger.DragBy({1.5f, 0}, seconds * 0.6f);
  Picture("swipes");
  finger.DragBy({1, 0}, seconds * 0.4f);
  finger.Release();
}

// The knife is led to each, or has met it already.
void HandTreatments::CutLayers(const std::string& layers) {
  Pick("knife");
  AwaitTool("knife");
  for (int i = 1; i <= 2; ++i) {
    if (Armed("knife")) LeadTo("knife", side + "/" + layers + "/" + std::to_string(i), 0.4f);
    SwipeRight(2.8f);
    finger.Hold(0.4f);
  }
}
