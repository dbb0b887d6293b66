/*
 * Squeezes a blob of gel from a tube, then crossfades it into the spread gel as the player touches
 * points. Spread moves two opacities in opposite directions, and Treat completes both fades at the
 * end.
 */
#include "scenes/hand/gel.h"

#include <algorithm>
#include <cmath>

#include "engine/sprite/sprite.h"

namespace {
constexpr float kHoldSpeed = 1.5f, kTubeLeaves = 2, kOutOfSight = -10;
constexpr vec2 kAtItsEnd{0.4f, -0.5f};  // so that the tube is seen
constexpr float kPart = 0.3f, kFades = 0.3f, kSpread = 0.2f;
}  // namespace

Routine GelController::Treat() {
  fadevalue = 1;
  fadevalue2 = 0;
  co_await SqueezeOut();
  ExpandedGel->Owner().SetActive(true);
  co_await BringIn(spreader);
  // 0.8 / 0.3 is about 2.67, so 3 touches are needed, leaving the blob at 0.1 and the spread gel
  // at 0.9. With five points the last argument is 2.
  const int needed = int(std::ceil((1 - kSpread) / kPart));
  co_await TouchEach(
      spreader, points, [this](Object&) { Spread(); }, int(points.size()) - needed);
  Cheer(ExpandedGel);
  SendOut(spreader);
  Fade(*ExpandedGel, 1, kFades);
  // Both fades last equally long, so waiting for one is enough.
  co_await Fade(*Gel, 0, kFades);
}

Routine GelController::SqueezeOut() {
  const Ref<Object> tube = &GelAnimator->Owner();
  tube->SetActive(true);
  co_await PlayClip(GelAnimator, "Come");
  Gel->Owner().SetActive(true);
  const Scrubbing squeeze{.way = kHold,
                          .speed = kHoldSpeed,
                          .sound = "Gel",
                          .hint = Gesture("hold", tube, kAtItsEnd),
                          .vibrates = true};
  co_await Scrub(GelAnimator, "Squeeze", squeeze);
  co_await MoveX(*tube, kOutOfSight, kTubeLeaves);
  tube->SetActive(false);
}

void GelController::Spread() {
  fadevalue = std::max(0.0f, fadevalue - kPart);
  fadevalue2 = std::min(1.0f, fadevalue2 + kPart);
  Fade(*Gel, fadevalue, kFades);
  Fade(*ExpandedGel, fadevalue2, kFades);
}

void GelController::Ended() {
  HandStep::Ended();
  // Hides the blob at once, even when the step ends before its fade.
  Gel->Owner().SetActive(false);
  for (const Ref<Object>& healed : heals) healed->SetActive(false);
}
