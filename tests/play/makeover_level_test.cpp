// The levels of the makeover scenes, from the menu to their end.
#include "play/makeover_level.h"

#include <sstream>

#include "engine/base/preferences.h"
#include "engine/sprite/sprite.h"
#include "play/makeover_looks.h"
#include "play/restless_finger.h"
#include "scenes/makeover/modules.h"
#include "services/ads_manager.h"
#include "treatment/mean_colour.h"
#include "treatment/ui_manager.h"

namespace {

// One level and what playing it must yield. Without looks, a null pointer, the changes of the
// guest are neither noted nor compared.
struct Played {
  const char* name;
  int place, treatments, coins;  // as many are reported, so much is paid
  const char* looks;
};

struct WholeLevel : MakeoverLevel, testing::WithParamInterface<Played> {
  // Builds the name of a reported event, for instance "Activity_Completed_L_4_Activity_0" for the
  // first treatment of level 4.
  std::string EventOf(const std::string& what, int activity) {
    return what + "_L_" + std::to_string(GetParam().place) + "_Activity_" +
           std::to_string(activity);
  }
};

// Words, whatever the lines.
std::vector<std::string> WordsOf(const std::string& text) {
  std::istringstream words(text);
  // The stream splits at any white space, so the expected text may be broken into lines as suits
  // the reader, while the order of the words still counts.
  return {std::istream_iterator<std::string>(words), {}};
}

TEST_P(WholeLevel, IsPlayed) {
  const auto [name, place, treatments, coins, looks] = GetParam();
  StartLevel(place);
  world.Step();
  EXPECT_EQ(Events().back(), "L_" + std::to_string(place) + "_Started");  // at once
  // Started before the first treatment, so that the guest's looks at the beginning are what the
  // first line is compared with.
  if (looks) NoteChanges();
  PlayOn();
  std::string all;
  for (const std::string& line : changes) all += line + "\n";
  if (looks) {
    EXPECT_EQ(WordsOf(all), WordsOf(looks));
  }
  EXPECT_EQ(coinsPaid, coins);
  std::vector<std::string> completed, expected;
  for (const std::string& event : Events()) {
    if (event.starts_with("Activity_Completed")) completed.push_back(event);
  }
  // Activities count from 0, so the 31 treatments of level 4 end with number 30. Comparing whole
  // lists catches a missing, doubled or misplaced report alike.
  for (int i = 0; i < treatments; ++i) expected.push_back(EventOf("Activity_Completed", i));
  EXPECT_EQ(completed, expected);
}
INSTANTIATE_TEST_SUITE_P(Makeover, WholeLevel,
                         testing::Values(Played{"Girl", 4, 31, 140, kGirl},
                                         Played{"Lady", 7, 29, 100, kLady},
                                         Played{"Tattooed", 11, 31, 120, kTattooed},
                                         Played{"Alone", 14, 19, 120, nullptr}),
                         [](const auto& info) { return info.param.name; });

// Plays a single treatment, since the end of a level is what matters here. The unlocked keys are
// checked while the finish panel still stands, the progress after Next has left the scene.
TEST_F(MakeoverLevel, TheEndUnlocksWhatFollows) {
  StartLevel(7);
  Only("EarRingsBlackLady");
  PlayOn();
  EXPECT_EQ(Kept("FemaleGirlMakeUp2"), 1);
  EXPECT_EQ(Kept("currentLevelUnlock"), 2);
  EXPECT_THAT(Events(), testing::Contains("L_7_Completed"));
  finger.Tap("Finish/card/next");
  Await([&] { return world.sceneName != "FemaleGirlMakeUp"; }, 5, "the way on");
  EXPECT_EQ(Kept("Levels"), 7);
  EXPECT_EQ(Kept("levelNumber7"), 1);
  EXPECT_EQ(Kept("PlayButton"), 8);
}

// This level ends through its closing panel, so PlayOn returns in the main menu and there is no
// finish panel to tap.
TEST_F(MakeoverLevel, TheTattooFinishesItsLevel) {
  StartLevel(11);
  Only("Tattoo");
  PlayOn();
  EXPECT_EQ(world.sceneName, "MainMenu");
  EXPECT_EQ(Kept("Levels"), 11);
  EXPECT_EQ(Kept("levelNumber11"), 1);
  EXPECT_EQ(Kept("PlayButton"), 11);
  EXPECT_EQ(Kept("FemaleGirlMakeUp3"), 1);
}

TEST_F(MakeoverLevel, ReplayAfterTheTattooBeginsTheLevelAnew) {
  StartLevel(11);
  Only("Tattoo");
  // Stops as soon as the closing panel is up. PlayOn would go one step further and tap its end
  // button, which leads to the menu and takes Replay away.
  const auto isPainted = [&] {
    const Object* closing = world.FindNamed("closing");
    return closing && closing->Active();
  };
  while (!isPainted()) DoNext();
  Pause(4);
  finger.Tap("closing/replay");
  Await([&] { return world.Find("/Level/guest/rings"); }, 15, "the level's first step");
  EXPECT_EQ(Kept("levelNumber11"), 1);  // it was over
}

TEST_F(MakeoverLevel, TheManAloneUnlocksNothingOfTheScene) {
  StartLevel(14);
  Only("HairChangeBlackMale");
  PlayOn();
  // Both keys must still be 0 after this level, unlike after level 7, where the end of the level
  // sets its keys.
  EXPECT_EQ(Kept("BlackGuy1"), 0);
  EXPECT_EQ(Kept("currentLevelUnlock"), 0);
  finger.Tap("Finish/card/home");
  Await([&] { return world.sceneName == "MainMenu"; }, 5, "the menu");
  EXPECT_EQ(Kept("PlayButton"), 14);  // the next one
}

TEST_F(MakeoverLevel, HairIsWashedAnewUntilItIsClean) {
  StartLevel(14);
  Only("HairWash");
  Take("tool");
  const Ref<Object> wash = world.Find("/Level/guest/hair-wash");
  // Gathered once and used across the restart, so the test relies on the same spots being reset
  // and not replaced by new ones.
  const std::vector<TouchSpot*> spots = wash->Find("areas")->GetAllBelow<TouchSpot>();
  // Touches the spots from the first index up to, but without, the second, then lets go. The tool
  // has to be taken before each call, for the release at the end drops it.
  const auto rinse = [&](size_t from, size_t to) {
    for (size_t i = from; i < to; ++i) finger.DragTo(spots[i]->Owner(), 0.1f);
    finger.Release();
  };
  // Three touched spots are enough for the offer to start again, and tapping it must make the
  // first of them untouched.
  rinse(0, 3);
  EXPECT_TRUE(spots[0]->WasTouched());
  finger.Tap("restart/anew");
  Take("tool");
  EXPECT_FALSE(spots[0]->WasTouched());
  // All but two spots count as clean, so the hair can be finished without the last ones and the
  // offer has to be gone.
  rinse(0, spots.size() - 2);
  EXPECT_FALSE(wash->Find("restart")->Active()) << "clean hair is not washed again";
}

// Pairs a level with the module in it whose tube comes in a case.
struct InCase : MakeoverLevel, testing::WithParamInterface<std::pair<int, const char*>> {};
TEST_P(InCase, TheTubeStaysWhereItLay) {
  const auto [place, module] = GetParam();
  StartLevel(place);
  Only(module);
  Await([&] { return world.FindNamed("lid"); }, 5, "the case");
  // The lid's parent is the whole case, and the tube is looked for below it. Both are kept from
  // here on, as the case is about to leave.
  const Ref<Object> opened = world.FindNamed("lid")->Parent();
  const Ref<HeldTool> tube = opened->GetBelow<HeldTool>();
  ASSERT_TRUE(tube);
  finger.Hold(1.2f);
  // Measured while the tube still lies in the open case and before it is armed; the pause lets the
  // opening finish first.
  const vec2 lay = Flat(tube->Owner().WorldPosition());
  TakePicture("opens");
  Await([&] { return tube->IsArmed(); }, 3, "the tube");
  TakePicture("leaves");
  finger.Hold(0.5f);
  // Half a second after the tube can be taken, it may have moved by less than 0.01 while the case
  // has left the view. A tube still carried along by its case would fail here.
  EXPECT_LT(glm::distance(Flat(tube->Owner().WorldPosition()), lay), 0.01f);
  EXPECT_FALSE(Camera::Main()->View().Overlaps(BoundsOf(*opened)));
}
INSTANTIATE_TEST_SUITE_P(Makeover, InCase,
                         testing::Values(std::pair(11, "TattooRemovingWithCreamModule"),
                                         std::pair(14, "Cream")),
                         [](const auto& info) { return std::string(info.param.second); });

TEST_F(MakeoverLevel, ContourThatIsSkippedIsNotSeen) {
  StartLevel(4);
  Only("ContourApply");
  // Makes DoNext tap the skip button whenever it is there, before it would touch any tool.
  skips = true;
  PlayOn();
  EXPECT_FALSE(world.Find("/Level/guest/contour")->ActiveSelf());
}

struct Tube : MakeoverLevel, testing::WithParamInterface<const char*> {};
TEST_P(Tube, IsOpenedWhereverItIsTapped) {
  StartLevel(4);
  Only(GetParam());
  // A cap that does not exist yet counts as not closed, so the wait below lasts until the cap is
  // there and armed.
  const auto isClosed = [&] {
    const Object* cap = world.FindNamed("cap");
    return cap && cap->Get<PressSpot>()->IsArmed();
  };
  Await(isClosed, 5, "the tube");
  const Box tube = BoundsOf(*world.FindNamed("cap")->Parent());
  // The mix works on each axis by itself: 80 percent of the width and 20 percent of the height. In
  // a box from 0 to 2 across and 0 to 1 up, that is 1.6 and 0.2.
  finger.Tap(vec2(mix(tube.low, tube.high, vec2(0.8f, 0.2f))));  // the end farthest from its cap
  EXPECT_FALSE(isClosed());
}
INSTANTIATE_TEST_SUITE_P(Makeover, Tube, testing::Values("EyeLash", "LipStick"),
                         [](const auto& info) { return std::string(info.param); });

// ---- foundation

struct Shade {
  const char *scene, *guest, *module, *drop;
};
// Gets by without starting a level: the guest and the one treatment are made by hand in a loaded
// scene, so nothing has to be played to reach the drop.
struct Foundation : MakeoverLevel, testing::WithParamInterface<Shade> {};
TEST_P(Foundation, ADropKeepsItsColour) {
  const auto [scene, guest, module, drop] = GetParam();
  world.LoadScene(scene);
  world.Step();
  Object* face = world.Instantiate(guest, world.Find("/Level"));
  const Ref<Object> treatment = world.FindAny<GameManagerGirlAsmr>()->Make(module, face);
  const auto colourOf = [](Object* thing) {
    const Colour colour = MeanColour(*thing->GetBelow<Sprite>()->picture);
    // Transparency is left out, for only the tint of the two pictures is compared.
    return vec3(colour.r, colour.g, colour.b);
  };
  const vec3 dab = colourOf(face->Find("foundation-up"));
  // The drop and the dab on the face are separate pictures, so their mean colours may differ a
  // little, but not by 0.15 or more.
  EXPECT_LT(glm::distance(colourOf(treatment->Find(drop)), dab), 0.15f);
}
INSTANTIATE_TEST_SUITE_P(
    Makeover, Foundation,
    testing::Values(Shade{"FemaleGirlMakeUp", "makeover/girl", "FoundationModule", "drop"},
                    Shade{"FemaleGirlMakeUp", "makeover/lady", "FoundationModuleBlackLady", "drop"},
                    Shade{"BlackGuy", "makeover/man", "Foundation", "pour/drop"}),
    [](const auto& info) { return std::string(info.param.module); });

// ---- offers

struct LipsOffer : MakeoverLevel {
  // Asks the guest who is there now, so it can be used again after the guest has been replaced.
  bool HasDamagedLips() { return world.Find("/Level/guest/lips-damaged")->ActiveSelf(); }
};

TEST_F(LipsOffer, NewLipsStayUntilTheGameIsClosed) {
  StartLevel(7);
  Only("LipsChangingBlackLady");  // it comes twice
  PlayOn();
  EXPECT_FALSE(HasDamagedLips());
  // The new guest knows nothing of what was done to the old one. The lips can stay new only if the
  // choice is kept outside the guest, and the holds let each change take effect.
  world.Find("/Level/guest")->Destroy();
  finger.Hold(0.1f);
  world.Instantiate("makeover/lady", world.Find("/Level"));  // as when the level begins anew
  finger.Hold(0.1f);
  EXPECT_FALSE(HasDamagedLips());
}

// The nose, too, in both scenes.
TEST_F(MakeoverLevel, ANewNoseStaysUntilTheGameIsClosed) {
  StartLevel(14);
  Only("NoseChangeBlackMale");
  PlayOn();
  EXPECT_FALSE(world.Find("/Level/guest/nose")->ActiveSelf());
  // Picks the entry of the scene's plans that is to be played, and has to be set before the scene
  // loads.
  world.preferences->Set("ActivityLevel", 2);
  world.LoadScene("FemaleGirlMakeUp");
  Await([&] { return world.sceneName == "FemaleGirlMakeUp"; }, 5, "the other scene");
  finger.Hold(0.1f);
  // The nose was changed on the man in his own scene, so this holds only if the choice outlasts a
  // change of scene.
  EXPECT_FALSE(world.Find("/Level/guest/nose")->ActiveSelf());
}

TEST_F(LipsOffer, WhoSkipsIsAskedOnceMore) {
  StartLevel(7);
  Only("LipsChangingBlackLady, LipStickBlackLady");
  skips = true;
  // With no network for rewarded videos, the tap on the plate has to bring the notice and leave
  // the lips as they are.
  AdsManager::Instance->rewardedNetworkType = AdsManager::NetworkType::None;
  Await([&] { return world.FindNamed("plate") != nullptr; }, 5, "the offer");
  finger.Hold(1.5f);
  finger.Tap("plate");
  // The notice must still be up after 2.8 seconds and be gone 0.3 seconds later, so it stays for
  // about three. Changing how long it shows means changing both holds.
  finger.Hold(2.8f);
  TakePicture("no-video");
  EXPECT_TRUE(world.Find("/NoReward/notice")->Active());
  finger.Hold(0.3f);
  EXPECT_FALSE(world.Find("/NoReward/notice")->Active());
  EXPECT_TRUE(HasDamagedLips());
  // The offer is declined from here on, as skips is set, and the lipstick then has to appear in
  // its variant for damaged lips.
  PlayOn();
  EXPECT_TRUE(world.Find("/Level/guest/lips-damaged-2")->ActiveSelf());  // painted on damaged ones
}

// ---- a finger that does not care

struct RestlessMakeover : RestlessFinger, testing::WithParamInterface<int> {};
// Random play has no fixed length, so it runs until one of two ends is seen, within a limit of
// 2400. The closing panel has to be asked for too, because the tattooed guest's level ends there
// and not at the finish panel.
TEST_P(RestlessMakeover, ComesToTheEnd) {
  StartLevel(GetParam());
  PlayUntil(
      [&] {
        const Object* closing = world.FindNamed("closing");
        return world.FindNamed("Finish")->Active() || (closing && closing->Active());
      },
      2400);
}
INSTANTIATE_TEST_SUITE_P(At, RestlessMakeover, testing::Values(4, 7, 11, 14),
                         testing::PrintToStringParamName());

// MODULES=Blush,EyeBrow in the environment plays these alone.
TEST_F(MakeoverLevel, Chosen) {
  // Without the variable the test is skipped before any level starts. LEVEL chooses the level, 4
  // if it is not set, and has to name one whose scene contains the modules: Cream, for instance,
  // needs 14.
  const char* modules = std::getenv("MODULES");
  if (!modules) GTEST_SKIP();
  StartLevel(std::getenv("LEVEL") ? std::stoi(std::getenv("LEVEL")) : 4);
  Only(modules);
  PlayOn();
}

}  // namespace
