#pragma once
// Spiders sit in their web on a wound: a spray drives them off, a cotton bud rubs the web away.
#include "scenes/foot/foot_step.h"

class InsectKillerController_FootASMR : public FootStep {
 public:
  Ref<ToolTray> tray;
  Ref<HeldTool> InsectKiller;
  std::vector<Ref<TouchSpot>> SpiderWeb;
  static void Describe(auto& d) {
    d.Field("tray", &InsectKillerController_FootASMR::tray);
    d.Needed("InsectKiller", &InsectKillerController_FootASMR::InsectKiller);
    d.Field("SpiderWeb", &InsectKillerController_FootASMR::SpiderWeb);
  }

 protected:
  Routine Script() override;
};

class CottonBudController : public FootStep {
 public:
  Ref<ToolTray> tray;  // without one it comes by itself
  Ref<HeldTool> Bud;
  std::vector<Ref<RubFade>> dirt;
  static void Describe(auto& d) {
    d.Field("tray", &CottonBudController::tray);
    d.Needed("Bud", &CottonBudController::Bud);
    d.Field("dirt", &CottonBudController::dirt);
  }

 protected:
  Routine Script() override;
};
