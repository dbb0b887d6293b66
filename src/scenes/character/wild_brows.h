#pragma once
// Wild brows: a comb strokes one after the other flat, then scissors cut off the ends that stick
// out, each carried away.
#include "scenes/character/module_step.h"

// A brow of the person.
class NewCharacter13EyeStraightnerData : public Component {
 public:
  Ref<Object> wild;                  // as it is at first
  Ref<TouchSpot> combed;             // as it lies then, flat but for its ends
  Ref<Object> strokeFrom, strokeTo;  // of the comb
  Ref<Object> ends;                  // seen from then on
  std::vector<Ref<Object>> pieces;   // of them, each cut off by itself
  std::vector<Ref<Object>> cuts;     // where the scissors close on each
  static void Describe(auto& d) {
    d.Field("wild", &NewCharacter13EyeStraightnerData::wild);
    d.Field("combed", &NewCharacter13EyeStraightnerData::combed);
    d.Field("strokeFrom", &NewCharacter13EyeStraightnerData::strokeFrom);
    d.Field("strokeTo", &NewCharacter13EyeStraightnerData::strokeTo);
    d.Field("ends", &NewCharacter13EyeStraightnerData::ends);
    d.Field("pieces", &NewCharacter13EyeStraightnerData::pieces);
    d.Field("cuts", &NewCharacter13EyeStraightnerData::cuts);
  }
};

class NewCharacter13EyeStraightnerController : public ModuleStep {
 public:
  Ref<HeldTool> scissors;                                    // come after the comb
  std::vector<Ref<NewCharacter13EyeStraightnerData>> brows;  // in this order
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Needed("scissors", &NewCharacter13EyeStraightnerController::scissors);
    d.Field("brows", &NewCharacter13EyeStraightnerController::brows);
  }

 protected:
  Routine Script() override;
  Routine Comb(Ref<NewCharacter13EyeStraightnerData> brow);
  Routine Cut(Ref<NewCharacter13EyeStraightnerData> brow);
};
