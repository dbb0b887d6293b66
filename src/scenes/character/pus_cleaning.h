#pragma once
// A cotton bud wipes the pus off the swollen eye.
#include "scenes/character/surface_tool.h"

class PimplePusCleaningController : public SurfaceTool {
 public:
  Ref<Object> dirtyCottonBud;    // as dirty as the eye is clean
  bool isSecondEnabled = false;  // the pus of the second squeeze
  static void Describe(auto& d) {
    SurfaceTool::Describe(d);
    d.Field("dirtyCottonBud", &PimplePusCleaningController::dirtyCottonBud);
    d.Field("isSecondEnabled", &PimplePusCleaningController::isSecondEnabled);
  }

 protected:
  void PlayIndication() override;
  void PlayEyeBallAnimation() override {}  // her eyes are shut
  void Rubbed(float touched) override;
  void Ending() override;
};
