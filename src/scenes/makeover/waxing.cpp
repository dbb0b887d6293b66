/*
 * Plays the waxing as one fixed sequence: the stick is dipped, wax is spread patch by patch, a
 * cloth is laid on and worked in, then torn off with the hairs. Script awaits each part in turn,
 * while moves started without co_await run on beside the next step.
 */
#include "scenes/makeover/waxing.h"

namespace {
constexpr float kRises = 0.7f, kMoves = 0.7f, kSpreads = 1, kLeaves = 0.7f, kLaysCloth = 0.5f;
constexpr float kWorks = 2, kTurnsOver = 0.15f, kPulls = 0.6f;
constexpr float kOffScreen = 12;
constexpr vec2 kAbove{0, 2}, kPulled{-0.5f, -13};
constexpr vec2 kBeside{-2, 0}, kBelow{1, -1.4f};
}  // namespace

Routine WaxingScript::Script() {
  co_await SlideIn(waxBottle);
  co_await SwipeAsShown(kUp, stick, kBeside);
  co_await Dip();
  for (size_t i = 0; i < waxPatches.size(); ++i) co_await Spread(i);
  MoveX(*stick, kOffScreen, kLeaves).Easing(Ease::InQuad);
  co_await WorkIn();
  co_await SwipeAsShown(kDown, hairedWaxPatch);
  co_await PullOff();
}

Routine WaxingScript::Dip() {
  const LoopingSound dipping("BrushIntoBowlFaceMask");
  VibrateSoftly();
  waxOnStick->SetActive(true);
  stick->SetParent(&Owner());  // the pot leaves without it
  co_await Move(*stick, kAbove, kRises).Relative();
  SlideOut(waxBottle);
}

Routine WaxingScript::Spread(size_t number) {
  const Ref<Object> patch = waxPatches[number];
  // The stick starts half a stroke before the patch, so that the stroke is centred on it: for a
  // patch at (0, 0) it goes from (-1.2, 0.25) to (1.2, -0.25).
  co_await MoveWorld(*stick, Flat(patch->WorldPosition()) - stroke / 2.0f, kMoves);
  co_await SwipeAsShown(kRight, stick, kBelow);
  const LoopingSound spreading("WaxApply");
  FadeIn(patch, kSpreads).Easing(Ease::Linear);
  // Each patch takes an equal share off the stick: with four patches its wax fades to 0.75, 0.5,
  // 0.25 and 0.
  Fade(*waxOnStick, 1 - float(number + 1) / waxPatches.size(), kSpreads);
  co_await Move(*stick, stroke, kSpreads).Relative().Easing(Ease::Linear);
}

Routine WaxingScript::WorkIn() {
  co_await FadeIn(mainWaxPatch, kLaysCloth);
  // The haired cloth appears over the plain one while the hairs fade, as if they passed into it.
  // What lies beneath is switched off only once it is covered.
  FadeIn(hairedWaxPatch, kWorks);
  Fade(*hairs, 0, kWorks);
  co_await WaitOnClock(kWorks);
  mainWaxPatch->SetActive(false);
  for (const Ref<Object>& patch : waxPatches) patch->SetActive(false);
}

Routine WaxingScript::PullOff() {
  Play("RemoveFaceMask");
  Vibrate();
  Cheer(hairedWaxPatch);
  // The cloth is squeezed to no height, so the change of picture is not seen. It opens again
  // during the pull, which does not wait for that.
  co_await ScaleY(*hairedWaxPatch, 0, kTurnsOver).Easing(Ease::InQuad);
  hairedWaxPatch->Get<Sprite>()->picture = underside;
  ScaleY(*hairedWaxPatch, 1, kTurnsOver);
  co_await Move(*hairedWaxPatch, kPulled, kPulls).Relative().Easing(Ease::InQuad);
}

// WorkIn only fades the hairs and PullOff only moves the cloth, so both are still active until
// they are switched off here.
void WaxingScript::Ended() {
  for (const Ref<Object>& patch : waxPatches) patch->SetActive(false);
  for (const Ref<Object>& one : {mainWaxPatch, hairedWaxPatch, hairs}) one->SetActive(false);
}
