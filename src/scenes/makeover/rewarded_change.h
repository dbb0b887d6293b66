#pragma once
// Something new for the face is offered for a video; it can be left out after a while.
//
//   <LipsChangingBlackLady offer="tray" getButton="tray/plate" present="tray/present" .../>
#include "scenes/makeover/makeover_step.h"

// What was changed holds until the game is closed: it is not offered again.
struct StaticScript {
  bool LipsChanged = false, NoseChanged = false;
};

enum class Feature { Lips, Nose };
template <>
inline const EnumNames<Feature> namesOf<Feature> = {{"Lips", Feature::Lips},
                                                    {"Nose", Feature::Nose}};
bool& IsChanged(Feature feature);

class RewardedChange : public MakeoverStep {
 public:
  Feature feature = Feature::Lips;
  Ref<Object> offer;         // slides in and out
  Ref<PressSpot> getButton;  // asks for the video
  Ref<Object> present;       // flies to its place
  Ref<Object> old;           // of the guest; the new one lies below it
  Ref<Object> noReward;      // a notice, when there is no video
  float skipAfter = 5;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("feature", &RewardedChange::feature);
    d.Field("offer", &RewardedChange::offer);
    d.Field("getButton", &RewardedChange::getButton);
    d.Field("present", &RewardedChange::present);
    d.Field("old", &RewardedChange::old);
    d.Field("noReward", &RewardedChange::noReward);
    d.Field("skipAfter", &RewardedChange::skipAfter);
  }

 protected:
  Routine Script() override;
  Routine OfferSkipLater();
  Routine PutAway();
  Routine Give();
  void Ended() override;
};

// On a guest: a later one comes with what was changed.
class NewFeature : public Component {
 public:
  Feature feature = Feature::Lips;
  Ref<Object> old;
  static void Describe(auto& d) {
    d.Field("feature", &NewFeature::feature);
    d.Field("old", &NewFeature::old);
  }
  void OnEnable() override { old->SetActive(!IsChanged(feature)); }
};
