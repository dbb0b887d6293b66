#pragma once
// A guard: a tool is lent to a spot, as its child, so that its places are the spot's own. Given
// back at the end, however the script ends; destroyed when its home is gone by then.
//
//   {
//     const Lent lent(tube, spot);
//     co_await PlayClip(tube->Get<Animator>(), "Spread");   // there
//   }
#include "treatment/thing.h"

class Lent {
 public:
  Lent(Thing tool, Thing to) : tool(tool), home(tool->Parent()) { tool->SetParent(to.Get()); }
  ~Lent() {
    if (tool && home) tool->SetParent(home.Get());
    else if (tool) tool->Destroy();
  }
  Lent(const Lent&) = delete;
  Lent& operator=(const Lent&) = delete;

 private:
  Ref<Object> tool, home;
};
