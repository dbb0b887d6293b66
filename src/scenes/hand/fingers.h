#pragma once
// Single fingers: one is swollen, one is broken, one wears a ring that is too tight.
#include "scenes/hand/hand_step.h"

// A bandage lies in the dish; led to the finger it sits there and heals, and a tap sends it off.
class BandageStep : public HandStep {
 public:
  Ref<Tray> bandageTray;
  Ref<HeldTool> bandage;
  Ref<TouchSpot> finger;
  Ref<Object> applied;                  // the bandage on the finger, with a PressSpot
  std::vector<Ref<Object>> hidesUnder;  // what it heals
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Field("bandageTray", &BandageStep::bandageTray);
    d.Needed("bandage", &BandageStep::bandage);
    d.Field("finger", &BandageStep::finger);
    d.Field("applied", &BandageStep::applied);
    d.Field("hidesUnder", &BandageStep::hidesUnder);
  }

 protected:
  Routine PutOnBandage();
  Routine TapOffBandage();  // until it was pressed
  void Ended() override;
};

class SwellFingerActiviyController_HandASMR : public BandageStep {
 public:
  Ref<HeldTool> Needle;
  Ref<TouchSpot> swelling;
  Ref<Object> dot;  // where it was pricked
  static void Describe(auto& d) {
    BandageStep::Describe(d);
    d.Needed("Needle", &SwellFingerActiviyController_HandASMR::Needle);
    d.Field("swelling", &SwellFingerActiviyController_HandASMR::swelling);
    d.Field("dot", &SwellFingerActiviyController_HandASMR::dot);
  }

 protected:
  Routine Treat() override;
  void Ended() override;
};

class BrokenFinger_FrontHandASMR : public BandageStep {
 public:
  Ref<Animator> brokenFingerAnimator;  // its clip sets the finger straight
  std::vector<Ref<Object>> healthy;    // seen before it breaks, and after the bandage
  Ref<Object> BrokenHand;
  static void Describe(auto& d) {
    BandageStep::Describe(d);
    d.Field("brokenFingerAnimator", &BrokenFinger_FrontHandASMR::brokenFingerAnimator);
    d.Field("healthy", &BrokenFinger_FrontHandASMR::healthy);
    d.Field("BrokenHand", &BrokenFinger_FrontHandASMR::BrokenHand);
  }

 protected:
  Routine Treat() override;
  void Ended() override;

 private:
  void ShowBroken(bool broken);
};

class RingCutter_FrontHandASMR : public HandStep {
 public:
  Ref<HeldTool> cutter;
  Ref<Object> open, CutterClosed;  // its two looks
  Ref<TouchSpot> Ring;
  Ref<Object> CuttedRing;
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Needed("cutter", &RingCutter_FrontHandASMR::cutter);
    d.Field("open", &RingCutter_FrontHandASMR::open);
    d.Field("CutterClosed", &RingCutter_FrontHandASMR::CutterClosed);
    d.Field("Ring", &RingCutter_FrontHandASMR::Ring);
    d.Field("CuttedRing", &RingCutter_FrontHandASMR::CuttedRing);
  }

 protected:
  Routine Treat() override;
};
