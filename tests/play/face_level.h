/*
 * Drives the face scene with a simulated finger and checks what the game saves and reports on the
 * way. Play starts a level, waits for the running step of each activity, hands its kind to a
 * callback, and waits for that step to end before it goes on. The callback usually comes from the
 * map behind FaceTreatments, which TreatedBy objects fill before the tests run. Treatments act
 * through Lead, Wash and Glue, which tell success by whether the tool is still armed.
 */
#pragma once
// Plays levels of the face scene, activity by activity. How a kind is treated is told by the file
// that tests it:
//
//   const TreatedBy redHair{Face_Activities::FaceHairRedDotActivity, [](FaceLevel& play) {
//     play.Lead("FaceTweezerDrag", "red-hair/place/hair");
//     play.Lead("FaceTweezerDrag", "Tools/tray");
//   }};
#include "engine/sprite/masks.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "play/play_test.h"
#include "scenes/face/game_manager.h"
#include "scenes/face/scene_managers.h"
#include "scenes/face/wash_run.h"
#include "shell/coin_break.h"

struct FaceLevel : PlayTest {
  // Set it before Play, which copies it over the list of every level right after the start.
  std::vector<Face_Activities> only;  // played instead of what the level's table says

  const std::vector<Face_Activities>& Kinds() const {
    return LevelManager::Instance->Level().toolsList;
  }
  Step* Running() const { return Step::Live(); }

  // With the camera at rest.
  void AwaitTool(const std::string& tool,
                 std::source_location line = std::source_location::current()) override {
    float size = 0;
    double restsSince = 0;
    // The tool must be armed and the camera's size unchanged for more than 0.1 s. If the size last
    // changed at 4.0, the tool counts as free after 4.1. Size starts at 0, so the first look at a
    // real camera counts as a change.
    const auto isFree = [&] {
      const float before = std::exchange(size, Camera::Main()->size);
      if (size != before) restsSince = world.now;
      return Armed(tool) && world.now > restsSince + 0.1;
    };
    Await(isFree, 12, tool + " to be free", line);
  }

  bool isRewardSeen = false;  // such a level is not reported as completed
  int pictures = 0;
  void Picture(const std::string& what) {
    const std::string number = std::to_string(++pictures);
    TakePicture((number.size() < 2 ? "0" : "") + number + "-" + what);
  }

  // With pictures before and after.
  void Lead(const std::string& kind, const std::string& target) {
    AwaitTool(kind);
    const HeldTool* tool = Armed(kind);
    // For tools that have such an arm: it is turned exactly when the grasp holds something.
    if (const Object* arm = tool->Owner().Find("arms/upper")) {
      EXPECT_EQ(arm->Turn().z != 0, tool->grasp->ChildCount() > 0) << "shut about what they hold";
    }
    Picture(kind);
    PlayTest::Lead(kind, target);
    // A tool that is still armed after the drag has not met its target.
    EXPECT_FALSE(Armed(kind)) << kind << " did not reach " << target;
    finger.Hold(1);
    Picture(kind + "-works");
  }

  void WashAll() {
    WashRun* wash = dynamic_cast<WashRun*>(Running());
    ASSERT_TRUE(wash);
    for (const FaceWashStep& step : wash->steps) {
      Wash(step);
      // A step brings coins at one level; at the others the next step follows directly.
      if (step.coinsAtLevel != Kept("LevelIndex")) continue;
      AwaitCoins();
      AwaitAd();
    }
  }
  void AwaitAd() {  // that follows a countdown
    const double isOver = world.now + 3;
    Await([&] { return world.now > isOver; }, 5, "the ad");
  }
  void Wash(const WashStep& step) {
    const Ref<HeldTool> tool = step.tool;
    Await([&] { return tool->IsArmed(); }, 5, "the wash's tool");
    finger.Hold(0.3f);
    Picture(tool->KindName());
    finger.Press(tool->Owner());
    finger.Aim(tool->tip);
    int touched = 0;
    for (TouchSpot* area : step.areas->GetAllBelow<TouchSpot>()) {
      // The tool may be done before the last area is reached, and dragging on would then move
      // nothing.
      if (!tool->IsArmed()) break;
      finger.DragTo(Flat(area->Owner().WorldPosition()), 0.3f);
      if (++touched == 5) Picture(tool->KindName() + "-half");
    }
    finger.Hold(0.1f);
    finger.Release();
    EXPECT_FALSE(tool->IsArmed()) << tool->KindName() << " has touched everything and is not done";
    finger.Hold(0.2f);
    Picture(tool->KindName() + "-done");
  }

