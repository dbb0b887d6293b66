#pragma once
// Wild brows: a comb strokes one after the other flat, then scissors cut off the ends that stick
// out, each carried away.
#include "scenes/character/module_step.h"

// A brow of the person.
class NewCharacter13EyeStraightnerData : public Component {
 public:
  Ref<Object> wild;                 // as it is at first
  Ref<TouchSpot> straight;          // combed
  Ref<Object> first, second;        // the two ends of a stroke
  Ref<Object> layer;                // what sticks out of the combed brow
  std::vector<Ref<Object>> pieces;  // of it
  std::vector<Ref<Object>> cuts;    // where scissors close on each
  static void Describe(auto& d) {
    d.Field("wild", &NewCharacter13EyeStraightnerData::wild);
    d.Field("straight", &NewCharacter13EyeStraightnerData::straight);
    d.Field("first", &NewCharacter13EyeStraightnerData::first);
    d.Field("second", &NewCharacter13EyeStraightnerData::second);
    d.Field("layer", &NewCharacter13EyeStraightnerData::layer);
    d.Field("pieces", &NewCharacter13EyeStraightnerData::pieces);
    d.Field("cuts", &NewCharacter13EyeStraightnerData::cuts);
  }
};

class NewCharacter13EyeStraightnerController : public ModuleStep {
 public:
  std::vector<Ref<NewCharacter13EyeStraightnerData>> brows;  // in this order
  Ref<Step> cutting;                                         // comes after the comb
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("brows", &NewCharacter13EyeStraightnerController::brows);
    d.Field("cutting", &NewCharacter13EyeStraightnerController::cutting);
  }

 protected:
  Routine Script() override;
  Routine Comb(Ref<NewCharacter13EyeStraightnerData> brow);
};

class NewCharacter13EyeCuttingController : public Step {
 public:
  Ref<HeldTool> tool;
  std::vector<Ref<NewCharacter13EyeStraightnerData>> brows;
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("tool", &NewCharacter13EyeCuttingController::tool);
    d.Field("brows", &NewCharacter13EyeCuttingController::brows);
  }

 protected:
  Routine Script() override;
  Routine Cut(Ref<NewCharacter13EyeStraightnerData> brow);
};
