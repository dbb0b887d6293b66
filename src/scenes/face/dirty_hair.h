#pragma once
// Hair full of rubbish and insects: the tweezers gather the rubbish, a spray drives the insects
// out, then the hair is soaped, rinsed and cut.
#include "scenes/face/wash_run.h"

class DirtyHairManager : public WashRun {
 public:
  std::vector<Ref<TouchSpot>> trashItems;
  Ref<HeldTool> insectCleanerTool;
  std::vector<Ref<TouchSpot>> insectItems;  // the spray at one of them drives out all
  vec3 sprayPlace{0};
  Ref<Object> cleanHair;  // below all dirt; the person's own takes its place
  static void Describe(auto& d) {
    WashRun::Describe(d);
    d.Field("trashItems", &DirtyHairManager::trashItems);
    d.Needed("insectCleanerTool", &DirtyHairManager::insectCleanerTool);
    d.Field("insectItems", &DirtyHairManager::insectItems);
    d.Field("sprayPlace", &DirtyHairManager::sprayPlace);
    d.Field("cleanHair", &DirtyHairManager::cleanHair);
  }

 protected:
  Routine Script() override;
  void Ended() override;
  void Gather(Object& item);
  Routine GatherTrash();
  Routine DriveOutInsects();
};
