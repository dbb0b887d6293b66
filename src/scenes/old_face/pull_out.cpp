#include "scenes/old_face/pull_out.h"

#include <glm/geometric.hpp>

namespace {
constexpr float kReaches = 0.5f, kOneTug = 0.25f, kComesOut = 0.4f, kGoesBack = 0.4f;
constexpr float kStretches = 0.3f;  // of its length, at each tug
constexpr float kHeld = 0.7f;       // of the way from its middle to its free end

// From the worm's middle to the end that is out of the skin.
vec2 FreeEnd(const PulledWorm& pulled) {
  return glm::normalize(pulled.way) * pulled.worm->Get<Sprite>()->Size() / 2.0f;
}
}  // namespace

Routine PullOut::Treat() {
  co_await BringIn(tweezers);
  std::vector<Ref<TouchSpot>> places;
  for (const PulledWorm& worm : worms) places.push_back(worm.place);
  if (!oneTouchForAll) {
    co_await TreatAll(tweezers, places, &PullOut::Pull);
    co_return;
  }
  co_await TouchAny(tweezers, places);
  for (int i = 0; i < int(worms.size()); ++i) co_await Pull(i);
}

Routine PullOut::Pull(int number) {
  const PulledWorm& pulled = worms[number];
  const Ref<Object> worm = pulled.worm;
  const Ref<Animator> arms = tweezers->Get<Animator>();
  {
    const auto near = Near(worm);
    co_await Reach(tweezers, worm, kReaches, FreeEnd(pulled) * kHeld);
    arms->Play("Grip");
    {
      const LoopingSound squeezing("Squeeze Worm");
      co_await Tug(&pulled);
    }
    Vibrate();
    Scale(*worm, 1, kComesOut);
    tweezers->Hang(*worm);
    co_await MoveWorld(*tweezers, Flat(tweezers->Owner().WorldPosition()) + pulled.way, kComesOut)
        .Easing(Ease::OutBack);
    Cheer(worm);
  }
  co_await Move(*tweezers, tweezers->home, kGoesBack);
  arms->Play("Open");
  Play("Drops Worms");
  LetFall(worm);
}

// It stretches each time, and snaps half way back. Its other end still sits in the hole.
Routine PullOut::Tug(const PulledWorm* pulled) {
  const Ref<Object> worm = pulled->worm;
  const vec2 hold = Flat(tweezers->Owner().WorldPosition()), rests = Flat(worm->WorldPosition());
  const vec2 end = FreeEnd(*pulled), along = glm::abs(glm::normalize(pulled->way));
  for (float left = tugs; left > 0; left -= 2 * kOneTug) {
    for (const float stretch : {kStretches, kStretches / 2}) {
      MoveWorld(*tweezers, hold + end * stretch * (1 + kHeld), kOneTug);
      MoveWorld(*worm, rests + end * stretch, kOneTug);
      co_await Scale(*worm, vec3(1.0f + along * stretch, 1), kOneTug);
    }
  }
}
