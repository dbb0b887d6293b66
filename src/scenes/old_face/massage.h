#pragma once
// Three hands massage her face, one after the other, as long as a finger is down. What they rub
// moves with them, and some of it is gone afterwards.
//
//   <Face_Massage_Controller indication="hint">
//     <hands hand="hand-1" rubs="/Level/old-woman/treated/face-dirt-1" fades="..."/>
#include "scenes/old_face/old_face_step.h"

struct MassageHand {
  Ref<Object> hand;                // where it massages; comes from the side
  std::vector<Ref<Object>> rubs;   // moves with it
  std::vector<Ref<Object>> fades;  // after it
  static void Describe(auto& d) {
    d.Field("hand", &MassageHand::hand);
    d.Field("rubs", &MassageHand::rubs);
    d.Field("fades", &MassageHand::fades);
  }
};

class Face_Massage_Controller : public OldFaceStep {
 public:
  Ref<Object> indication;
  std::vector<MassageHand> hands;
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Field("indication", &Face_Massage_Controller::indication);
    d.Field("hands", &Face_Massage_Controller::hands);
  }

 protected:
  Routine Treat() override;
  Routine Massage(const MassageHand* next);
  Routine MoveAlong(const MassageHand* next);
};
