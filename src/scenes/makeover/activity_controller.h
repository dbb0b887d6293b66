#pragma once
// Runs a level of the makeover scene: guest after guest, each with a list of treatments.
//
//   <ActivityControllerGirlAsmr pictureAfter="4" finishAfter="0">
//     <levels>
//       <activities guest="makeover/girl" module="SpoiledEye"/>
//       <activities guest="makeover/girl" module="LensReplacing" paysCoins="true"/>
//
// A module is one of the scene's table, see modules.h. It stands below its guest, who is
// /Level/guest: what it paints is cut by his masks.
#include "engine/sprite/particles.h"
#include "treatment/activity_level.h"

class ActivityControllerGirlAsmr : public ActivityLevel {
 public:
  std::vector<Ref<Particles>> endActivityParticles;  // one of them falls at the level's end
  static void Describe(auto& d) {
    ActivityLevel::Describe(d);
    d.Field("endActivityParticles", &ActivityControllerGirlAsmr::endActivityParticles);
  }
  // The level's end is heard and seen, and unlocks what follows by the keys of its scene.
  void CelebrateLevel();
  int ActivityCounter() const override;

 protected:
  virtual void Unlock();
  Ref<Object> Make(const Activity& activity) const override;
  void ActivityIsOver() override;
  void LevelIsOver() override;
};

// The man who is treated alone. His level unlocks nothing of its scene; Next and Replay leave the
// menu's Play button as it was.
class BlackGuyLevel : public ActivityControllerGirlAsmr {
 public:
  void NextButtonPressed() override;
  void ReplayButtonPressed() override;

 protected:
  void Unlock() override {}
};
