// Tweens set up in scene data.
#include <algorithm>
#include <iterator>
#include <sstream>

#include "engine/motion/tween_state.h"
#include "engine/world/world.h"

void ReadValue(TweenGoal& into, const Reading& r) {
  // The count of words decides what the goal means: "5" becomes 5 on all axes, while "2 5" counts
  // as two, which Start takes as flat.
  std::istringstream words(r.text);
  into.numbers = int(std::distance(std::istream_iterator<std::string>(words), {}));
  // As a vec3 it goes to the reading of a vec3; `into` itself would call this function again.
  vec3& value = into;
  if (into.numbers == 1 && r.text.find(':') == r.text.npos) {
    float all = 0;
    ReadValue(all, r);
    value = vec3(all);
  } else {
    into.numbers = std::max(into.numbers, 2);  // a named place is flat
    ReadValue(value, r);
  }
}

Tween TweenAnimation::Start(const TweenGoal& goal, float length) {
  Object& on = Owner();
  const vec3& all = goal;
  const bool single = goal.numbers == 1, flat = goal.numbers == 2;
  // A lone number is taken from x whichever axis it is for: "5" moves y to 5, and so does "2 5".
  const float y = single ? all.x : all.y;
  switch (kind) {
    case Kind::Move:
      return flat ? ::Move(on, Flat(all), length) : ::Move(on, all, length);
    case Kind::MoveX:
      return ::MoveX(on, all.x, length);
    case Kind::MoveY:
      return ::MoveY(on, y, length);
    case Kind::MoveWorld:
      return flat ? ::MoveWorld(on, Flat(all), length) : ::MoveWorld(on, all, length);
    case Kind::Turn:
      return single ? ::Turn(on, all.z, length) : ::Turn(on, all, length);
    case Kind::TurnFully:
      return ::TurnFully(on, single ? vec3(0, 0, all.z) : all, length);
    case Kind::Scale:
      return flat ? ::Scale(on, Flat(all), length) : ::Scale(on, all, length);
    case Kind::ScaleX:
      return ::ScaleX(on, all.x, length);
    case Kind::ScaleY:
      return ::ScaleY(on, y, length);
    case Kind::Fade:
      return ::Fade(on, all.x, length);
    case Kind::Fill:
      return ::Fill(on, all.x, length);
    case Kind::Zoom:
      return ::Zoom(on, all.x, length);
    case Kind::Shake:
      return ::Shake(on, length, all, vibrations);
  }
  return {};
}

void TweenAnimation::Play() {
  const bool again = running.Running();
  running.Stop();
  // A tween of 0 s, completed on the spot, puts the target at `from` now, so it waits there during
  // the delay. `relative` is not applied to it, so `from` is absolute. For shakes and full turns
  // the goal is an amount, not a place to stand at.
  if (fromGiven && kind != Kind::Shake && kind != Kind::TurnFully) {
    Tween place = Start(from, 0);
    place.Stop(true);
  }
  running = Start(to, seconds);
  if (!running.state) return;
  if (relative) running.Relative();
  if (kind != Kind::Shake) running.Easing(ease);
  running.After(delay).Named(id).Then(this, [this] { onEnd(); });
  // Rounds of 0 become 1 without a loop and -1 with one; 3 stays 3.
  running.Loops(WithoutEnd() ? -1 : std::max(rounds, 1), loop);
  // One that is started again in every frame still gets on by that frame.
  if (again) running.state->start -= Owner().Home().frameSeconds;
}

void TweenAnimation::StopTween() { running.Stop(); }
void TweenAnimation::Pause() { running.Pause(); }
void TweenAnimation::Resume() {
  if (running.Running()) running.Resume();
  else Play();
}

void TweenAnimation::OnEnable() {
  if (playOnEnable) Play();
}
void TweenAnimation::OnDisable() {
  // One with an end is left to run on while disabled; enabling then starts it anew.
  if (playOnEnable && WithoutEnd()) running.Rewind();
}

namespace {
// Tells whether an animation matched, not whether it did something: pausing one that does not run
// gives true as well.
bool OnThose(Object& on, std::string_view id, void (TweenAnimation::*run)()) {
  bool any = false;
  for (TweenAnimation* animation : on.GetAll<TweenAnimation>()) {
    if (!id.empty() && animation->id != id) continue;
    (animation->*run)();
    any = true;
  }
  return any;
}
}  // namespace

bool PlayTweens(Object& on, std::string_view id) { return OnThose(on, id, &TweenAnimation::Play); }
bool PauseTweens(Object& on, std::string_view id) {
  return OnThose(on, id, &TweenAnimation::Pause);
}
bool ResumeTweens(Object& on, std::string_view id) {
  return OnThose(on, id, &TweenAnimation::Resume);
}
bool StopTweens(Object& on, std::string_view id) {
  return OnThose(on, id, &TweenAnimation::StopTween);
}
