/*
 * Fills a syringe at its bottle and empties it into the cheek, with swipes releasing the moves.
 * Fill leaves the plunger out and the serum at full height, and Inject takes both back, so Fill
 * has to come first. Ended swaps the rough face for the clean one at once.
 */
#include "scenes/makeover/syringe.h"

namespace {
constexpr float kTurnsOver = 0.8f, kNeedleDown = 180, kSinks = 0.6f, kDraws = 0.6f;
constexpr float kLifts = 1, kHeld = 13, kSettles = 1, kPresses = 1, kHeals = 1;
constexpr vec2 kOverBottle{0, 0.6f}, kInBottle{0, -0.6f}, kBeforeSkin{0.2f, -0.7f};
constexpr vec2 kBeside{-2, 0};
}  // namespace

Routine InjectionModuleBlackGuy::Script() {
  // Zero seconds: the syringe starts empty with its plunger in, before it is brought.
  MovePlunger(plungerIn, 0, 0);
  co_await SlideIn(bottle);
  co_await BringIn(injection);
  co_await Fill();
  injectionMark->Owner().SetActive(true);
  co_await Touch(injection, injectionMark);
  co_await Inject();
}

Routine InjectionModuleBlackGuy::Fill() {
  const vec2 mouth = Flat(bottleMouth->WorldPosition());
  Turn(*injection, kNeedleDown, kTurnsOver).Easing(Ease::Linear);
  // Takes as long as the turn started above, so both end together. With the mouth at (1, 2) the
  // tip stops at (1, 2.6), and the next move sinks it to (1, 1.4).
  co_await JumpWorld(*injection, vec3(mouth + kOverBottle, 0), 1, 1, kTurnsOver);
  co_await SwipeAsShown(kDown, injection, kBeside);
  VibrateSoftly();
  co_await MoveWorld(*injection, mouth + kInBottle, kSinks).Easing(Ease::Linear);
  co_await SwipeAsShown(kUp, injection, kBeside);
  {
    const LoopingSound sucking("InjectionSucking");
    MovePlunger(plungerOut, 1, kDraws);
    co_await Seconds(kDraws);
  }
  SlideOut(bottle);
  Turn(*injection, kHeld, kLifts).Easing(Ease::Linear);
  co_await Move(*injection, injection->home, kLifts);
}

Routine InjectionModuleBlackGuy::Inject() {
  // Both locals last until the routine ends, so the eyes stay shut and the patch stays on while
  // the needle is drawn back.
  const Looking winces(Eyes::Shut);
  const Shown onSkin(patch);
  injectionMark->Owner().SetActive(false);
  // First only near the mark, by the offset kBeforeSkin; the swipe then releases the move onto the
  // mark itself.
  co_await Reach(injection, injectionMark, kSettles, kBeforeSkin);
  co_await SwipeAsShown(kUp, injection, kBeside);
  co_await Reach(injection, injectionMark, kSettles);
  co_await SwipeAsShown(kUp, injection, kBeside);
  VibrateSoftly();
  {
    const LoopingSound pressing("InjectionApply");
    MovePlunger(plungerIn, 0, kPresses);
    co_await Seconds(kPresses);
  }
  for (const Ref<Object>& rough : roughGuy) Fade(*rough, 0, kHeals);
  co_await Reach(injection, injectionMark, kHeals, kBeforeSkin);
  Cheer(injectionMark);
}

// Both moves get the same time and linear easing, so plunger and serum keep step: halfway from
// empty to a fullness of 1, the serum stands at 0.5.
void InjectionModuleBlackGuy::MovePlunger(Ref<Object> to, float fullness, float seconds) {
  Move(*injectionInner, Flat(to->Position()), seconds).Easing(Ease::Linear);
  ScaleY(*serum, fullness, seconds).Easing(Ease::Linear);
}

void InjectionModuleBlackGuy::Ended() {
  for (const Ref<Object>& rough : roughGuy) rough->SetActive(false);
  for (const Ref<Object>& clean : cleanFace) clean->SetActive(true);
}
