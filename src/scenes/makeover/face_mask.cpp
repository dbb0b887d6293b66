/*
 * Two treatments that run out the same three-second clock while something on the skin fades. The
 * mask then also needs a swipe before it peels; the cream needs nothing from the player.
 */
#include "scenes/makeover/face_mask.h"

namespace {
constexpr float kWorks = 3;
constexpr vec2 kBelowEyes{0, -0.8f};
}  // namespace

Routine FaceMaskRemovalGirlAsmr::Script() {
  const Looking guest(Eyes::Open);
  for (const Ref<Object>& rough : roughFace) rough->SetActive(false);
  for (const Ref<Object>& clean : cleanFace) clean->SetActive(true);
  // Not awaited: the fade runs beside the clock and takes the same three seconds, so both finish
  // together. Without drySkin only the clock runs.
  if (drySkin) Fade(*drySkin, 0, kWorks).Easing(Ease::Linear);
  co_await WaitOnClock(kWorks);
  co_await SwipeAsShown(kLeft, faceMask, kBelowEyes);
  VibrateSoftly();
  Play("RemoveFaceMask");
  faceMask->SetActive(false);
  co_await PlayClip(faceMaskAnimator, "Peel");
}

void FaceMaskRemovalGirlAsmr::Ended() {
  faceMask->SetActive(false);
  if (drySkin) drySkin->SetActive(false);
}

Routine TimerRemovePatchesArmPit::Script() {
  Fade(*whiteCreamPatch, 0, kWorks).Easing(Ease::Linear);
  for (const Ref<Object>& patch : patches) Fade(*patch, 0, kWorks).Easing(Ease::Linear);
  co_await WaitOnClock(kWorks);
}

void TimerRemovePatchesArmPit::Ended() {
  whiteCreamPatch->SetActive(false);
  for (const Ref<Object>& patch : patches) patch->SetActive(false);
}
