/*
 * Plays a person's finger for tests, sending touches to the world's input and stepping the world
 * frame by frame. A target is looked up once as a goal, but its place in the view is worked out
 * anew as the finger moves, since it may move too. `down` and `place` hold the finger's state
 * between calls: press before dragging or aiming, while rubbing can press by itself. Pressing
 * first checks that a person could see and reach the target. What cannot be done is thrown as an
 * error naming the line of the test.
 */
#include "finger.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/control/controls.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"

namespace {
constexpr float kFrame = 1 / 60.0f;
constexpr float kTap = 0.08f;
constexpr float kRubLines = 8;    // from one side of the area to the other
constexpr int kFramesToRub = 12;  // on its way to where the rubbing begins
constexpr Box kView{{-540, -960}, {540, 960}};

[[noreturn]] void Fail(const std::string& what, std::source_location line) {
  const std::string place = std::string(line.file_name()) + ":" + std::to_string(line.line());
  throw std::runtime_error(place + ": " + what);
}

// Without a main camera the live world's unit alone turns places into view places. `ToWorld` is
// its reverse and must stay so.
vec2 ToView(vec2 worldPoint) {
  const Camera* camera = Camera::Main();
  return camera ? camera->ToView(worldPoint) : worldPoint * World::Live().unit;
}
vec2 ToWorld(vec2 viewPlace) {
  const Camera* camera = Camera::Main();
  return camera ? camera->ToWorld(viewPlace) : viewPlace / World::Live().unit;
}

std::string Written(vec2 place) {
  return std::to_string(int(place.x)) + " " + std::to_string(int(place.y));
}

// Rounded to whole frames and at least one: 0.08 s is 4.8, so 5. As 0 s still gives 1, callers can
// divide by the result.
int Frames(float seconds) { return std::max(1, int(std::lround(seconds / kFrame))); }

// What a person would aim at: the collider that is on, the picture, or that of the first part
// below.
std::optional<Box> SeenInWorld(const Object& object) {
  for (const Collider* collider : object.GetAll<Collider>()) {
    if (collider->Running()) return collider->Bounds();
  }
  if (const Sprite* sprite = object.Get<Sprite>()) return sprite->Bounds();
  // Goes depth first and passes over children that are off. The result is empty when nothing below
  // can be seen either.
  for (const Object* child : object.Children()) {
    if (!child->Active()) continue;
    if (const auto seen = SeenInWorld(*child)) return seen;
  }
  return {};
}

// One running component that wants presses or drags is enough.
bool AnswersPresses(const Object& object) {
  return std::ranges::any_of(object.Components(), [](const Component* component) {
    return component->Running() && (component->Type().wants & (kWantsPress | kWantsDrag));
  });
}

// Gives each finger an id of its own, so that several can touch at the same time.
long nextId = 1;
}  // namespace

Finger::Finger(World& world) : world(world), id(nextId++) {}

Finger::~Finger() {
  // Lifts a finger still down but does not step the world, which must outlive the finger.
  if (down) world.input->TouchUp(id, place);
}

// ---- where

Finger::Goal Finger::Find(const Target& target, Line line) const {
  if (target.area) return {"a place", nullptr, target.area, {}};
  if (target.given) {
    if (!target.object) Fail("the finger's target is gone or was never there", line);
    return {target.object->Path(), target.object, {}, {}};
  }
  // The slash in front makes whole names match: "lamp" fits "room/lamp" but not "room/oldlamp".
  const std::string end = target.path.starts_with('/') ? target.path : "/" + target.path;
  Object* found = nullptr;
  std::vector<std::string> names;
  const auto search = [&](const Object& parent, const auto& self) -> void {
    for (Object* child : parent.Children()) {
      names.push_back(child->name);
      const bool on = child->Active();
      // The first match is kept, unless it is off and a later one is on.
      if ((!found || (on && !found->Active())) && child->Path().ends_with(end)) found = child;
      self(*child, self);
    }
  };
  search(world.Root(), search);
  // All names met on the way go into the message.
  if (!found) Fail(UnknownName("object", target.path, names), line);
  return {target.path, found, {}, {}};
}

