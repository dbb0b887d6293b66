#pragma once
// Hairs are waxed off. The stick moves by itself; the finger only says when, by a swipe its way.
#include "scenes/makeover/makeover_step.h"

class WaxingScript : public MakeoverStep {
 public:
  Ref<Object> waxBottle, stick, waxOnStick;
  std::vector<Ref<Object>> waxPatches;       // of the guest, each spread by one swipe
  Ref<Object> mainWaxPatch, hairedWaxPatch;  // the cloth, and with the hairs in it
  const Picture* underside = nullptr;        // of that
  Ref<Object> hairs;
  vec2 stroke{2.4f, -0.5f};  // over a patch
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("waxBottle", &WaxingScript::waxBottle);
    d.Field("stick", &WaxingScript::stick);
    d.Field("waxOnStick", &WaxingScript::waxOnStick);
    d.Field("waxPatches", &WaxingScript::waxPatches);
    d.Field("mainWaxPatch", &WaxingScript::mainWaxPatch);
    d.Field("hairedWaxPatch", &WaxingScript::hairedWaxPatch);
    d.Field("underside", &WaxingScript::underside);
    d.Field("hairs", &WaxingScript::hairs);
    d.Field("stroke", &WaxingScript::stroke);
  }

 protected:
  Routine Script() override;
  Routine Dip();
  Routine Spread(size_t number);
  Routine WorkIn();
  Routine PullOff();
  void Ended() override;
};
