// The treatments of the foot scene, each by itself, and its levels from the menu to their finish.
#include "play/foot_play.h"
#include "play/restless_finger.h"

namespace {

struct FootAlone : FootPlay, testing::WithParamInterface<std::string> {};
std::vector<std::string> AllTreatments() {
  std::vector<std::string> names;
  // GoogleTest asks for the parameters when it is initialised, after the static objects, so the
  // treatments registered by other files are in the map by then.
  for (const auto& [name, treat] : FootTreatment::All()) names.push_back(name);
  return names;
}
INSTANTIATE_TEST_SUITE_P(Foot, FootAlone, testing::ValuesIn(AllTreatments()),
                         [](const auto& treatment) {
                           std::string name = treatment.param;
                           // GoogleTest takes no hyphens in test names: "black-heads" becomes
                           // "blackheads".
                           std::erase(name, '-');
                           return name;
                         });

TEST_P(FootAlone, IsTreated) {
  if (!screen) GTEST_SKIP() << "the levels treat it, too; this is for pictures of it";
  Begin(GetParam());
  Treat(GetParam());
  finger.Hold(1);
  Picture("treated");
}

// One activity more is told of than there are.
std::vector<std::string> Told(int place, int activities) {
  // Told(8, 1) gives L_8_Started, started and completed for activity 0, started for activity 1,
  // L_8_Completed, and last the completed event of activity 1. The level's own end thus stands
  // between the two events of the extra activity.
  const std::string level = "_L_" + std::to_string(place) + "_Activity_";
  std::vector<std::string> events{"L_" + std::to_string(place) + "_Started"};
  for (int i = 0; i < activities; ++i) {
    events.push_back("Activity_Started" + level + std::to_string(i));
    events.push_back("Activity_Completed" + level + std::to_string(i));
  }
  events.push_back("Activity_Started" + level + std::to_string(activities));
  events.push_back("L_" + std::to_string(place) + "_Completed");
  events.push_back("Activity_Completed" + level + std::to_string(activities));
  return events;
}

// What a level should come to: how many activities it tells of as treated, how often it pays
// coins, and which activities are played the shorter way.
struct Course {
  int place, activities, coinBreaks;
  std::vector<std::string> skipped;
};
void PrintTo(const Course& course, std::ostream* out) { *out << "place " << course.place; }
struct WholeFootLevel : FootPlay, testing::WithParamInterface<Course> {
  std::vector<std::string> EventsOfActivities() const {
    std::vector<std::string> events = Events();
    // Drops ads, menu selections and events that begin with "R_", so that the rest can be compared
    // exactly with Told.
    std::erase_if(events, [](const std::string& event) {
      return event.find("Interstitial") != event.npos || event.starts_with("R_") ||
             event.find("Selection") != event.npos;
    });
    return events;
  }
};
INSTANTIATE_TEST_SUITE_P(At, WholeFootLevel,
                         testing::Values(Course{8, 9, 10, {}}, Course{15, 10, 7, {}},
                                         Course{15, 10, 5, {"pimples", "black-heads", "nails"}}),
                         [](const auto& level) {
                           // Place 15 is played twice, and test names must differ: "15" and
                           // "15WithSkips".
                           return std::to_string(level.param.place) +
                                  (level.param.skipped.empty() ? "" : "WithSkips");
                         });

TEST_P(WholeFootLevel, IsTreated) {
  const Course& level = GetParam();
  PlayLevel(level.place, [&](const std::string& activity) {
    // A name listed as skipped must have a second treatment registered, or at() throws.
    const bool skips = std::ranges::count(level.skipped, activity);
    (skips ? FootTreatment::Skips() : FootTreatment::All()).at(activity)(*this);
  });
  EXPECT_TRUE(Level().levels.at(Kept("ActivityLevel")).activities.front().side->Active())
      << "the finish panel compares two sides of the foot";
  EXPECT_EQ(EventsOfActivities(), Told(level.place, level.activities));
  // Holds for a purse that was empty at the start: ten breaks at place 8 must leave ten times the
  // pay of one.
  EXPECT_EQ(Kept("Coins"), level.coinBreaks * CoinBreak::Live().coins);
}

struct RestlessFoot : RestlessFinger, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, RestlessFoot, testing::Values(8, 15),
                         testing::PrintToStringParamName());

TEST_P(RestlessFoot, ComesToTheEnd) {
  StartLevel(GetParam());
  PlayToTheEnd(1200);
}

}  // namespace
