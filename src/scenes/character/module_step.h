#pragma once
// A treatment of the character scene: a module of the level with one script. It begins as its
// module comes, and its end leads to the next one.
//
//   <object name="Pinch">
//     <PimplePinchController tool="tool" eyes="LeftEyeClose" .../>
//     <object name="tool" art="tools-grip" at="17 -16">
//       <BoxCollider size="0.8 0.8"/><DragController home="4 -9"/><Tilt/> ...
//
// What is treated stands on the person, so that the next module finds it as this one has left it.
// Small things are treated from near: <closeUp place="0 -0.8" size="11"/>. The module is laid out
// before the whole person and comes along: its tool lies where it always does, as large as ever.
// A module goes half a second after its script: longer things are left to tweens and clips there.
#include "treatment/step.h"

// Where those are touched of which these records tell:
//   SpotsOf(pimples, &PimplePinchData::pimpleLayer)
template <class Data>
std::vector<Ref<TouchSpot>> SpotsOf(const std::vector<Ref<Data>>& records,
                                    Ref<TouchSpot> Data::*spot) {
  std::vector<Ref<TouchSpot>> spots;
  for (const Ref<Data>& record : records) spots.push_back((*record).*spot);
  return spots;
}

class ModuleStep : public Step {
 public:
  Ref<HeldTool> tool;           // the person's pupils follow it
  std::string eyes, eyesAfter;  // their looks once it has come in, and at the end
  View closeUp;                 // how the person is seen; without it as a whole
  bool canSkip = false;         // by a button, as long as it lasts
  std::string startLog;         // what the log says as it starts
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("tool", &ModuleStep::tool);
    d.Field("eyes", &ModuleStep::eyes);
    d.Field("eyesAfter", &ModuleStep::eyesAfter);
    d.Field("closeUp", &ModuleStep::closeUp);
    d.Field("canSkip", &ModuleStep::canSkip);
    d.Field("startLog", &ModuleStep::startLog);
  }
  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  static constexpr float kWayOut = 0.5f;  // of a tool; seconds
  void Ended() override;
  void Look(const std::string& look);  // the person's eyes have it from now on
  void LookAt(Ref<HeldTool> moving);   // the pupils do, from now on
  // The player leads the tool there; a ring shows where, until he has.
  Routine LeadTo(Ref<TouchSpot> place);
  // The screen turns black for a moment, and there is who gets the make-up.
  Routine ShowMadeUp();
  // One straight movement that way, from a press off the controls to its release.
  Routine SwipeStraight(Way way);

 private:
  void ComeNear();
  Routine LookAtTool();
};
