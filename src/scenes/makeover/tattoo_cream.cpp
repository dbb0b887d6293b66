/*
 * The first step brings a tube and lets Serve put drops on the skin; the second has a hand held on
 * each side in turn until the cream is rubbed in.
 */
#include "scenes/makeover/tattoo_cream.h"

namespace {
constexpr float kLidOpens = 0.5f, kHandComes = 0.7f;
constexpr vec2 kLidFlies{0, -9}, kFromBelow{0, -9};
}  // namespace

Routine TattooRemovingCreamController::Script() {
  if (tubeMain) {
    // Placed at the origin of tubeMain, the tube slides in along with it.
    tube->Owner().SetParent(tubeMain.Get());
    tube->Owner().SetPosition(vec2(0));
    co_await SlideIn(tubeMain);
    // Read between the two slides, while tubeMain rests at its place.
    tube->home = tubeMain->Position();  // it stays where it lay
    co_await Move(*lid, kLidFlies, kLidOpens).Relative().Easing(Ease::InQuad);
    SlideOut(tubeMain);
  }
  co_await BringIn(tube);
  co_await Touch(tube, start);
  const Looking guest(Eyes::Shut);
  const LoopingSound squeezing("WaxApply");
  co_await Serve(tube, dropPoints, drop);
}

Routine TattooRemovingHandController::Script() {
  const Looking guest(Eyes::Shut);
  for (const CreamSide& side : sides) co_await RubIn(&side);
}

Routine TattooRemovingHandController::RubIn(const CreamSide* side) {
  const Shown hand(side->hand);
  // The hand's place in the scene is its goal: with a cheek at height 1 it starts at -8 and rises
  // to 1.
  const vec2 cheek = Flat(side->hand->Position());
  side->hand->SetPosition(cheek + kFromBelow);
  co_await Move(*side->hand, cheek, kHandComes);
  const Scrubbing held{.way = kHold, .sound = "Rubbing", .hint = Gesture("hold", side->hand)};
  co_await Scrub(handAnimator, side->clip, held);
  side->cream->SetActive(true);
  for (const Ref<Object>& dab : side->drops) dab->SetActive(false);
  Cheer(side->hand);
  co_await Move(*side->hand, kFromBelow, kHandComes).Relative().Easing(Ease::InQuad);
}

// Sets for all sides what RubIn leaves behind, so sides it has not reached end alike.
void TattooRemovingHandController::Ended() {
  for (const CreamSide& side : sides) {
    side.cream->SetActive(true);
    for (const Ref<Object>& dab : side.drops) dab->SetActive(false);
  }
}
