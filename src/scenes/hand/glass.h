#pragma once
// Shards of glass in the skin. The tweezers take hold of one, loosen it while the finger holds, and
// the player carries it to the dish.
#include "scenes/hand/hand_step.h"

struct GlassInfo_GlassWoundRepairing {
  Ref<TouchSpot> shard;  // with a Jelly, and a clip Loosen
  Ref<Animator> wound;   // with a clip Relax
  float tweezerRot = 0;  // how the tweezers are turned to take it
  static void Describe(auto& d) {
    d.Field("shard", &GlassInfo_GlassWoundRepairing::shard);
    d.Field("wound", &GlassInfo_GlassWoundRepairing::wound);
    d.Field("tweezerRot", &GlassInfo_GlassWoundRepairing::tweezerRot);
  }
};

class GlassPluckingController_FrontHand : public HandStep {
 public:
  Ref<HeldTool> Tweezer;
  std::vector<GlassInfo_GlassWoundRepairing> GlassWounds;
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Field("Tweezer", &GlassPluckingController_FrontHand::Tweezer);
    d.Field("GlassWounds", &GlassPluckingController_FrontHand::GlassWounds);
  }

 protected:
  Routine Treat() override;
  Routine PullOut(int number);
};
