#include "scenes/character/black_head_strips.h"

#include <algorithm>

#include "engine/base/log.h"
#include "treatment/errand.h"

namespace {
constexpr float kStroke = 0.5f, kPresses = 1, kLies = 1;
constexpr float kFarAway = 34, kBeside = 5;  // from where it is to lie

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
  strip->SetPosition(vec3(place - direction.to * kFarAway, 0));
  strip->SetActive(true);
  co_await Move(*strip, place - direction.to * kBeside, kStroke);
  Play("Any Object Comes in Screen");
  {
    const Errand errand(strip, whiteLayer);
    co_await SwipeStraight(direction.way);
  }
  Log(swipe + " swipe");
  co_await PullOut(place);
  co_await Move(*strip, place - direction.to * kFarAway, kStroke).Easing(Ease::InQuad);
  strip->SetActive(false);
}

Routine NewCharacterBlackHeadRemoverController::PullOut(vec2 place) {
  const LoopingSound heard("blackHeadSound");
  Move(*strip, place, kPresses);
  Fade(*blackHeadLayer, 1, kPresses);
  Fade(*blackLayer, 0, kPresses);
  co_await Fade(*whiteLayer, 1, kStroke);
  Fade(*whiteLayer, 0, kStroke);
  co_await Seconds(kLies);
  Cheer(whiteLayer);
}
