#include "play/makeover_level.h"

#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/input.h"
#include "shell/coin_break.h"
#include "treatment/press_spot.h"
#include "treatment/ui_manager.h"

namespace {
template <class T>
std::vector<T*> ArmedOnes(World& world) {
  std::vector<T*> armed = world.FindEvery<T>();
  std::erase_if(armed, [](T* one) { return !one->IsArmed() || !one->Owner().Active(); });
  return armed;
}
}  // namespace

void MakeoverLevel::Picture(const std::string& what) {
  const std::string number = std::to_string(++pictures);
  TakePicture((number.size() < 2 ? "0" : "") + number + "-" + what);
}

ActivityControllerGirlAsmr& MakeoverLevel::Runner() {
  return *world.FindAny<ActivityControllerGirlAsmr>();
}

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

void MakeoverLevel::PlayOn(double seconds) {
  const double until = world.now + seconds;
  while (!world.FindNamed("Finish")->Active()) {
    ASSERT_LT(world.now, until) << "the level hangs";
    DoNext();
    if (HasFatalFailure()) return;
  }
  finger.Hold(1);
  Picture("finish");
}

void MakeoverLevel::DoNext() {
  Await([] { return true; }, 1, "the end of an ad");
  if (CoinBreak::Live().IsShown()) return CollectCoins();
  if (ChoiceBar::Instance->bar->Active()) return TakeChoice();
  for (const auto& [name, way] : std::vector<std::pair<const char*, vec2>>{
           {"swipe-left", {-1, 0}}, {"swipe-right", {1, 0}}, {"swipe-up", {0, 1}}, {"swipe-down", {0, -1}}}) {
    if (world.FindNamed(name)) return Swipe(way, name);
  }
  if (const auto things = ArmedOnes<PressSpot>(world); !things.empty()) {
    Picture("tap-" + things.front()->Name());
    finger.Tap(things.front()->Owner());
    return finger.Hold(0.3f);
  }
  if (const auto tools = ArmedOnes<HeldTool>(world); !tools.empty()) return Lead(*tools.front());
  finger.Hold(0.1f);
}

void MakeoverLevel::CollectCoins() {
  finger.Hold(0.6f);
  finger.Tap("CoinBreak/panel/card/collect");
  Await([&] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
  coinsPaid += CoinBreak::Live().coins;
}

void MakeoverLevel::TakeChoice() {
  finger.Hold(0.5f);
  Picture("choose");
  finger.Tap("Choices/bar/row/" + std::to_string(choice));
  finger.Hold(0.3f);
}

void MakeoverLevel::Swipe(vec2 way, const std::string& name) {
  finger.Hold(0.5f);
  Picture(name);
  finger.Press(vec2(0, 0.5f));
  finger.DragBy(way, 0.2f);
  finger.Release();
  finger.Hold(0.5f);
  Picture(name + "-done");
}

void MakeoverLevel::Lead(HeldTool& tool) {
  const std::string name = tool.Owner().Parent()->name;
  finger.Hold(0.3f);
  Picture(name);
  finger.Press(tool);
  finger.Aim(tool.tip ? tool.tip.Get() : &tool.Owner());
  int touched = 0;
  const std::vector<TouchSpot*> spots = ArmedOnes<TouchSpot>(world);
  for (const Ref<TouchSpot>& spot : std::vector<Ref<TouchSpot>>(spots.begin(), spots.end())) {
    if (!tool.IsArmed()) break;
    if (!spot || !spot->IsArmed()) continue;
    finger.DragTo(Flat(spot->Owner().WorldPosition()), 0.2f);
    if (++touched == int(spots.size()) / 2) Picture(name + "-half");
  }
  finger.Hold(0.1f);
  finger.Release();
  finger.Hold(0.6f);
  Picture(name + "-done");
}
