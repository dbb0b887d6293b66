/*
 * Pricks each pimple with a needle, takes the needle out of view, and lets the player squeeze the
 * pimple until it has shrunk away. Treat runs once for each pimple and counts them in PimpleCount,
 * which decides when a skip is offered and when the step is nearly done. The menu's level changes
 * only the look of the squeezing.
 */
#include "scenes/foot/needle.h"

#include "engine/sprite/effects.h"
#include "shell/coin_break.h"
#include "shell/level_progress.h"

namespace {
constexpr float kReaches = 0.5f, kLeaves = 1, kReturns = 1, kShrinks = 1, kSwells = 0.5f;
constexpr float kOutOfSight = -10.5f;
constexpr vec2 kBeforeIt{0.35f, -0.35f};
}  // namespace

Routine NeedleController_FootASMR::Script() {
  PimpleCount = 0;
  for (const Ref<TouchSpot>& pimple : pimples) {
    if (Shine* shine = pimple->Get<Shine>()) shine->SetEnabled(true);
  }
  co_await Pick(tray, "needle");
  co_await BringIn(Needle);
  co_await TreatAll(Needle, pimples, &NeedleController_FootASMR::Treat);
  if (canShowAd) co_await Reward(false);
}

Routine NeedleController_FootASMR::Treat(int number) {
  const Ref<Object> pimple = &pimples[number]->Owner();
  // Counted by turns, not by number, as the last one treated need not be last in the list.
  // Example: three pimples treated as 2, 0, 1 give counts 1, 2, 3, and number 1 is the last.
  const bool isLast = ++PimpleCount == int(pimples.size());
  if (isLast) WithdrawOffers();  // the end pays
  co_await Prick(pimple);
  co_await SqueezeOut(pimple);
  // The needle stays out of sight after the last one. A lone pimple also ends here, so it never
  // brings the offer of a skip.
  if (isLast) co_return;
  if (PimpleCount == 1 && AdCountdown::AdIsReady()) OfferSkip({}, SkipFor::Ad);
  co_await Move(*Needle, Needle->home, kReturns);
}

Routine NeedleController_FootASMR::Prick(Ref<Object> pimple) {
  if (Shine* shine = pimple->Get<Shine>()) shine->SetEnabled(false);
  co_await Reach(Needle, pimple, kReaches, kBeforeIt);
  co_await PlayClip(Needle->Get<Animator>(), "Pimple_removal_pin_Click");
  Play("needle");
  VibrateSoftly();
  pimple->Find("prick")->SetActive(true);
  // Clears the view of the pimple before the player is asked to tap it.
  co_await MoveY(*Needle, kOutOfSight, kLeaves);
}

Routine NeedleController_FootASMR::SqueezeOut(Ref<Object> pimple) {
  co_await Squeeze(Gesture("tap", pimple));
  const int level = LevelProgress::LevelIndex();
  if (level != noPusAtLevel) {
    pussParticles->Owner().SetWorldPosition(Flat(pimple->WorldPosition()));
    pussParticles->Play();
  }
  VibrateSoftly();
  const LoopingSound squeezing("ooze");
  if (Object* head = pimple->Child(0); head && level == swellsAtLevel) {
    // Width and height grow to the head's own z scale: (0.4, 0.4, 1) becomes 1 all round. The fade
    // waits until that is done, and both together last as long as the pimple's shrinking, 0.5 +
    // 0.5 = 1 second.
    Scale(*head, head->Scale().z, kSwells).Easing(Ease::OutBack);
    if (head->Get<Sprite>()) Fade(*head, 0, kSwells).After(kSwells);
  }
  co_await Scale(*pimple, 0, kShrinks).Easing(Ease::Linear);
  // At the level left out here the particles run on until Ended stops them.
  if (level != pusStaysAtLevel) pussParticles->Stop();
}

void NeedleController_FootASMR::Ended() {
  for (const Ref<TouchSpot>& pimple : pimples) pimple->Owner().SetActive(false);
  pussParticles->Stop();
}
