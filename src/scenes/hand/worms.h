#pragma once
// Worms are pulled out of the skin and carried to the dish. Some of them hide in burrows, and their
// holes are squeezed out afterwards.
#include "scenes/hand/hand_step.h"

class WormRemover_HandASMR : public HandStep {
 public:
  Ref<HeldTool> Tweezer;  // with the clips Grip and Open
  std::vector<Ref<TouchSpot>> Worms;
  std::vector<Ref<Object>> holes;           // each closes when its worm is out
  std::vector<const Picture*> wormPlucked;  // one of these from then on
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("Tweezer", &WormRemover_HandASMR::Tweezer);
    d.Field("Worms", &WormRemover_HandASMR::Worms);
    d.Field("holes", &WormRemover_HandASMR::holes);
    d.Field("wormPlucked", &WormRemover_HandASMR::wormPlucked);
  }

 protected:
  Routine Treat() override;
  Routine PullOut(int number);
  virtual Routine Lift(Ref<Object> worm);
  void LookPlucked(Object& worm);
};

// They cling to their burrows.
class MovingWormRemover_FrontHandASMR : public WormRemover_HandASMR {
 public:
  static void Describe(auto& d) { WormRemover_HandASMR::Describe(d); }

 protected:
  Routine Lift(Ref<Object> worm) override;
};

class WormholePussRemover_FrontHandASMR : public HandStep {
 public:
  Ref<HeldTool> pussRemocer;
  std::vector<Ref<TouchSpot>> WormHoles;
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("pussRemocer", &WormholePussRemover_FrontHandASMR::pussRemocer);
    d.Field("WormHoles", &WormholePussRemover_FrontHandASMR::WormHoles);
  }

 protected:
  Routine Treat() override;
  Routine OnSequeze(int number);

 private:
  std::vector<std::unique_ptr<Pulse>> pulses;  // of the holes that are left
};
