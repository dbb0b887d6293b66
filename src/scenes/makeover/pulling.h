#pragma once
// What sits in the skin is pulled out: worms, rings, lashes. It is tapped and falls; or tweezers
// are led to it and carry it to a tray.
#include "scenes/makeover/makeover_step.h"

class PullingStep : public MakeoverStep {
 public:
  std::vector<Ref<PressSpot>> spots;   // where they are tapped, in any order
  Ref<HeldTool> tweezer;               // with it:
  std::vector<Ref<TouchSpot>> places;  // where it is led
  Ref<Tray> tray;
  std::vector<Ref<Object>> items;  // of the guest
  std::vector<Ref<Object>> whole;  // how they look when they fall; else as they are
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("spots", &PullingStep::spots);
    d.Field("tweezer", &PullingStep::tweezer);
    d.Field("places", &PullingStep::places);
    d.Field("tray", &PullingStep::tray);
    d.Field("items", &PullingStep::items);
    d.Field("whole", &PullingStep::whole);
  }

 protected:
  Routine Script() override;
  void Pull(size_t number);
  Object& Grown(size_t number);  // as it looks when it is out
  Routine BringTweezer();
  Routine Carry(int number);
  Routine PutAway();
  void Ended() override;
};

// Old lashes, one after the other as they are marked. What is left of them fades with the last.
class TweezerMovementsForLashRemoval : public PullingStep {
 public:
  std::vector<Ref<Object>> shortLash, eyeClose;
  static void Describe(auto& d) {
    PullingStep::Describe(d);
    d.Field("shortLash", &TweezerMovementsForLashRemoval::shortLash);
    d.Field("eyeClose", &TweezerMovementsForLashRemoval::eyeClose);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};

// The marks that rings have left fade by themselves, with the cream on them.
class PiercingMarksRemoving : public MakeoverStep {
 public:
  std::vector<Ref<Object>> marks, tubes;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("marks", &PiercingMarksRemoving::marks);
    d.Field("tubes", &PiercingMarksRemoving::tubes);
  }

 protected:
  Routine Script() override;
  void Ended() override;
};
