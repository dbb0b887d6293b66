#pragma once
// What the treatments of a foot have in common.
#include "scenes/foot/activity_controller.h"
#include "treatment/step.h"

class FootStep : public Step {
 protected:
  // The dish comes for what the tool holds, and takes it out of the picture: it would cover the
  // ankle.
  Routine PutOnDish(Ref<HeldTool> tool, Ref<Object> thing);
  Routine Reward(bool withCheer = true) {
    return ActivityController_FootASMR::Instance->PayCoins(withCheer);
  }
  // One of the scene's gestures ("right", "hold" ...), to be seen at that place.
  Ref<Object> Gesture(const std::string& name, Thing at) const;
  void Ended() override;

 private:
  Ref<Tray> Dish() const;
  bool knowsDish = false;
};
