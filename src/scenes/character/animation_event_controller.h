#pragma once
// Hands the end of a clip on to whom it concerns: clips call only components beside their animator.
#include "engine/motion/animator.h"
#include "engine/world/component.h"

class AnimationEventController : public Component {
 public:
  bool disableAnimatorOrNot = false;  // true leaves the animator running
  Event<> onAnimationComplete;
  static void Describe(auto& d) {
    d.Field("disableAnimatorOrNot", &AnimationEventController::disableAnimatorOrNot);
    d.Field("onAnimationComplete", &AnimationEventController::onAnimationComplete);
    d.Operation("OnGreenMaskToolAnimationComplete",
                &AnimationEventController::OnGreenMaskToolAnimationComplete);
  }
  void OnGreenMaskToolAnimationComplete() {
    Animator* animator = Get<Animator>();
    if (animator && !disableAnimatorOrNot) animator->SetEnabled(false);
    onAnimationComplete();
  }
};
