/*
 * Brings a tool, loads it at a kit or a bowl, and leaves the rubbing to Wash, which gets a pointer
 * to the step's own WashStep. The restart step runs Wash beside its own waits, to show a button
 * for part of the time.
 */
#include "scenes/makeover/rubbing.h"

namespace {
constexpr float kDips = 1, kLoads = 1, kTurns = 1;
constexpr vec2 kFills{0.15f, 0};
constexpr float kFillSeconds = 0.6f;
constexpr int kFillSwings = 9;
constexpr vec2 kBeside{-2, 0};
}  // namespace

Routine MaskingControllerGirlAsmr::Script() {
  const Looking guest(eyes);
  if (canBeSkipped) OfferSkip([this] { return LeaveOut(); });
  if (kit) {
    co_await SlideIn(kit);
    co_await BringIn(rub.tool);
    co_await FillBrush();
  }
  co_await Wash(&rub);
}

Routine MaskingControllerGirlAsmr::LeaveOut() {
  for (const Ref<Object>& picture : rub.inside) picture->SetActive(false);
  co_return;
}

Routine MaskingControllerGirlAsmr::FillBrush() {
  co_await Shake(*rub.tool, kFillSeconds, vec3(kFills, 0), kFillSwings).Loops(2, Loop::Incremental);
  SlideOut(kit);
}

Routine BowlMaskingControllerGirlAsmr::Script() {
  // The tool of the first rub is the one that is dipped, so rubs must not be empty.
  const Ref<HeldTool> tool = rubs.front().tool;
  co_await SlideIn(bowl);
  co_await BringIn(tool);
  if (!dipsByItself) co_await SwipeAsShown(kDown, tool, kBeside);
  co_await Dip(tool);
  const Looking guest(eyes);
  for (const WashStep& rub : rubs) co_await Wash(&rub);
}

Routine BowlMaskingControllerGirlAsmr::Dip(Ref<HeldTool> tool) {
  VibrateSoftly();
  // Kept before the dip, so that the tool returns to where it was: from 3 down to a bowl at -1 and
  // up to 3 again.
  const float above = tool->Owner().Position().y;
  co_await MoveY(*tool, bowl->Position().y, kDips).Easing(Ease::Linear);
  {
    // The block bounds the sound, which stops when the tool is up and before the bowl leaves.
    const LoopingSound dipping("BrushIntoBowlFaceMask");
    if (brushMaskLayer) brushMaskLayer->SetActive(true);
    co_await Shake(*brush, kLoads, vec3(kFills, 0), 3, 0);
    co_await MoveY(*tool, above, kDips).Easing(Ease::Linear);
  }
  SlideOut(bowl);
  co_await Turn(*brush, 0, kTurns).Easing(Ease::Linear);
}

Routine RestartMaskingActivity::Script() {
  // Started but not awaited until the end; otherwise the waits for the grip and for enough would
  // begin only after the rubbing.
  const Routine washing = Wash(&rub);
  const Until begun{[this] { return rub.tool->IsHeld(); }};
  co_await begun;
  {
    const Shown restart(button);
    const Until enough{[this] { return rub.IsEnough(); }};
    co_await enough;
  }
  co_await washing;
}
