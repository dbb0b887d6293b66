/*
 * Works out the value of one tween and writes it to an object, a number, a colour or a callback.
 * ReadStart must come first, for it fixes the start and a relative goal; Show then eases the part,
 * At turns it into a value and Write passes that on, before the step callback hears of it. Finish
 * shows the end of the last round and runs what comes after. Callbacks may stop the tween or
 * destroy its target, so `over` and `target` are looked at again after them.
 */
#include "engine/motion/tween_state.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <utility>

#include "engine/base/log.h"

namespace {
constexpr float kPi = 3.14159265f;

// Four parabolas that meet at 1: the first gets there at x = 1 / 2.75, the next dips to 0.75 at
// 1.5 / 2.75 before it returns.
float BounceOut(float x) {
  constexpr float kSteep = 7.5625f, kWidth = 2.75f;
  if (x < 1 / kWidth) return kSteep * x * x;
  if (x < 2 / kWidth) return x -= 1.5f / kWidth, kSteep * x * x + 0.75f;
  if (x < 2.5f / kWidth) return x -= 2.25f / kWidth, kSteep * x * x + 0.9375f;
  return x -= 2.625f / kWidth, kSteep * x * x + 0.984375f;
}

float BackIn(float x, float overshoot) { return x * x * ((overshoot + 1) * x - overshoot); }

// 0 to 1, always the same for the same two numbers.
float Chance(unsigned seed, unsigned index) {
  unsigned x = seed + index * 0x9e3779b9u;
  x = (x ^ (x >> 16)) * 0x85ebca6bu;
  x = (x ^ (x >> 13)) * 0xc2b2ae35u;
  // Keeps 24 bits, which a float holds exactly, so the greatest gives just 1.
  return float((x ^ (x >> 16)) & 0xffffff) / float(0xffffff);
}

template <class F>
void GuardedStep(const TweenState& state, const char* what, F run) {
  try {
    run();
  } catch (...) {
    // The text is put together only after an error; `throw` raises that same error again inside
    // Guarded.
    const std::string on = state.object ? " on " + state.object->Path() : "";
    Guarded(std::string(what) + " of a tween" + on, [] { throw; });
  }
}
}  // namespace

float Eased(Ease ease, float x) {
  constexpr float kOvershoot = 1.70158f, kOvershootBoth = kOvershoot * 1.525f;
  if (x <= 0) return 0;
  // Makes the end exact: the elastic curve would give about 1.0005 here.
  if (x >= 1) return 1;
  switch (ease) {
    case Ease::Linear:
      return x;
    case Ease::OutQuad:
      return x * (2 - x);
    case Ease::InQuad:
      return x * x;
    case Ease::InOutQuad:
      return x < 0.5f ? 2 * x * x : 1 - 2 * (1 - x) * (1 - x);
    case Ease::InBack:
      return BackIn(x, kOvershoot);
    case Ease::OutBack:
      return 1 - BackIn(1 - x, kOvershoot);
    case Ease::InOutBack:
      return x < 0.5f ? BackIn(2 * x, kOvershootBoth) / 2
                      : 1 - BackIn(2 - 2 * x, kOvershootBoth) / 2;
    case Ease::OutBounce:
      return BounceOut(x);
    case Ease::OutElastic: {
      constexpr float kPeriod = 0.3f;
      return std::exp2(-10 * x) * std::sin((x - kPeriod / 4) * 2 * kPi / kPeriod) + 1;
    }
  }
  return x;
}

vec3 TweenState::Read() const {
  switch (what) {
    case What::Place:
      return object->Position();
    case What::WorldPlace:
      return object->WorldPosition();
    case What::Turn:
      return object->Turn();
    case What::Scale:
      return object->Scale();
    case What::Colour:
      return {colour->r, colour->g, colour->b};
    case What::Number:
      return vec3(*number);
    case What::Nothing:
    case What::Call:
      break;
  }
  return from;
}

