#pragma once
// A wait that is seen: a clock runs empty, ticking. It comes with common/play.
//
//   co_await Clock::Instance->Run(3);
#include "engine/control/controls.h"
#include "services/sole_instance.h"

class Clock : public Sole<Clock> {
 public:
  Ref<Object> dial;  // with its sound
  Ref<Image> rest;   // of the time
  static void Describe(auto& d) {
    d.Field("dial", &Clock::dial);
    d.Field("rest", &Clock::rest);
  }

  Routine Run(float seconds);
};
