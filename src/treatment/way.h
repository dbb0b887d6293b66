#pragma once
// How the bare finger moves, wherever it is on the screen.
//
//   co_await Swipe(kRight, Gesture("right", tool));
//   const Scrubbing how{.way = kUpOrDown, .sound = "Cut", .hint = upAndDown};   // named first
//   co_await Scrub(blade->Get<Animator>(), "Open", how);
#include <string>
#include <vector>

#include "engine/motion/animator.h"

struct Way {
  bool left = false, right = false, up = false, down = false;
  bool still = false;  // it needn't move
  bool Follows(vec2 moved) const {
    return still || (left && moved.x < 0) || (right && moved.x > 0) || (up && moved.y > 0) ||
           (down && moved.y < 0);
  }
};
constexpr Way kLeft{.left = true}, kRight{.right = true}, kUp{.up = true}, kDown{.down = true};
constexpr Way kSideways{.left = true, .right = true}, kUpOrDown{.up = true, .down = true};
constexpr Way kAnyWay{true, true, true, true}, kHold{.still = true};

// A clip that the finger drives.
struct Scrubbing {
  Way way;
  float speed = 1;
  bool runsOn = false;               // once begun, until the finger lifts
  std::string sound;                 // while it goes on
  Ref<Object> atWork;                // seen while it goes on: air, steam
  Ref<Object> hint;                  // seen while it does not
  std::vector<Ref<Animator>> along;  // play already, and keep step
  bool vibrates = false;             // lightly, while it goes on
  bool newPress = false;             // a finger that is down already does not count
};
