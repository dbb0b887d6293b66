// Analytics events and the remote configuration that starts after analytics.
#include "services/analytics_manager.h"
#include "services_support.h"

namespace {

using Lines = std::vector<std::string>;

struct Analytics : ServicesTest {
  AnalyticsService& service = AnalyticsService::Live();
  // Runs the world for 0.2 seconds so that the manager gets ready, then drops the log lines of its
  // start, so that a test finds only the lines it caused itself. service.sent is left as it is.
  void Start(AnalyticsManager::AnalyticsEnvironment environment =
                 AnalyticsManager::AnalyticsEnvironment::Release) {
    Make<AnalyticsManager>(
        [&](AnalyticsManager& manager) { manager.analyticsEnvironment = environment; });
    world.Run(0.2);
    log.lines.clear();
  }
};

TEST_F(Analytics, NamesAreCleanedAndLongOnesNotSent) {
  Start();
  const std::string forty(40, 'x');
  // An empty sent means that nothing may go out. The limit is inclusive: 40 characters pass, 41 do
  // not.
  const struct {
    std::string given, sent;
    int replaced;
  } cases[] = {
      {"L 3 Started", "L_3_Started", 2},
      {"a-b:c d", "a_b_c_d", 3},
      {"Activity Completed L 12 Activity 3", "Activity_Completed_L_12_Activity_3", 5},
      {forty, forty, 0},
      {forty + "x", "", 0},
  };
  for (const auto& [given, sent, replaced] : cases) {
    service.sent.clear();
    log.lines.clear();
    AnalyticsManager::TriggerFirebaseEvent(given);
    EXPECT_EQ(service.sent, sent.empty() ? Lines{} : Lines{sent});
    // Each replaced character writes a line of its own, so the two spaces of "L 3 Started" give
    // two lines.
    const int lines = std::count_if(
        log.lines.begin(), log.lines.end(),
        [](const std::string& line) { return line.starts_with("Special character found "); });
    EXPECT_EQ(lines, replaced) << given;
  }
  EXPECT_TRUE(
      log.HasError("Error: Event Name exceed 40 characters, Firebase event will not trigger..."));
}

TEST_F(Analytics, SentEventsCanBeReadInTheLogFile) {
  AnalyticsManager::TriggerFirebaseEvent("lost");  // not ready yet
  Start();
  AnalyticsManager::TriggerFirebaseEvent("L 1 Started");
  AnalyticsManager::TriggerFirebaseEvent("Paid", {{"coins", "5"}});
  // The event before Start is dropped, not kept for later, and login comes from the start itself.
  // Parameters follow the name as key=value.
  EXPECT_EQ(folder.Read("analytics.log"), "login\nL_1_Started\nPaid coins=5\n");
}

TEST_F(Analytics, DevelopmentOnlyLogs) {
  Start(AnalyticsManager::AnalyticsEnvironment::Development);
  AnalyticsManager::TriggerFirebaseEvent("L 1 Started");
  // Not even the login of the start goes out here, while the log still names the event in its
  // changed form.
  EXPECT_EQ(service.sent, Lines{});
  EXPECT_TRUE(log.Has("Firebase Event Triggered : L_1_Started"));
}

struct RemoteConfig : Analytics {
  ConfigurationService& far = ConfigurationService::Live();
  std::vector<std::string> announced;  // the value of "banner", or "none"
  // The type may be declared further down, because default member initializers are compiled as if
  // the class were complete.
  Ref<Component> listener = &Make<ATTConsentLike>();

  struct ATTConsentLike : Component {};
  RemoteConfig() {
    // Only the pointer is captured, which is enough because both callers pass string literals. An
    // empty config becomes "none", so a failed fetch reads "loaded none".
    const auto hear = [this](const char* what) {
      return [this, what](const Ref<RemoteConfiguration>& config) {
        announced.push_back(what + (config ? config->Text("banner") : "none"));
      };
    };
    RemoteConfigManager::FirebaseRemoteConfigLoadedEvent.Add(listener.Get(), hear("loaded "));
    RemoteConfigManager::FirebaseRemoteConfigUpdatedEvent.Add(listener.Get(), hear("updated "));
    // Set before the manager exists, so that its first fetch finds it. Fetching waits for
    // analytics, so a test can still change the service before it calls Start.
    far.served = {{"banner", "2"}};
    Make<RemoteConfigManager>();
  }
};

TEST_F(RemoteConfig, IsAnnouncedOnceFetchedAndAgainWhenItChanges) {
  Start();
  EXPECT_EQ(announced, Lines{"loaded 2"});
  EXPECT_EQ(world.preferences->Get("FirebaseRemoteConfig"), 1);
  far.Publish({{"banner", "1"}});
  world.Run(0.1);
  EXPECT_EQ(announced, (Lines{"loaded 2", "updated 1"}));
}

TEST_F(RemoteConfig, AFailedFetchAnnouncesNoneAndIsRepeatedInRealTime) {
  // The first two fetches fail, the first of them within Start. The repeats come about a minute
  // apart: none after 59 seconds, the second after 61, and the third, which succeeds, 61 seconds
  // later.
  far.fetching.next = {Reply::Fail, Reply::Fail};
  world.timeScale = 1;
  Start();
  EXPECT_EQ(announced, Lines{"loaded none"});
  // With game time stopped, only a wait in real time can still end.
  world.timeScale = 0;
  world.Run(59);
  EXPECT_EQ(announced.size(), 1u);
  world.Run(2);
  EXPECT_EQ(announced.size(), 2u);
  world.Run(61);
  EXPECT_EQ(announced.back(), "loaded 2");
}

TEST_F(RemoteConfig, WithoutAnalyticsItNeverStarts) {
  service.dependencies.next = {Reply::Fail};
  Start();
  // Longer than the minute after which a failed fetch is repeated, so a late start would show too.
  world.Run(100);
  EXPECT_EQ(far.fetching.calls, 0);
  EXPECT_TRUE(log.HasError("Could not resolve all Firebase dependencies: "));
}

TEST(RemoteConfigOnDisk, WhatWasActivatedOnceIsReadInALaterRun) {
  TestFolder folder;
  {
    World world({.data = folder.path});
    ConfigurationService& far = ConfigurationService::Live();
    // The byte 0xFF cannot occur in UTF-8, so one value is no text. The others must be read back
    // all the same.
    far.served = {{"number", "12"}, {"word", "x12"}, {"switch", "true"}, {"no text", "\xff"}};
    far.Fetch(0, nullptr);
    world.Step();
    // Activate takes up what Fetch has brought, hence the step between them.
    far.Activate(nullptr);
    world.Step();
  }
  {
    World world({.data = folder.path});
    const RemoteConfiguration& config = ConfigurationService::Live().Default();
    EXPECT_EQ(config.Integer("number"), 12);
    EXPECT_EQ(config.Integer("word"), std::nullopt);
    EXPECT_TRUE(config.Boolean("switch"));
    EXPECT_FALSE(config.Boolean("missing"));
  }
  const auto file = folder.path / "remote-configuration.json";
  // The order matters: the directory can only take the file's name once the harm before it has
  // removed the file.
  const std::function<void()> harms[] = {[&] { folder.Write(file.filename(), "{ damaged"); },
                                         [&] { std::filesystem::remove(file); },
                                         [&] { std::filesystem::create_directory(file); }};
  for (const auto& harm : harms) {
    harm();
    World world({.data = folder.path});
    EXPECT_TRUE(ConfigurationService::Live().Default().Keys().empty());
  }
}

}  // namespace
