// A level that is a list of activities.
#include <gmock/gmock.h>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "scenes/makeover/activity_controller.h"
#include "scenes/register.h"
#include "services/analytics_manager.h"
#include "shell/coin_break.h"
#include "simulated/analytics_service.h"
#include "support.h"
#include "treatment/activity_level.h"

namespace {

using testing::ElementsAre;

// A step that does nothing until the test sets done, so that a test decides when each activity
// moves on.
struct Chore : Step {
  bool done = false;
  Routine Script() override {
    const Until over{[this] { return done; }};
    co_await over;
  }
};

// Reports as the foot scene does: the end comes between a start and an end that belong to nothing.
struct FootLevel : ActivityLevel {
  static void Describe(auto& d) { ActivityLevel::Describe(d); }
  void LevelIsOver() override {
    ReportStart();
    ActivityLevel::LevelIsOver();
    ReportEnd();
  }
};

// Tells at once that it has started.
struct EarlyLevel : ActivityControllerGirlAsmr {
  // With reportsAtOnce the level's start is sent before any activity has begun; beginsAfter holds
  // the first activity back for two seconds.
  EarlyLevel() {
    reportsAtOnce = true;
    beginsAfter = 2;
  }
  static void Describe(auto& d) { ActivityControllerGirlAsmr::Describe(d); }
};

struct LevelTest : testing::Test {
  // The order matters: world reads its assets from the folder, so the folder is made before it and
  // deleted after it, and the log outlives both.
  LogCapture log;
  TestFolder folder;
  World world{{.assets = folder.path}};

  // Writes a small set of assets and loads it. The runner's type name becomes the tag on the
  // object "Level", so one scene serves all three kinds of level. Types are registered first,
  // since the files refer to them by name.
  void Open(const std::string& runner, const std::string& levels) {
    RegisterScenes();
    Register<Chore, FootLevel, EarlyLevel>();
    folder.Write("scenes/list.xml", R"(<scenes><scene name="Hand"/></scenes>)");
    folder.Write("templates/lips.xml", R"(<object name="lips"><Chore/></object>)");
    for (const std::string guest : {"girl", "lady"})
      folder.Write("templates/" + guest + ".xml", "<object name='" + guest + "'/>");
    folder.Write("scenes/Hand.xml", R"(<scene>
      <object name="Level"><)" + runner +
                                        ">" + levels + "</" + runner + R"(></object>
      <object name="lamp" on="false"/> <object name="back" on="false"/> <object name="palm" on="false"/>
      <object name="worms"><Chore/><Chore/></object> <object name="ring"><Chore/></object>
      <object name="Finish" on="false"/>
      <object name="coins">
        <AdCountdown/>
        <CoinBreak panel="panel" rewardText="panel" collectText="panel" collectButton="panel" coinRewardPanel="flight"/>
        <object name="panel" on="false"><Text/><Image/><Button/></object> <object name="flight" on="false"/>
      </object>
      <object name="Black"><Canvas/><BlackScreen picture="picture"/><object name="picture" on="false"><Image/></object></object>
    </scene>)");
    // Counted from 0, so 1 picks the second <levels> of each test; the empty first one is there to
    // be passed over. 16 is the number that turns up in the events as L_16.
    world.preferences->Set("ActivityLevel", 1);
    world.preferences->Set("LevelIndex", 16);
    world.Create("analytics").Add<AnalyticsManager>().analyticsEnvironment =
        AnalyticsManager::AnalyticsEnvironment::Release;
    world.Run(1);
    world.LoadScene("Hand");
    world.Run(1.1);
  }
  // Runs after the test's body while the log still exists, so an error logged at any moment of the
  // test fails it.
  ~LevelTest() override { EXPECT_THAT(log.errors, testing::IsEmpty()); }

  bool IsOn(const char* name) { return world.FindNamed(name) && world.FindNamed(name)->Active(); }
  // Ends the step that is running. One must be live and it must be a Chore, as the cast does not
  // check. The short run lets the script notice and the level go on.
  void Do() {
    static_cast<Chore&>(*Step::Live()).done = true;
    world.Run(0.1);
  }
  std::vector<std::string> Events() {
    // Takes the list and leaves an empty one, so each call tells only what was sent since the
    // last.
    std::vector<std::string> events = std::exchange(AnalyticsService::Live().sent, {});
    std::erase(events, AnalyticsService::kLoginEvent);
    return events;
  }
};

