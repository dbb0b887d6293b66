/*
 * Leads a tube to the brow, lays down cream stroke by stroke, and lets cream and redness fade at
 * the end.
 */
#include "scenes/character/brow_moisturizer.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr float kCreamComes = 1, kCreamSoaksIn = 1;
}  // namespace

Routine Character6EyeBrownMoisturizerController::Script() {
  co_await BringIn(tool);
  co_await LeadTo(brow);
  // Stroke gets a pointer into the list, since it finds the last stroke by address; the list must
  // not change meanwhile.
  for (const TubePosition& stroke : tubePosition) co_await Stroke(&stroke);
  Cheer(brow);
  SendOut(tool);
  // Gives the last cream its full second to appear before it fades again.
  co_await Seconds(kCreamComes);
}

Routine Character6EyeBrownMoisturizerController::Stroke(const TubePosition* stroke) {
  // Not awaited, so the tube turns on its way.
  Turn(*tool, stroke->firstPos->WorldTurn(), kStroke);
  co_await Reach(tool, stroke->firstPos, kStroke);
  if (stroke == &tubePosition.back()) Play("tubeSound");  // it is squeezed once more
  Fade(*stroke->cream, 1, kCreamComes);
  Turn(*tool, stroke->secondPos->WorldTurn(), kStroke);
  co_await Reach(tool, stroke->secondPos, kStroke);
}

// Also when it was skipped.
void Character6EyeBrownMoisturizerController::Ended() {
  for (const TubePosition& stroke : tubePosition) Fade(*stroke.cream, 0, kCreamSoaksIn);
  Fade(*redSkin, 0, kCreamSoaksIn);
  ModuleStep::Ended();
}
