#pragma once
// Pimples: each is pricked by the needle, then squeezed by a touch anywhere.
#include "scenes/makeover/makeover_step.h"

class NeedleControllerGirlAsmr : public MakeoverStep {
 public:
  Ref<HeldTool> needle;
  std::vector<Ref<Object>> pimples;   // of the guest
  std::vector<Ref<TouchSpot>> spots;  // where they are, each with a `prick` and its `pus`
  std::vector<Ref<Object>> marks;     // of the guest, that stay; none or one for each
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("needle", &NeedleControllerGirlAsmr::needle);
    d.Field("pimples", &NeedleControllerGirlAsmr::pimples);
    d.Field("spots", &NeedleControllerGirlAsmr::spots);
    d.Field("marks", &NeedleControllerGirlAsmr::marks);
  }

 protected:
  Routine Script() override;
  Routine Treat(int number);
  Routine Prick(Ref<Object> spot);
  Routine SqueezeOut(Ref<Object> spot, Ref<Object> pimple);
  void Ended() override;
};
