#pragma once
// A crown for a video, beside the rows of a dress-up, with a cross for players who don't want it.
// Either way she gets a small nose first: a syringe fills itself, and the player leads it there.
// The dress-up then gives her the crown.
//
//   <NoseOffer crown="crown" syringe="syringe" .../>
#include "treatment/step.h"

class NoseOffer : public Step {
 public:
  Ref<Object> crown, glow;     // the button; what is seen behind it until it was pressed
  Ref<Object> noseSkipButton;  // its cross
  Gift gift;                   // what the video's panel says
  Ref<HeldTool> syringe;
  Ref<Object> bottle, mouth;  // where the syringe fills itself
  Ref<TouchSpot> prick;       // where the syringe goes in
  Ref<Object> nose;           // the red one
  View near;                  // while the nose is treated
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("crown", &NoseOffer::crown);
    d.Field("glow", &NoseOffer::glow);
    d.Field("noseSkipButton", &NoseOffer::noseSkipButton);
    d.Field("gift", &NoseOffer::gift);
    d.Needed("syringe", &NoseOffer::syringe);
    d.Field("bottle", &NoseOffer::bottle);
    d.Field("mouth", &NoseOffer::mouth);
    d.Field("prick", &NoseOffer::prick);
    d.Field("nose", &NoseOffer::nose);
    d.Field("near", &NoseOffer::near);
    d.Operation("OpenOffer", &NoseOffer::OpenOffer);
    d.Operation("GoOn", &NoseOffer::GoOn);
  }
  void ComeForward();  // nothing is beside it any more
  bool IsAnswered() const { return isAnswered; }

  void OpenOffer();  // the crown's button
  void GoOn();       // its cross: to her nose, without the crown
  void OnStart() override;

 protected:
  Routine Script() override;

 private:
  void Rewarded();
  Routine TreatNose();
  Routine ChangeNose();
  bool isAnswered = false;
};
