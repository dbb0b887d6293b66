#pragma once
// Two pimples are opened with a blade, then squeezed by a touch each.
#include "scenes/makeover/makeover_step.h"

class PimplesCutController : public MakeoverStep {
 public:
  Ref<HeldTool> Pencile;  // the blade
  std::vector<Ref<TouchSpot>> places;
  std::vector<Ref<Object>> prefab;  // the cuts, of the guest
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("Pencile", &PimplesCutController::Pencile);
    d.Field("places", &PimplesCutController::places);
    d.Field("prefab", &PimplesCutController::prefab);
  }

 protected:
  Routine Script() override;
  Routine Cut(int number);
};

struct OpenPimple {
  Ref<Object> pimple, contents;     // of the guest
  std::vector<Ref<Object>> traces;  // go with it
  static void Describe(auto& d) {
    d.Field("pimple", &OpenPimple::pimple);
    d.Field("contents", &OpenPimple::contents);
    d.Field("traces", &OpenPimple::traces);
  }
};

class FacePimpleController : public MakeoverStep {
 public:
  std::vector<OpenPimple> pimples;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("pimples", &FacePimpleController::pimples);
  }

 protected:
  Routine Script() override;
  Routine SqueezeOut(const OpenPimple* one);
  void Ended() override;
};
