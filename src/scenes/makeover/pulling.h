#pragma once
// What sits in the skin is tapped off and falls: worms, rings, lashes.
#include "scenes/makeover/makeover_step.h"

class PullingStep : public MakeoverStep {
 public:
  std::vector<Ref<PressSpot>> spots;  // where they are; in any order
  std::vector<Ref<Object>> items;     // of the guest
  std::vector<Ref<Object>> whole;     // how they look when they fall; else as they are
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("spots", &PullingStep::spots);
    d.Field("items", &PullingStep::items);
    d.Field("whole", &PullingStep::whole);
  }

 protected:
  Routine Script() override;
  void Pull(size_t number);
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
