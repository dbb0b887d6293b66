#pragma once
// Looks that are chosen, or come by themselves: hair, earrings.
#include "scenes/makeover/makeover_step.h"

// What is tapped is worn.
class ChosenLook : public MakeoverStep {
 public:
  Ref<Object> guest;
  std::string families;  // "hair-#": see wear.h
  std::vector<Choice> choices;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("guest", &ChosenLook::guest);
    d.Field("families", &ChosenLook::families);
    d.Field("choices", &ChosenLook::choices);
  }

 protected:
  Routine Script() override;
};

// New hair and clothes, all at once, behind black.
class HairChangeGirlAsmr : public MakeoverStep {
 public:
  std::vector<Ref<Object>> old, hairs;  // go, and come
  float near = 0;                       // the camera goes up by so much
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("old", &HairChangeGirlAsmr::old);
    d.Field("hairs", &HairChangeGirlAsmr::hairs);
    d.Field("near", &HairChangeGirlAsmr::near);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
