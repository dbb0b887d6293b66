#pragma once
// Puts right, at the end of a script, what has no guard of its own; however the script ends.
//
//   const AtLast away([tray] {
//     if (tray) tray->PutAway();
//   });
#include <utility>

template <class F>
class AtLast {
 public:
  explicit AtLast(F act) : act(std::move(act)) {}
  ~AtLast() { act(); }
  AtLast(const AtLast&) = delete;

 private:
  F act;
};
