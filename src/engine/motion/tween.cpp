/*
 * Sets up, stops and advances tweens on the game's clock. A handle shares its state record with
 * the list, so what is chained onto it reaches the record that the list steps. A step skips those
 * that wait or are paused, reads the start value of a new one, then shows the present part or
 * finishes it. Ended ones are only marked at first; the list drops them when no walk over it is
 * under way, since callbacks may add or stop tweens during one.
 */
#include "engine/motion/tween.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/tween_state.h"
#include "engine/world/world.h"

// ---- the handle

Tween& Tween::Easing(Ease ease) {
  if (state) state->ease = ease;
  return *this;
}
Tween& Tween::After(float seconds) {
  if (state) state->delay = seconds;
  return *this;
}
Tween& Tween::Loops(int rounds, Loop kind) {
  if (state) {
    state->rounds = rounds;
    state->loop = kind;
  }
  return *this;
}
// Counts only until the start value is read; set later it has no effect.
Tween& Tween::Relative() {
  if (state) state->relative = true;
  return *this;
}
Tween& Tween::Named(std::string id) {
  if (state) state->id = std::move(id);
  return *this;
}
Tween& Tween::EachStep(Callback<float> step) {
  if (state) state->step = std::move(step);
  return *this;
}
Tween& Tween::Then(Action done) {
  if (state) state->done = std::move(done);
  return *this;
}

bool Tween::Running() const { return state && !state->over && state->target; }

void Tween::Stop(bool complete) {
  if (!Running()) return;
  if (complete && !state->WithoutEnd()) {
    const auto held = state;  // what comes after may set this handle anew
    held->Finish();
  } else {
    state->over = true;
    state->PutBackShake();
  }
}

void Tween::Rewind() {
  if (!Running()) return;
  state->over = true;
  if (state->begun) state->Write(state->from);
}

void Tween::Pause() {
  if (!Running() || state->paused) return;
  state->paused = true;
  // The time run so far, delay included. Started at 10 and paused at 12 it holds 2; resumed at 20
  // the start becomes 18, so 2 have passed again.
  state->heldAt = World::Live().now - state->start;
}
void Tween::Resume() {
  if (!Running() || !state->paused) return;
  state->paused = false;
  state->start = World::Live().now - state->heldAt;
}

// ---- all of them

Tweens::~Tweens() {
  for (const auto& state : running) state->DropCallbacks();
}

void Tweens::Add(std::shared_ptr<TweenState> state) { running.push_back(std::move(state)); }

int Tweens::Count() const {
  return int(std::count_if(running.begin(), running.end(),
                           [](const auto& state) { return !state->over && state->target; }));
}

void Tweens::Begin(TweenState& state) {
  state.ReadStart();
  if (!state.IsShake()) return;
  // A place that another shake has moved is not the one to swing about.
  for (const auto& other : running) {
    if (other.get() != &state && other->IsShake() && other->begun && !other->over &&
        other->object == state.object) {
      state.from = other->from;
      return;
    }
  }
}

void Tweens::Step(const World& world, float realSeconds) {
  // Frame times add up inexactly: with 0.4999995 passed of 0.5 s the round still counts as over in
  // this frame, not in the next.
  constexpr double kRounding = 1e-6;
  ++inside;
  const size_t count = running.size();  // those made meanwhile come next time
  for (size_t i = 0; i < count; ++i) {
    // Refers to the record, not to the list's slot, so it holds when a callback adds a tween and
    // the list moves its slots.
    TweenState& state = *running[i];
    if (state.over || state.paused) continue;
    if (!state.target) {
      state.over = true;
      continue;
    }
    if (world.fullScreen) {
      if (!state.object || !state.object->IsWithin(world.fullScreen.Get())) continue;
      state.start -= realSeconds;  // the game's clock stands still
    }
    const double passed = world.now - state.start - state.delay;
    if (passed < -kRounding) continue;
    if (!state.begun) Begin(state);
    const double rounds = state.seconds > 0 ? passed / state.seconds : 0;
    // At 0 s the round is infinite, so even one without end finishes at once. Else 0.6 passed of
    // 0.5 s gives round 1 at part 0.2.
    const double round =
        state.seconds > 0 ? std::floor((passed + kRounding) / state.seconds) : HUGE_VAL;
    if (round >= std::max(state.rounds, 1) && (!state.WithoutEnd() || state.seconds <= 0)) {
      state.Finish();
    } else {
      state.Show(int(round), Clamp01(float(rounds - round)));
    }
  }
  --inside;
  Tidy();
}

void Tweens::Tidy() {
  if (inside > 0) return;
  // A handle can keep the record alive after this, so the callbacks are let go here with what they
  // hold.
  std::erase_if(running, [](const auto& state) {
    if (!state->over) return false;
    state->DropCallbacks();
    return true;
  });
}

template <class Which>
void Tweens::StopThose(bool complete, Which which) {
  ++inside;
  const size_t count = running.size();
  for (size_t i = 0; i < count; ++i) {
    if (!running[i]->over && which(*running[i])) Tween(running[i]).Stop(complete);
  }
  --inside;
  Tidy();
}

void Tweens::Stop(const Referable& target, bool complete) {
  StopThose(complete, [&](const TweenState& state) {
    return state.target == &target || state.orderedBy.Get() == &target ||
           state.object.Get() == &target;
  });
}
void Tweens::StopPlace(const Object& target, bool complete) {
  // Leans on the order in the enum: Place, WorldPlace, Turn and Scale must stay side by side.
  StopThose(complete, [&](const TweenState& state) {
    return state.object == &target && state.what >= TweenState::What::Place &&
           state.what <= TweenState::What::Scale;
  });
}
void Tweens::StopNamed(std::string_view id, bool complete) {
  StopThose(complete, [&](const TweenState& state) { return state.id == id; });
}
void Tweens::StopAll(bool complete) {
  StopThose(complete, [](const TweenState&) { return true; });
}
