// The kinds of tweens that can be ordered.
#include <algorithm>
#include <cmath>

#include "engine/base/log.h"
#include "engine/motion/tween_state.h"
#include "engine/sprite/looks.h"
#include "engine/view/camera.h"
#include "engine/world/world.h"

namespace {
using What = TweenState::What;
using Way = TweenState::Way;

// The list and the handle share one record, so what is chained onto the result still counts before
// the first update. The delay is counted from this `start`.
Tween Order(std::shared_ptr<TweenState> state, World& world) {
  state->start = world.now;
  world.tweens->Add(state);
  return Tween(std::move(state));
}

std::shared_ptr<TweenState> Make(What what, TweenTarget target, vec3 to, float seconds) {
  auto state = std::make_shared<TweenState>();
  state->what = what;
  // The object stands in as target until Look finds the component that holds the value.
  state->target = &target.object;
  state->object = &target.object;
  state->orderedBy = target.component;
  state->to = to;
  state->seconds = seconds;
  return state;
}

Tween MakePlace(What what, TweenTarget target, vec3 to, float seconds, const char* axes = "xyz") {
  auto state = Make(what, target, to, seconds);
  // With "xy" the flags are true, true, false; an axis left out keeps its value and what other
  // tweens write there.
  for (int i = 0; i < 3; ++i)
    state->axes[i] = std::string_view(axes).find("xyz"[i]) != std::string_view::npos;
  if (what == What::Turn) state->way = Way::ShortestTurn;
  return Order(std::move(state), target.object.Home());
}

// Of what is named itself, else of the first beside it that has it. Without one the time still
// passes and what comes after happens.
template <class Of>
auto Look(TweenState& state, TweenTarget target, Of of, const char* what)
    -> decltype(of(*target.component)) {
  Component* component = target.component;
  if (!component || !of(*component)) component = FirstWith(target.object, of);
  if (!component) {
    LogError("'" + target.object.Path() + "' has no " + what + " for a tween");
    // Nothing is read or written for this kind, so the null pointer returned is never followed.
    state.what = What::Nothing;
    return nullptr;
  }
  // The value lies inside this component, so the tween has to end with it, not with the object;
  // else the pointer would outlive what it points to.
  state.target = component;
  return of(*component);
}

Tween MakeJump(What what, TweenTarget target, vec3 to, float height, int jumps, float seconds) {
  auto state = Make(what, target, to, seconds);
  state->way = Way::Jump;
  // Only the way along is eased, the arcs follow the plain part; linear keeps both even. An easing
  // chained on later bends the way but not the arcs.
  state->ease = Ease::Linear;
  state->height = height;
  state->jumps = std::max(jumps, 1);
  return Order(std::move(state), target.object.Home());
}

float* SizeOf(Component& component) {
  auto* camera = dynamic_cast<Camera*>(&component);
  if (!camera) return nullptr;
  // A size of 0 or less is no value to start from, so what Size() gives is first written into the
  // field. This happens when the tween is ordered, not when it begins.
  if (camera->size <= 0) camera->size = camera->Size();
  return &camera->size;
}
}  // namespace

