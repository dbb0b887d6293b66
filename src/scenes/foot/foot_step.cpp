#include "scenes/foot/foot_step.h"

#include "engine/world/world.h"

const Direction& DirectionOf(MoveDirection direction) {
  static const Direction all[] = {{kUp, {0, 1}, "up"},
                                  {kDown, {0, -1}, "down"},
                                  {kLeft, {-1, 0}, "left"},
                                  {kRight, {1, 0}, "right"},
                                  {kUpOrDown, {0, 1}, "up-or-down"}};
  return all[int(direction)];
}

Ref<Tray> FootStep::Dish() const { return Owner().Home().FindAny<Tray>(); }

Routine FootStep::PutOnDish(Ref<HeldTool> tool, Ref<Object> thing) {
  const Ref<Tray> dish = Dish();
  const AtLast away([dish] {
    if (dish) MoveX(*dish, dish->awayX, dish->slideSeconds);
  });
  MoveX(*dish, dish->restX, dish->slideSeconds);
  co_await Collect(tool, thing, dish);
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

void FootStep::Ended() {
  if (const Ref<Tray> dish = Dish()) dish->GoOut();
}
