#pragma once
// What is washed, rinsed, brushed or shaved: one tool after another is rubbed over the same places,
// and leaves strokes that uncover some pictures and hide others. All that differs is data:
//
//   <EyeDustManager>
//     <steps tool="soap" areas="areas" hint="Soap" howTo="Eye-Dust-Soap" inside="foam"/>
//     <steps tool="shower" areas="areas" leftOut="3" hint="Shower"
//            outside="foam, dust" offAtEnd="foam, dust"/>
//   </EyeDustManager>
//
// A tool of this kind has a Trail beside it. The activity's object is a MaskGroup, so that its
// strokes cut only its own pictures. An area is an object with a TouchSpot and a collider.
#include "scenes/face/activity_run.h"

struct WashStep {
  Ref<HeldTool> tool;
  Ref<Object> areas;       // its children are counted, each once
  int leftOut = 2;         // so many may be missing
  float areasWait = 0.5f;  // so long after the tool's arrival they notice nothing
  int coinsAtLevel = 0;    // at this place of the menu coins follow
  std::string hint, howTo;
  std::vector<Ref<Object>> inside;   // seen only where the tool has been,
  std::vector<Ref<Object>> outside;  // or only where it has not
  std::vector<Ref<Object>> offAtEnd;
  std::vector<std::string> log;  // lines written at its end
  static void Describe(auto& d) {
    d.Field("tool", &WashStep::tool);
    d.Field("areas", &WashStep::areas);
    d.Field("leftOut", &WashStep::leftOut);
    d.Field("areasWait", &WashStep::areasWait);
    d.Field("coinsAtLevel", &WashStep::coinsAtLevel);
    d.Field("hint", &WashStep::hint);
    d.Field("howTo", &WashStep::howTo);
    d.Field("inside", &WashStep::inside);
    d.Field("outside", &WashStep::outside);
    d.Field("offAtEnd", &WashStep::offAtEnd);
    d.Field("log", &WashStep::log);
  }
};

class WashRun : public ActivityRun {
 public:
  std::vector<WashStep> steps;
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Field("steps", &WashRun::steps);
  }

 protected:
  Routine Script() override;
  Routine Wash(const WashStep* step);
};
