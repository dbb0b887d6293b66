// When the foot scene pays coins between two treatments, and how its buttons leave it.
#include "play/foot_play.h"
#include "simulated/ad_network_a.h"

namespace {

using testing::ElementsAre;

struct FootRunner : FootPlay {
  // A level of so many treatments at that place of the menu.
  void Begin(int place, int activities) {
    StartLevel(8);
    world.preferences->Set("LevelIndex", place);
    std::vector<::Activity>& list = Level().levels.front().activities;
    list.resize(size_t(activities), list.front());
  }
  // Each ends as soon as it has begun, and an ad is ready; returns after how many coins came.
  std::vector<int> BreaksUntilTheFinish(bool awaitsAds = true) {
    std::vector<int> breaks;
    const auto isFinished = [&] {
      Step* step = Step::Live();
      if (step && (!awaitsAds || AdCountdown::AdIsReady())) step->End();
      if (CoinBreak::Live().IsShown()) {
        breaks.push_back(Level().activityCounter);
        Collect();
      }
      return world.FindNamed("Finish")->Active();
    };
    Await(isFinished, 60, "the finish panel");
    return breaks;
  }
};

struct Pacing {
  int place;
  std::vector<int> breaks;
};
void PrintTo(const Pacing& pacing, std::ostream* out) { *out << "place " << pacing.place; }
struct FootCoins : FootRunner, testing::WithParamInterface<Pacing> {};
INSTANTIATE_TEST_SUITE_P(At, FootCoins,
                         testing::Values(Pacing{10, {2, 3, 5, 6}}, Pacing{18, {}}, Pacing{19, {6}}),
                         [](const auto& pacing) { return std::to_string(pacing.param.place); });

TEST_P(FootCoins, ComeAfterEveryThirdTreatment) {
  Begin(GetParam().place, 6);
  EXPECT_EQ(BreaksUntilTheFinish(), GetParam().breaks);
}

TEST_F(FootRunner, PaysNoCoinsBetweenTreatmentsWithoutAnAd) {
  Begin(8, 6);
  AdNetworkA::Live().interstitial.load.chance = 0;  // one has been loaded already
  EXPECT_THAT(BreaksUntilTheFinish(false), ElementsAre(3));
  log.errors.clear();  // that none could be loaded
}

TEST_F(FootRunner, ShowsThePictureBeforeUpsideDownAtOnePlace) {
  Begin(10, 1);
  BreaksUntilTheFinish();
  EXPECT_EQ(world.Find("/Finish/card/pictures/before")->Scale().y, -1);
  EXPECT_EQ(world.Find("/Finish/card/pictures/after")->Scale().y, 1);
}

TEST_F(FootRunner, IsLeftWithoutAWordBeforeItsEnd) {
  Begin(8, 1);
  Await([] { return Step::Live(); }, 5, "the first treatment");
  finger.Tap("Buttons/home");
  Await([&] { return world.sceneName == "MainMenu"; }, 5, "the menu");
  EXPECT_EQ(Events().back(), "Activity_Started_L_8_Activity_0");
}

}  // namespace
