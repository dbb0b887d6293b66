#pragma once
// A crown for a video, and a Skip button, beside the rows of a dress-up. Either way she gets a
// small nose first: a syringe fills itself, and the player leads it there.
//
//   <NoseOffer dressUp=".." crown="crown/button" syringe="syringe" .../>
#include "treatment/step.h"

class DressUp;

class NoseOffer : public Step {
 public:
  Ref<DressUp> dressUp;
  Ref<Object> crown, glow;  // the button; what is seen behind it until it was pressed
  Gift gift;                // what the video's panel says
  Ref<HeldTool> syringe;
  Ref<Object> bottle, mouth;  // where the syringe fills itself
  Ref<TouchSpot> prick;       // where the syringe goes in
  Ref<Object> nose;           // the red one
  View near;                  // while the nose is treated
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("dressUp", &NoseOffer::dressUp);
    d.Field("crown", &NoseOffer::crown);
    d.Field("glow", &NoseOffer::glow);
    d.Field("gift", &NoseOffer::gift);
    d.Field("syringe", &NoseOffer::syringe);
    d.Field("bottle", &NoseOffer::bottle);
    d.Field("mouth", &NoseOffer::mouth);
    d.Field("prick", &NoseOffer::prick);
    d.Field("nose", &NoseOffer::nose);
    d.Field("near", &NoseOffer::near);
    d.Operation("OpenOffer", &NoseOffer::OpenOffer);
  }
  void ComeForward();  // nothing is beside it any more
  void OpenOffer();    // the crown's button
  void OnStart() override;

 protected:
  Routine Script() override;

 private:
  void Rewarded();
  Routine Answer(bool isRewarded);
  Routine ChangeNose();
};
