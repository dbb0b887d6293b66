#pragma once
// Colliders and what comes of them: contacts, presses, queries, falling pieces. Nothing is solid.
//
// Enter is told once a pair, also when a collider is switched on while it overlaps; stay in each
// further step of 0.02 s; exit in the next step after they part or one is switched off. A collider
// switched off during a step gets nothing more in it. Several enters in one step come nearest
// first. Both sides are told: the components of each collider's own object that override the
// callback. One that is switched on later gets no enter for what overlaps already. What a finger
// carries is tested along its whole way since the last step.
//
// In front is what is drawn in front: a collider counts as its object's sprite, without one as the
// sprite below or above it in the tree. Without any it lies behind all those; then the smaller z
// and the later place in the tree are in front.
#include <map>
#include <optional>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/maths.h"
#include "engine/world/component.h"

class Collider : public Component {
 public:
  vec2 offset{0};  // in the object's space
  static void Describe(auto& d) { d.Field("offset", &Collider::offset); }
  Box Bounds() const;  // in the world
  vec2 Centre() const { return Bounds().Centre(); }
  bool Holds(vec2 worldPoint) const;
  bool Overlaps(const Collider& other) const;
  std::vector<vec2> Outline() const;  // convex, in the world

  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 protected:
  virtual void AddCorners(std::vector<vec2>& into) const = 0;  // in the object's space
  // A box around the object's picture, or around all below it that are on when it has none itself;
  // in the object's space, as they are when first asked for: a later change leaves the collider as
  // it is. 1 x 1 without any picture.
  Box PictureBox() const;

 private:
  friend class Contacts;
  void AddOutline(std::vector<vec2>& into) const;
  mutable std::optional<Box> pictureBox;
  unsigned enabling = 0;  // a number of its own for each time it was switched on
  long lastStep = -1;     // that it was part of
  long offStep = -1;      // that it was last switched off in
};

class BoxCollider : public Collider {
 public:
  vec2 size{0};  // 0: as its picture, or as all that it consists of
  static void Describe(auto& d) {
    Collider::Describe(d);
    d.Field("size", &BoxCollider::size);
  }

 protected:
  void AddCorners(std::vector<vec2>& into) const override;
};

class CircleCollider : public Collider {
 public:
  float radius = 0;  // 0: half the picture's smaller side
  static void Describe(auto& d) {
    Collider::Describe(d);
    d.Field("radius", &CircleCollider::radius);
  }

 protected:
  void AddCorners(std::vector<vec2>& into) const override;
};

class PolygonCollider : public Collider {
 public:
  std::vector<vec2> points;  // "x y, x y, ..."; convex
  static void Describe(auto& d) {
    Collider::Describe(d);
    d.Field("points", &PolygonCollider::points);
  }

 protected:
  void AddCorners(std::vector<vec2>& into) const override;
};

// A piece that only falls, and is removed when it has fallen far below the view.
class FallingBody : public Component {
 public:
  float gravity = 1;  // in units of 9.81 a second squared; 0 floats
  vec2 velocity{0};
  bool removeBelowView = true;
  static void Describe(auto& d) {
    d.Field("gravity", &FallingBody::gravity);
    d.Field("velocity", &FallingBody::velocity);
    d.Field("removeBelowView", &FallingBody::removeBelowView);
  }
  void OnEnable() override;
  void OnDisable() override;
};

class Contacts {
 public:
  void FixedStep(float seconds);
  // Presses, drags and releases of the finger: to the frontmost collider whose object answers
  // presses, or to the nearest one that it misses by less than its tip; to all its components that
  // do, and only they get its drag and release. Drags come in each frame after that of the press.
  // The press ends without a release when the collider or its object is switched off; a box that
  // replaces it in the same frame takes it over.
  void Presses();
  void CancelPress();                     // the finger lets go without a release being told
  Collider* AnswersAt(vec2 point) const;  // the one that a press there would go to
  Box Fingertip() const;  // what the finger covers, as nobody points to a pixel; in the world

  Collider* At(vec2 point, std::string_view tag = {}) const;  // frontmost
  std::vector<Collider*> AllAt(vec2 point) const;             // frontmost first
  std::vector<Collider*> AllIn(const Box& area) const;        // frontmost first
  Collider* FirstOnRay(vec2 from, vec2 direction) const;      // one that holds `from` comes first
  // What the finger moves by hand since the last step; its contacts are swept. To be called in each
  // frame of a drag, after the object was moved.
  void CarriedByFinger(Object& object);
  // A step of no length, before the finger lets go: what it has met since the last one is told.
  void FeelNow() { FixedStep(0); }

 private:
  friend class Collider;
  friend class FallingBody;
  struct Pair {
    Collider* sides[2];
    long since;  // the step of its enter
    bool touching = true;
    bool passed = false;            // met on the finger's way, apart at its end
    bool told[2] = {false, false};  // whose side got an enter and waits for the exit
  };
  struct Carried {
    Ref<Object> object;
    std::vector<vec2> way;
    long frame;  // the last one in which it was carried
  };
  // A collider as it is in this step.
  struct Shape {
    Collider* collider;
    size_t first, count;  // of its corners
    Box box;
    Box reach;  // with the way that the finger carried it
    const Carried* carried;
    bool watched;  // somebody wants its contacts
  };
  using Call = void (Component::*)(Collider&);

  void Fall(float seconds);
  void GatherShapes();
  void FindPairs();
  void Test(const Shape& one, const Shape& other);
  bool MeetOnWay(const Shape& moving, const Shape& other) const;
  bool SwitchedOffNow(const Collider& collider) const;
  void TellEnter(Pair& pair);
  void TellStay(Pair& pair);
  void TellExit(Pair& pair);
  bool Tell(Collider& own, Collider& other, Wants callback, Call call) const;
  void SwitchedOff(Collider& collider);
  void Forget(Collider& destroyed);
  void StartPress();

  std::vector<Collider*> colliders;  // the enabled ones
  std::vector<FallingBody*> falling;
  std::map<std::pair<unsigned, unsigned>, Pair> pairs;  // by the numbers of their enabling
  std::vector<Pair*> entering;
  std::vector<Shape> shapes;
  std::vector<vec2> corners;
  std::vector<Carried> carried;
  std::vector<Ref<Component>> pressed;  // those that took the press
  Collider* pressedOn = nullptr;
  int pressNumber = 0;
  unsigned enablings = 0;
  long step = 0, frame = 0;
};
