/*
 * Each spot goes through a prick, a squeeze by the player and a shrinking pimple. Spots, pimples
 * and, if there are any, marks share one index. A spot that is done is switched off, and that is
 * how the remaining ones are counted.
 */
#include "scenes/makeover/needle.h"

#include <algorithm>

namespace {
constexpr float kReaches = 0.2f, kStabs = 0.15f, kGoesAside = 0.7f, kShrinks = 1, kOozes = 0.4f;
constexpr vec2 kBefore{0.25f, -0.3f};  // the pimple
constexpr float kAside = -10, kPusGrown = 1.4f;
}  // namespace

Routine NeedleControllerGirlAsmr::Script() {
  const Looking guest(eyes);
  co_await BringIn(needle);
  co_await TreatAll(needle, spots, &NeedleControllerGirlAsmr::Treat);
}

Routine NeedleControllerGirlAsmr::Treat(int number) {
  const Ref<Object> spot = &spots[number]->Owner();
  co_await Prick(spot);
  co_await Squeeze(Gesture("tap", spot));
  // This spot is still on here, so a count above 1 means another waits. With three spots the
  // counts are 3, 2 and 1, and after the last the needle is not sent home.
  const auto waits = [](const Ref<TouchSpot>& one) { return one->Owner().Active(); };
  // It is back before a finger that stays down gets it again.
  if (std::ranges::count_if(spots, waits) > 1) needle->GlideHome();
  co_await SqueezeOut(spot, pimples[number]);
  if (!marks.empty()) marks[number]->SetActive(true);
}

Routine NeedleControllerGirlAsmr::Prick(Ref<Object> spot) {
  co_await Reach(needle, spot, kReaches, kBefore);
  co_await Reach(needle, spot, kStabs);
  Play("pimpleHitSound");
  VibrateSoftly();
  spot->Find("prick")->SetActive(true);
  const Looking winces(Eyes::Shut);
  co_await MoveX(*needle, kAside, kGoesAside).Easing(Ease::InQuad);
}

Routine NeedleControllerGirlAsmr::SqueezeOut(Ref<Object> spot, Ref<Object> pimple) {
  const LoopingSound squeezing("pimpleSqueezeSound");
  VibrateSoftly();
  const Ref<Object> pus = spot->Find("pus");
  pus->SetActive(true);
  Scale(*pus, kPusGrown, kOozes).Easing(Ease::OutBack);
  // Starts when the growing ends at 0.4 seconds and lasts 0.6, so the pus is gone just as the
  // pimple has shrunk at 1 second.
  Fade(*pus, 0, kShrinks - kOozes).After(kOozes);
  co_await Scale(*pimple, 0, kShrinks).Easing(Ease::InQuad);
  pimple->SetActive(false);
  spot->SetActive(false);
  Cheer(spot);
}

void NeedleControllerGirlAsmr::Ended() {
  for (const Ref<Object>& pimple : pimples) pimple->SetActive(false);
}
