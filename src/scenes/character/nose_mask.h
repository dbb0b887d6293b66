#pragma once
// A mask is painted on the nose, dries, and takes the black heads along.
#include "scenes/character/rub_run.h"

class NewNoseMaskController : public RubRun {
 public:
  Ref<Animator> noseMask;  // dries and comes off
  Ref<Object> beforeNoseBlackHeadLayers, afterNoseBlackHeadLayers;
  static void Describe(auto& d) {
    RubRun::Describe(d);
    d.Field("noseMask", &NewNoseMaskController::noseMask);
    d.Field("beforeNoseBlackHeadLayers", &NewNoseMaskController::beforeNoseBlackHeadLayers);
    d.Field("afterNoseBlackHeadLayers", &NewNoseMaskController::afterNoseBlackHeadLayers);
  }

 protected:
  Routine Script() override;
};
