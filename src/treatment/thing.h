#pragma once
// An object, told by itself or by any of its components: Cheer(tweezers).
#include "engine/world/component.h"

class Thing : public Ref<Object> {
 public:
  Thing(std::nullptr_t) {}
  Thing(Object* object) : Ref(object) {}
  Thing(Object& object) : Ref(&object) {}
  Thing(const Ref<Object>& object) : Ref(object) {}
  Thing(const Found<Object>& object) : Ref(object) {}
  Thing(const Component& component) : Ref(&component.Owner()) {}
  template <std::derived_from<Component> T>
  Thing(const Ref<T>& component) : Ref(component ? &component->Owner() : nullptr) {}
};
