#pragma once
// What goes by name: fields set from scene files, operations called by events, clips and delayed
// calls. A component, or a record among its fields, describes itself once:
//
//   static void Describe(auto& d) {
//     Base::Describe(d);
//     d.Field("speed", &Tool::speed);
//     d.Operation("EndActivity", &Tool::EndActivity);   // none or one argument
//   }
//
// An enumeration is described beside it:
//
//   template <> inline const EnumNames<Side> namesOf<Side> = {{"Left", Side::Left}, ...};
#include <concepts>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

#include "engine/base/data.h"
#include "engine/base/maths.h"
#include "engine/base/ref.h"

class Component;
class Object;
struct Picture;

// One value in a data file, an attribute's text or a whole element, with its surroundings. Values
// are read when the whole tree stands and before anything in it is created, so paths lead anywhere.
class Reading {
 public:
  virtual ~Reading() = default;
  std::string text;          // an attribute's value; for an element its `value`
  DataNode element;          // set when the value is an element of its own
  Object* holder = nullptr;  // reference paths start here

  virtual void Error(const std::string& what) const = 0;
  // The layer that a name means here, "drawing:layer" or a layer of the drawing around; null, with
  // an error, when there is none.
  virtual const Picture* FindLayer(const std::string& name) const = 0;
  // "mark:ID" and "picture:ID": a place on the drawing's page, in world units from its centre.
  virtual std::optional<vec2> FindPlace(const std::string& text) const = 0;

  // The same surroundings with another text or element.
  virtual void WithText(const std::string& text,
                        const std::function<void(const Reading&)>& use) const = 0;
  virtual void WithElement(const DataNode& element,
                           const std::function<void(const Reading&)>& use) const = 0;

  // The object at a path ("a/b", "..", "/Root/x"); null, with an error, when there is none.
  Object* Resolve(const std::string& path) const;
  // As Resolve, where a step may be `*` for every child.
  std::vector<Object*> ResolveAll(const std::string& path) const;
};

template <class E>
using EnumNames = std::vector<std::pair<std::string, E>>;
template <class E>
inline const EnumNames<E> namesOf = {};

// An operation's single argument.
using Argument = std::variant<std::monostate, bool, int, float, std::string, Ref<Object>>;
template <class T>
T ArgumentAs(const Argument& argument);  // converts between numbers, text and switches
template <>
bool ArgumentAs<bool>(const Argument&);
template <>
int ArgumentAs<int>(const Argument&);
template <>
float ArgumentAs<float>(const Argument&);
template <>
std::string ArgumentAs<std::string>(const Argument&);
template <>
Ref<Object> ArgumentAs<Ref<Object>>(const Argument&);

struct FieldInfo {
  std::string name;
  std::function<void(void* owner, const Reading&)> read;
  bool needed = false;
};
struct OperationInfo {
  std::string name;
  std::function<void(void* owner, const Argument&)> run;
};

// The callbacks that a class overrides, so that the others are never called.
enum Wants : unsigned {
  kWantsFrame = 1,
  kWantsLateFrame = 2,
  kWantsPress = 4,
  kWantsDrag = 8,
  kWantsRelease = 16,
  kWantsContactEnter = 32,
  kWantsContactStay = 64,
  kWantsContactExit = 128,
};

struct TypeInfo {
  std::string name;
  std::vector<FieldInfo> fields;
  std::vector<OperationInfo> operations;
  unsigned wants = 0;
  Component* (*make)() = nullptr;
  void* (*self)(Component*) = nullptr;  // the address that fields and operations expect

  const FieldInfo* FindField(std::string_view name) const;
  const OperationInfo* FindOperation(std::string_view name) const;
};

// Splits at commas and trims.
std::vector<std::string> SplitList(const std::string& text);

