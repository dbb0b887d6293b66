#pragma once
// Pimples are treated twice: fine tweezers pinch each until pus shows, then the popper squeezes it
// out and only a mark is left.
#include "engine/control/controls.h"
#include "scenes/character/module_step.h"

// A pimple on the person.
class PimplePinchData : public Component {
 public:
  Ref<TouchSpot> pimpleLayer;                    // the pimple itself
  Ref<Object> pimpleBackLayer;                   // the mark that stays
  Ref<Object> pimplePus1Layer, pimplePus2Layer;  // grow when it is pinched, and when it is popped
  Ref<Object> buffer;                            // a ring that fills meanwhile
  Ref<Image> bufferFillImage;
  static void Describe(auto& d) {
    d.Field("pimpleLayer", &PimplePinchData::pimpleLayer);
    d.Field("pimpleBackLayer", &PimplePinchData::pimpleBackLayer);
    d.Field("pimplePus1Layer", &PimplePinchData::pimplePus1Layer);
    d.Field("pimplePus2Layer", &PimplePinchData::pimplePus2Layer);
    d.Field("buffer", &PimplePinchData::buffer);
    d.Field("bufferFillImage", &PimplePinchData::bufferFillImage);
  }
};

// Around a pimple, from empty, while a tool works there.
Tween FillRing(Ref<Image> ring, float seconds);

class PimplePinchController : public ModuleStep {
 public:
  std::vector<Ref<PimplePinchData>> pimples;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("pimples", &PimplePinchController::pimples);
  }

 protected:
  Routine Script() override;
  virtual Routine Treat(int number);
};

class PimplePopController : public PimplePinchController {
 protected:
  Routine Treat(int number) override;
};
