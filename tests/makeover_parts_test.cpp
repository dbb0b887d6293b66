// Pieces of the makeover scenes that no level of the menu shows.
#include "engine/base/preferences.h"
#include "scenes/makeover/pulling.h"
#include "scenes/makeover/unlocking.h"
#include "treatment_stage.h"

namespace {

// Plays four parts of the makeover scenes: unlocking items with a payment of coins, scrolling the
// level list, a tutorial panel that is shown once, and tweezers that carry lashes to a tray. Each
// test builds the objects a part needs by hand, lets time run or leads the finger, and then reads
// the kept preferences or the state of the objects.
struct Parts : Stage {
  int Kept(const std::string& key) { return world.preferences->Get(key); }
};

// Opens Unlock to the test and empties the start, so nothing of the level's own start runs beside
// the calls made here.
struct Ending : UnlockingLevel {
  void OnStart() override {}
  using UnlockingLevel::Unlock;
};

TEST_F(Parts, LevelsUnlockItemsInTheirOrder) {
  Ending& level = world.Create("level").Add<Ending>();
  level.itemsList = {&world.Create("chair"), &world.Create("lamp")};
  // Three unlocks for two items: the last one still pays its 25 to 34 coins, but the count of
  // unlocked items stays at 2.
  for (int i = 0; i < 3; ++i) {
    const int before = Kept("totalCoinsPref");
    level.Unlock();
    EXPECT_GE(Kept("totalCoinsPref"), before + 25);
    EXPECT_LE(Kept("totalCoinsPref"), before + 34);
  }
  EXPECT_EQ(Kept("chair"), 1);
  EXPECT_EQ(Kept("lamp"), 1);
  EXPECT_EQ(Kept("CurrentItemUnlocked"), 2);  // there are no more
  EXPECT_EQ(Kept("currentLevelUnlock"), 1);
  EXPECT_EQ(Kept("Coins"), 0);  // the game's purse is another one
}

TEST_F(Parts, TheListScrollsToTheNewestLevel) {
  world.preferences->Set("currentLevelUnlock", 3);
  Object& list = world.Create("list");
  ScrollReactAnimation& scroll = list.Add<ScrollReactAnimation>();
  Button& button = world.Create("button").Add<Button>();
  scroll.content = &world.Create("content");
  scroll.selectionButtons = {&button};
  // After 0.3 seconds the list is still on its way and the button locked; by 0.6 it has arrived
  // and the button is free.
  world.Run(0.3);
  EXPECT_FALSE(button.interactable);
  world.Run(0.3);
  EXPECT_TRUE(button.interactable);
  EXPECT_FLOAT_EQ(scroll.content->Position().y, 1500);
}

TEST_F(Parts, ThePanelIsShownOnceToItsEnd) {
  Object& place = world.Create("decor");
  // Off while it is put together, so that its callbacks find the panel already set.
  place.SetActive(false);
  TutorialHospitalDecor& decor = place.Add<TutorialHospitalDecor>();
  decor.tutorialPanel = &world.Create("panel");
  place.SetActive(true);
  world.Run(1);
  place.SetActive(false);  // left too early: it comes again
  EXPECT_EQ(Kept("DecorTutorial"), 0);
  place.SetActive(true);
  EXPECT_TRUE(decor.tutorialPanel->ActiveSelf());
  world.Run(3.1);
  EXPECT_FALSE(decor.tutorialPanel->ActiveSelf());
  EXPECT_EQ(Kept("DecorTutorial"), 1);
  // Once the key is kept, switching the place off and on no longer brings the panel back.
  place.SetActive(false);
  place.SetActive(true);
  EXPECT_FALSE(decor.tutorialPanel->ActiveSelf());
}

// Two lashes that lie under the tweezers' way: the second waits for its turn.
TEST_F(Parts, TweezersCarryLashesInTheirOrder) {
  Object& dish = world.Create("tray");
  dish.SetPosition(vec2(3, -4));
  dish.Add<BoxCollider>().size = {2, 1};
  dish.Add<TouchSpot>();
  Tray& tray = dish.Add<Tray>();
  tray.restX = 3;
  TweezerMovementsForLashRemoval& step = world.Create("step").Add<TweezerMovementsForLashRemoval>();
  step.tweezer = tool;
  step.tray = &tray;
  for (const float x : {1.0f, -1.0f}) {
    // Numbered by the places so far: lash-1 lies at x = 1 and lash-2 at x = -1. Place, hair and
    // slot of a lash share one index.
    const std::string name = "lash-" + std::to_string(step.places.size() + 1);
    step.places.push_back(&AddSpot(name, {x, 2}));
    step.items.push_back(&world.Create(name + "-hair"));
    tray.slots.push_back(&world.Create("slot", &dish));
  }
  Object& stubble = world.Create("short");
  stubble.Add<Sprite>();
  step.shortLash = {&stubble};
  step.Begin();
  world.Run(1);
  EXPECT_TRUE(step.places[0]->IsArmed());
  EXPECT_FALSE(step.places[1]->IsArmed());
  for (int i = 0; i < 2; ++i) {
    Lead("lash-" + std::to_string(i + 1));
    // The tool has to stay on the lash for a while before the tray's spot is armed.
    finger.Hold(1.2f);
    EXPECT_TRUE(dish.Get<TouchSpot>()->IsArmed());
    Lead("tray");
    finger.Hold(0.7f);
    // The hair now hangs under a slot of the tray, so it has left the tool.
    EXPECT_EQ(step.items[i]->Parent()->name, "slot");
    finger.Hold(1);
  }
  // With both lashes laid down the step ends by itself and switches the short lash off.
  world.Run(2);
  EXPECT_FALSE(step.Runs());
  EXPECT_FALSE(step.shortLash.front()->ActiveSelf());
}

}  // namespace
