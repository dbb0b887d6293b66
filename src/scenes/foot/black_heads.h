#pragma once
// Black heads: a presser loosens one while the finger holds, a plucker takes it to the dish.
#include "scenes/foot/foot_step.h"

struct BlackHead {
  Ref<TouchSpot> head;      // in the skin
  Ref<Object> plug, loose;  // its core, there and once it is out: off, of size 0
  static void Describe(auto& d) {
    d.Field("head", &BlackHead::head);
    d.Field("plug", &BlackHead::plug);
    d.Field("loose", &BlackHead::loose);
  }
};

class BlackHeadRemoval_FootASMR : public FootStep {
 public:
  Ref<HeldTool> removalTool, pluckerTool;
  std::vector<BlackHead> BlackHeads;
  int skipAfter = 3;  // the rest may be skipped then, for an ad
  static void Describe(auto& d) {
    d.Field("removalTool", &BlackHeadRemoval_FootASMR::removalTool);
    d.Field("pluckerTool", &BlackHeadRemoval_FootASMR::pluckerTool);
    d.Field("BlackHeads", &BlackHeadRemoval_FootASMR::BlackHeads);
    d.Field("skipAfter", &BlackHeadRemoval_FootASMR::skipAfter);
  }

 protected:
  Routine Script() override;
  void Ended() override;
  Routine Remove(int number);
  Routine PressOut(const BlackHead* one);
  Routine Pluck(const BlackHead* one);

 private:
  int blackHeadCounter = 0;
};
