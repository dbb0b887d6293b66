#pragma once
// What happens at a spot, given to a word of a script:
//
//   co_await TouchEach(soap, bubbles, [this](Object& bubble) { Fade(bubble, 1, 0.2f); });
//
// It may capture `this`, pointers and numbers. A list, a text or a Ref would be destroyed twice by
// g++ 12, so it does not compile.
#include <functional>
#include <type_traits>

template <class... A>
class Answer {
 public:
  template <class F>
  requires(std::is_invocable_v<F&, A...>&& std::is_trivially_destructible_v<F>) Answer(F answer)
      : run(std::move(answer)) {}
  void operator()(A... a) const { run(a...); }

 private:
  std::function<void(A...)> run;
};
