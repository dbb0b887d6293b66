#pragma once
// The game as it is, played from its first start on. Ads come as they would and are closed at once;
// faults in the log fail the test.
//
//   struct HandLevel : PlayTest {};
//   TEST_F(HandLevel, ...) {
//     StartLevel(13);                             // of the menu's list, with the finger
//     Take("soap");                               // once it is free
//     finger.Rub("hand/dirt");
//     finger.Release();
//     TakePicture("washed");
//     Lead("tweezers", "hand/splinter");
//     Lead("tweezers", "tray");
//     Await([&] { return world.FindNamed("Finish")->Active(); }, 8, "the finish panel");
//   }
//
// Pictures are taken when the environment variable PICTURES names a folder for them.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <memory>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/view/drawing.h"
#include "engine/view/window.h"
#include "engine/world/world.h"
#include "finger.h"
#include "simulated/analytics_service.h"
#include "treatment/held_tool.h"

struct PlayTest : testing::Test {
  PlayTest();
  ~PlayTest() override;

  // From the game's start through the menu into the level at that place of its list; those before
  // it count as finished. From then on all is drawn, again and again, and the program may never
  // take more memory than a small phone has.
  void StartLevel(int place);
  // Steps until it holds, closing ads; ends the test when it does not in that time.
  void Await(const std::function<bool()>& condition, double seconds, const std::string& what,
             std::source_location line = std::source_location::current());

  // ---- held tools, by their kind or their object's name
  HeldTool* Armed(const std::string& tool);  // null while the player may not take it
  virtual void AwaitTool(const std::string& tool,
                         std::source_location line = std::source_location::current());
  // Awaits and presses it; from now on the finger leads its tip.
  void Take(const std::string& tool, std::source_location line = std::source_location::current());
  // Takes it, brings its tip there and lifts.
  void Lead(const std::string& tool, Target where,
            std::source_location line = std::source_location::current());

  void TakePicture(const std::string& name);
  int Kept(const std::string& key) { return world.preferences->Get(key); }
  // Analytics events since the level was asked for, without "login".
  std::vector<std::string> Events() const;

  struct Screen {
    Window window{"tests", {540, 960}, Window::Place::OffScreen};
    Drawing2D drawing;
  };
  std::unique_ptr<Screen> screen;  // in a level, or when pictures are wanted
#ifdef __SANITIZE_ADDRESS__
  float drawnEvery = 10;  // seconds; drawing is slow then
#else
  float drawnEvery = 1;
#endif
  LogCapture log;
  struct WithoutErrors {
    const LogCapture& log;
    ~WithoutErrors() { EXPECT_THAT(log.errors, testing::IsEmpty()); }
  } withoutErrors{log};  // looks when the world has ended, too
  World world;
  Finger finger{world};

 private:
  void Draw();
  void WatchHints();
  int hints = 0, hintSeen = 0, hintPictures = 0;
  double nextHintPicture = 0;
  size_t eventsBefore = 0;
};
