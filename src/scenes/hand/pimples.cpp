#include "scenes/hand/pimples.h"

#include "engine/sprite/effects.h"
#include "shell/coin_break.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kTakesPlace = 0.2f, kLeaves = 1, kShrinks = 1;
}

Routine NeedleController_HandASMR::Treat() {
  MakeShine(Pimples);
  co_await BringIn(Needle, Pimples.front());
  co_await TreatAll(Needle, Pimples, &NeedleController_HandASMR::Prick);
}

Routine NeedleController_HandASMR::Prick(int number) {
  const Ref<Object> pimple = &Pimples[number]->Owner();
  Shine::SetBelow(*pimple, false);
  co_await Reach(Needle, pimple, kTakesPlace);
  co_await PlayClip(Needle->Get<Animator>(), "Prick");
  Vibrate();
  Play("Needle in Pimple");
  if (NeedleMark) {
    NeedleMark->SetActive(true);
    NeedleMark->SetWorldPosition(Flat(pimple->WorldPosition()));
  }
  SendOut(Needle);
  co_await Seconds(kLeaves);
  co_await OnSequeze(pimple);
  if (++PimpleCount == int(Pimples.size())) co_return;
  if (PimpleCount == 1 && mayBeSkipped && AdCountdown::AdIsReady()) OfferSkip({}, SkipFor::Ad);
  co_await BringIn(Needle);
}

Routine NeedleController_HandASMR::OnSequeze(Ref<Object> pimple) {
  {
    const Shown hint(FirstGesture("pinch", pimple));
    co_await Squeeze();
  }
  Vibrate();
  Play("pimpleSqueezeSound");
  ParticlesHandler::Play(&ParticlesHandler::pussParticles, pimple);
  if (NeedleMark) NeedleMark->SetActive(false);
  co_await Scale(*pimple, 0, kShrinks).Easing(Ease::Linear);
}

void NeedleController_HandASMR::Ended() {
  HandStep::Ended();
  for (const Ref<TouchSpot>& pimple : Pimples) pimple->Owner().SetActive(false);
  if (NeedleMark) NeedleMark->SetActive(false);
}
