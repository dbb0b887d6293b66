#pragma once
// Ref<T> points to an object or component and reads as empty from the moment its target is
// destroyed. Every reference that outlives a call is a Ref: fields, statics, callbacks.
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>

class Referable {
 public:
  Referable() : life(new Life) {}
  virtual ~Referable() {
    EndLife();
    Drop(life);
  }
  Referable(const Referable&) = delete;
  Referable& operator=(const Referable&) = delete;

  bool Alive() const { return life->alive; }

 protected:
  void EndLife() { life->alive = false; }  // references read as empty from now on

 private:
  template <class T>
  friend class Ref;
  struct Life {
    int holders = 1;
    bool alive = true;
  };
  static void Drop(Life* life) {
    if (life && --life->holders == 0) delete life;
  }
  Life* life;
};

namespace detail {
template <class T>
constexpr std::string_view ClassName() {
  std::string_view text = __PRETTY_FUNCTION__;
  text = text.substr(text.find("T = ") + 4);
  text = text.substr(0, text.find_first_of(";]"));
  const size_t space = text.rfind("::");
  return space == text.npos ? text : text.substr(space + 2);
}
}  // namespace detail

struct EmptyReference : std::runtime_error {
  explicit EmptyReference(std::string_view kind)
      : std::runtime_error("the " + std::string(kind) +
                           " that was to be used is gone or was never there") {}
};

// What a search gives: a pointer, null when there was nothing. Using it then throws as well.
template <class T>
class Found {
 public:
  explicit Found(T* target) : target(target) {}
  Found(std::nullptr_t) : target(nullptr) {}
  operator T*() const { return target; }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (target) return *target;
    throw EmptyReference(detail::ClassName<T>());
  }

 private:
  T* target;
};

template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* to) : target(to), life(to ? to->life : nullptr) { Hold(); }
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Found<U>& found)
      : Ref(static_cast<T*>(static_cast<U*>(found))) {}
  Ref(const Ref& other) : target(other.target), life(other.life) { Hold(); }
  Ref(Ref&& other) noexcept
      : target(std::exchange(other.target, nullptr)), life(std::exchange(other.life, nullptr)) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other)
      : Ref(static_cast<T*>(other.Get())) {}
  ~Ref() { Referable::Drop(life); }
  Ref& operator=(Ref other) noexcept {
    std::swap(target, other.target);
    std::swap(life, other.life);
    return *this;
  }

  T* Get() const { return life && life->alive ? target : nullptr; }  // null when empty
  explicit operator bool() const { return Get() != nullptr; }
  // Using an empty reference throws; the barrier around callbacks logs it and the game goes on.
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (T* live = Get()) return *live;
    throw EmptyReference(detail::ClassName<T>());
  }
  bool operator==(const Ref& other) const { return Get() == other.Get(); }
  bool operator==(const T* other) const { return Get() == other; }
  bool operator==(const Found<T>& other) const { return Get() == static_cast<T*>(other); }
  bool operator==(std::nullptr_t) const { return !Get(); }

 private:
  void Hold() {
    if (life) ++life->holders;
  }
  T* target = nullptr;
  Referable::Life* life = nullptr;
};
