// The small parts of the shell: event names, internet and remote switches, sounds, pictures, paint.
#include <gmock/gmock.h>

#include "engine/view/drawing.h"
#include "engine/view/window.h"
#include "finger.h"
#include "services/analytics_manager.h"
#include "shell/audio_manager.h"
#include "shell/bg.h"
#include "shell/firebase_event_controller.h"
#include "shell/input_gates.h"
#include "shell/internet_checks.h"
#include "shell/panel.h"
#include "shell/remote_switches.h"
#include "shell/screen_shot_manager_new.h"
#include "shell/testing_color.h"
#include "shell_support.h"
#include "simulated/analytics_service.h"

namespace {

using testing::ElementsAre;

struct ShellPartsTest : ShellTest {};

TEST_F(ShellPartsTest, EventsAreNamedByLevelAndActivity) {
  Make<AnalyticsManager>([](AnalyticsManager& m) {
    m.analyticsEnvironment = AnalyticsManager::AnalyticsEnvironment::Release;
  });
  world.Run(0.5);
  // A reference to the service's own list, so it shows later events too. Clearing it drops
  // whatever the half second of start-up sent, and the list below then has to match exactly.
  std::vector<std::string>& sent = AnalyticsService::Live().sent;
  sent.clear();
  using Events = FirebaseEventController;
  Events::LevelStarted(7);
  // No InternetConnectivityManager exists in this test, and the event must still go out.
  Events::ActivityStarted(7, 3);  // without the component that looks for internet
  Events::ActivityCompleted(7, 3);
  Events::LevelCompleted(7);
  Events::HomePressed(7, 3);
  Events::NextPressed(8);
  Events::ReplayPressed(7);
  Events::PlayPressed();
  Events::LevelSelectionPressed(7);
  Events::ShowRewardedAd(7, 3);
  Events::RewardedAdShown(7, 3);
  // ElementsAre checks order and count as well as text, so an event that is lost, doubled or sent
  // late fails here.
  EXPECT_THAT(sent,
              ElementsAre("L_7_Started", "Activity_Started_L_7_Activity_3",
                          "Activity_Completed_L_7_Activity_3", "L_7_Completed",
                          "Home_Pressed_L_7_Activity_3", "Next_Pressed_L_8", "Replay_Pressed_L_7",
                          "Play_Button_Pressed", "Level_7_Selection_Pressed", "R_Showing_L_7_A_3",
                          "R_Shown_L_7_A_3"));
  sent.clear();
  // The shown event carries the number of interstitials shown before it since the scene was
  // opened: the first AdShown gives 0, the second 1. ShowAd carries no number and doesn't move the
  // count.
  Open("Foot_Asmr");  // a new level counts anew
  Events::ShowAd(5, 2);
  Events::AdShown(5, 2);
  Events::AdShown(5, 2);
  EXPECT_THAT(sent, ElementsAre("Interstitial_Showing_L_5_Activity_2",
                                "Interstitial_Shown_0_L_5_Activity_2",
                                "Interstitial_Shown_1_L_5_Activity_2"));
  // Two were shown by now, so a count of 0 can only come from loading the scene again.
  Open("Foot_Asmr");
  EXPECT_EQ(UiManager_MainMenu::InterstitialCount(), 0);
}

TEST_F(ShellPartsTest, TheNoInternetPanelComesWithAnActivityAndGoesWithTheNetwork) {
  Object& panel = world.Create("no internet");
  panel.SetActive(false);
  panel.Add<InternetConnectivityDialog>();
  InternetConnectivityManager& manager = Make<InternetConnectivityManager>(
      [&](InternetConnectivityManager& m) { m.internetConnectivityGameObject = &panel; });
  world.Step();
  // The network is gone, but the remote switch hasn't been announced yet, so starting an activity
  // must leave the panel hidden.
  Phone::Live().reachability = Reachability::None;
  FirebaseEventController::ActivityStarted(1, 0);
  EXPECT_FALSE(panel.Active());  // not demanded
  // The switch arrives as text. It doesn't open the panel by itself here; the next ActivityStarted
  // does.
  Announce({{"InternetConnectivityNew", "true"}});
  EXPECT_TRUE(log.Has("My Log: Object have value True"));
  FirebaseEventController::ActivityStarted(1, 0);
  EXPECT_TRUE(panel.Active());
  // A step without network must not close the panel; the step after the network's return must.
  world.Step();
  EXPECT_TRUE(panel.Active());
  Phone::Live().reachability = Reachability::MobileData;
  world.Step();
  EXPECT_FALSE(panel.Active());
  // A load event with no arguments must not reset the state that the announcement set to true.
  RemoteConfigManager::FirebaseRemoteConfigLoadedEvent(nullptr);
  EXPECT_TRUE(manager.internetConnectivityState);
}

TEST_F(ShellPartsTest, ARemoteSwitchChoosesTheLevelManager) {
  Object &older = world.Create("old"), &newer = world.Create("new");
  // Hides both objects before each check, so what is active afterwards was switched on by that
  // check and isn't left from the one before.
  const auto apply = [&] {
    older.SetActive(false);
    newer.SetActive(false);
    Make<NewLevelsRemoteConfigCheck>([&](NewLevelsRemoteConfigCheck& check) {
      check.oldLevelManager = &older;
      check.newLevelManager = &newer;
    });
  };
  // Nothing has been announced yet, so this is the default: the new level manager.
  apply();
  EXPECT_TRUE(newer.Active() && !older.Active());
  MakeManager(Network::Admob);
  // The value has to be announced and taken in by a step before apply runs again, because the
  // check's choice is looked at straight after it is made.
  Announce({{"newAdsState", "false"}});
  Make<RemoteConfig>();
  world.Step();
  apply();
  EXPECT_TRUE(older.Active() && !newer.Active());
}

TEST_F(ShellPartsTest, TheLastPanelDecidesOverAGate) {
  CheckLoadingScreen &first = Make<CheckLoadingScreen>(), &second = Make<CheckLoadingScreen>();
  // One closed gate of those asked for is enough: only the loading panel is up, yet the pair
  // counts as closed. The next line asks for two gates with no panel and gets false.
  EXPECT_TRUE(InputGates::Closed(kLoadingPanel | kSettingPanel));
  EXPECT_FALSE(InputGates::Closed(kSettingPanel | kUIPanel));
  // The second loading screen is still active, but a gate keeps no count of its panels: the last
  // change wins, so hiding one opens it.
  first.Owner().SetActive(false);
  EXPECT_FALSE(InputGates::Closed(kLoadingPanel));
  second.Owner().Destroy();
  UIScreen& screen = Make<UIScreen>();
  EXPECT_TRUE(UIScreen::IsUIPanelActive());
  screen.Owner().Destroy();
  world.Step();
  EXPECT_FALSE(UIScreen::IsUIPanelActive());
}

TEST_F(ShellPartsTest, ANoticeGoesASecondAfterEachShowing) {
  Object& notice = Make<disableNoRewardPanel>().Owner();
  for (int showing = 0; showing < 3; ++showing) {
    // Hiding and showing must start the second afresh. A timer left from the first showing would
    // end 0.3 s into the second one, and the check at 0.7 s would find the notice gone.
    notice.SetActive(false);
    notice.SetActive(true);
    world.Run(0.7);
    EXPECT_TRUE(notice.Active());
  }
  // 0.7 + 0.4 = 1.1 s since the last showing, just past the second.
  world.Run(0.4);
  EXPECT_FALSE(notice.Active());
}

TEST_F(ShellPartsTest, ALevelHasItsOwnBackground) {
  Picture scene, first, second;
  const auto shown = [&](int level) {
    kept.Set("LevelIndex", level);
    // A fresh image for each call, starting with the scene's picture, so a background from an
    // earlier call can't pass for the result of this one.
    Image& image = world.Create("image").Add<Image>();
    image.picture = &scene;
    Make<Bg>([&](Bg& bg) {
      bg.bg = &image;
      bg.bgSprites = {&first, &second};
    });
    return image.picture;
  };
  // Levels count from 1 and the list from 0, so level 2 takes bgSprites[1]. Levels 0 and 3 have no
  // entry among the two and leave the scene's picture alone.
  EXPECT_EQ(shown(2), &second);
  EXPECT_EQ(shown(0), &scene);
  EXPECT_EQ(shown(3), &scene);
}

TEST_F(ShellPartsTest, SoundsOfATableArePlayedByName) {
  AudioManager& table = Make<AudioManager>([](AudioManager& m) {
    m.sounds = {{.name = "tune", .clip = "a", .loop = true, .playOnAwake = true},
                {.name = "pop", .clip = "b"}};
  });
  // Sounds are asked for by name, but the list of played sounds holds clips: "tune" starts by
  // itself as "a", "pop" is heard as "b". The unknown name and the muted call add nothing.
  table.Play("pop");
  table.Play("plop");
  EXPECT_TRUE(log.HasError("Sound plop not found"));
  table.isSoundMute = true;
  table.Play("pop");
  EXPECT_THAT(world.sounds->played, ElementsAre("a", "b"));
  // A second table removes its own object and leaves the first in charge, which also outlives the
  // change of scene below.
  EXPECT_FALSE(Make<AudioManager>().Owner().Alive());
  Open("MainMenu");
  EXPECT_EQ(AudioManager::instance, &table);
}

// ---- pictures of before and after

TEST_F(ShellPartsTest, TransparencyComesFromTheDifferenceOfTwoPictures) {
  // Alpha is 255 minus what a channel gains from black to white. Half red gains 127 in green (0 to
  // 127), so alpha is 128; the empty pixel gains 255, so alpha is 0; full red gains nothing and
  // stays at 255. The colour is the one seen on black.
  const Pixels onBlack{3, 1, {255, 0, 0, 255, /**/ 0, 0, 0, 255, /**/ 128, 0, 0, 255}};
  const Pixels onWhite{3, 1, {255, 0, 0, 255, /**/ 255, 255, 255, 255, /**/ 255, 127, 127, 255}};
  // Red, nothing, half of red; colours are kept multiplied by their alpha.
  EXPECT_THAT(CaptureScreenshotHandASMR::Compare(onBlack, onWhite).rgba,
              ElementsAre(255, 0, 0, 255, 0, 0, 0, 0, 128, 0, 0, 128));
}

TEST_F(ShellPartsTest, WithoutADisplayTheFinishPanelKeepsItsPictures) {
  Picture scene;
  Image& image = world.Create("image").Add<Image>();
  image.picture = &scene;
  Camera& camera = world.Create("camera").Add<Camera>();
  camera.background = {0, 0, 1, 1};
  for (const bool simple : {false, true}) {
    ScreenShotManagerNew& shots = Make<ScreenShotManagerNew>([&](ScreenShotManagerNew& m) {
      m.UseSimple = simple;
      m.cam = &camera;
      // Both fields share one image, so a picture put into either would show up in the check
      // below.
      m.finishPanelImageBefore = m.finishPanelImageAfter = &image;
    });
    shots.TakeScreeShotBefore();
    shots.TakeScreenShotAfter();
    shots.UpdateFinishPanel();
    EXPECT_EQ(image.picture, &scene);
    EXPECT_EQ(camera.background, (Colour{0, 0, 1, 1}));
  }
}

TEST_F(ShellPartsTest, BothWaysOfTakingAPictureShowThePersonAloneAndLeaveTheCameraAsItWas) {
  // Declared outside the try block so that it lives to the end of the test. The drawing and the
  // texture come later and are therefore destroyed before it.
  std::unique_ptr<Window> window;
  try {
    window = std::make_unique<Window>("tests", glm::ivec2(90, 160), Window::Place::OffScreen);
  } catch (const std::exception& fault) {
    // A machine that can't open a window skips the test instead of failing it.
    GTEST_SKIP() << fault.what();
  }
  Drawing2D drawing;
  Texture white({1, 1, {255, 255, 255, 255}});
  Picture picture = *white.WholePicture("white");
  picture.size = {400, 400};
  Sprite& person = world.Create("person").Add<Sprite>();
  person.picture = &picture;
  person.colour = {1, 0, 0, 1};
  Camera& camera = world.Create("camera").Add<Camera>();
  camera.background = {0, 0, 1, 1};
  using Capture = CaptureScreenshotHandASMR;
  // Both pictures are taken before the loop body first runs, so the second starts from the camera
  // as the first left it.
  for (const auto& shot : {Capture::SimpleCaptureTransparentScreenshot(camera, 90, 160),
                           Capture::CaptureTransparentScreenshot(camera, 90, 160)}) {
    // Stops here on a missing picture, since the next line dereferences it.
    ASSERT_TRUE(shot);
    const std::vector<uint8_t>& rgba = shot->Read().rgba;
    const auto pixel = [&](int x, int y) {
      // Four bytes a pixel in rows of 90: pixel (45, 80) starts at byte 4 * (80 * 90 + 45) =
      // 28980.
      const auto at = rgba.begin() + 4 * (y * 90 + x);
      return std::vector<int>(at, at + 4);
    };
    EXPECT_THAT(pixel(45, 80), ElementsAre(255, 0, 0, 255));
    // The corner lies beyond the person. Were the camera's blue background kept, it would be 0, 0,
    // 255, 255.
    EXPECT_THAT(pixel(2, 2), ElementsAre(0, 0, 0, 0));
    EXPECT_EQ(camera.background, (Colour{0, 0, 1, 1}));
  }
}

// ---- paint

TEST_F(ShellPartsTest, ABrushPaintsWhereItIsDraggedAndComesBack) {
  world.Create("camera").Add<Camera>().main = true;
  Texture white({200, 200, std::vector<uint8_t>(200 * 200 * 4, 255)});
  Picture picture = *white.WholePicture("white");
  picture.size = {200, 200};  // 2 x 2 in the world
  Object& brush = world.Create("brush");
  // Left of the picture, which reaches only one unit from its middle, so the brush has to be
  // dragged to touch it.
  brush.SetWorldPosition(vec3(-2.6f, -0.3f, 0));
  brush.Add<BoxCollider>();
  TestingColor& painter = Make<TestingColor>([&](TestingColor& p) {
    p.Owner().Add<Sprite>().picture = &picture;
    p.Owner().Add<BoxCollider>();
    p.burshDrag = &brush;
    p.dummyTexture = &picture;
  });
  world.Step();
  EXPECT_EQ(painter.TotalPixel(), 200 * 200);
  Finger finger(world);
  finger.Press(vec2(-2, 2));  // not on the brush
  // The finger crosses the picture without the brush, and that must not paint.
  finger.DragTo(vec2(0, 0));
  finger.Release();
  EXPECT_FALSE(painter.IsDone());
  finger.Press(vec2(-2.6f, -0.3f));
  // Ending at the picture's middle is enough to be done.
  finger.DragTo(vec2(0, 0));
  EXPECT_NEAR(brush.WorldPosition().x, 0, 0.01f);
  EXPECT_TRUE(painter.IsDone());
  // The finger goes to 9.5, but the brush stops at a height of 9.
  finger.DragTo(vec2(3, 9.5f));
  EXPECT_FLOAT_EQ(brush.WorldPosition().y, 9);
  finger.Release();
  // The brush is looked for at its starting place only after a step following the release.
  world.Step();
  EXPECT_EQ(brush.WorldPosition(), vec3(-2.6f, -0.3f, 0));
}

}  // namespace
