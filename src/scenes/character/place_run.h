#pragma once
// A tool is led to one place and works there by itself: a shower, a steamer, a trimmer. What it
// changes is a clip on the person; the work lasts as long as that. All that differs is data:
//
//   in kinds   <Character7ShowerController is="PlaceRun" sound="showerSound"/>
//   its module <Character7ShowerController tool="tool" place="/Character/*/treated/hair/wash-place"
//                                          changes="/Character/*/treated/hair" clip="Wash"
//                                          atWork="tool/water"/>
#include "scenes/character/module_step.h"

class PlaceRun : public ModuleStep {
 public:
  Ref<TouchSpot> place;
  std::vector<Ref<Animator>> changes;  // each plays the clip; the first one tells how long
  std::string clip;
  std::string sound;        // while it works
  Ref<Object> atWork;       // seen meanwhile: water, steam
  bool staysThere = false;  // a cap: worn from then on, no longer carried
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("place", &PlaceRun::place);
    d.Field("changes", &PlaceRun::changes);
    d.Field("clip", &PlaceRun::clip);
    d.Field("sound", &PlaceRun::sound);
    d.Field("atWork", &PlaceRun::atWork);
    d.Field("staysThere", &PlaceRun::staysThere);
  }

 protected:
  Routine Script() override;
  virtual Routine Work();
};

// It goes on only while a finger is down, anywhere: a dryer, or hands that need no tool at all.
class HoldRun : public PlaceRun {
 public:
  Ref<Object> indication;
  std::vector<Ref<Object>> hands;  // seen before the first press, too
  static void Describe(auto& d) {
    PlaceRun::Describe(d);
    d.Field("indication", &HoldRun::indication);
    d.Field("hands", &HoldRun::hands);
  }

 protected:
  Routine Work() override;
};
