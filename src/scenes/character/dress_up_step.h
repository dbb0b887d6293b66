#pragma once
// She tries on dresses, jewels or hair. Next comes with the first pick, and she may try others.
//
//   <DressUpStep category="Dress" picture="dress-#" wears="dress-#">
//     <view place="0 -7.2" size="27"/>
#include "scenes/character/makeup_step.h"

class DressUpStep : public MakeupStep {
 public:
  View endView;  // from the first pick on, if it has a size
  // For a person of whom the pictures of before and after show more by then.
  bool canScreenShotCameraPositionForCharacter11 = false;
  vec3 cameraPosition{0};
  static void Describe(auto& d) {
    MakeupStep::Describe(d);
    d.Field("endView", &DressUpStep::endView);
    d.Field("canScreenShotCameraPositionForCharacter11",
            &DressUpStep::canScreenShotCameraPositionForCharacter11);
    d.Field("cameraPosition", &DressUpStep::cameraPosition);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
