/*
 * Holds what the foot's steps share: the look-up of a direction, the dish that takes what was
 * pulled out, the cap of a tube, and the reward. The dish is not stored but looked up in the scene
 * each time. Ended sends it out, so a step that overrides Ended without calling this one leaves
 * the dish alone.
 */
#include "scenes/foot/foot_step.h"

#include <algorithm>

#include "engine/world/world.h"

const Direction& DirectionOf(MoveDirection direction) {
  // Indexed by the enum's value, so the rows must keep the order of MoveDirection. UpOrDown has up
  // as its vector.
  static const Direction all[] = {{kUp, {0, 1}, "up"},
                                  {kDown, {0, -1}, "down"},
                                  {kLeft, {-1, 0}, "left"},
                                  {kRight, {1, 0}, "right"},
                                  {kUpOrDown, {0, 1}, "up-or-down"}};
  return all[int(direction)];
}

Ref<Tray> FootStep::Dish() const { return Owner().Home().FindAny<Tray>(); }

Routine FootStep::PutOnDish(Ref<HeldTool> tool, Ref<Object> thing, vec2 lift, float seconds) {
  const Ref<Tray> dish = Dish();
  const AtLast away([dish] {
    if (dish) MoveX(*dish, dish->awayX, dish->slideSeconds);
  });
  // Not awaited, so the dish slides in while the tool rises.
  MoveX(*dish, dish->restX, dish->slideSeconds);
  vec2 place = Flat(tool->Owner().Position()) + lift;
  // Example: with home.y at -2, a place at y = -3 is raised to -2.
  place.y = std::max(place.y, tool->home.y);  // lower down it is hard to take
  co_await Move(*tool, place, seconds);
  co_await Collect(tool, thing, dish);
}

Routine FootStep::OpenCap(Ref<PressSpot> cap) {
  co_await Press(cap);
  VibrateSoftly();
  Play("cap-unscrew");
  // Awaited, since switching the cap off sooner would cut the clip short.
  co_await PlayClip(cap->Get<Animator>(), "Off");
  cap->Owner().SetActive(false);
}

// Without the cheer only the coins are paid, for steps that have cheered already or end quietly.
Routine FootStep::Reward(bool withCheer) {
  if (withCheer) ActivityController_FootASMR::Instance->Celebrate();
  co_await PayCoins();
}

void FootStep::Ended() {
  if (const Ref<Tray> dish = Dish()) dish->GoOut();
}
