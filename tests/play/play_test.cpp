#include "play/play_test.h"

#include <malloc.h>

#include <algorithm>
#include <cstdlib>
#include <fstream>

#include "scenes/register.h"
#include "shell/loading_canvas.h"
#include "simulated/ad_network_a.h"
#include "simulated/ad_network_b.h"
#include "simulated/ad_screen.h"
#include "treatment/errand.h"
#include "treatment/indication_manager.h"
#include "treatment/step.h"

namespace {
// A level alone needs less than 200; earlier tests leave something.
constexpr long kMostMegabytes = 220;
constexpr int kHintPictures = 6;
constexpr double kHintEvery = 0.45;  // seconds

void ResetPeak() {
  malloc_trim(0);  // what earlier tests have left is not the level's
  std::ofstream("/proc/self/clear_refs") << 5;
}

#ifndef __SANITIZE_ADDRESS__  // it takes memory of its own
// The most that was in memory since the last reset.
long PeakMegabytes() {
  std::ifstream status("/proc/self/status");
  for (std::string word; status >> word;) {
    if (long kilobytes = 0; word == "VmHWM:" && status >> kilobytes) return kilobytes / 1024;
  }
  return 0;
}
#endif

const char* PictureFolder() { return std::getenv("PICTURES"); }

WorldOptions Real() {
  RegisterScenes();
  return {};
}
}  // namespace

PlayTest::PlayTest()
    : screen(PictureFolder() ? std::make_unique<Screen>() : nullptr), world(Real()) {
  world.random.seed(1);
}

PlayTest::~PlayTest() {
#ifndef __SANITIZE_ADDRESS__
  if (screen) {
    EXPECT_LE(PeakMegabytes(), kMostMegabytes);
  }
#endif
}

void PlayTest::Draw() {
  screen->drawing.DrawFrame(world, 540, 960);
  screen->drawing.ReadWindow(
      1, 1);  // as if it were shown: else the driver piles up what it is to draw
  world.PostLater(drawnEvery, Action([this] { Draw(); }));
}

// The whole way of each hint: what the player sees who has to find out what to do.
void PlayTest::WatchHints() {
  world.PostLater(0, Action([this] { WatchHints(); }));
  const Errand* errand = Errand::Live();
  if (!errand || !IndicationManager::Instance || !IndicationManager::Instance->Shows()) return;
  if (AdScreens::Live().shown) return;  // over it
  if (std::exchange(hintSeen, errand->number) != errand->number) ++hints, hintPictures = 0;
  if (hintPictures >= kHintPictures || world.realNow < nextHintPicture) return;
  nextHintPicture = world.realNow + kHintEvery;
  const std::string step = Step::Live() ? Step::Live()->Name() : "";
  TakePicture("hint-" + std::to_string(100 + hints) + "-" + step + "-" +
              std::to_string(++hintPictures));
}

void PlayTest::StartLevel(int place) {
  ResetPeak();
  if (!screen) screen = std::make_unique<Screen>();
  Draw();
  if (PictureFolder()) WatchHints();
  world.preferences->Set("consent", 1);
  world.preferences->Set("Levels", place - 1);
  world.LoadScene("Start");
  world.Step();
  // An ad whenever one is asked for: what is reported then never depends on chance.
  AdNetworkA::Live().interstitial.load.chance = AdNetworkA::Live().appOpen.load.chance = 1;
  AdNetworkB::Live().rewarded.load.chance = 1;
  AdNetworkA::Live().bannerLoad.chance = 1;
  Await(
      [&] {
        return world.sceneName == "MainMenu" && LoadingCanvas::instance &&
               !LoadingCanvas::instance->Owner().Active();
      },
      40, "the menu");
  finger.Tap("open-levels");
  finger.Hold(0.6f);
  TakePicture("list");
  eventsBefore = AnalyticsService::Live().sent.size();
  finger.Tap("levels/panel/list/level-" + std::to_string(place));
  Await([&] { return world.sceneName != "MainMenu"; }, 10, "the level");
}

void PlayTest::Await(const std::function<bool()>& condition, double seconds,
                     const std::string& what, std::source_location line) {
  WaitUntil(
      [&] {
        if (AdScreen* ad = AdScreens::Live().shown.Get()) ad->WatchToTheEnd(), ad->Close();
        return condition() && world.realNow >= world.pressesFrom;
      },
      seconds, what, line);
}

HeldTool* PlayTest::Armed(const std::string& name) {
  for (HeldTool* tool : world.FindEvery<HeldTool>()) {
    if (tool->IsArmed() && (tool->KindName() == name || tool->Name() == name)) return tool;
  }
  return nullptr;
}

void PlayTest::AwaitTool(const std::string& tool, std::source_location line) {
  Await([&] { return Armed(tool) != nullptr; }, 12, tool + " to be free", line);
}

void PlayTest::Take(const std::string& name, std::source_location line) {
  AwaitTool(name, line);
  vec3 place{0};  // nobody aims at what glides home
  const auto rests = [&] {
    const HeldTool* tool = Armed(name);
    const vec3 before = place;
    if (tool) place = tool->Owner().WorldPosition();
    return tool && place == before;
  };
  Await(rests, 3, name + " to rest", line);
  const HeldTool& tool = *Armed(name);
  finger.Press(tool, line);
  if (tool.tip) finger.Aim(tool.tip, line);
}

void PlayTest::Lead(const std::string& name, Target where, std::source_location line) {
  Take(name, line);
  finger.DragTo(where, 0.4f, line);
  finger.Hold(0.1f);
  finger.Release();
}

void PlayTest::TakePicture(const std::string& name) {
  if (!PictureFolder()) return;
  screen->drawing.DrawFrame(world, 540, 960);
  std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
  std::replace(test.begin(), test.end(), '/', '-');  // of a test with values
  SavePng(screen->drawing.ReadWindow(540, 960),
          std::filesystem::path(PictureFolder()) / (test + "-" + name + ".png"));
}

std::vector<std::string> PlayTest::Events() const {
  const std::vector<std::string>& sent = AnalyticsService::Live().sent;
  return {sent.begin() + std::min(eventsBefore, sent.size()), sent.end()};
}
