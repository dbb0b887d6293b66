#pragma once
// Tweezers take hold of one worm after another, in any order, tug, pull it out and let it fall.
//
//   <Face_Worms_Comtroller tweezers="tweezers">
//     <worms place="spots/1" worm="/Level/old-woman/treated/worm-1"/>
#include "scenes/old_face/old_face_step.h"

struct PulledWorm {
  Ref<TouchSpot> place;
  Ref<Object> worm;
  vec2 way{-0.3f, 1.4f};  // out of the skin
  static void Describe(auto& d) {
    d.Field("place", &PulledWorm::place);
    d.Field("worm", &PulledWorm::worm);
    d.Field("way", &PulledWorm::way);
  }
};

class PullOut : public OldFaceStep {
 public:
  Ref<HeldTool> tweezers;
  std::vector<PulledWorm> worms;
  float tugs = 1;  // seconds
  bool oneTouchForAll = false;
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("tweezers", &PullOut::tweezers);
    d.Field("worms", &PullOut::worms);
    d.Field("tugs", &PullOut::tugs);
    d.Field("oneTouchForAll", &PullOut::oneTouchForAll);
  }

 protected:
  Routine Treat() override;
  Routine Pull(int number);
  Routine Tug(const PulledWorm* pulled);
};
