#include "scenes/foot/foot_step.h"

#include "engine/world/world.h"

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
  VibrateSoftly();
}

Ref<Object> FootStep::Gesture(const std::string& name, Thing at) const {
  const Ref<Object> hint = Owner().Home().Find("/Gestures/" + name);
  hint->SetWorldPosition(Flat(at->WorldPosition()));
  return hint;
}

void FootStep::Ended() {
  if (const Ref<Tray> dish = Dish()) dish->GoOut();
}