Tween Move(TweenTarget target, vec3 to, float seconds) {
  return MakePlace(What::Place, target, to, seconds);
}
Tween Move(TweenTarget target, vec2 to, float seconds) {
  // The 0 is never written, as z is not among the axes.
  return MakePlace(What::Place, target, vec3(to, 0), seconds, "xy");
}
Tween MoveX(TweenTarget target, float to, float seconds) {
  return MakePlace(What::Place, target, vec3(to), seconds, "x");
}
Tween MoveY(TweenTarget target, float to, float seconds) {
  return MakePlace(What::Place, target, vec3(to), seconds, "y");
}
Tween MoveWorld(TweenTarget target, vec3 to, float seconds) {
  return MakePlace(What::WorldPlace, target, to, seconds);
}
Tween MoveWorld(TweenTarget target, vec2 to, float seconds) {
  return MakePlace(What::WorldPlace, target, vec3(to, 0), seconds, "xy");
}
Tween Turn(TweenTarget target, vec3 to, float seconds) {
  return MakePlace(What::Turn, target, to, seconds);
}
Tween Turn(TweenTarget target, float z, float seconds) {
  return MakePlace(What::Turn, target, vec3(0, 0, z), seconds, "z");
}
Tween TurnFully(TweenTarget target, vec3 by, float seconds) {
  // A relative goal skips the shortest way: from 30 by 720 it ends at 750, two whole turns on.
  return Turn(target, by, seconds).Relative();
}
Tween Scale(TweenTarget target, vec3 to, float seconds) {
  return MakePlace(What::Scale, target, to, seconds);
}
Tween Scale(TweenTarget target, vec2 to, float seconds) {
  return MakePlace(What::Scale, target, vec3(to, 1), seconds, "xy");
}
Tween Scale(TweenTarget target, float uniform, float seconds) {
  // Writes the depth too, unlike the goal of two numbers.
  return Scale(target, vec3(uniform), seconds);
}
Tween ScaleX(TweenTarget target, float to, float seconds) {
  return MakePlace(What::Scale, target, vec3(to), seconds, "x");
}
Tween ScaleY(TweenTarget target, float to, float seconds) {
  return MakePlace(What::Scale, target, vec3(to), seconds, "y");
}

Tween Jump(TweenTarget target, vec3 to, float height, int jumps, float seconds) {
  return MakeJump(What::Place, target, to, height, jumps, seconds);
}
Tween JumpWorld(TweenTarget target, vec3 to, float height, int jumps, float seconds) {
  return MakeJump(What::WorldPlace, target, to, height, jumps, seconds);
}

Tween Shake(TweenTarget target, float seconds, vec3 strength, int vibrations, float randomness,
            bool fade) {
  auto state = Make(What::Place, target, vec3(0), seconds);
  state->way = Way::Shake;
  state->strength = strength;
  // 10 a second over 0.5 s make 5 swings. Under two there would be no turning point between start
  // and end, and nothing would move.
  state->swings = std::max(2, int(std::lround(float(vibrations) * seconds)));
  state->randomness = randomness;
  state->fade = fade;
  // Drawn once, so that each frame works out the same turning points.
  state->seed = target.object.Home().random();
  return Order(std::move(state), target.object.Home());
}

Tween Fade(TweenTarget picture, float alpha, float seconds) {
  auto state = Make(What::Number, picture, vec3(alpha), seconds);
  state->number = Look(*state, picture, AlphaOf, "alpha");
  return Order(std::move(state), picture.object.Home());
}
Tween Tint(TweenTarget picture, Colour to, float seconds) {
  auto state = Make(What::Colour, picture, {to.r, to.g, to.b}, seconds);
  // Alpha is not part of the goal; each write takes the one the picture has at that moment.
  state->colour = Look(*state, picture, ColourOf, "colour");
  return Order(std::move(state), picture.object.Home());
}
Tween Fill(TweenTarget picture, float to, float seconds) {
  auto state = Make(What::Number, picture, vec3(to), seconds);
  state->number = Look(*state, picture, FillOf, "fill");
  return Order(std::move(state), picture.object.Home());
}
Tween Zoom(TweenTarget camera, float size, float seconds) {
  auto state = Make(What::Number, camera, vec3(size), seconds);
  state->number = Look(*state, camera, SizeOf, "camera");
  return Order(std::move(state), camera.object.Home());
}

Tween Value(Referable& owner, float from, float to, float seconds, Callback<float> write) {
  auto state = std::make_shared<TweenState>();
  state->what = What::Call;
  state->target = &owner;
  // An owner that is neither object nor component leaves `object` empty, and such a tween stands
  // still while something is full-screen.
  if (auto* object = dynamic_cast<Object*>(&owner)) state->object = object;
  if (auto* component = dynamic_cast<Component*>(&owner)) state->object = &component->Owner();
  // A tween that only calls has nothing to read, so ReadStart gets this value back.
  state->from = vec3(from);
  state->to = vec3(to);
  state->seconds = seconds;
  state->write = std::move(write);
  return Order(std::move(state), World::Live());
}
