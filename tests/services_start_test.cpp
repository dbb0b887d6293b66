// The game's own start scene, played with a finger.
#include "finger.h"
#include "scenes/register.h"
#include "services_support.h"

namespace {

TEST(StartScene, ANewPlayerGoesFromConsentThroughTheFirstAdToTheMenu) {
  LogCapture log;
  RegisterScenes();
  World world;
  Finger finger(world);
  world.LoadScene("Start");
  world.Step();
  AdNetworkA& network = AdNetworkA::Live();  // here every ad is there
  // A chance of 1 lets every load succeed, so the first ad does not depend on luck.
  for (auto* format : {&network.appOpen, &network.interstitial}) format->load.chance = 1;

  WaitUntil([&] { return world.FindNamed("ConsentDialogue"); }, 5, "the consent dialog");
  Wait(1);
  finger.Press("slider/knob");
  finger.DragBy({3.2f, 0});
  finger.Release();
  // No decimal point in the label: the slider gives whole years wherever the knob is dropped.
  EXPECT_EQ(world.FindNamed("age")->Get<Text>()->text.find('.'), std::string::npos);
  finger.Tap("continue");
  WaitUntil([] { return bool(AdScreens::Live().shown); }, 5, "the first ad");
  // The ad is up before it can be closed, so the button is awaited on its own.
  WaitUntil([&] { return world.FindNamed("close")->Active(); }, 10, "its close button");
  finger.Tap("FullScreenAd/close");
  WaitUntil([&] { return world.sceneName == "MainMenu"; }, 1, "the menu");
  EXPECT_EQ(world.preferences->Get("consent"), 1);
  EXPECT_TRUE(log.errors.empty()) << testing::PrintToString(log.errors);
}

TEST(StartScene, WithoutAnyNetworkTheMenuStillWorks) {
  LogCapture log;
  RegisterScenes();
  World world;
  // Consent is stored before the scene loads, so the dialog does not hold up the way to the menu.
  world.preferences->Set("consent", 1);
  world.LoadScene("Start");
  world.Step();
  Phone::Live().reachability = Reachability::None;
  // A chance of 0 fails every fetch, and the loads below likewise, so the start has to get on
  // without any answer.
  ConfigurationService::Live().fetching.chance = 0;
  for (auto* format : {&AdNetworkA::Live().appOpen, &AdNetworkA::Live().interstitial}) {
    format->load.chance = 0;
  }
  WaitUntil([&] { return world.sceneName == "MainMenu"; }, 10, "the menu");
  Wait(4);  // its bar, and a look for the internet
  // The failed look for the internet must not leave the game paused.
  EXPECT_EQ(world.timeScale, 1);
  Finger(world).Tap("open-levels");
  EXPECT_TRUE(world.Find("/Menu/levels")->Active());
}

}  // namespace
