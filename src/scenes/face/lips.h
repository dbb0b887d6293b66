#pragma once
// Three things are stuck in sore lips. The tweezers pull them out, and a lip mask heals the rest.
#include "scenes/face/activity_run.h"

class LipsInjuryManager : public ActivityRun {
 public:
  std::vector<Ref<TouchSpot>> injuryObjects;  // in the order of treatment
  Ref<Object> upLipsLayer, downLipsLayer;     // the sore skin
  Ref<HeldTool> lipsMaskTool;
  Ref<TouchSpot> lipsMask;   // where that is wanted,
  vec3 lipsMaskPosition{0};  // and how it lies there
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("injuryObjects", &LipsInjuryManager::injuryObjects);
    d.Field("upLipsLayer", &LipsInjuryManager::upLipsLayer);
    d.Field("downLipsLayer", &LipsInjuryManager::downLipsLayer);
    d.Needed("lipsMaskTool", &LipsInjuryManager::lipsMaskTool);
    d.Field("lipsMask", &LipsInjuryManager::lipsMask);
    d.Field("lipsMaskPosition", &LipsInjuryManager::lipsMaskPosition);
  }

 protected:
  Routine Script() override;
  Routine PullOut(Ref<HeldTool> tweezers, Ref<TouchSpot> injury, std::string number);
  Routine PutOnMask();
};
