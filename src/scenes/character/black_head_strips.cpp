/*
 * Brings a strip in beside its place, lets a swipe push it on, then pulls it out the way it came.
 * While Script waits for the swipe, GoAlong moves the strip with the finger; once that is stopped,
 * PullOut takes over from wherever the strip is.
 */
#include "scenes/character/black_head_strips.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/control/controls.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/errand.h"

namespace {
constexpr float kStroke = 0.5f, kPresses = 1, kLies = 1;
constexpr float kFarAway = 34, kBeside = 5;  // from where it is to lie
constexpr float kCatchUp = 15;               // a second, with the finger

struct Direction {
  std::string_view name;
  Way way;
  vec2 to;
};
constexpr Direction kDirections[] = {{"left", kLeft, {-1, 0}},
                                     {"right", kRight, {1, 0}},
                                     {"up", kUp, {0, 1}},
                                     {"down", kDown, {0, -1}}};
}  // namespace

Routine NewCharacterBlackHeadRemoverController::Script() {
  const Direction& direction = *std::ranges::find(kDirections, swipe, &Direction::name);
  const vec2 place = Flat(strip->Position());
  // For "down" the direction is (0, -1), so the strip starts 34 above its place and stops 5 above
  // it.
  strip->SetPosition(vec3(place - direction.to * kFarAway, 0));
  strip->SetActive(true);
  co_await Move(*strip, place - direction.to * kBeside, kStroke);
  Play("Any Object Comes in Screen");
  {
    const Errand errand(strip, whiteLayer);
    Routine along = GoAlong(place, direction.to);
    co_await SwipeStraight(direction.way);
    // GoAlong loops without end and sets the position each frame, so it must stop before PullOut
    // moves the strip.
    along.Stop();
  }
  Log(swipe + " swipe");
  co_await PullOut(place);
  co_await Move(*strip, place - direction.to * kFarAway, kStroke).Easing(Ease::InQuad);
  strip->SetActive(false);
}

// With the finger, wherever that swipes, as far as the skin; back when it was no swipe that way.
Routine NewCharacterBlackHeadRemoverController::GoAlong(vec2 place, vec2 to) {
  const World& world = Owner().Home();
  const Input& input = *world.input;
  vec2 from{0};
  bool leads = false;
  for (float gone = 0;;) {
    co_await NextFrame();
    // A press that begins on a control leads nothing until the next press.
    if (input.Down()) from = input.WorldPlace(), leads = !world.controls->OverControl();
    const bool isLed = leads && (input.Held() || input.Up());
    const float way = isLed ? glm::dot(input.WorldPlace() - from, to) : 0;
    // Covers part of what is left: at 60 frames a second 15 / 60, a quarter each frame. Clamp01
    // keeps a long frame from overshooting. Without a finger, or with one going the wrong way, the
    // goal is 0 and the strip glides back.
    gone += (glm::clamp(way, 0.0f, kBeside) - gone) * Clamp01(kCatchUp * world.frameSeconds);
    strip->SetPosition(vec3(place + to * (gone - kBeside), 0));
  }
}

Routine NewCharacterBlackHeadRemoverController::PullOut(vec2 place) {
  const LoopingSound heard("blackHeadSound");
  Move(*strip, place, kPresses);
  Fade(*blackHeadLayer, 1, kPresses);
  Fade(*blackLayer, 0, kPresses);
  // Only this fade is awaited. With the second that follows, the strip lies there for 1.5 s,
  // enough for the moves and fades of 1 s started above.
  co_await Fade(*whiteLayer, 1, kStroke);
  Fade(*whiteLayer, 0, kStroke);
  co_await Seconds(kLies);
  Cheer(whiteLayer);
}
