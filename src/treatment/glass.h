#pragma once
// Shards of glass stick in the skin. Tweezers take hold of one, the finger works it loose, and the
// player carries it to the dish.
//
//   <GlassStep dish="/Tools/dish" Tweezer="/Tools/tweezers" speed="2.5">
//     <GlassWounds shard="shards/1" wound="wounds/1" tweezerRot="-12"/>
#include "treatment/dish_step.h"

struct GlassInfo_GlassWoundRepairing {
  Ref<TouchSpot> shard;  // with a clip Loosen; a Jelly beside it wobbles until it is held
  Ref<Animator> wound;   // with a clip Relax
  float tweezerRot = 0;  // how the tweezers are turned to hold it
  static void Describe(auto& d) {
    d.Field("shard", &GlassInfo_GlassWoundRepairing::shard);
    d.Field("wound", &GlassInfo_GlassWoundRepairing::wound);
    d.Field("tweezerRot", &GlassInfo_GlassWoundRepairing::tweezerRot);
  }
};

class GlassStep : public DishStep {
 public:
  Ref<HeldTool> Tweezer;  // with the clips Grip, Loosen and Open
  std::vector<GlassInfo_GlassWoundRepairing> GlassWounds;
  bool sideways = false;  // the finger moves from side to side; else it holds
  float speed = 1;        // at which that loosens a shard
  static void Describe(auto& d) {
    DishStep::Describe(d);
    d.Needed("Tweezer", &GlassStep::Tweezer);
    d.Field("GlassWounds", &GlassStep::GlassWounds);
    d.Field("sideways", &GlassStep::sideways);
    d.Field("speed", &GlassStep::speed);
  }

 protected:
  Routine Treat() override;
  Routine PullOut(int number);
};
