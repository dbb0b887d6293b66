#pragma once
// A tube is led to a brow and strokes it twice from end to end. The cream soaks in, and the sore
// skin heals.
#include "scenes/character/module_step.h"

class Character6EyeBrownMoisturizerController : public ModuleStep {
 public:
  struct TubePosition {               // a stroke
    Ref<Object> firstPos, secondPos;  // the tube lies there as they do
    Ref<Object> cream;                // what it leaves, not seen before
    static void Describe(auto& d) {
      d.Field("firstPos", &TubePosition::firstPos);
      d.Field("secondPos", &TubePosition::secondPos);
      d.Field("cream", &TubePosition::cream);
    }
  };
  Ref<TouchSpot> brow;
  std::vector<TubePosition> tubePosition;
  Ref<Object> redSkin;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("brow", &Character6EyeBrownMoisturizerController::brow);
    d.Field("tubePosition", &Character6EyeBrownMoisturizerController::tubePosition);
    d.Field("redSkin", &Character6EyeBrownMoisturizerController::redSkin);
  }

 protected:
  Routine Script() override;
  Routine Stroke(const TubePosition* stroke);
  void Ended() override;
};
