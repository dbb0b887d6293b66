#pragma once
// A component gives an object a behaviour. It overrides the callbacks it needs.
//
// Life: created when its object is first active, enabled each time object and component are both
// on, started once before its first frame, press or contact, disabled, destroyed. When a tree comes
// to life all its OnCreate run, then all OnEnable, parents first; starts come at the next start
// pass. A disabled component gets no callbacks but direct calls, wired events and clip events.
#include <string>
#include <string_view>

#include "engine/base/ref.h"
#include "engine/world/callback.h"
#include "engine/world/description.h"
#include "engine/world/object.h"
#include "engine/world/routine.h"

class Collider;

class Component : public Referable {
 public:
  virtual void OnCreate() {}
  virtual void OnEnable() {}
  virtual void OnStart() {}
  virtual void OnFrame() {}
  virtual void OnLateFrame() {}  // after all frame calls, tweens, routines and animators
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  // The finger on a collider of this object; drag comes every frame until the release.
  virtual void OnPress() {}
  virtual void OnDrag() {}
  virtual void OnRelease() {}
  // Another collider meets one of this object.
  virtual void OnContactEnter(Collider& /*other*/) {}
  virtual void OnContactStay(Collider& /*other*/) {}
  virtual void OnContactExit(Collider& /*other*/) {}

  // Called by the scene checker on the loaded scene: adds what is wrong with this component's data.
  // What makes objects from templates later makes them here: the checker sees what they miss in the
  // scene.
  virtual void OnCheck(std::vector<std::string>& /*faults*/) const {}

  static void Describe(auto&) {}

  Object& Owner() const { return *object; }
  const std::string& Name() const { return object->name; }  // the object's name
  const std::string& KindName() const { return kindName; }  // as in scene files
  const TypeInfo& Type() const { return *type; }

  void SetEnabled(bool on);
  bool Enabled() const { return enabled; }  // the component's own switch
  bool Running() const;                     // alive, enabled and active in the tree
  void Destroy();                           // this component only

  template <class T>
  Found<T> Get() const {
    return object->Get<T>();
  }  // beside this one; or null

  // Delayed calls, in game time; they survive switching off and end with destruction.
  void CallLater(std::string_view operation, float seconds, Argument argument = {});
  void CancelCalls(std::string_view operation);
  template <class F>
  void After(float seconds, F run) {
    AddDelayed(seconds, "", Action(this, std::move(run)));
  }
  void StopRoutines();

  // Runs an operation by its described name; an unknown one throws.
  void Run(std::string_view operation, const Argument& argument = {});

 private:
  friend class Object;
  friend class World;
  friend class Routine;
  friend struct RoutineState;
  friend class TreeLoader;
  friend class Contacts;
  void AddDelayed(float seconds, std::string name, Action run);
  bool Wants(unsigned callback) const { return type->wants & callback; }

  Object* object = nullptr;
  const TypeInfo* type = nullptr;
  std::string kindName;
  bool enabled = true;
  bool created = false, told = false /* OnEnable ran, OnDisable did not */, started = false;
};

// ---- how C++ types become known by name ----

namespace detail {
// A private override cannot be looked at; it counts as one that is wanted.
#define ENGINE_OVERRIDES(NAME, SIGNATURE)                   \
  template <class T>                                        \
  concept Keeps##NAME = requires {                          \
    requires std::is_same_v<decltype(&T::NAME), SIGNATURE>; \
  };
ENGINE_OVERRIDES(OnFrame, void (Component::*)())
ENGINE_OVERRIDES(OnLateFrame, void (Component::*)())
ENGINE_OVERRIDES(OnPress, void (Component::*)())
ENGINE_OVERRIDES(OnDrag, void (Component::*)())
ENGINE_OVERRIDES(OnRelease, void (Component::*)())
ENGINE_OVERRIDES(OnContactEnter, void (Component::*)(Collider&))
ENGINE_OVERRIDES(OnContactStay, void (Component::*)(Collider&))
ENGINE_OVERRIDES(OnContactExit, void (Component::*)(Collider&))
#undef ENGINE_OVERRIDES
}  // namespace detail

