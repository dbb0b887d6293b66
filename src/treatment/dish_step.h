#pragma once
// A treatment that pulls things out: a dish waits for them, and coins may follow.
//
//   Routine Splinter::PullOut(int number) {
//     ...
//     co_await Collect(tweezers, splinters[number], dish);
//   }
#include "treatment/step.h"

class DishStep : public Step {
 public:
  Ref<Tray> dish;          // may be none
  bool paysCoins = false;  // at the end, with an ad
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("dish", &DishStep::dish);
    d.Field("paysCoins", &DishStep::paysCoins);
  }

 protected:
  Routine Script() override;
  virtual Routine Treat() = 0;
  void Ended() override;
};
