#pragma once
// One of her lids is painted: three shadows with a brush, then the liner. The right one comes
// first, and she chooses there; the left one gets the same and may be skipped.
#include "scenes/character/makeup_step.h"

class EyeMakeupManager : public MakeupStep {
 public:
  enum class EyeShadowMakeUpType { RightMakeUp, LeftMakeUp };
  EyeShadowMakeUpType eyeShadowMakeUpType = EyeShadowMakeUpType::RightMakeUp;
  Ref<HeldTool> eyeMakeupBrush, eyeLiner;
  Ref<Object> eyeMakeupShadow;  // the palette
  static void Describe(auto& d) {
    MakeupStep::Describe(d);
    d.Field("eyeShadowMakeUpType", &EyeMakeupManager::eyeShadowMakeUpType);
    d.Needed("eyeMakeupBrush", &EyeMakeupManager::eyeMakeupBrush);
    d.Needed("eyeLiner", &EyeMakeupManager::eyeLiner);
    d.Field("eyeMakeupShadow", &EyeMakeupManager::eyeMakeupShadow);
  }
  static inline int SelectedEyeShadow = 0;  // what was painted last, from 0

 protected:
  Routine Script() override;
  void Ended() override;
  Routine PaintLid(std::string side);
  Routine TakeNext(std::string shadow);
  Routine OfferSkipLater();
};
template <>
inline const EnumNames<EyeMakeupManager::EyeShadowMakeUpType>
    namesOf<EyeMakeupManager::EyeShadowMakeUpType> = {
        {"RightMakeUp", EyeMakeupManager::EyeShadowMakeUpType::RightMakeUp},
        {"LeftMakeUp", EyeMakeupManager::EyeShadowMakeUpType::LeftMakeUp}};
