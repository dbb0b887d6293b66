#pragma once
// Routines: a component's scripts in time. Calling one starts it; it runs to its first wait within
// the call, and ends when the component's object is switched off or destroyed.
//
//   Routine Tool::Prick(Ref<Spot> spot) {      // arguments by value
//     const Beneath under(*this, spot);        // what must be put right stands in a guard
//     co_await Seconds(0.5f);                  // each await stands alone in its statement
//     spot->Open();
//   }
//   Routine script = Prick(spot);  ...  script.Stop();
//
// What is awaited: a time, a frame, a condition, a tween (`co_await Move(tool, work, 0.5f);`), or
// another routine.
#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <type_traits>

class Component;
class Tween;
struct RoutineState;

struct Seconds {  // of game time
  float seconds;
  explicit Seconds(float seconds) : seconds(seconds) {}
};
struct RealSeconds {  // go on while game time stands still
  float seconds;
  explicit RealSeconds(float seconds) : seconds(seconds) {}
};
struct NextFrame {};
// Looked at once a frame. It is named first, then awaited:
//   const Until landed{[coin] { return coin->down; }};
//   co_await landed;
struct Until {
  std::function<bool()> condition;
};

class Routine {
 public:
  struct promise_type;
  Routine() = default;
  void Stop();  // its guards run; within itself, at its next wait
  bool Running() const;

 private:
  explicit Routine(std::shared_ptr<RoutineState> state) : state(std::move(state)) {}
  std::shared_ptr<RoutineState> state;
};

struct RoutineWait {
  enum Kind { Game, Real, Frame, Condition } kind = Frame;
  double seconds = 0;
  std::function<bool()> condition;
  RoutineState* state = nullptr;

  bool await_ready() const { return false; }
  void await_suspend(std::coroutine_handle<>);
  void await_resume() const {}
};

struct Routine::promise_type {
  // g++ 12 needs this very form to hand over the component on which the routine runs.
  template <class T, class... A>
  promise_type(T& self, A&&...) {
    static_assert(std::derived_from<std::remove_cvref_t<T>, Component>,
                  "a routine is a component's member function");
    Begin(self);
  }
  ~promise_type();

  Routine get_return_object();
  std::suspend_never initial_suspend() { return {}; }
  std::suspend_always final_suspend() noexcept;
  void return_void() {}
  void unhandled_exception();

  RoutineWait await_transform(Seconds wait) {
    return {RoutineWait::Game, wait.seconds, {}, state.get()};
  }
  RoutineWait await_transform(RealSeconds wait) {
    return {RoutineWait::Real, wait.seconds, {}, state.get()};
  }
  RoutineWait await_transform(NextFrame) { return {RoutineWait::Frame, 0, {}, state.get()}; }
  RoutineWait await_transform(const Until& until) {
    return {RoutineWait::Condition, 0, until.condition, state.get()};
  }
  RoutineWait await_transform(Until&&) = delete;  // g++ 12 would destroy its captures twice
  // Until it is over; it goes on when this ends before.
  RoutineWait await_transform(const Tween& tween);
  // Until the other has ended; it ends with this one.
  RoutineWait await_transform(const Routine& other);

  void Begin(Component& self);
  std::shared_ptr<RoutineState> state;
};
