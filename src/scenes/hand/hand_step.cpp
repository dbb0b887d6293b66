/*
 * Gives hand steps their common opening and shared moves. Script pans and picks a tool where these
 * are set, then runs DishStep::Script. Prick comes before SqueezeOut, since it shows the mark that
 * the latter hides.
 */
#include "scenes/hand/hand_step.h"

#include "engine/sprite/effects.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kComesNear = 1, kTakesPlace = 0.2f, kShrinks = 1;
}

Routine HandStep::Script() {
  // A view size of 0 means no pan, and an empty icon below means nothing is picked.
  if (view.size > 0) co_await PanTo(view, kComesNear);
  if (!icon.empty()) co_await Pick(tray, icon);
  co_await DishStep::Script();
}

Routine HandStep::Prick(Ref<HeldTool> needle, Ref<Object> pimple, Ref<Object> mark) {
  co_await Reach(needle, pimple, kTakesPlace);
  co_await PlayClip(needle->Get<Animator>(), "Prick");
  Play("Needle in Pimple");
  VibrateSoftly();
  // Callers may pass no mark; SqueezeOut allows that too.
  if (mark) {
    mark->SetActive(true);
    mark->SetWorldPosition(Flat(pimple->WorldPosition()));
  }
  SendOut(needle);
}

Routine HandStep::SqueezeOut(Ref<Object> pimple, Ref<Object> mark) {
  co_await Squeeze(Gesture("tap", pimple));
  Play("pimpleSqueezeSound");
  VibrateSoftly();
  ParticlesHandler::Play(&ParticlesHandler::pussParticles, pimple);
  if (mark) mark->SetActive(false);
  co_await Scale(*pimple, 0, kShrinks).Easing(Ease::Linear);
}

void HandStep::MakeShine(const std::vector<Ref<TouchSpot>>& spots) {
  for (const Ref<TouchSpot>& spot : spots) Shine::SetBelow(spot->Owner(), true);
}
