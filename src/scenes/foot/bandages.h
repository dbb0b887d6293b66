#pragma once
// Bandages are put on, and taken off again when they have done their work.
#include "scenes/foot/foot_step.h"

// Pieces are pressed in any order; each slides out of the picture.
class PressedOff : public FootStep {
 public:
  std::vector<Ref<PressSpot>> pieces;
  vec2 way{15, 0};
  float waits = 0;  // on a clock, until it has worked
  bool paysCoins = false;
  static void Describe(auto& d) {
    d.Field("pieces", &PressedOff::pieces);
    d.Field("way", &PressedOff::way);
    d.Field("waits", &PressedOff::waits);
    d.Field("paysCoins", &PressedOff::paysCoins);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};

// A bandage from the tray is on the toe, or the seam, at a tap.
class BandageMovement_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<Object> bandage;              // as it is worn
  std::vector<Ref<Object>> covers;  // gone for good
  static void Describe(auto& d) {
    d.Field("tray", &BandageMovement_FootASMR::tray);
    d.Field("bandage", &BandageMovement_FootASMR::bandage);
    d.Field("covers", &BandageMovement_FootASMR::covers);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};

// A roll is pressed, goes to the wound, is pressed again and rolls over it.
class BandageRollMovement_FootASMR : public FootStep {
 public:
  Ref<PressSpot> BandageRoll;  // with a Trail that uncovers the bandage
  Ref<Object> Bandage, Wound;
  vec3 rest{0}, begins{0}, ends{0};
  static void Describe(auto& d) {
    d.Field("BandageRoll", &BandageRollMovement_FootASMR::BandageRoll);
    d.Field("Bandage", &BandageRollMovement_FootASMR::Bandage);
    d.Field("Wound", &BandageRollMovement_FootASMR::Wound);
    d.Field("rest", &BandageRollMovement_FootASMR::rest);
    d.Field("begins", &BandageRollMovement_FootASMR::begins);
    d.Field("ends", &BandageRollMovement_FootASMR::ends);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};

// A roll is wound around the foot while the finger moves to the right: the clip "Wrap".
class BandageControllerForWound2 : public FootStep {
 public:
  Ref<Object> BandageRoll;
  vec3 begins{0};
  std::vector<Ref<Object>> hides, shows;  // the wound below, and how it has healed
  static void Describe(auto& d) {
    d.Field("BandageRoll", &BandageControllerForWound2::BandageRoll);
    d.Field("begins", &BandageControllerForWound2::begins);
    d.Field("hides", &BandageControllerForWound2::hides);
    d.Field("shows", &BandageControllerForWound2::shows);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