TEST_F(LevelTest, PlaysItsActivitiesAndOpensTheFinishPanel) {
  Open("ActivityLevel", R"(<levels/>
    <levels items="/lamp">
      <activities object="/worms" side="/back"/>
      <activities object="/ring" side="/palm" paysCoins="true"/>
      <activities module="lips" guest="girl" isReported="false"/>
      <activities module="lips" guest="lady"/>
    </levels>)");
  // The lamp comes from the items of the level, the back from the side of its first activity.
  EXPECT_TRUE(IsOn("lamp") && IsOn("back"));
  EXPECT_THAT(Events(), ElementsAre("L_16_Started", "Activity_Started_L_16_Activity_0"));
  Do();
  EXPECT_THAT(Events(), ElementsAre()) << "an activity ends with the last of its steps";
  Do();
  EXPECT_THAT(Events(), ElementsAre("Activity_Completed_L_16_Activity_0"));
  world.Run(0.8);
  EXPECT_TRUE(IsOn("back") && IsOn("picture")) << "the hand turns when all is black";
  world.Run(0.8);
  EXPECT_TRUE(IsOn("palm") && !IsOn("back") && !IsOn("picture"));
  Do();
  EXPECT_THAT(Events(), ElementsAre("Activity_Started_L_16_Activity_1",
                                    "Activity_Completed_L_16_Activity_1"));
  // Far longer than a change of activity takes, yet the next guest does not come before Collect.
  world.Run(3);
  EXPECT_FALSE(IsOn("girl")) << "the coins wait to be collected";
  CoinBreak::Live().Collect();
  world.Run(1.6);
  EXPECT_TRUE(IsOn("girl"));
  // Both guests use a module named "lips", so a name could not tell the old one from the new. The
  // Ref turns false once its object is gone.
  const Ref<Object> firstLips = world.FindNamed("lips");
  Do();
  EXPECT_TRUE(firstLips) << "its tools still leave";
  world.Run(1.6);
  EXPECT_FALSE(firstLips);
  EXPECT_TRUE(IsOn("lady") && !IsOn("girl"));
  Do();
  world.Run(0.5);
  // The girl's activity is not reported and takes no number either: the fourth in the list is
  // Activity_2.
  EXPECT_THAT(Events(), ElementsAre("Activity_Started_L_16_Activity_2",
                                    "Activity_Completed_L_16_Activity_2", "L_16_Completed"));
  EXPECT_FALSE(IsOn("Finish"));
  world.Run(2);
  EXPECT_TRUE(IsOn("Finish"));
}

TEST_F(LevelTest, ASceneMayReportItsEndInItsOwnWay) {
  Open("FootLevel", R"(<levels/>
    <levels><activities object="/worms"/><activities object="/ring"/></levels>)");
  // Three steps in all, two of the worms and one of the ring, with a pause after each for the next
  // activity to begin.
  for (int i = 0; i < 3; ++i) {
    Do();
    world.Run(0.6);
  }
  const auto activity = [](const std::string& what, int number) {
    return "Activity_" + what + "_L_16_Activity_" + std::to_string(number);
  };
  // The list has only activities 0 and 1. The extra pair that LevelIsOver reports gets the next
  // number, 2, and encloses the end of the level.
  EXPECT_THAT(Events(),
              ElementsAre("L_16_Started", activity("Started", 0), activity("Completed", 0),
                          activity("Started", 1), activity("Completed", 1), activity("Started", 2),
                          "L_16_Completed", activity("Completed", 2)));
}

TEST_F(LevelTest, AMakeoverStartsAtOnceAndCountsWhatIsPaid) {
  Open("EarlyLevel", R"(<levels/>
    <levels><activities object="/ring" paysCoins="true"/><activities object="/worms"/></levels>)");
  EXPECT_THAT(Events(), ElementsAre("L_16_Started"));
  // Open has let 1.1 seconds pass since the scene was loaded; with this one the two seconds of
  // waiting are over.
  world.Run(1);
  Do();
  EXPECT_THAT(Events(), ElementsAre("Activity_Started_L_16_Activity_0",
                                    "Activity_Completed_L_16_Activity_0"));
  EXPECT_TRUE(CoinBreak::Live().IsShown());
  // The activity is reported as completed, but the counter goes from 0 to 1 only when its coins
  // are collected.
  EXPECT_EQ(LevelRunner::Live()->ActivityCounter(), 0);
  CoinBreak::Live().Collect();
  EXPECT_EQ(LevelRunner::Live()->ActivityCounter(), 1);
}

}  // namespace
