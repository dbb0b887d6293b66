/*
 * Pulls worms out with tweezers and squeezes out the holes of others. In both treatments Treat
 * brings the tool, lets TreatAll run one routine for each target number, and sends the tool out.
 * PullOut leaves the way out of the skin to the virtual Lift, which is all that the clinging worms
 * replace.
 */
#include "scenes/hand/worms.h"

#include "engine/sprite/effects.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kTakesPlace = 0.2f, kLifts = 1, kHoleCloses = 0.5f;
constexpr vec2 kLift{0.2f, 1};
constexpr float kClings = 1, kToRest = 1;
constexpr vec3 kClingStrength{0.1f, 0, 0};
constexpr float kSqueezes = 1, kNudge = -0.3f, kPressed = 0.83f;
}  // namespace

Routine WormRemover_HandASMR::Treat() {
  MakeShine(Worms);
  co_await BringIn(Tweezer);
  co_await TreatAll(Tweezer, Worms, &WormRemover_HandASMR::PullOut);
  SendOut(Tweezer);
}

Routine WormRemover_HandASMR::PullOut(int number) {
  const Ref<Object> worm = &Worms[number]->Owner();
  Shine::SetBelow(*worm, false);
  // The worm's own movement has to end first, or it could slip away from the place the tweezers
  // reach for.
  worm->Home().tweens->StopPlace(*worm);
  co_await Reach(Tweezer, worm, kTakesPlace);
  co_await PlayClip(Tweezer->Get<Animator>(), "Grip");
  VibrateSoftly();
  Play("Squeeze Worm");
  co_await Lift(worm);
  // There may be fewer holes than worms; a worm whose number has no hole just comes out. The
  // closing is not awaited and runs on while the worm is carried off.
  if (number < int(holes.size())) Scale(*holes[number], 0, kHoleCloses);
  co_await Collect(Tweezer, worm, dish);
}

Routine WormRemover_HandASMR::Lift(Ref<Object> worm) {
  LookPlucked(*worm);
  // Hung on the tweezers before they move, so one movement carries both.
  Tweezer->Hang(*worm);
  co_await Move(*Tweezer, Flat(Tweezer->Owner().Position()) + kLift, kLifts).Easing(Ease::Linear);
}

void WormRemover_HandASMR::LookPlucked(Object& worm) {
  // With no pictures the worm keeps its own. The check must come first, since size() - 1 would
  // wrap to a huge number for an empty list.
  if (wormPlucked.empty()) return;
  std::uniform_int_distribution<size_t> any(0, wormPlucked.size() - 1);
  worm.Get<Sprite>()->picture = wormPlucked[any(worm.Home().random)];
}

Routine MovingWormRemover_FrontHandASMR::Lift(Ref<Object> worm) {
  // Both shakes last equally long and start together, so awaiting the second is enough.
  Shake(*worm, kClings, kClingStrength);
  co_await Shake(*Tweezer, kClings, kClingStrength);
  LookPlucked(*worm);
  Tweezer->Hang(*worm);
  co_await Move(*Tweezer, Tweezer->home, kToRest).Easing(Ease::Linear);
}

Routine WormholePussRemover_FrontHandASMR::Treat() {
  // Set up before the pulses exist, so they are cleared whichever way the routine is left.
  const AtLast still([this] { pulses.clear(); });
  for (const Ref<TouchSpot>& hole : WormHoles) pulses.push_back(std::make_unique<Pulse>(hole));
  co_await BringIn(pussRemocer);
  co_await TreatAll(pussRemocer, WormHoles, &WormholePussRemover_FrontHandASMR::OnSequeze);
  SendOut(pussRemocer);
}

Routine WormholePussRemover_FrontHandASMR::OnSequeze(int number) {
  const Ref<Object> hole = &WormHoles[number]->Owner();
  // The entry is emptied but not erased, so the numbers of the other pulses still match those of
  // their holes.
  pulses[number].reset();
  co_await Reach(pussRemocer, hole, kTakesPlace);
  co_await Squeeze(Gesture("tap", hole));
  VibrateSoftly();
  Play("Squeez Black Head");
  ParticlesHandler::Play(&ParticlesHandler::pussParticles, hole);
  const Ref<Object> tool = &pussRemocer->Owner();
  // Remembered before the squeeze, as the tool shrinks to 0.83 of it and must return to exactly
  // this size for the next hole.
  const vec3 size = tool->Scale();
  MoveX(*tool, tool->Position().x + kNudge, kSqueezes);
  Scale(*tool, size * kPressed, kSqueezes);
  co_await Scale(*hole, 0, kSqueezes).Easing(Ease::Linear);
  Scale(*tool, size, kSqueezes);
  co_await Move(*tool, pussRemocer->home, kSqueezes).Easing(Ease::OutBack);
}
