#pragma once
// A needle pricks some pimples, in any order; then touches pop all of them, wherever the finger is.
//
//   <PrickAndPop needle="needle" hint="hint">
//     <pimples pricked="spots/1" pimpleLayer="..." pimpleDotLayer="..." pimpleDirtLayer="..."/>
//     <pimples pimpleLayer="..." .../>                          popped only
#include "scenes/old_face/old_face_step.h"

struct OldFacePimple {
  Ref<TouchSpot> pricked;  // where the needle goes; without one it needn't
  Ref<Object> pimpleLayer;
  Ref<Object> pimpleLayer2;     // the red around it, where that goes with it
  Ref<Object> pimpleDotLayer;   // grows when it is pricked
  Ref<Object> pimpleDirtLayer;  // the splash when it is popped
  static void Describe(auto& d) {
    d.Field("pricked", &OldFacePimple::pricked);
    d.Field("pimpleLayer", &OldFacePimple::pimpleLayer);
    d.Field("pimpleLayer2", &OldFacePimple::pimpleLayer2);
    d.Field("pimpleDotLayer", &OldFacePimple::pimpleDotLayer);
    d.Field("pimpleDirtLayer", &OldFacePimple::pimpleDirtLayer);
  }
};

class PrickAndPop : public OldFaceStep {
 public:
  Ref<HeldTool> needle;
  Ref<Object> hint;  // stands on the pimple that is popped next
  std::vector<OldFacePimple> pimples;
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("needle", &PrickAndPop::needle);
    d.Field("hint", &PrickAndPop::hint);
    d.Field("pimples", &PrickAndPop::pimples);
  }

 protected:
  Routine Treat() override;
  void Ended() override {}  // the log has it when the needle is done
  Routine Prick(int number);
  Routine Pop(const OldFacePimple* pimple);

 private:
  std::vector<const OldFacePimple*> waiting;  // for the needle
};
