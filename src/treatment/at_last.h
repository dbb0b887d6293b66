#pragma once
// Puts right, at the end of a script, what has no guard of its own; however the script ends. What
// has been destroyed by then is an error in the log, and the game goes on.
//
//   const AtLast away([tray] {
//     if (tray) tray->PutAway();
//   });
#include <utility>

#include "engine/base/log.h"

template <class F>
class AtLast {
 public:
  explicit AtLast(F act) : act(std::move(act)) {}
  ~AtLast() {
    Guarded("the end of a script", [this] { act(); });
  }
  AtLast(const AtLast&) = delete;

 private:
  F act;
};
