#pragma once
// Black heads. The remover is led to one and presses while the finger holds; a plucker takes what
// has come out, and the player carries it to the dish.
#include "scenes/hand/hand_step.h"

class BlackHeadRemoval_HandASMR : public HandStep {
 public:
  Ref<HeldTool> removalTool, pluckerTool;
  std::vector<Ref<TouchSpot>> BlackHeads;
  std::vector<Ref<Object>> loose;  // that of each, once it has come out
  int skipAfter = 1;               // so many, when an ad is ready
  SkipFor skipPrice = SkipFor::Ad;
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Field("removalTool", &BlackHeadRemoval_HandASMR::removalTool);
    d.Field("pluckerTool", &BlackHeadRemoval_HandASMR::pluckerTool);
    d.Field("BlackHeads", &BlackHeadRemoval_HandASMR::BlackHeads);
    d.Field("loose", &BlackHeadRemoval_HandASMR::loose);
    d.Field("skipAfter", &BlackHeadRemoval_HandASMR::skipAfter);
    d.Field("skipPrice", &BlackHeadRemoval_HandASMR::skipPrice);
  }

 protected:
  Routine Treat() override;
  void Ended() override;

 private:
  Routine PressOut(int number);
  Routine Pluck(Ref<Object> blackHead);
  int blackHeadCounter = 0;
};
template <>
inline const EnumNames<SkipFor> namesOf<SkipFor> = {{"Free", SkipFor::Free}, {"Ad", SkipFor::Ad}};
