#pragma once
// Cream against tattoos: a tube lays it on both cheeks by itself, then a hand rubs it in.
#include "scenes/makeover/makeover_step.h"

class TattooRemovingCreamController : public MakeoverStep {
 public:
  Ref<Object> tubeMain, lid;  // a case that opens first: the tube lies in it
  Ref<HeldTool> tube;
  Ref<TouchSpot> start;
  std::vector<Ref<Object>> dropPoints;  // dabs of the guest
  Ref<Object> drop;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("tubeMain", &TattooRemovingCreamController::tubeMain);
    d.Field("lid", &TattooRemovingCreamController::lid);
    d.Needed("tube", &TattooRemovingCreamController::tube);
    d.Field("start", &TattooRemovingCreamController::start);
    d.Field("dropPoints", &TattooRemovingCreamController::dropPoints);
    d.Field("drop", &TattooRemovingCreamController::drop);
  }

 protected:
  Routine Script() override;
};

struct CreamSide {
  Ref<Object> hand;
  Ref<Object> cream;  // of the guest: the dabs, rubbed in
  std::vector<Ref<Object>> drops;
  std::string clip;
  static void Describe(auto& d) {
    d.Field("hand", &CreamSide::hand);
    d.Field("cream", &CreamSide::cream);
    d.Field("drops", &CreamSide::drops);
    d.Field("clip", &CreamSide::clip);
  }
};

// The hand moves while the finger is held, wherever; one cheek after the other.
class TattooRemovingHandController : public MakeoverStep {
 public:
  Ref<Animator> handAnimator;
  std::vector<CreamSide> sides;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("handAnimator", &TattooRemovingHandController::handAnimator);
    d.Field("sides", &TattooRemovingHandController::sides);
  }

 protected:
  Routine Script() override;
  Routine RubIn(const CreamSide* side);
  void Ended() override;
};
