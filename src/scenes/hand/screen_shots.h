#pragma once
// Pictures of before and after that show the whole screen, buttons and all, as it is a second after
// they were asked for. No scene has it yet; one that wants it gives it two images and calls it:
//
//   <ScreenShotManager finishPanelImageBefore="before" finishPanelImageAfter="after"/>
//   <Button onClick="/Shots.TakeScreenShotAfter"/>
#include "services/sole_instance.h"
#include "shell/screen_shot_manager_new.h"

class ScreenShotManager : public ScreenShotManagerNew {
 public:
  static inline Ref<ScreenShotManager> instance;
  static void Describe(auto& d) {
    d.Field("finishPanelImageBefore", &ScreenShotManager::finishPanelImageBefore);
    d.Field("finishPanelImageAfter", &ScreenShotManager::finishPanelImageAfter);
    d.Operation("TakeScreenShotBefore", &ScreenShotManager::TakeScreenShotBefore);
    d.Operation("TakeScreenShotAfter", &ScreenShotManager::TakeScreenShotAfter);
    d.Operation("UpdateFinishPanel", &ScreenShotManager::UpdateFinishPanel);
    d.Operation("GalleryOpen", &ScreenShotManager::GalleryOpen);
  }
  void TakeScreenShotBefore();
  void TakeScreenShotAfter();
  void GalleryOpen() {}  // there is none
  void OnCreate() override { ClaimOrRemoveObject(instance, *this); }

 protected:
  Shot Take() const override;
};
