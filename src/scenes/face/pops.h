#pragma once
// Chicken pops. A needle pricks one after another, a cotton bud wipes off what is left of them, and
// a face mask is painted on and rinsed off with the redness.
#include "scenes/face/wash_run.h"

struct ChickenPopsData {
  Ref<Object> firstLayer;     // the sore rim, until the mask
  Ref<RubFade> secondLayer;   // wiped off
  Ref<TouchSpot> thirdLayer;  // pricked
  static void Describe(auto& d) {
    d.Field("firstLayer", &ChickenPopsData::firstLayer);
    d.Field("secondLayer", &ChickenPopsData::secondLayer);
    d.Field("thirdLayer", &ChickenPopsData::thirdLayer);
  }
};

class FaceChickenPopsManager : public WashRun {
 public:
  std::vector<ChickenPopsData> chickenPopsData;  // in the order of treatment
  int skipAfter = 5;                             // so many pricked, the player may skip the others
  Ref<HeldTool> faceMaskBrush;
  Ref<TouchSpot> faceMaskBowl;  // the brush is dipped there first
  static void Describe(auto& d) {
    WashRun::Describe(d);
    d.Field("chickenPopsData", &FaceChickenPopsManager::chickenPopsData);
    d.Field("skipAfter", &FaceChickenPopsManager::skipAfter);
    d.Needed("faceMaskBrush", &FaceChickenPopsManager::faceMaskBrush);
    d.Field("faceMaskBowl", &FaceChickenPopsManager::faceMaskBowl);
  }

 protected:
  Routine Script() override;
  Routine PrickAll();  // may be skipped
  Routine Prick(Ref<HeldTool> needle, Ref<TouchSpot> pop);
  Routine Heal();
  Routine WipeRests();
  Routine DipBrush();
};
