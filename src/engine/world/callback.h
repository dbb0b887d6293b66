#pragma once
// Callback: a call to make later. With an owner it is dropped when the owner is gone.
// Event: a list of callbacks, wired in scene files or added by code.
#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/base/ref.h"
#include "engine/world/description.h"

template <class... A>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}
  template <class F>
  requires(std::is_invocable_v<F&, A...> && !std::is_same_v<std::decay_t<F>, Callback>)
      Callback(F run)
      : run(std::move(run)) {}
  // Callback(this, &Tool::Arrive) or Callback(this, [this] { ... }).
  template <std::derived_from<Referable> T, class F>
  Callback(T* owner, F f) : owned(true), owner(static_cast<Referable*>(owner)) {
    if constexpr (std::is_member_function_pointer_v<F>) {
      if constexpr (std::is_invocable_v<F, T*, A...>) {
        run = [owner, f](A... a) { (owner->*f)(a...); };
      } else {
        run = [owner, f](A...) { (owner->*f)(); };
      }
    } else if constexpr (std::is_invocable_v<F&, A...>) {
      run = std::move(f);
    } else {
      run = [f = std::move(f)](A...) mutable { f(); };
    }
  }

  explicit operator bool() const { return run && (!owned || owner); }
  bool BelongsTo(const Referable& someone) const { return owned && owner == &someone; }
  // Does nothing when empty. What it throws reaches the caller.
  void operator()(A... a) const {
    if (!*this) return;
    auto kept = run;  // it may clear or replace this very slot
    kept(a...);
  }
  // The same without the copy, for callers that keep the slot as it is meanwhile.
  void CallInPlace(A... a) const {
    if (*this) run(a...);
  }

 private:
  std::function<void(A...)> run;
  bool owned = false;
  Ref<Referable> owner;
};

using Action = Callback<>;

// A call wired in data: a component's operation, with an argument or that of the event.
struct WiredCall {
  Ref<Component> target;
  const OperationInfo* operation = nullptr;
  Argument argument;
  bool hasArgument = false;

  void operator()(const Argument& fromEvent) const;  // guarded
  static void Read(std::vector<WiredCall>& into, const Reading& r);
};

template <class... A>
class Event {
 public:
  // Wired in scene files: <onEnd call="/Driver.LoadNextActivity" with="3"/>, one element a call.
  std::vector<WiredCall> wired;

  void Add(Callback<A...> callback) { added.push_back(std::move(callback)); }
  template <std::derived_from<Referable> T, class F>
  void Add(T* owner, F f) {
    Add(Callback<A...>(owner, std::move(f)));
  }
  void Remove(const Referable& owner) {  // all that were added for it
    std::erase_if(added, [&](const Callback<A...>& callback) { return callback.BelongsTo(owner); });
  }
  void Clear() { added.clear(); }  // the wired ones stay

  // Wired calls first, then the added ones. Each is guarded; listeners may change the lists.
  void operator()(A... a) const;

 private:
  std::vector<Callback<A...>> added;
};

void GuardCallback(const std::function<void()>& run);

template <class... A>
void Event<A...>::operator()(A... a) const {
  const auto wiredNow = wired;
  const auto addedNow = added;
  Argument first;
  if constexpr (sizeof...(A) == 1) {
    if constexpr (std::is_constructible_v<Argument, A...>) first = Argument(a...);
  }
  for (const WiredCall& call : wiredNow) call(first);
  for (const Callback<A...>& callback : addedNow) GuardCallback([&] { callback(a...); });
}

template <class... A>
void ReadValue(Event<A...>& into, const Reading& r) {
  WiredCall::Read(into.wired, r);
}
