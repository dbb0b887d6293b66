#pragma once
// The pimples of character 1, treated twice: fine tweezers pinch each until pus shows, then the
// popper squeezes it out and only a mark is left.
#include <vector>

#include "engine/control/controls.h"
#include "engine/sound/sound.h"
#include "scenes/character/dragged_tool.h"
#include "services/sole_instance.h"

class PimplePinchData : public Sole<PimplePinchData>, public ActivityCount {
 public:
  struct PimplePinchAssets {                       // a pimple, by its index
    Ref<Object> pimpleBackLayer;                   // the mark that stays
    Ref<Object> pimpleLayer;                       // the pimple, its spot
    Ref<Object> pimplePus1Layer, pimplePus2Layer;  // grow when it is pinched, and when it is popped
    Ref<Object> buffer;                            // a ring that fills meanwhile
    Ref<Image> bufferFillImage;
    Ref<Object> indication;  // the hint while it waits
    static void Describe(auto& d) {
      d.Field("pimpleBackLayer", &PimplePinchAssets::pimpleBackLayer);
      d.Field("pimpleLayer", &PimplePinchAssets::pimpleLayer);
      d.Field("pimplePus1Layer", &PimplePinchAssets::pimplePus1Layer);
      d.Field("pimplePus2Layer", &PimplePinchAssets::pimplePus2Layer);
      d.Field("buffer", &PimplePinchAssets::buffer);
      d.Field("bufferFillImage", &PimplePinchAssets::bufferFillImage);
      d.Field("indication", &PimplePinchAssets::indication);
    }
  };
  std::vector<PimplePinchAssets> pimplePinchAssetsList;
  Ref<AudioSource> pimplePinch, pimpleSqueeze;
  static void Describe(auto& d) {
    d.Field("pimplePinchAssetsList", &PimplePinchData::pimplePinchAssetsList);
    d.Field("pimplePinch", &PimplePinchData::pimplePinch);
    d.Field("pimpleSqueeze", &PimplePinchData::pimpleSqueeze);
  }

  void StartPass();  // all pimples wait again
  void ShowHints();
};

class PimplePinchTrigger : public ListedSpot {
 public:
  // Where the tool stands for the two strokes, relative to the pimple.
  vec3 firstAnimationOffsetForPimplePinch{0}, secondAnimationOffsetForPimplePinch{0};
  vec3 firstAnimationOffsetForPimplePopping{0}, secondAnimationOffsetForPimplePopping{0};
  static void Describe(auto& d) {
    ListedSpot::Describe(d);
    d.Field("firstAnimationOffsetForPimplePinch",
            &PimplePinchTrigger::firstAnimationOffsetForPimplePinch);
    d.Field("secondAnimationOffsetForPimplePinch",
            &PimplePinchTrigger::secondAnimationOffsetForPimplePinch);
    d.Field("firstAnimationOffsetForPimplePopping",
            &PimplePinchTrigger::firstAnimationOffsetForPimplePopping);
    d.Field("secondAnimationOffsetForPimplePopping",
            &PimplePinchTrigger::secondAnimationOffsetForPimplePopping);
  }
  void OnItemTrigger(Object& tool) override;

 private:
  Routine StartPimplePinchWorking(Ref<Object> tool);
  Routine StartPimplePopWorking(Ref<Object> tool);
  void FillRing(float seconds);
  void CheckAndFinishActivity(Object& tool);
  PimplePinchData::PimplePinchAssets& Entry() const;
};

class PimplePinchController : public DraggedTool {
 protected:
  void PlayIndication() override;
  void PlayEyeBallAnimation() override;
};

class PimplePopController : public DraggedTool {
 protected:
  void OnStartActivityCompleted() override;
  void PlayIndication() override;
  void PlayEyeBallAnimation() override;
};
