#pragma once
// One finger at a time, for painters.
#include "engine/touch/contacts.h"
#include "engine/view/input.h"

namespace MultiColor {
class Utility {
 public:
  static bool isTouched();           // by exactly one finger
  static vec2 getPositionVector2();  // its place in the world; the last one without a finger
  static TouchPhase getTouched_Phase2D(int touchedIndex);
  // The finger has just touched this very collider, or the object's; `tag`: looking at such objects
  // only.
  static bool isClicked_2D(const Object& g);
  static bool isClicked_2Dlayer(const Collider& collider2D, std::string_view tag);
  // The frontmost collider of that tag in the rectangle of this one.
  static Collider* getCollider2DFromOverlapArea(const Collider& pCollider2D, std::string_view tag);
};
}  // namespace MultiColor