Box Finger::OnView(Goal& goal) const {
  if (goal.area) return {ToView(goal.area->low), ToView(goal.area->high)};
  // What went away is still where it was last, for a person.
  if (!goal.object || !goal.object->Active()) return goal.last;
  const Object& object = *goal.object;
  if (const Control* control = object.Get<Control>()) {
    // A control already has its place in the view; only its size needs the scale.
    goal.last = Box::Around(control->ViewPlace(), control->Size() * object.WorldScale());
  } else {
    const vec2 origin = Flat(object.WorldPosition());
    // An object with nothing to see counts as a point at its origin.
    const Box seen = SeenInWorld(object).value_or(Box{origin, origin});
    goal.last = {ToView(seen.low), ToView(seen.high)};
  }
  return goal.last;
}

void Finger::CheckReachable(Goal& goal, Line line) const {
  if (goal.object && !goal.object->Active()) {
    // Climbs to the nearest object that is itself switched off, so the message names the cause and
    // not just the target.
    const Object* off = goal.object.Get();
    while (off->ActiveSelf() && off->Parent()) off = off->Parent();
    Fail("'" + goal.name + "' cannot be seen: " + off->Path() + " is switched off", line);
  }
  const vec2 middle = OnView(goal).Centre();
  if (!kView.Holds(middle))
    Fail("'" + goal.name + "' lies outside the view, at " + Written(middle), line);
}

void Finger::CheckUncovered(Goal& goal, Line line) const {
  if (!goal.object) return;
  const Object& object = *goal.object;
  const vec2 middle = OnView(goal).Centre();
  const Control* top = world.controls->At(middle);
  const auto covered = [&](const Object& by) {
    Fail("'" + goal.name + "' is hidden under " + by.Path() + ", which takes the press", line);
  };
  if (object.Get<Control>()) {
    // A part of the target on top, or a control the target belongs to, does not count as covering
    // it.
    const bool own = top && (top->Owner().IsWithin(&object) || object.IsWithin(&top->Owner()));
    if (top && !own) covered(top->Owner());
    return;
  }
  // Controls let a press through to the world, but nobody would press a tool through a button.
  if (top && top->Owner().GetAbove<Button>()) covered(top->Owner());
  const Collider* front = world.contacts->AnswersAt(ToWorld(middle));
  // A collider in front matters only if the target would answer the press itself.
  if (front && &front->Owner() != &object && AnswersPresses(object)) covered(front->Owner());
}

vec2 Finger::FromAimed(vec2 viewPlace) {
  // Moves the finger so that the aimed part arrives, not the finger. With the finger at {100, 100}
  // and the part at {100, 160}, bringing the part to {0, 0} takes the finger to {0, -60}.
  return aimed ? viewPlace + place - OnView(*aimed).Centre() : viewPlace;
}

// ---- what it does

void Finger::MustBeDown(const char* act, Line line) const {
  if (!down) Fail(std::string("the finger must press before it can ") + act, line);
}

void Finger::MoveTo(vec2 viewPlace) {
  const vec2 to{std::clamp(viewPlace.x, kView.low.x, kView.high.x),
                std::clamp(viewPlace.y, kView.low.y, kView.high.y)};
  // Only a real change of place is sent, but the world steps either way, so each call takes one
  // frame.
  if (down && to != place) world.input->TouchMove(id, to);
  place = to;
  world.Step(kFrame);
}

void Finger::Press(Target where, Line line) {
  if (down) Fail("the finger is down already", line);
  // All checks come before `down` is set, so a press that fails leaves the finger up.
  Goal goal = Find(where, line);
  CheckReachable(goal, line);
  CheckUncovered(goal, line);
  place = OnView(goal).Centre();
  down = true;
  world.input->TouchDown(id, place);
  world.Step(kFrame);
}

