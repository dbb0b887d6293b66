#pragma once
// Black heads. The remover is led to one and presses while the finger holds; a plucker takes what
// has come out, and the player carries it to the dish.
//
//   <BlackHeadStep dish="/Tools/dish" removalTool="/Tools/remover" pluckerTool="/Tools/plucker"
//                  BlackHeads="blackheads/*" loose="loose/*"/>
#include "treatment/dish_step.h"

class BlackHeadStep : public DishStep {
 public:
  Ref<HeldTool> removalTool, pluckerTool;  // with the clips Press; Pluck and Open
  std::vector<Ref<TouchSpot>> BlackHeads;
  std::vector<Ref<Object>> loose;  // that of each, once it has come out; off
  int skipAfter = 3;               // so many, the rest may be skipped
  SkipFor skipPrice = SkipFor::Ad;
  bool skipNeedsAd = true;     // offered only if one is ready then
  bool pressVibrates = false;  // each, from the first black head on
  static void Describe(auto& d) {
    DishStep::Describe(d);
    d.Needed("removalTool", &BlackHeadStep::removalTool);
    d.Needed("pluckerTool", &BlackHeadStep::pluckerTool);
    d.Field("BlackHeads", &BlackHeadStep::BlackHeads);
    d.Field("loose", &BlackHeadStep::loose);
    d.Field("skipAfter", &BlackHeadStep::skipAfter);
    d.Field("skipPrice", &BlackHeadStep::skipPrice);
    d.Field("skipNeedsAd", &BlackHeadStep::skipNeedsAd);
    d.Field("pressVibrates", &BlackHeadStep::pressVibrates);
  }

 protected:
  Routine Treat() override;
  void Ended() override;

 private:
  Routine Remove(int number);
  Routine PressOut(Ref<Object> blackHead);
  Routine Pluck(Ref<Object> blackHead);
  int blackHeadCounter = 0;
};