void TweenState::Write(vec3 value) {
  // Axes it does not lead take their present value, so MoveX and MoveY can run side by side.
  if (!axes[0] || !axes[1] || !axes[2]) {
    const vec3 now = Read();
    for (int i = 0; i < 3; ++i) {
      if (!axes[i]) value[i] = now[i];
    }
  }
  lastWritten = value;
  switch (what) {
    case What::Place:
      object->SetPosition(value);
      break;
    case What::WorldPlace:
      object->SetWorldPosition(value);
      break;
    case What::Turn:
      object->SetTurn(value);
      break;
    case What::Scale:
      object->SetScale(value);
      break;
    case What::Colour:
      *colour = {value.x, value.y, value.z, colour->a};
      break;
    case What::Number:
      *number = value.x;
      break;
    case What::Nothing:
      break;
    case What::Call:
      try {
        write.CallInPlace(value.x);
      } catch (...) {
        // Told once; what comes after the tween still happens.
        what = What::Nothing;
        throw;
      }
  }
}

void TweenState::ReadStart() {
  begun = true;
  from = Read();
  // Adds to the goal itself, so a second call would shift it again.
  if (relative) to += from;
  // From 350 to 10 the start becomes -10: 20 forwards instead of 340 back.
  if (way == Way::ShortestTurn && !relative) {
    // The same angles, told so that the straight way to the goal is the shortest.
    for (int i = 0; i < 3; ++i) from[i] = to[i] - ShortestTurn(WholeTurn(from[i]), to[i]);
  }
}

vec3 TweenState::Swing(float part) const {
  const vec3 wide = glm::abs(strength);
  const int widest = wide.x >= wide.y && wide.x >= wide.z ? 0 : wide.y >= wide.z ? 1 : 2;
  // Between turning points, the first and the last of which are the place itself.
  const auto point = [&](int i) -> vec3 {
    if (i <= 0 || i >= swings) return vec3(0);
    const float wild = Clamp01(randomness / 90);
    // Of 5 swings the first turning point has full size, the fourth a quarter.
    const float size = fade ? float(swings - i) / float(swings - 1) : 1;
    vec3 at;
    for (int axis = 0; axis < 3; ++axis) {
      // The widest axis swings over each time; the others may stay on their side.
      const bool keeps = axis != widest && Chance(seed + 7 * axis, i) < wild / 2;
      const float side = (i % 2 == 1) != keeps ? 1.0f : -1.0f;
      at[axis] = strength[axis] * side * size * (1 - wild / 2 * Chance(seed + 31 * axis, i));
    }
    return at;
  };
  // At part 1 both points are the place itself, so it ends there exactly. With 5 swings, part 0.5
  // lies midway between points 2 and 3.
  const float along = part * float(swings);
  const int before = int(along);
  const float between = Eased(Ease::InOutQuad, along - float(before));
  return point(before) * (1 - between) + point(before + 1) * between;
}

vec3 TweenState::At(int round, float part, float eased) const {
  if (way == Way::Shake) return from + Swing(part);
  vec3 value = from * (1 - eased) + to * eased;  // exactly `to` at the end
  // From 0 to 10, round 2 at half way gives 5 + 20 = 25.
  if (loop == Loop::Incremental && round > 0) value += (to - from) * float(round);
  if (way == Way::Jump) {
    // Two jumps at part 0.25 give a rise of 0.5, the top of the first arc, where the term is just
    // `height`.
    const float arc = part * float(jumps), rise = arc - std::floor(arc);
    value.y += 4 * height * rise * (1 - rise);
  }
  return value;
}

void TweenState::Show(int round, float part) {
  // Odd rounds run backwards, so after 2 rounds it ends where it began.
  if (loop == Loop::PingPong && round % 2 == 1) part = 1 - part;
  const float eased = Eased(ease, part);
  GuardedStep(*this, "write", [&] { Write(At(round, part, eased)); });
  if (!step || over) return;
  // Apart while it runs, so that it may be replaced or the tween stopped.
  Callback<float> held = std::exchange(step, nullptr);
  GuardedStep(*this, "step", [&] {
    held.CallInPlace(eased);
    if (!step) step = std::move(held);  // not after an error: told once, the tween goes on
  });
}

void TweenState::Finish() {
  // Needed when it is completed during its delay.
  if (!begun) ReadStart();
  Show(std::max(rounds, 1) - 1, 1);
  if (over) return;  // a step callback stopped it
  // Set before the end callback runs, which thus sees the tween as ended and can order a new one.
  over = true;
  const Action after = std::exchange(done, nullptr);
  if (after && target) GuardedStep(*this, "end", [&] { after.CallInPlace(); });
}

void TweenState::PutBackShake() {
  if (IsShake() && begun && target && Read() == lastWritten) Write(from);
}

void TweenState::DropCallbacks() {
  write = nullptr;
  step = nullptr;
  done = nullptr;
}
