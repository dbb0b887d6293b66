#pragma once
// Takes the pictures of before and after when a button or an event of the scene asks for them: a
// second later, so that what has just begun to change is seen as it becomes.
//
//   <ScreenShotManager pictures="/PictureCamera"/>
//   <Button onClick="/Pictures.TakeScreenShotAfter"/>
#include "services/sole_instance.h"
#include "shell/screen_shot_manager_new.h"

class ScreenShotManager : public Component {
 public:
  static inline Ref<ScreenShotManager> instance;
  Ref<ScreenShotManagerNew> pictures;
  static void Describe(auto& d) {
    d.Field("pictures", &ScreenShotManager::pictures);
    d.Operation("TakeScreenShotBefore", &ScreenShotManager::TakeScreenShotBefore);
    d.Operation("TakeScreenShotAfter", &ScreenShotManager::TakeScreenShotAfter);
    d.Operation("UpdateFinishPanel", &ScreenShotManager::UpdateFinishPanel);
  }

  void TakeScreenShotBefore() {
    After(kSettles, [this] { pictures->TakeScreeShotBefore(); });
  }
  void TakeScreenShotAfter() {
    After(kSettles, [this] { pictures->TakeScreenShotAfter(); });
  }
  void UpdateFinishPanel() { pictures->UpdateFinishPanel(); }
  void OnCreate() override { ClaimOrRemoveObject(instance, *this); }

 private:
  static constexpr float kSettles = 1;
};
