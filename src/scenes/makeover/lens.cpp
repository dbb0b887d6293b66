/*
 * One routine per pot unscrews the cap, flies the lens to the eye and swaps the old look for the
 * new. The routines run side by side, and the pots slide out only when all are done.
 */
#include "scenes/makeover/lens.h"

#include "engine/sprite/sprite.h"

namespace {
constexpr float kUnscrews = 0.6f, kLeaves = 0.5f, kFlies = 1, kChanges = 0.5f;
constexpr float kOffScreen = 12;
constexpr vec3 kUnscrewed{0, 0, 550};
}  // namespace

Routine LensReplacingGirlAsmr::Script() {
  const Looking guest(Eyes::Open);
  std::vector<Routine> work;
  // Each routine starts here and keeps a pointer into pots, so the list must not change while they
  // run.
  for (const LensPot& pot : pots) work.push_back(Replace(&pot));
  for (const Routine& one : work) co_await one;
  for (const LensPot& pot : pots) SlideOut(pot.pot);
  co_await Seconds(kLeaves);
}

Routine LensReplacingGirlAsmr::Replace(const LensPot* pot) {
  co_await SlideIn(pot->pot);
  co_await Press(pot->cap);
  Play("LensCap");
  VibrateSoftly();
  co_await TurnFully(*pot->cap, kUnscrewed, kUnscrews).Easing(Ease::Linear);
  co_await MoveX(*pot->cap, kOffScreen, kLeaves).Easing(Ease::InQuad);
  co_await Press(pot->lens);
  Play("LensPlace");
  VibrateSoftly();
  const Sprite* old = pot->redLens->GetBelow<Sprite>();
  const Sprite* lens = pot->lens->Owner().GetBelow<Sprite>();
  // The new lens shrinks to the width of the old: 0.5 wide against 2 gives a scale of 0.25.
  Scale(*pot->lens, old->Bounds().Size().x / lens->Bounds().Size().x, kFlies);
  co_await MoveWorld(*pot->lens, Flat(pot->redLens->WorldPosition()), kFlies);
  // On before the two fades begin, so the eye is not bare between them.
  pot->correctedLens->SetActive(true);
  Fade(*pot->redLens, 0, kChanges);
  co_await Fade(*pot->lens, 0, kChanges);
  Cheer(pot->correctedLens);
}

void LensReplacingGirlAsmr::Ended() {
  for (const LensPot& pot : pots) {
    pot.redLens->SetActive(false);
    pot.correctedLens->SetActive(true);
  }
}