  void GlueAndWipe(const std::string& spots, int count) {
    Glue(spots, count);
    // At level 12 the glue stays on.
    if (Kept("LevelIndex") != 12) WipeGlue(spots, count);
  }
  void Glue(const std::string& spots, int count) {
    for (int i = 1; i <= count; ++i) Lead("FaceBlackHeadRepairGlueDrag", spots + std::to_string(i));
  }
  void WipeGlue(const std::string& spots, int count) {
    // Taken once: the finger stays down over all the spots, about 2.2 s at each, until the release
    // below.
    Take("FaceBlackHeadTissueDrag");
    for (int i = 1; i <= count; ++i) {
      finger.DragTo(spots + std::to_string(i));
      finger.Hold(1);
      if (i == 1) Picture("wipe");
      finger.Hold(1.2f);
    }
    finger.Release();
    Picture("wiped");
  }

  void AwaitCoins() {
    Await([] { return CoinBreak::Live().IsShown(); }, 5, "coins");
    CollectCoins();
  }
  void CollectCoins() {
    // Play calls this after every activity, also when there were no coins or the treatment has
    // collected them itself.
    if (!CoinBreak::Live().IsShown()) return;
    finger.Hold(0.6f);
    const int coins = Kept("Coins");
    finger.Tap("CoinBreak/panel/card/collect");
    Await([&] { return !CoinBreak::Live().IsShown(); }, 8, "the coins to be paid");
    EXPECT_EQ(Kept("Coins"), coins + CoinBreak::Live().coins);
  }

  // Plays on until the finish panel, and goes on to the next level.
  void Play(int place, const std::function<void(Face_Activities)>& treat) {
    StartLevel(place);
    if (!only.empty()) {
      for (LevelData& level : LevelManager::Instance->levels) level.toolsList = only;
    }
    world.Step();
    world.Step();
    const std::string level = std::to_string(place);
    std::vector<std::string> expected{"Level_" + level + "_Selection_Pressed",
                                      "L_" + level + "_Started"};
    // A copy, taken after `only` has been put in place, so the loop keeps to one list whatever
    // happens to the level's own.
    const std::vector<Face_Activities> kinds = Kinds();
    for (size_t i = 0; i < kinds.size(); ++i) {
      SCOPED_TRACE(NameOf(kinds[i]));
      Await([&] { return Running(); }, 1, "the activity");
      // Held so that the waits below ask about this very step, even when the next one is already
      // running.
      const Ref<Step> activity = Running();
      treat(kinds[i]);
      // A fatal assertion leaves just the function it stands in, so the treatment's failure has to
      // be looked for here.
      if (HasFatalFailure()) return;
      // Coins can be on show while the step still runs, so either sign ends this wait; the second
      // wait, after collecting, asks for the real end.
      Await([&] { return !activity->Runs() || CoinBreak::Live().IsShown(); }, 8,
            "the end of " + NameOf(kinds[i]));
      if (i + 1 == kinds.size() && CoinBreak::Live().IsShown()) {
        EXPECT_EQ(Kept("levelNumber" + level), 1) << "who leaves at the last coins has played it";
      }
      CollectCoins();
      Await([&] { return !activity->Runs(); }, 3, "the end after the coins");
      expected.push_back("Activity_Started_L_" + level + "_Activity_" + std::to_string(i));
      expected.push_back("Activity_Completed_L_" + level + "_Activity_" + std::to_string(i));
    }
    if (!isRewardSeen) expected.push_back("L_" + level + "_Completed");
    Await([&] { return world.FindNamed("Finish")->Active(); }, 5, "the finish panel");
    finger.Hold(0.8f);
    Picture("finish");
    std::vector<std::string> events = Events();
    // Ads come at moments that the list of expected events does not foresee, and the comparison
    // below is exact in content and order.
    std::erase_if(events,
                  [](const std::string& event) { return event.starts_with("Interstitial"); });
    EXPECT_THAT(events, testing::ElementsAreArray(expected));
    finger.Tap("Finish/card/next");
    Await([&] { return world.sceneName == "MainMenu"; }, 8, "the way to the next level");
    EXPECT_EQ(Kept("levelNumber" + level), 1);
    EXPECT_EQ(Kept("LevelIndex"), place + 1);
  }
};

inline std::map<Face_Activities, std::function<void(FaceLevel&)>>& FaceTreatments() {
  // Made at the first call, so TreatedBy objects in several files may register in whatever order
  // their files are initialised.
  static std::map<Face_Activities, std::function<void(FaceLevel&)>> treatments;
  return treatments;
}
struct TreatedBy {
  TreatedBy(Face_Activities kind, std::function<void(FaceLevel&)> treat) {
    // A second treatment for the same kind replaces the first.
    FaceTreatments()[kind] = std::move(treat);
  }
};
