#pragma once
// A syringe is filled from its bottle and given into the cheek; the rough face fades. Swipes say
// when.
#include "scenes/makeover/makeover_step.h"

class InjectionModuleBlackGuy : public MakeoverStep {
 public:
  Ref<HeldTool> injection;  // its origin is the needle's tip
  Ref<Object> bottle, bottleMouth;
  Ref<Object> injectionInner, serum;  // the plunger; what it has drawn
  Ref<Object> plungerIn, plungerOut;  // its places
  Ref<TouchSpot> injectionMark;
  Ref<Object> patch;                             // on the skin, while the needle is there
  std::vector<Ref<Object>> roughGuy, cleanFace;  // go, and come
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Needed("injection", &InjectionModuleBlackGuy::injection);
    d.Field("bottle", &InjectionModuleBlackGuy::bottle);
    d.Field("bottleMouth", &InjectionModuleBlackGuy::bottleMouth);
    d.Field("injectionInner", &InjectionModuleBlackGuy::injectionInner);
    d.Field("serum", &InjectionModuleBlackGuy::serum);
    d.Field("plungerIn", &InjectionModuleBlackGuy::plungerIn);
    d.Field("plungerOut", &InjectionModuleBlackGuy::plungerOut);
    d.Field("injectionMark", &InjectionModuleBlackGuy::injectionMark);
    d.Field("patch", &InjectionModuleBlackGuy::patch);
    d.Field("roughGuy", &InjectionModuleBlackGuy::roughGuy);
    d.Field("cleanFace", &InjectionModuleBlackGuy::cleanFace);
  }

 protected:
  Routine Script() override;
  Routine Fill();
  Routine Inject();
  void MovePlunger(Ref<Object> to, float fullness, float seconds);
  void Ended() override;
};
