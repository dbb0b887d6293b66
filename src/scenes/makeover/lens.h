#pragma once
// New lenses: the cap of a little pot is tapped off, then the lens is tapped onto the eye.
#include "scenes/makeover/makeover_step.h"

struct LensPot {
  Ref<Object> pot;
  Ref<PressSpot> cap, lens;
  Ref<Object> redLens, correctedLens;  // of the guest
  static void Describe(auto& d) {
    d.Field("pot", &LensPot::pot);
    d.Field("cap", &LensPot::cap);
    d.Field("lens", &LensPot::lens);
    d.Field("redLens", &LensPot::redLens);
    d.Field("correctedLens", &LensPot::correctedLens);
  }
};

// With two pots in either order; it ends when all lenses are in.
class LensReplacingGirlAsmr : public MakeoverStep {
 public:
  std::vector<LensPot> pots;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("pots", &LensReplacingGirlAsmr::pots);
  }

 protected:
  Routine Script() override;
  Routine Replace(const LensPot* pot);
  void Ended() override;
};
