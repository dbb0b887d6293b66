#pragma once
// A sponge wipes character 1's face: where it was, the face is clean.
#include "engine/motion/animator.h"
#include "scenes/character/dragged_tool.h"
#include "treatment/trail.h"

// Marks a place to be wiped.
class GreenMaskTrigger : public TriggerCheck {
 public:
  void OnItemTrigger(Object&) override {}
};

class SpongeController : public DraggedTool {
 public:
  Ref<Object> colliderParent;    // its children are the places to wipe; half of them will do
  Ref<Animator> spongeAnimator;  // squashes it while it is held
  static void Describe(auto& d) {
    DraggedTool::Describe(d);
    d.Field("colliderParent", &SpongeController::colliderParent);
    d.Field("spongeAnimator", &SpongeController::spongeAnimator);
  }

  void OnStart() override;
  void OnContactEnter(Collider& other) override;

 protected:
  void PlayIndication() override;
  void PlayEyeBallAnimation() override {}  // her eyes are shut
  void Ending() override;
  void OnActivityEnded() override;

 private:
  void OnDragMouseDown();
  void OnDragMouseUp();
  void MaskingLayers();  // what was wiped over goes for good
  int _currentCount = 0;
  bool _isActivityDone = false;
};
