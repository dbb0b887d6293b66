#pragma once
// A tool lent to a spot for a script: a child of the spot, so that its places are the spot's own.
// Given back at the end, however the script ends; destroyed when its home is gone by then.
//
//   Lent lent(tool, hair->Owner().Parent());
//   Move(tool, stroke, 0.5f);
//   co_await Seconds(0.5f);
//   lent.GiveBack();          // earlier than the script's end
#include "treatment/thing.h"

class Lent {
 public:
  Lent(Thing tool, Thing to) : tool(tool), home(tool->Parent()) { tool->SetParent(to.Get()); }
  ~Lent() { GiveBack(); }
  Lent(const Lent&) = delete;
  Lent& operator=(const Lent&) = delete;

  void GiveBack() {
    if (tool && home) tool->SetParent(home.Get());
    else if (tool) tool->Destroy();
    tool = nullptr;
  }

 private:
  Ref<Object> tool, home;
};
