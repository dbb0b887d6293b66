#pragma once
// The boil on character 1's swollen eye: pricked, squeezed twice, cleaned after each, and covered.
#include "engine/motion/animator.h"
#include "engine/sound/sound.h"
#include "engine/sprite/scratch.h"
#include "scenes/character/dragged_tool.h"
#include "services/sole_instance.h"

// Stands beside the animator whose clips let the pus out.
class InjectionData : public Sole<InjectionData> {
 public:
  struct InjectionAsset {
    Ref<ScratchSurface> pus1ScratchCardObject,
        pus2ScratchCardObject;         // what the cotton bud wipes off
    Ref<Object> swellEye;              // before the injection
    Ref<Object> swellEyeForPimplePus;  // from then on, with the boil
    Ref<Animator> swellEyePimplePusAnimator;
    Ref<Object> dotLayer;  // where it was pricked
    Ref<Object> indication, pimplePusIndication, pimplePusHandIndication, cleaningIndication;
    const Picture* swellEye3 = nullptr;  // the eye after all pus is out
    static void Describe(auto& d) {
      d.Field("pus1ScratchCardObject", &InjectionAsset::pus1ScratchCardObject);
      d.Field("pus2ScratchCardObject", &InjectionAsset::pus2ScratchCardObject);
      d.Field("swellEye", &InjectionAsset::swellEye);
      d.Field("swellEyeForPimplePus", &InjectionAsset::swellEyeForPimplePus);
      d.Field("swellEyePimplePusAnimator", &InjectionAsset::swellEyePimplePusAnimator);
      d.Field("dotLayer", &InjectionAsset::dotLayer);
      d.Field("indication", &InjectionAsset::indication);
      d.Field("pimplePusIndication", &InjectionAsset::pimplePusIndication);
      d.Field("pimplePusHandIndication", &InjectionAsset::pimplePusHandIndication);
      d.Field("cleaningIndication", &InjectionAsset::cleaningIndication);
      d.Field("swellEye3", &InjectionAsset::swellEye3);
    }
  };
  InjectionAsset injectionAsset;
  Ref<Object> tool;  // whose activity ends with the pus
  static void Describe(auto& d) {
    d.Field("injectionAsset", &InjectionData::injectionAsset);
    d.Operation("OnFirstPusComplete", &InjectionData::OnFirstPusComplete);
    d.Operation("OnFirstPus2Complete", &InjectionData::OnFirstPus2Complete);
  }

  // ---- the ends of the two clips
  void OnFirstPusComplete();
  void OnFirstPus2Complete();
};

class InjectionController : public DraggedTool {
 public:
  void OnStart() override;

 protected:
  void PlayIndication() override;
  void PlayEyeBallAnimation() override {}  // her eyes are shut

 private:
  void SetPimpleData();
};

class InjectionTrigger : public TriggerCheck {
 public:
  vec3 firstAnimationOffset{0}, secondAnimationOffset{0};  // before the boil, and in it
  Ref<AudioSource> pimplePinchSound;
  static void Describe(auto& d) {
    TriggerCheck::Describe(d);
    d.Field("firstAnimationOffset", &InjectionTrigger::firstAnimationOffset);
    d.Field("secondAnimationOffset", &InjectionTrigger::secondAnimationOffset);
    d.Field("pimplePinchSound", &InjectionTrigger::pimplePinchSound);
  }
  void OnItemTrigger(Object& tool) override { StartWorking(&tool); }

 private:
  Routine StartWorking(Ref<Object> tool);
};
