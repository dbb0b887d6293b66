/*
 * Lays things into the slots of a dish, fitted by the bounds of their sprites, and slides the dish
 * in empty and out full.
 */
#include "treatment/tray.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/tween.h"
#include "engine/sprite/sprite.h"
#include "treatment/foot_of_view.h"

Box BoundsOf(const Object& thing) {
  // Starts inside out, so that the first sprite sets both corners. With none on, low stays above
  // high and an empty box at the thing's place is returned.
  Box all{vec2(HUGE_VALF), vec2(-HUGE_VALF)};
  for (const Sprite* sprite : thing.GetAllBelow<Sprite>()) {
    if (!sprite->Owner().Active()) continue;
    const Box one = sprite->Bounds();
    all = {glm::min(all.low, one.low), glm::max(all.high, one.high)};
  }
  return all.low.x > all.high.x ? Box::Around(Flat(thing.WorldPosition()), vec2(0)) : all;
}

Object& Tray::FreeSlot() const {
  for (const Ref<Object>& slot : slots) {
    if (slot->ChildCount() == 0) return *slot;
  }
  return slots.empty() ? Owner() : *slots.back();
}

void Tray::Put(Object& thing) {
  Object& slot = FreeSlot();
  thing.SetParent(&slot);
  vec2 size = BoundsOf(thing).Size();
  if (size.y > size.x) {
    thing.SetTurn(thing.Turn().z + 90);
    size = BoundsOf(thing).Size();
  }
  // With room for 1 by 0.7, a thing of 2 by 1 gets min(1, 0.5, 0.7) = 0.5. The 1 keeps small
  // things from growing.
  const vec2 room = slotSize * Owner().WorldScale() / glm::max(size, vec2(0.01f));
  const float fit = std::min({1.0f, room.x, room.y});
  thing.SetScale(thing.Scale() * vec3(fit, fit, 1));
  // Measured again after scaling, because the middle of the pictures need not be the object's own
  // place.
  thing.SetWorldPosition(Flat(thing.WorldPosition()) + Flat(slot.WorldPosition()) -
                         BoundsOf(thing).Centre());
  const Sprite* dish = Owner().GetBelow<Sprite>();
  for (Sprite* sprite : thing.GetAllBelow<Sprite>()) {
    if (dish) sprite->layer = dish->layer, sprite->order = dish->order + 1;
  }
}

void Tray::ComeIn() {
  StopRoutines();
  Empty();
  if (sizeAtFoot > 0) ComeToFoot(Owner(), sizeAtFoot, slideSeconds);
  else MoveX(*this, restX, slideSeconds);
}

Routine Tray::GoOut() {
  if (sizeAtFoot > 0) co_await LeaveFoot(Owner(), slideSeconds);
  else co_await MoveX(*this, awayX, slideSeconds);
  // Only after the slide, so that the things are seen leaving with the dish.
  Empty();
  if (sizeAtFoot > 0) Owner().SetActive(false);
}

void Tray::Empty() {
  for (const Ref<Object>& slot : slots) slot->DestroyChildren();
}
