#pragma once
// A tool is led from place to place, in any order, and leaves something at each. All that differs
// is data:
//
//   <Face_Worm_Tube_Controller tool="tube" cap="tube/cap" capGoes="3 0">
//     <spots place="spots/1" comes="gel" goes="hole"/>
#include "scenes/old_face/old_face_step.h"

struct TreatedSpot {
  Ref<TouchSpot> place;
  Ref<Object> comes;
  std::vector<Ref<Object>> goes;  // afterwards, together with what has come
  static void Describe(auto& d) {
    d.Field("place", &TreatedSpot::place);
    d.Field("comes", &TreatedSpot::comes);
    d.Field("goes", &TreatedSpot::goes);
  }
};

class SpotTool : public OldFaceStep {
 public:
  Ref<HeldTool> tool;
  Ref<Object> cap;  // comes off before the tool can be taken,
  vec2 capGoes{0};  // that way
  float capSeconds = 0.5f;
  std::string capSound;
  std::vector<TreatedSpot> spots;
  std::string sound;
  Ref<Particles> drops;  // at each spot
  bool grows = false;    // what comes; else it fades in
  float works = 1;       // seconds at each spot
  float leans = 0;       // degrees: turned over to let drops fall
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("tool", &SpotTool::tool);
    d.Field("cap", &SpotTool::cap);
    d.Field("capGoes", &SpotTool::capGoes);
    d.Field("capSeconds", &SpotTool::capSeconds);
    d.Field("capSound", &SpotTool::capSound);
    d.Field("spots", &SpotTool::spots);
    d.Field("sound", &SpotTool::sound);
    d.Field("drops", &SpotTool::drops);
    d.Field("grows", &SpotTool::grows);
    d.Field("works", &SpotTool::works);
    d.Field("leans", &SpotTool::leans);
  }

 protected:
  Routine Treat() override;
  Routine TakeOffCap();
  Routine TreatSpot(int number);
};