// The name in scene files is the class's own, or `static constexpr const char* kKind` where two
// classes share a name.
template <class T>
const TypeInfo& TypeOf() {
  static const TypeInfo info = [] {
    using namespace detail;
    TypeInfo type;
    if constexpr (requires { T::kKind; }) {
      type.name = T::kKind;
    } else {
      type.name = ClassName<T>();
    }
    Describer<T> d;
    T::Describe(d);
    type.fields = std::move(d.fields);
    type.operations = std::move(d.operations);
    const auto want = [&](bool keeps, Wants callback) {
      if (!keeps) type.wants |= callback;
    };
    want(KeepsOnFrame<T>, kWantsFrame);
    want(KeepsOnLateFrame<T>, kWantsLateFrame);
    want(KeepsOnPress<T>, kWantsPress);
    want(KeepsOnDrag<T>, kWantsDrag);
    want(KeepsOnRelease<T>, kWantsRelease);
    want(KeepsOnContactEnter<T>, kWantsContactEnter);
    want(KeepsOnContactStay<T>, kWantsContactStay);
    want(KeepsOnContactExit<T>, kWantsContactExit);
    if constexpr (std::is_default_constructible_v<T> && !std::is_abstract_v<T>) {
      type.make = []() -> Component* { return new T; };
    }
    type.self = [](Component* c) -> void* { return static_cast<T*>(c); };
    return type;
  }();
  return info;
}

void RegisterType(const TypeInfo& type);
template <class... T>
void Register() {
  (RegisterType(TypeOf<T>()), ...);
}

// A kind is a component with values of its own under a name of its own. Kinds stand in files:
//   <kinds><HandTool is="HeldTool" reach="Anywhere" atRelease="Glide" tip="tip"/></kinds>
struct Kind {
  std::string name;
  const TypeInfo* type;
  std::vector<DataNode> values;  // outermost base first
};
const Kind* FindKind(std::string_view name);  // registered types are kinds without values
std::vector<std::string> KindNames();
void LoadKinds(const DataNode& file);

template <class T>
Found<T> Object::Get() const {
  for (Component* component : components) {
    if (T* found = dynamic_cast<T*>(component); found && component->Alive()) {
      return Found(found);
    }
  }
  return nullptr;
}
template <class T>
std::vector<T*> Object::GetAll() const {
  std::vector<T*> all;
  for (Component* component : components) {
    if (T* found = dynamic_cast<T*>(component); found && component->Alive()) {
      all.push_back(found);
    }
  }
  return all;
}
template <class T>
Found<T> Object::GetAbove() const {
  for (const Object* at = this; at; at = at->parent) {
    if (const auto found = at->Get<T>()) return found;
  }
  return nullptr;
}
template <class T>
Found<T> Object::GetBelow() const {
  if (const auto found = Get<T>()) return found;
  for (Object* child : children) {
    if (!child->Alive()) continue;
    if (const auto found = child->GetBelow<T>()) return found;
  }
  return nullptr;
}
template <class T>
std::vector<T*> Object::GetAllBelow() const {
  std::vector<T*> all = GetAll<T>();
  for (Object* child : children) {
    if (!child->Alive()) continue;
    for (T* found : child->GetAllBelow<T>()) all.push_back(found);
  }
  return all;
}
template <class T>
T& Object::Add() {
  return static_cast<T&>(Adopt(new T, TypeOf<T>()));
}

template <class T>
void ReadValue(Ref<T>& into, const Reading& r) {
  Ref<Object> holder;
  ReadValue(holder, r);
  into = holder ? holder->Get<T>() : nullptr;
  if (holder && !into) r.Error("'" + r.text + "' has no " + std::string(detail::ClassName<T>()));
}

template <class T>
void ReadList(std::vector<Ref<T>>& into, const Reading& r) {
  if (!r.element) into.clear();
  for (const std::string& path : SplitList(r.text)) {
    for (Object* found : r.ResolveAll(path)) {
      if constexpr (std::is_same_v<T, Object>) {
        into.push_back(found);
      } else if (T* component = found->Get<T>()) {
        into.push_back(component);
      } else {
        r.Error("'" + path + "' has no " + std::string(detail::ClassName<T>()));
      }
    }
  }
}
