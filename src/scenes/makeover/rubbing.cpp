#include "scenes/makeover/rubbing.h"

namespace {
constexpr float kDips = 1, kLoads = 1, kTurns = 1;
constexpr vec2 kFills{0.15f, 0};
constexpr float kFillSeconds = 0.6f;
constexpr int kFillSwings = 9;
}  // namespace

Routine MaskingControllerGirlAsmr::Script() {
  const Looking guest(eyes);
  if (canBeSkipped) OfferSkip([this] { return LeaveOut(); });
  if (kit) co_await FillBrush(rub.tool, kit);
  co_await Wash(&rub);
}

Routine MaskingControllerGirlAsmr::LeaveOut() {
  for (const Ref<Object>& picture : rub.inside) picture->SetActive(false);
  co_return;
}

Routine MaskingControllerGirlAsmr::FillBrush(Ref<HeldTool> brush, Ref<Object> at) {
  co_await SlideIn(at);
  co_await BringIn(brush);
  co_await Shake(*brush, kFillSeconds, vec3(kFills, 0), kFillSwings).Loops(2, Loop::Incremental);
  SlideOut(at);
  HintRubbing(rub);
}

Routine BowlMaskingControllerGirlAsmr::Script() {
  const Ref<HeldTool> tool = rubs.front().tool;
  co_await SlideIn(bowl);
  co_await BringIn(tool);
  if (!dipsByItself) co_await SwipeAsShown(kDown);
  co_await Dip(tool);
  const Looking guest(eyes);
  HintRubbing(rubs.front());
  for (const WashStep& rub : rubs) co_await Wash(&rub);
}

Routine BowlMaskingControllerGirlAsmr::Dip(Ref<HeldTool> tool) {
  VibrateSoftly();
  const float above = tool->Owner().Position().y;
  co_await MoveY(*tool, bowl->Position().y, kDips).Easing(Ease::Linear);
  {
    const LoopingSound dipping("BrushIntoBowlFaceMask");
    if (brushMaskLayer) brushMaskLayer->SetActive(true);
    co_await Shake(*brush, kLoads, vec3(kFills, 0), 3, 0);
    co_await MoveY(*tool, above, kDips).Easing(Ease::Linear);
  }
  SlideOut(bowl);
  co_await Turn(*brush, 0, kTurns).Easing(Ease::Linear);
}

Routine RestartMaskingActivity::Script() {
  const Shown restart(button);
  co_await Wash(&rub);
}
