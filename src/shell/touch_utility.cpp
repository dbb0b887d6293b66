/*
 * Answers painters' questions about a single finger: whether it is down, where it is, and which
 * collider it has just met. With two or more fingers down it counts as not touched. The click
 * tests share one helper, which finds something only while the touch is in its first phase.
 */
#include "shell/touch_utility.h"

#include "engine/world/world.h"

namespace MultiColor {
namespace {
Input& Finger() { return *World::Live().input; }

struct Last {
  vec2 place{0};
};

Collider* JustTouched(std::string_view tag = {}) {
  // The count is checked first, so that the phase is read only when there is a touch at index 0.
  if (!Utility::isTouched() || Utility::getTouched_Phase2D(0) != TouchPhase::Began) return nullptr;
  return World::Live().contacts->At(Finger().WorldPlace(), tag);
}
}  // namespace

bool Utility::isTouched() { return Finger().TouchCount() == 1; }

vec2 Utility::getPositionVector2() {
  // A reference, so the new place is also kept for later calls without a finger. Before the first
  // touch it is 0, 0.
  vec2& place = World::Live().Its<Last>().place;
  if (isTouched()) place = Finger().WorldPlace();
  return place;
}

TouchPhase Utility::getTouched_Phase2D(int touchedIndex) {
  return Finger().Touches().at(touchedIndex).phase;
}

bool Utility::isClicked_2D(const Object& g) {
  const Collider* touched = JustTouched();
  // Without the null check, touching nothing would count as a click on an object that has no
  // collider.
  return touched && touched == g.Get<Collider>();
}

bool Utility::isClicked_2Dlayer(const Collider& collider2D, std::string_view tag) {
  return JustTouched(tag) == &collider2D;
}

Collider* Utility::getCollider2DFromOverlapArea(const Collider& pCollider2D, std::string_view tag) {
  for (Collider* found : World::Live().contacts->AllIn(pCollider2D.Bounds())) {
    if (found->Owner().tag == tag) return found;
  }
  return nullptr;
}
}  // namespace MultiColor
