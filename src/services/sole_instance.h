#pragma once
// One live copy of a component, known by a static reference:
//
//   static Ref<AdsManager> Instance;
//   void OnCreate() override { if (!ClaimOrRemoveObject(Instance, *this)) return; ... }
//
// Where a later copy takes over instead, a plain `Instance = this;` says so. The reference reads as
// empty once its component is gone.
#include "engine/world/component.h"

// True: `self` is the one. False: another lives, and `self`'s object goes.
template <class T>
bool ClaimOrRemoveObject(Ref<T>& instance, T& self) {
  if (instance && instance != &self) {
    self.Owner().Destroy();
    return false;
  }
  instance = &self;
  return true;
}

// The same, but only the component itself goes.
template <class T>
bool ClaimOrRemoveSelf(Ref<T>& instance, T& self) {
  if (instance && instance != &self) {
    self.Destroy();
    return false;
  }
  instance = &self;
  return true;
}

// A component of which the first copy stays, known as Kind::Instance:
//
//   class EyeLashes : public Sole<EyeLashes> { ... };
template <class Self>
class Sole : public Component {
 public:
  static inline Ref<Self> Instance;
  void OnCreate() override { ClaimOrRemoveSelf(Instance, static_cast<Self&>(*this)); }
};
