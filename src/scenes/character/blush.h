#pragma once
// A soft brush takes powder from its palette and paints both cheeks; a second one lets them shine,
// if the chosen blush has a shine.
#include "scenes/character/makeup_step.h"

class BlushManager : public MakeupStep {
 public:
  Ref<HeldTool> blushBrush, shineBrush;
  Ref<Object> blushKit, shineKit;
  static void Describe(auto& d) {
    MakeupStep::Describe(d);
    d.Needed("blushBrush", &BlushManager::blushBrush);
    d.Needed("shineBrush", &BlushManager::shineBrush);
    d.Field("blushKit", &BlushManager::blushKit);
    d.Field("shineKit", &BlushManager::shineKit);
  }

 protected:
  Routine Script() override;
  Routine Powder(Ref<HeldTool> brush, Ref<Object> kit, std::string part);
};
