#pragma once
// The green mask on character 1's face, and the dark skin that it clears.
#include "engine/motion/animator.h"
#include "engine/sprite/sprite.h"
#include "scenes/character/surface_tool.h"
#include "services/sole_instance.h"

// Stands beside the animator whose clip takes the mask off.
class GreenMaskData : public Sole<GreenMaskData> {
 public:
  Ref<Object> greenMask;
  Ref<ScratchSurface> greenMaskScratchCard;  // paints it in
  Ref<Object> greenMaskIndication;           // the hint, also of the sponge
  Ref<Animator> greenMaskAnimator;
  static void Describe(auto& d) {
    d.Field("greenMask", &GreenMaskData::greenMask);
    d.Field("greenMaskScratchCard", &GreenMaskData::greenMaskScratchCard);
    d.Field("greenMaskIndication", &GreenMaskData::greenMaskIndication);
    d.Field("greenMaskAnimator", &GreenMaskData::greenMaskAnimator);
    d.Operation("OnGreenMaskAnimationComplete", &GreenMaskData::OnGreenMaskAnimationComplete);
  }
  void OnGreenMaskAnimationComplete();  // it is off
};

class PimpleDarkLayer : public Sole<PimpleDarkLayer> {
 public:
  Ref<Sprite> faceDarkLayer;
  static void Describe(auto& d) { d.Field("faceDarkLayer", &PimpleDarkLayer::faceDarkLayer); }
  void PlayGreenMaskAnimation();  // the dark skin and the marks of the pimples fade half away
};

// A brush full of mask. Its way in is a clip, whose end frees it.
class GreenMaskController : public SurfaceTool {
 public:
  Ref<Animator> toolAnimator;
  static void Describe(auto& d) {
    SurfaceTool::Describe(d);
    d.Field("toolAnimator", &GreenMaskController::toolAnimator);
    d.Operation("OnStartingAnimationComplete", &GreenMaskController::OnStartingAnimationComplete);
    d.Operation("PlayIndicationAndSetData", &GreenMaskController::PlayIndicationAndSetData);
  }

  void StartActivity() override;
  void OnStart() override;

 protected:
  void Ending() override;
  void OnActivityEnded() override;

 private:
  void OnStartingAnimationComplete();
  void PlayIndicationAndSetData();
};
