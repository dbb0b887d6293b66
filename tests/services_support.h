/*
 * Gives each test a World of its own in a temporary folder, which serves both as its assets and as
 * its saved data. Components are made switched off, filled in and then switched on, so that they
 * wake with their fields set. For ads, Start makes the manager, has a remote configuration
 * announced and runs the world until the networks are up. A test that needs these steps apart
 * calls MakeManager and Announce itself, and ends an ad with CloseAd.
 */
#pragma once
// A start scene and a menu of a few lines, with the game's real templates and simulated services.
#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/register.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "services/register.h"
#include "services/remote_config_manager.h"
#include "simulated/ad_network_a.h"
#include "simulated/ad_network_b.h"
#include "simulated/ad_screen.h"
#include "simulated/phone.h"
#include "support.h"

struct ServicesTest : testing::Test {
  LogCapture log;
  TestFolder folder;
  const std::filesystem::path assets = World().options.assets;  // the game's own
  // Members are initialized in the order of their declaration. MakeFolders reads log's neighbours
  // folder and assets, so both must stay above world.
  World world{MakeFolders()};

  WorldOptions MakeFolders() {
    RegisterEngine();
    RegisterServices();
    std::filesystem::copy(assets / "templates", folder.path / "templates",
                          std::filesystem::copy_options::recursive);
    folder.Write("scenes/list.xml",
                 R"(<scenes><scene name="Start"/><scene name="MainMenu"/></scenes>)");
    folder.Write("scenes/Start.xml", R"(<scene><object name="splash"/></scene>)");
    folder.Write("scenes/MainMenu.xml", R"(<scene><object name="menu"/></scene>)");
    return {.assets = folder.path, .data = folder.path};
  }

  // A component whose fields are set before it comes to life.
  template <class T>
  T& Make(const std::function<void(T&)>& set = {}) {
    Object& object = world.Create("made");
    object.SetActive(false);
    T& made = object.Add<T>();
    if (set) set(made);
    object.SetActive(true);
    return made;
  }

  // ---- the ads manager, once the networks have started
  Ref<AdsManager> ads;
  AdNetworkA& a = AdNetworkA::Live();
  AdNetworkB& b = AdNetworkB::Live();
  using Network = AdsManager::NetworkType;

  void MakeManager(Network network, const std::function<void(AdsManager&)>& set = {}) {
    ads = &Make<AdsManager>([&](AdsManager& manager) {
      manager.accountName = AdsManager::Account::GooglePlay;
      manager.splashSceneSwitch = AdsManager::SplashSceneSwitcher::Enable;
      manager.admobAdPlacement = AdsManager::AdmobAdPlacements::AllPlacements;
      manager.admobInterstitialID = manager.admobRewardedID = manager.admobAppOpenID = {"one"};
      manager.interstitialNetworkType = manager.rewardedNetworkType = network;
      // Runs last, so a test can override each of the defaults above.
      if (set) set(manager);
    });
  }
  void Announce(const ConfigurationValues& values = {}) {
    ConfigurationService& service = ConfigurationService::Live();
    service.served = values;
    service.Fetch(0, nullptr);
    world.Step();
    // Raises the loaded event by hand, so no RemoteConfigManager is needed. The step before lets
    // the fetch finish.
    service.Activate(
        [&] { RemoteConfigManager::FirebaseRemoteConfigLoadedEvent(&service.Default()); });
    world.Step();
  }
  void Start(Network network, const std::function<void(AdsManager&)>& set = {}) {
    MakeManager(network, set);
    Announce();
    world.Run(0.2);
  }

  AdScreen* Shown() const { return AdScreens::Live().shown.Get(); }
  void CloseAd() {
    // A failed ASSERT leaves only this function. The calling test goes on.
    ASSERT_TRUE(Shown());
    Shown()->Close();
    world.Step();
  }
};
