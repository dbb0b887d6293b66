#pragma once
// A drop into each of character 1's reddened eyes.
#include "engine/sound/sound.h"
#include "scenes/character/dragged_tool.h"
#include "services/sole_instance.h"

class DropperData : public Sole<DropperData> {
 public:
  struct DropperAssets {       // an eye
    Ref<Object> redEye;        // with an animator
    Ref<Object> tear1, tear2;  // grown, then shown
    Ref<Object> indication;
    static void Describe(auto& d) {
      d.Field("redEye", &DropperAssets::redEye);
      d.Field("tear1", &DropperAssets::tear1);
      d.Field("tear2", &DropperAssets::tear2);
      d.Field("indication", &DropperAssets::indication);
    }
  };
  DropperAssets rightDropperAssets, leftDropperAssets;
  Ref<AudioSource> dropSound;
  static void Describe(auto& d) {
    d.Field("rightDropperAssets", &DropperData::rightDropperAssets);
    d.Field("leftDropperAssets", &DropperData::leftDropperAssets);
    d.Field("dropSound", &DropperData::dropSound);
  }
};

// ---- the droppers

class DropperController : public DraggedTool {
 public:
  Ref<Object> drop;  // grows at the tip and falls
  static void Describe(auto& d) {
    DraggedTool::Describe(d);
    d.Field("drop", &DropperController::drop);
  }

 protected:
  void PlayEyeBallAnimation() override {}  // she looks ahead
};

class LeftDropperController : public DropperController {
 protected:
  void PlayIndication() override;
};

class RightDropperController : public DropperController {
 public:
  static void Describe(auto& d) {
    DropperController::Describe(d);
    d.Operation("CheckCharacterEyes", &RightDropperController::CheckCharacterEyes);
  }

 protected:
  void OnStartActivityCompleted() override;
  void PlayIndication() override;

 private:
  void StopEyesAnimation();
  void CheckCharacterEyes();  // from now on the swollen eye can shut
};

// ---- the eyes

class DropperTrigger : public TriggerCheck {
 public:
  vec3 offsetForDropper{0};    // of the tool to the eye
  vec3 dropPositionForEye{0};  // where the drop lands, on the tool
  static void Describe(auto& d) {
    TriggerCheck::Describe(d);
    d.Field("offsetForDropper", &DropperTrigger::offsetForDropper);
    d.Field("dropPositionForEye", &DropperTrigger::dropPositionForEye);
  }
  void OnItemTrigger(Object& tool) override { StartWorking(&tool); }

 protected:
  virtual const DropperData::DropperAssets& Assets() const = 0;
  virtual const char* EyeBall() const = 0;  // the clip in which the redness goes
  virtual void CloseEye() = 0;

 private:
  Routine StartWorking(Ref<Object> tool);
};

class LeftDropperTrigger : public DropperTrigger {
 protected:
  const DropperData::DropperAssets& Assets() const override;
  const char* EyeBall() const override { return "LeftEyeBall"; }
  void CloseEye() override;
};

class RightDropperTrigger : public DropperTrigger {
 protected:
  const DropperData::DropperAssets& Assets() const override;
  const char* EyeBall() const override { return "RightEyeBall"; }
  void CloseEye() override;
};
