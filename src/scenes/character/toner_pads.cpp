/*
 * Lays the pads on, lets them work, then has the patches peeled in list order. One tool stands for
 * each next pad: LayOn moves it to the face, makes the picture there visible and puts the tool
 * back in the box.
 */
#include "scenes/character/toner_pads.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr float kSoothes = 3, kRednessLeft = 0.5f;
constexpr vec2 kFarBelow{-200, -1600};
constexpr float kFalls = 0.5f;
}  // namespace

Routine Character11TonerPadController::Script() {
  co_await BringIn(box);
  for (const Ref<Object>& place : tonerPads) co_await LayOn(place);
  tool->Owner().SetActive(false);
  SendOut(box);
  Fade(*rednessImage, kRednessLeft, kSoothes);
  // As long as the fade above, so the redness is down to 0.5 when peeling starts.
  co_await WaitOnClock(kSoothes);
  for (const Ref<BandageAnimationController>& patch : tonerPatches) co_await Peel(patch);
}

Routine Character11TonerPadController::LayOn(Ref<Object> place) {
  const vec3 inBox = tool->Owner().Position();
  Play("tonerPadUp");
  co_await Move(*tool, Flat(padUpPosition->Position()), kStroke).Easing(Ease::OutBack);
  co_await Touch(tool, face, place);
  co_await MoveWorld(*tool, Flat(place->WorldPosition()), kStroke);
  Play("placingSound");
  place->Get<Sprite>()->colour.a = 1;
  tool->Owner().SetPosition(inBox);
  Cheer(place);
}

Routine Character11TonerPadController::Peel(Ref<BandageAnimationController> patch) {
  patch->Owner().SetActive(true);
  const Until isTurned{[patch] { return patch->IsTurned(); }};
  co_await isTurned;
  patch->interactable = false;
  // Not awaited, so the next patch is offered while this one falls. Relative: from (10, 900) it
  // goes to (-190, -700).
  Move(*patch, kFarBelow, kFalls).Relative().Easing(Ease::InBack).Then([patch] {
    patch->Owner().SetActive(false);
  });
}
