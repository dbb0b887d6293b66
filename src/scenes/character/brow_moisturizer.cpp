#include "scenes/character/brow_moisturizer.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr float kCreamComes = 1, kCreamSoaksIn = 1;
}  // namespace

Routine Character6EyeBrownMoisturizerController::Script() {
  co_await BringIn(tool, brow);
  {
    const Marker marker(brow);
    co_await Touch(tool, brow);
  }
  for (const TubePosition& stroke : tubePosition) {
    Play("tubeSound");
    co_await Reach(tool, stroke.firstPos, kStroke);
    Fade(*stroke.cream, 1, kCreamComes);
    co_await Reach(tool, stroke.secondPos, kStroke);
  }
  Cheer(brow);
  SendOut(tool);
  co_await Seconds(kCreamComes);
}

// Also when it was skipped.
void Character6EyeBrownMoisturizerController::Ended() {
  for (const TubePosition& stroke : tubePosition) Fade(*stroke.cream, 0, kCreamSoaksIn);
  Fade(*redSkin, 0, kCreamSoaksIn);
  ModuleStep::Ended();
}
