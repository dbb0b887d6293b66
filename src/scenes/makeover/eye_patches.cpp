/*
 * Puts two patches under shut eyes, fades the dark circles and has the patches swiped off. Script
 * waits for both presses before the fade, and for both swipes before it ends.
 */
#include "scenes/makeover/eye_patches.h"

namespace {
constexpr float kPutOn = 0.5f, kWorks = 3, kComesOff = 1, kOffScreen = 12;
constexpr vec2 kHintBeside{0.9f, 0.35f};  // its hand begins on the patch
}  // namespace

Routine DarkCirclesPatchesControllerGirlAsmr::Script() {
  dullLids->SetActive(false);
  cleanLids->SetActive(true);
  const Looking guest(Eyes::Shut);
  const std::vector<Ref<PressSpot>> patches{rightPatch, leftPatch};
  SlideIn(&rightPatch->Owner());
  co_await SlideIn(&leftPatch->Owner());
  co_await PressEach(patches, [this](Object& patch) { PutOn(patch); });
  // PutOn cannot be awaited, so this gives the last patch time to arrive.
  co_await Seconds(kPutOn);
  Fade(*darkCircles, 0, kWorks).Easing(Ease::Linear);
  // As long as the fade, so the patches can come off once the circles are gone.
  co_await WaitOnClock(kWorks);
  // Both swipes are set up before either is awaited, so neither patch has to wait for the other.
  const Routine right = SwipeOff(&rightPatch->Owner(), kRight);
  const Routine left = SwipeOff(&leftPatch->Owner(), kLeft);
  co_await right;
  co_await left;
}

void DarkCirclesPatchesControllerGirlAsmr::PutOn(Object& patch) {
  Vibrate();
  Play("EyePatchPlace");
  // Told apart by address, since both patches come through the same callback.
  const bool isRight = &patch == &rightPatch->Owner();
  const Ref<Object> place = isRight ? rightPatchMainPos : leftPatchMainPos;
  MoveWorld(patch, Flat(place->WorldPosition()), kPutOn);
}

Routine DarkCirclesPatchesControllerGirlAsmr::SwipeOff(Ref<Object> patch, Way way) {
  const float side = way.right ? 1 : -1;
  // The side mirrors the hint: it begins at 0.9 for the right patch and -0.9 for the left, at the
  // same height.
  co_await SwipeAsShown(way, patch, vec2(side, 1) * kHintBeside);
  Vibrate();
  Play("EyePatchRemove");
  co_await MoveX(*patch, side * kOffScreen, kComesOff).Easing(Ease::InQuad);
}

void DarkCirclesPatchesControllerGirlAsmr::Ended() { darkCircles->SetActive(false); }
