#pragma once
// What the frame loop keeps of a running routine.
#include <coroutine>
#include <functional>
#include <memory>

#include "engine/world/component.h"

class World;

struct RoutineState {
  Ref<Component> owner;
  const Component* component = nullptr;  // the same, known while it is taken down
  std::coroutine_handle<> handle;
  RoutineWait::Kind wait = RoutineWait::Frame;
  double due = 0;
  std::function<bool()> condition;
  std::shared_ptr<RoutineState> awaited;  // ends with this one
  long sinceFrame = 0;
  bool inside = false;      // its code is on the stack
  bool stopWanted = false;  // ended at the next chance
  bool finished = false;    // ran to its end
  bool over = false;        // its frame is gone

  bool WaitIsOver(const World& world);
  double DueInGame(double now) const;
  std::string Who() const;  // for errors
  void Resume();
  void End();
};
