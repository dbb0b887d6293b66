#pragma once
// Looks that are chosen, or come by themselves: hair, earrings.
#include "scenes/makeover/rubbing.h"

// What is tapped is worn.
class ChosenLook : public MakeoverStep {
 public:
  Ref<Object> guest;
  std::string families;  // "hair-#": see wear.h
  std::vector<Choice> choices;
  std::vector<Ref<Object>> old, alongside;  // go, and come, with it
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("guest", &ChosenLook::guest);
    d.Field("families", &ChosenLook::families);
    d.Field("choices", &ChosenLook::choices);
    d.Field("old", &ChosenLook::old);
    d.Field("alongside", &ChosenLook::alongside);
  }

 protected:
  Routine Script() override;
};

// New hair and clothes, all at once, behind black.
class HairChangeGirlAsmr : public MakeoverStep {
 public:
  std::vector<Ref<Object>> old, hairs;  // go, and come
  float near = 0;                       // the camera goes up by so much, and stays there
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

// The hair that was chosen is sprayed.
class HairSpraying : public MaskingControllerGirlAsmr {
 public:
  std::vector<Ref<Object>> hairs, sprayed;  // of the guest, in the same order
  static void Describe(auto& d) {
    MaskingControllerGirlAsmr::Describe(d);
    d.Field("hairs", &HairSpraying::hairs);
    d.Field("sprayed", &HairSpraying::sprayed);
  }

 protected:
  Routine Script() override;
};
