#include "scenes/foot/foot_step.h"

#include <algorithm>

#include "engine/world/world.h"

namespace {
constexpr float kInView = 2.4f;  // a gesture reaches one unit to each side
}

Way WayOf(MoveDirection direction) {
  switch (direction) {
    case MoveDirection::Up:
      return kUp;
    case MoveDirection::Down:
      return kDown;
    case MoveDirection::Left:
      return kLeft;
    case MoveDirection::Right:
      return kRight;
    case MoveDirection::UpOrDown:
      return kUpOrDown;
  }
  return kAnyWay;
}

vec2 Along(MoveDirection direction) {
  switch (direction) {
    case MoveDirection::Down:
      return {0, -1};
    case MoveDirection::Left:
      return {-1, 0};
    case MoveDirection::Right:
      return {1, 0};
    default:
      return {0, 1};
  }
}

Ref<Tray> FootStep::Dish() const { return Owner().Home().FindAny<Tray>(); }

Routine FootStep::PutOnDish(Ref<HeldTool> tool, Ref<Object> thing) {
  const Ref<Tray> dish = Dish();
  tool->Hang(*thing);
  const AtLast away([dish] {
    if (dish) MoveX(*dish, dish->awayX, dish->slideSeconds);
  });
  MoveX(*dish, dish->restX, dish->slideSeconds);
  if (!std::exchange(knowsDish, true)) Hint(tool, dish);
  co_await LayDown(tool, thing, dish);
  Play("Things Drop on Tray");
  VibrateSoftly();
  Open(tool);
}

void FootStep::Open(Ref<HeldTool> tool) {
  const Ref<Animator> arms = tool->Get<Animator>();
  arms->SetEnabled(true);
  arms->Play("Open");
}

Routine FootStep::OpenCap(Ref<PressSpot> cap) {
  Hint(cap);
  co_await Press(cap);
  VibrateSoftly();
  Play("cap-unscrew");
  co_await PlayClip(cap->Get<Animator>(), "Off");
  cap->Owner().SetActive(false);
}

Routine FootStep::Reward(bool withCheer) {
  if (withCheer) ActivityController_FootASMR::Instance->Celebrate();
  co_await PayCoins();
}

Ref<Object> FootStep::Gesture(const std::string& name, Thing at, vec2 beside) const {
  const Ref<Object> hint = Owner().Home().Find("/Gestures/" + name);
  vec2 place = Flat(at->WorldPosition()) + beside;
  place.x = std::clamp(place.x, -kInView, kInView);
  hint->SetWorldPosition(place);
  return hint;
}

Ref<Object> FootStep::Gesture(MoveDirection direction, Thing at) const {
  switch (direction) {
    case MoveDirection::Up:
      return Gesture("up", at);
    case MoveDirection::Down:
      return Gesture("down", at);
    case MoveDirection::Left:
      return Gesture("left", at);
    case MoveDirection::Right:
      return Gesture("right", at);
    case MoveDirection::UpOrDown:
      break;
  }
  return Gesture("up-or-down", at);
}

Ref<Object> FootStep::FirstGesture(const std::string& name, Thing at) {
  return std::exchange(knowsGesture, true) ? nullptr : Gesture(name, at);
}

void FootStep::Ended() {
  if (const Ref<Tray> dish = Dish()) dish->GoOut();
}
