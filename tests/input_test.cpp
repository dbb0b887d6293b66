// What a frame sees of the touches that came in since the last one.
#include "engine/view/input.h"

#include <gtest/gtest.h>

#include "engine/view/camera.h"
#include "engine/world/world.h"

namespace {

using Happen = std::function<void(Input&)>;
// Feeds touch events to the input between frames and checks what each frame sees of them. A case
// is a list of frames, each with the events that come before it and the expected state as a short
// text, and one test plays every case on a fresh input. The cases show that a press and its
// release are spread over two frames and that a single touch leads the pointer. A separate test
// follows a touch through the main camera into the world.
Happen Down(long id, float x) {
  return [=](Input& i) { i.TouchDown(id, {x, 0}); };
}
Happen Move(long id, float x) {
  return [=](Input& i) { i.TouchMove(id, {x, 0}); };
}
Happen Up(long id, float x) {
  return [=](Input& i) { i.TouchUp(id, {x, 0}); };
}
Happen Cancel(long id, float x) {
  return [=](Input& i) { i.TouchUp(id, {x, 0}, true); };
}

// "down held up" as d h u, then the pointer's place, its movement and the number of touches.
std::string Seen(const Input& i) {
  std::string seen;
  if (i.Down()) seen += 'd';
  if (i.Held()) seen += 'h';
  if (i.Up()) seen += 'u';
  // The space comes even without letters, so a frame with no touch reads " 35 0 0". Places are cut
  // to whole numbers.
  return seen + " " + std::to_string(int(i.Place().x)) + " " + std::to_string(int(i.Moved().x)) +
         " " + std::to_string(i.TouchCount());
}

struct Frame {
  std::vector<Happen> before;
  std::string seen;
};
struct Case {
  std::string name;
  std::vector<Frame> frames;
};

class Touches : public testing::TestWithParam<Case> {};

TEST_P(Touches, AreSeenFrameByFrame) {
  Input input;
  int number = 0;
  for (const Frame& frame : GetParam().frames) {
    for (const Happen& happen : frame.before) happen(input);
    // Takes up the waiting events, but only as many as one frame can show: two taps that came in
    // together need four frames.
    input.BeginFrame();
    EXPECT_EQ(Seen(input), frame.seen) << "frame " << number;
    ++number;
  }
}

// Movement is counted from the last frame: from 10 over 15 to 30 gives 20. A lifting touch still
// counts in its frame, so the count falls one frame later. When the leading touch lifts, a resting
// one does not take over; only a new press does.
INSTANTIATE_TEST_SUITE_P(
    Input, Touches,
    testing::ValuesIn(std::vector<Case>{
        {"ADrag",
         {{{Down(1, 10)}, "dh 10 0 1"},
          {{Move(1, 15), Move(1, 30)}, "h 30 20 1"},
          {{}, "h 30 0 1"},
          {{Up(1, 35)}, "u 35 5 1"},
          {{}, " 35 0 0"}}},
        {"ATapWithinAFrame",
         {{{Down(1, 10), Up(1, 10)}, "dh 10 0 1"}, {{}, "u 10 0 1"}, {{}, " 10 0 0"}}},
        {"ASwipeWithinAFrame",
         {{{Down(1, 10), Move(1, 50), Up(1, 90)}, "dh 10 0 1"}, {{}, "u 90 80 1"}}},
        {"TwoTapsWithinAFrame",
         {{{Down(1, 10), Up(1, 10), Down(1, 20), Up(1, 20)}, "dh 10 0 1"},
          {{}, "u 10 0 1"},
          {{}, "dh 20 0 1"},
          {{}, "u 20 0 1"}}},
        {"TheSecondTouchOnlyCounts",
         {{{Down(1, 10)}, "dh 10 0 1"},
          {{Down(2, 500)}, "h 10 0 2"},
          {{Move(2, 600)}, "h 10 0 2"},
          {{Up(1, 10)}, "u 10 0 2"},
          {{Move(2, 700)}, " 10 0 1"},
          {{Up(2, 700)}, " 10 0 1"}}},
        {"ANewTouchTakesThePointerBesideARestingThumb",
         {{{Down(1, 10)}, "dh 10 0 1"},
          {{Down(2, 500)}, "h 10 0 2"},
          {{Up(1, 10)}, "u 10 0 2"},
          {{Down(3, 40)}, "dh 40 0 2"},
          {{Up(2, 500)}, "h 40 0 2"}}},
        {"ACancelledTouchLetsGo", {{{Down(1, 10)}, "dh 10 0 1"}, {{Cancel(1, 10)}, "u 10 0 1"}}},
        {"StrayEventsDoNothing", {{{Move(7, 10), Up(7, 10)}, " 0 0 0"}}},
    }),
    [](const auto& info) { return info.param.name; });

TEST(Input, TheMainCameraTellsWhereThePointerIsInTheWorld) {
  World world;
  Object& eye = world.Create("camera");
  eye.SetPosition(vec2(3, 1));
  Camera& camera = eye.Add<Camera>();
  camera.main = true;
  camera.size = 4.8f;
  world.input->TouchDown(1, {200, -100});
  world.Step();
  // The touch lies 200 right of and 100 below the middle, and the camera at (3, 1). Here 200 on
  // the view make one unit in the world, which gives (4, 0.5).
  EXPECT_NEAR(world.input->WorldPlace().x, 4, 1e-4);
  EXPECT_NEAR(world.input->WorldPlace().y, 0.5, 1e-4);
}

}  // namespace
