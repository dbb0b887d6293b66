/*
 * Runs a component's coroutines, with a shared RoutineState as the link between the world's list,
 * the coroutine and the caller's Routine. Begin makes the state, get_return_object lists it with
 * the world, and the code runs to its first co_await. There await_suspend notes what is waited
 * for; later WaitIsOver tells whether Resume may go on. End destroys the coroutine and with it the
 * guards on its stack, but not while its code is running.
 */
#include "engine/world/routine.h"

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/world/component.h"
#include "engine/world/routine_state.h"
#include "engine/world/world.h"

void RoutineState::End() {
  if (over) return;
  if (inside) {
    // A coroutine may only be destroyed while suspended, so the wish is noted and Resume acts on
    // it when control comes back.
    stopWanted = true;
    return;
  }
  // Set first, so that a guard calling Stop again, or two routines awaiting each other, cannot
  // destroy the frame twice.
  over = true;
  if (awaited) awaited->End();
  Guarded("the end of a routine", [this] { handle.destroy(); });
}

void RoutineState::Resume() {
  if (!owner) return;  // destroyed a moment ago
  inside = true;
  handle.resume();
  inside = false;
  if (stopWanted || handle.done()) End();
}

bool RoutineState::WaitIsOver(const World& world) {
  // A wait is not over in the frame in which it began: even Seconds(0) goes on in the next one at
  // the earliest.
  if (over || finished || stopWanted || inside || world.frameNumber <= sinceFrame) return false;
  if (!owner) return false;  // it ends with the frame
  if (world.fullScreen && !component->Owner().IsWithin(world.fullScreen.Get())) return false;
  switch (wait) {
    case RoutineWait::Game:
      return world.now >= due;
    case RoutineWait::Real:
      return world.realNow >= due;
    case RoutineWait::Frame:
      return true;
    case RoutineWait::Condition:
      break;
  }
  try {
    return condition();
  } catch (...) {
    Guarded("what a routine of " + Who() + " waits for", [] { throw; });
    stopWanted = true;
    return false;
  }
}

std::string RoutineState::Who() const {
  return owner ? owner->KindName() + " on " + owner->Owner().Path() : "a component that is gone";
}

// By which it takes its place among the delayed calls of a frame.
double RoutineState::DueInGame(double now) const { return wait == RoutineWait::Game ? due : now; }

void Routine::Stop() {
  if (state) state->End();
}
bool Routine::Running() const {
  return state && !state->over && !state->finished && !state->stopWanted;
}

void Routine::promise_type::Begin(Component& self) {
  state = std::make_shared<RoutineState>();
  state->owner = &self;
  state->component = &self;
  state->inside = true;  // it runs within the call until its first wait
  state->handle = std::coroutine_handle<promise_type>::from_promise(*this);
}
Routine::promise_type::~promise_type() = default;

Routine Routine::promise_type::get_return_object() {
  World::Live().routines.push_back(state);
  return Routine(state);
}

std::suspend_always Routine::promise_type::final_suspend() noexcept {
  // Suspending here keeps the frame for End to destroy; running on would free it and leave the
  // handle dangling.
  state->finished = true;
  state->inside = false;
  return {};
}

void Routine::promise_type::unhandled_exception() {
  Guarded("routine of " + state->Who(), [] { throw; });
}

RoutineWait Routine::promise_type::await_transform(const Tween& tween) {
  return {RoutineWait::Condition, 0, [tween] { return !tween.Running(); }, state.get()};
}

RoutineWait Routine::promise_type::await_transform(const Routine& other) {
  state->awaited = other.state;
  return {RoutineWait::Condition, 0, [other] { return !other.Running(); }, state.get()};
}

void RoutineWait::await_suspend(std::coroutine_handle<>) {
  World& world = World::Live();
  state->wait = kind;
  state->due = (kind == Real ? world.realNow : world.now) + seconds;
  state->condition = std::move(condition);
  state->sinceFrame = world.frameNumber;
  // On the first run Resume is not on the stack to clear this, and WaitIsOver would refuse for
  // good.
  state->inside = false;
  // A component whose object is off has no time in which to go on.
  if (!state->owner || !state->owner->Owner().Active()) state->stopWanted = true;
}
