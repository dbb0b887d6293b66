#pragma once
// Dirty teeth. The tube is pressed, the brush is held while it brushes, a gift makes them white.
#include "scenes/face/activity_run.h"

class LipsToothBrushManager : public ActivityRun {
 public:
  Ref<PressSpot> toothPaste, toothBrush, lipsRewardedActivity;
  Ref<Object> hold;                            // shows that the brush is to be held
  Ref<Animator> animator;                      // squeezes the tube, and brushes
  Ref<Object> cleanTeethLayer, originalTeeth;  // after the brush; after the gift
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("toothPaste", &LipsToothBrushManager::toothPaste);
    d.Field("toothBrush", &LipsToothBrushManager::toothBrush);
    d.Field("hold", &LipsToothBrushManager::hold);
    d.Field("lipsRewardedActivity", &LipsToothBrushManager::lipsRewardedActivity);
    d.Field("animator", &LipsToothBrushManager::animator);
    d.Field("cleanTeethLayer", &LipsToothBrushManager::cleanTeethLayer);
    d.Field("originalTeeth", &LipsToothBrushManager::originalTeeth);
  }

 protected:
  Routine Script() override;
  Routine Brush();
  Routine OpenGift();
};