void Finger::Release() {
  // The aim ends with the press, even if the finger was up already. A second release does nothing
  // more.
  aimed.reset();
  if (!std::exchange(down, false)) return;
  world.input->TouchUp(id, place);
  world.Step(kFrame);
}

void Finger::Tap(Target what, Line line) {
  Press(std::move(what), line);
  Hold(kTap);
  Release();
}

void Finger::DragTo(Target where, float seconds, Line line) {
  MustBeDown("drag", line);
  Goal goal = Find(where, line);
  CheckReachable(goal, line);
  const vec2 from = place;
  const int frames = Frames(seconds);
  for (int frame = 1; frame <= frames; ++frame) {
    const float share = float(frame) / float(frames);
    const vec2 to = FromAimed(OnView(goal).Centre());  // either may move meanwhile
    // Starts and ends gently: a quarter of the time covers about 0.16 of the way. The last frame
    // goes straight to the goal, so no rounding is left over.
    MoveTo(frame == frames ? to : from + (to - from) * (share * share * (3 - 2 * share)));
  }
}

void Finger::DragBy(vec2 worldWay, float seconds) {
  // Taking away the view place of the origin turns a way into a way, whatever the camera's
  // position.
  const vec2 from = place, way = ToView(worldWay) - ToView(vec2(0));
  const int frames = Frames(seconds);
  for (int frame = 1; frame <= frames; ++frame) MoveTo(from + way * (float(frame) / float(frames)));
}

void Finger::DragOver(const std::vector<Target>& targets, float secondsEach, Line line) {
  std::vector<Goal> goals;
  // All targets are found and checked before the finger moves. One that goes away during the drag
  // is then passed over below.
  for (const Target& target : targets) {
    goals.push_back(Find(target, line));
    CheckReachable(goals.back(), line);
  }
  for (const Goal& goal : goals) {
    if (goal.area) {
      DragTo(*goal.area, secondsEach, line);
    } else if (goal.object && goal.object->Active()) {
      DragTo(goal.object, secondsEach, line);
    }
  }
}

void Finger::Aim(Target part, Line line) {
  MustBeDown("lead a tool", line);
  aimed = Find(part, line);
}

void Finger::Rub(Target area, float seconds, Line line) {
  Goal goal = Find(area, line);
  CheckReachable(goal, line);
  const auto at = [&](float share) {
    const Box box = OnView(goal);
    // Sweeps to and fro while `share` climbs from the low edge to the high one. At 0.1875, `lines`
    // is 1.5, which folds back to 0.5: halfway along the second line, going back.
    const float lines = share * kRubLines, across = std::fmod(lines, 2.0f);
    return FromAimed(box.low + box.Size() * vec2(across > 1 ? 2 - across : across, share));
  };
  // A finger that pressed here is lifted at the end; one already down stays down, with its tool.
  const bool comesDown = !down;
  if (comesDown) Press(ToWorld(at(0)), line);
  const vec2 from = place;
  for (int frame = 1; frame <= kFramesToRub; ++frame) {
    MoveTo(from + (at(0) - from) * (float(frame) / kFramesToRub));
  }
  const int frames = Frames(seconds);
  for (int frame = 1; frame <= frames; ++frame) MoveTo(at(float(frame) / float(frames)));
  if (comesDown) Release();
}

void Finger::Hold(float seconds) {
  for (int frame = Frames(seconds); frame > 0; --frame) world.Step(kFrame);
}

// ---- waiting

void WaitUntil(const std::function<bool()>& condition, double seconds, const std::string& what,
               std::source_location line) {
  if (!World::Live().Run(seconds, condition)) {
    // The seconds are rounded up, so a wait of 0.5 is not reported as 0.
    Fail("waited " + std::to_string(int(std::ceil(seconds))) + " s in vain for " + what, line);
  }
}

void Wait(double seconds) { World::Live().Run(seconds); }
