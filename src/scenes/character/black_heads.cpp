/*
 * Lets a tool press out the big black heads one at a time, then switches on the animator that
 * deals with the small ones.
 */
#include "scenes/character/black_heads.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr vec2 kBeforeIt{0.8f, -0.9f};
constexpr vec2 kOutOfSight{0, -50};
constexpr float kIsLookedAt = 0.2f, kFalls = 1, kHasFallenFar = 0.5f;
}  // namespace

Routine Character5BlackHeadController::Script() {
  const auto spots = SpotsOf(bigBlackHead, &BlackHeadData::blackHeadFrontLayer);
  co_await BringIn(tool);
  co_await TreatAll(tool, spots, &Character5BlackHeadController::PressOut);
  smallBlackHead->SetEnabled(true);
}

Routine Character5BlackHeadController::PressOut(int number) {
  const Ref<TouchSpot> top = bigBlackHead[number]->blackHeadFrontLayer;
  const Ref<Object> plug = bigBlackHead[number]->blackHeadPusLayer;
  co_await Reach(tool, top, kStroke);
  Play("blackHeadPressed");
  // The plug grows and the top fades while the tool draws back, all in 0.5 s.
  Scale(*plug, 1, kStroke);
  Fade(*top, 0, kStroke);
  co_await Reach(tool, top, kStroke, kBeforeIt);
  co_await Seconds(kIsLookedAt);
  Move(*plug, kOutOfSight, kFalls).Relative().Easing(Ease::InQuad);
  Cheer(top);
  // Half of the fall of 1 s: the plug is still dropping when this routine ends.
  co_await Seconds(kHasFallenFar);
}
