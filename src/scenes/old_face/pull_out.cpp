#include "scenes/old_face/pull_out.h"

#include <optional>

namespace {
constexpr float kReaches = 0.5f, kOneTug = 0.25f, kComesOut = 0.4f, kGoesBack = 0.4f;
constexpr float kStretches = 0.3f;  // of its length, at each tug
}  // namespace

Routine PullOut::Treat() {
  co_await BringIn(tweezers, worms.front().place);
  std::vector<Ref<TouchSpot>> places;
  for (const PulledWorm& worm : worms) places.push_back(worm.place);
  co_await TreatAll(tweezers, places, &PullOut::Pull);
}

Routine PullOut::Pull(int number) {
  const PulledWorm& pulled = worms[number];
  const Ref<Object> worm = pulled.worm;
  const Ref<Animator> arms = tweezers->Get<Animator>();
  {
    std::optional<CloseUp> near;
    if (zoom > 0) near.emplace(worm, zoom);
    co_await Reach(tweezers, worm, kReaches);
    if (arms) arms->Play("Grip");
    {
      const LoopingSound squeezing("Squeeze Worm");
      co_await Tug(worm);
    }
    Vibrate();
    ScaleY(*worm, 1, kComesOut);
    tweezers->Hang(*worm);
    co_await MoveWorld(*tweezers, Flat(tweezers->Owner().WorldPosition()) + pulled.way, kComesOut)
        .Easing(Ease::OutBack);
    Cheer(worm);
  }
  co_await Move(*tweezers, tweezers->home, kGoesBack);
  if (arms) arms->Play("Open");
  Play("Drops Worms");
  LetFall(worm);
}

// It stretches each time, and snaps half way back. Its lower end still stands in the hole.
Routine PullOut::Tug(Ref<Object> worm) {
  const vec2 hold = Flat(tweezers->Owner().WorldPosition()), rests = Flat(worm->WorldPosition());
  const float height = worm->Get<Sprite>()->Size().y;
  for (float left = tugs; left > 0; left -= 2 * kOneTug) {
    for (const float stretch : {kStretches, kStretches / 2}) {
      const vec2 way{0, height * stretch / 2};
      MoveWorld(*tweezers, hold + way, kOneTug);
      MoveWorld(*worm, rests + way, kOneTug);
      co_await ScaleY(*worm, 1 + stretch, kOneTug);
    }
  }
}
