/*
 * Treats pimples one after another. Treat resets the count, brings the needle and gives Remove to
 * TreatAll; Remove pricks, waits, squeezes and fetches the needle again for the next.
 */
#include "scenes/hand/pimples.h"

#include "engine/sprite/effects.h"
#include "shell/coin_break.h"

namespace {
constexpr float kNeedleLeaves = 1;
}

Routine NeedleController_HandASMR::Treat() {
  PimpleCount = 0;
  MakeShine(Pimples);
  co_await BringIn(Needle);
  co_await TreatAll(Needle, Pimples, &NeedleController_HandASMR::Remove);
}

Routine NeedleController_HandASMR::Remove(int number) {
  const Ref<Object> pimple = &Pimples[number]->Owner();
  // Counted rather than read from number, so it holds in whatever order they are taken.
  const bool isLast = ++PimpleCount == int(Pimples.size());
  if (isLast) WithdrawOffers();  // nothing is left to leave out
  Shine::SetBelow(*pimple, false);
  co_await Prick(Needle, pimple, NeedleMark);
  co_await Seconds(kNeedleLeaves);
  co_await SqueezeOut(pimple, NeedleMark);
  // After the last one the needle is not fetched again. With a single pimple this also means that
  // no skip is offered.
  if (isLast) co_return;
  if (PimpleCount == 1 && mayBeSkipped && AdCountdown::AdIsReady()) OfferSkip({}, SkipFor::Ad);
  co_await BringIn(Needle);
}

void NeedleController_HandASMR::Ended() {
  HandStep::Ended();
  for (const Ref<TouchSpot>& pimple : Pimples) pimple->Owner().SetActive(false);
  if (NeedleMark) NeedleMark->SetActive(false);
}
