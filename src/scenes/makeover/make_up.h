#pragma once
// The player chooses how it shall look and paints it on: blush, brows, lashes, eye shadow, lips.
//
//   <BlushControllerGirlAsmr kit="palette">
//     <choices picture="makeover-buttons:makeover-girl-blush-1"/>
//     <looks value="/Level/guest/blush-1"/>
//     <rub tool="tool" areas="areas" leftOut="1"/>
#include "scenes/makeover/rubbing.h"

class MakeUpStep : public MaskingControllerGirlAsmr {
 public:
  std::vector<Choice> choices;         // without any the first look is taken
  std::vector<Ref<Object>> looks;      // of the guest; one of them is painted on
  std::vector<Ref<Object>> alongside;  // the same for eyes that are open, or shut, meanwhile
  Ref<Sprite> load;                    // what the tool is filled with, in the colour of the look
  std::vector<const Picture*> loads;   // or one of these
  Ref<PressSpot> cap;                  // tapped off first
  vec2 capGoes{0, 1.2f};               // so far, before it leaves
  bool choosesFirst = false;           // the tool comes after the choice
  std::string capSound;
  float near = 0;  // the camera goes up by so much
  static void Describe(auto& d) {
    MaskingControllerGirlAsmr::Describe(d);
    d.Field("choices", &MakeUpStep::choices);
    d.Field("looks", &MakeUpStep::looks);
    d.Field("alongside", &MakeUpStep::alongside);
    d.Field("loads", &MakeUpStep::loads);
    d.Field("load", &MakeUpStep::load);
    d.Field("cap", &MakeUpStep::cap);
    d.Field("capGoes", &MakeUpStep::capGoes);
    d.Field("choosesFirst", &MakeUpStep::choosesFirst);
    d.Field("capSound", &MakeUpStep::capSound);
    d.Field("near", &MakeUpStep::near);
  }

 protected:
  Routine Script() override;
  void Fill(const Object& look);
  Routine BringTool();
  Routine OpenCap();
};

// Lips that were not made new take colours of their own.
class LipstickControllerGirlAsmr : public MakeUpStep {
 public:
  std::vector<Choice> lipsSticksDamagedIcons;
  std::vector<Ref<Object>> lipsSpritesBlackLadyDamaged;
  Ref<Object> damagedLips;
  static void Describe(auto& d) {
    MakeUpStep::Describe(d);
    d.Field("lipsSticksDamagedIcons", &LipstickControllerGirlAsmr::lipsSticksDamagedIcons);
    d.Field("lipsSpritesBlackLadyDamaged",
            &LipstickControllerGirlAsmr::lipsSpritesBlackLadyDamaged);
    d.Field("damagedLips", &LipstickControllerGirlAsmr::damagedLips);
  }

 protected:
  Routine Script() override;
};