void ReadValue(bool& into, const Reading&);
void ReadValue(int& into, const Reading&);
void ReadValue(float& into, const Reading&);
void ReadValue(std::string& into, const Reading&);
void ReadValue(vec2& into, const Reading&);    // "x y", "mark:ID" or "picture:ID"
void ReadValue(vec3& into, const Reading&);    // the same or "x y z"
void ReadValue(Colour& into, const Reading&);  // "#rrggbb", "#rrggbbaa"
void ReadValue(Ref<Object>& into, const Reading&);

// The value of that name. An unknown one changes nothing; `source`, a DataNode or a Reading, says
// so.
template <class E>
requires std::is_enum_v<E>
void ReadName(E& into, std::string_view text, const auto& source, std::string_view what = "value") {
  std::vector<std::string> names;
  for (const auto& [name, value] : namesOf<E>) {
    if (name == text) {
      into = value;
      return;
    }
    names.push_back(name);
  }
  source.Error(UnknownName(what, text, names));
}
template <class E>
requires std::is_enum_v<E>
void ReadValue(E& into, const Reading& r) { ReadName(into, r.text, r); }

// A component is named by the path of its object. Defined in component.h.
template <class T>
void ReadValue(Ref<T>& into, const Reading& r);
template <class T>
void ReadList(std::vector<Ref<T>>& into, const Reading& r);
template <class T>
inline constexpr bool isRef = false;
template <class T>
inline constexpr bool isRef<Ref<T>> = true;

template <class T>
class Describer;
template <class T>
concept Described = requires(Describer<T>& d) {
  T::Describe(d);
};

// Fields of a record: attributes and elements of the element that stands for it. More of them may
// be read beside the record's own.
void ReadRecord(const std::vector<FieldInfo>& fields, void* record, const Reading&,
                const std::vector<FieldInfo>& more = {});
template <Described T>
requires(!std::derived_from<T, Component>) void ReadValue(T& into, const Reading& r);

// A list of simple values is one text with commas; a list of records an element for each.
template <class T>
void ReadValue(std::vector<T>& into, const Reading& r);

template <class T>
class Describer {
 public:
  std::vector<FieldInfo> fields;
  std::vector<OperationInfo> operations;

  template <class F, class C>
  void Field(std::string name, F C::*member) {
    fields.push_back({std::move(name), [member](void* owner, const Reading& r) {
                        ReadValue(static_cast<T*>(owner)->*member, r);
                      }});
  }
  // One that a component cannot do without: it is a fault when a file doesn't set it.
  template <class F, class C>
  void Needed(std::string name, F C::*member) {
    static_assert(std::derived_from<T, Component>, "what a record lacks is not looked for");
    Field(std::move(name), member);
    fields.back().needed = true;
  }
  template <class R, class C>
  void Operation(std::string name, R (C::*run)()) {
    operations.push_back({std::move(name), [run](void* owner, const Argument&) {
                            (static_cast<T*>(owner)->*run)();
                          }});
  }
  template <class R, class C, class A>
  void Operation(std::string name, R (C::*run)(A)) {
    operations.push_back({std::move(name), [run](void* owner, const Argument& argument) {
                            (static_cast<T*>(owner)->*run)(ArgumentAs<std::decay_t<A>>(argument));
                          }});
  }
};

template <Described T>
requires(!std::derived_from<T, Component>) void ReadValue(T& into, const Reading& r) {
  static const std::vector<FieldInfo> fields = [] {
    Describer<T> d;
    T::Describe(d);
    return d.fields;
  }();
  ReadRecord(fields, &into, r);
}

template <class T>
void ReadValue(std::vector<T>& into, const Reading& r) {
  if constexpr (isRef<T>) {
    ReadList(into, r);
    return;
  }
  if (r.element) {
    T& one = into.emplace_back();
    ReadValue(one, r);
    return;
  }
  into.clear();
  for (const std::string& part : SplitList(r.text)) {
    r.WithText(part, [&](const Reading& inner) { ReadValue(into.emplace_back(), inner); });
  }
}
