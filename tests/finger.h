#pragma once
// A simulated finger that plays like a person: it presses what it can see, moves at 60 frames a
// second and lifts. The world goes on while it moves.
//
//   Finger finger(world);
//   finger.Tap("Play");                          // a button
//   finger.Press("Pinch/tool");                  // a tool lying in the scene
//   finger.Aim("Pinch/tool/tip");                // from now on the tip is led to the targets
//   finger.DragTo("pimple-3");
//   finger.DragOver(world.Root().FindAll("Pinch/places/*"));
//   finger.Rub("face", 3);                       // zigzag over all of it
//   finger.Release();
//   WaitUntil([&] { return panel->Active(); }, 5, "the finish panel");
//
// Whatever a person could not do ends the test with the line it was asked in: a target that is
// missing, switched off, outside the view, or hidden under something else that takes the press.
#include <concepts>
#include <functional>
#include <optional>
#include <source_location>
#include <string>
#include <vector>

#include "engine/touch/contacts.h"
#include "engine/world/component.h"
#include "engine/world/world.h"

// What a finger can be led to. A name or the end of a path finds the first such object that is on;
// it is pressed in the middle of its collider, its control or its picture.
class Target {
 public:
  Target(const char* path) : path(path) {}
  Target(std::string path) : path(std::move(path)) {}
  Target(Object* object) : object(object), given(true) {}
  Target(Object& object) : Target(&object) {}
  Target(const Found<Object>& object) : Target(static_cast<Object*>(object)) {}
  Target(const Ref<Object>& object) : Target(object.Get()) {}
  Target(const Component& component) : Target(component.Owner()) {}
  Target(vec2 worldPoint) : area(Box{worldPoint, worldPoint}) {}
  Target(Box worldArea) : area(worldArea) {}

 private:
  friend class Finger;
  std::string path;
  Ref<Object> object;
  bool given = false;
  std::optional<Box> area;
};

class Finger {
 public:
  using Line = std::source_location;
  explicit Finger(World& world);
  ~Finger();
  Finger(const Finger&) = delete;

  void Press(Target where, Line line = Line::current());
  void Release();  // nothing when it is not down
  void Tap(Target what, Line line = Line::current());
  // While it is down:
  void DragTo(Target where, float seconds = 0.4f, Line line = Line::current());
  void DragBy(vec2 worldWay, float seconds = 0.4f);
  // One after the other. What goes away before its turn is left out.
  void DragOver(const std::vector<Target>& targets, float secondsEach = 0.3f,
                Line line = Line::current());
  template <std::same_as<Object*> T>
  void DragOver(const std::vector<T>& targets, float secondsEach = 0.3f,
                Line line = Line::current()) {
    DragOver(std::vector<Target>(targets.begin(), targets.end()), secondsEach, line);
  }
  // Leads this part of what it holds, until the release, instead of the fingertip.
  void Aim(Target part, Line line = Line::current());
  // Zigzag over the whole area. A finger that is up comes down for it and lifts at the end.
  void Rub(Target area, float seconds = 2, Line line = Line::current());
  void Hold(float seconds);  // stays as it is, down or up

  bool down = false;
  vec2 place{0};  // on the view

 private:
  struct Goal {
    std::string name;
    Ref<Object> object;
    std::optional<Box> area;
    Box last;  // where it was seen last, on the view
  };
  Goal Find(const Target& target, Line line) const;
  Box OnView(Goal& goal) const;
  void CheckReachable(Goal& goal, Line line) const;
  void CheckUncovered(Goal& goal, Line line) const;
  vec2 FromAimed(vec2 viewPlace);  // where the finger must be to bring the aimed part there
  void MoveTo(vec2 viewPlace);     // in one frame
  void MustBeDown(const char* act, Line line) const;

  World& world;
  const long id;
  std::optional<Goal> aimed;
};

// Steps the live world until it holds; ends the test when it does not in that time.
void WaitUntil(const std::function<bool()>& condition, double seconds, const std::string& what,
               std::source_location line = std::source_location::current());
void Wait(double seconds);
