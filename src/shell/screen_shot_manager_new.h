#pragma once
// The pictures of before and after, for the finish panel. A level takes one at its start and one at
// its end; LevelRunner::TakePictureBefore and TakePictureAfter do that:
//
//   ScreenShotManagerNew::instance->TakeScreeShotBefore();
//   ...
//   ScreenShotManagerNew::instance->TakeScreenShotAfter();
//   ScreenShotManagerNew::instance->UpdateFinishPanel();
//
// Without a display there are no pictures, and the panel shows what its scene file gave it.
#include <memory>

#include "engine/control/controls.h"
#include "engine/picture/texture.h"
#include "engine/view/camera.h"
#include "engine/world/component.h"

class ScreenShotManagerNew : public Component {
 public:
  static inline Ref<ScreenShotManagerNew> instance;

  bool UseSimple = false;  // true: two passes, see below
  Ref<Camera> cam;         // sees the character
  Ref<Image> finishPanelImageBefore, finishPanelImageAfter;
  int width = 720, height = 1280;  // whatever the window's shape, as the camera's view is 9:16
  static void Describe(auto& d) {
    d.Field("UseSimple", &ScreenShotManagerNew::UseSimple);
    d.Field("cam", &ScreenShotManagerNew::cam);
    d.Field("finishPanelImageBefore", &ScreenShotManagerNew::finishPanelImageBefore);
    d.Field("finishPanelImageAfter", &ScreenShotManagerNew::finishPanelImageAfter);
    d.Field("width", &ScreenShotManagerNew::width);
    d.Field("height", &ScreenShotManagerNew::height);
    d.Operation("TakeScreeShotBefore", &ScreenShotManagerNew::TakeScreeShotBefore);
    d.Operation("TakeScreenShotAfter", &ScreenShotManagerNew::TakeScreenShotAfter);
    d.Operation("UpdateFinishPanel", &ScreenShotManagerNew::UpdateFinishPanel);
    d.Operation("OnButtonClickShowScreenShot", &ScreenShotManagerNew::OnButtonClickShowScreenShot);
  }

  using Shot = std::shared_ptr<Texture>;
  void TakeScreeShotBefore() { screenShotTextureBefore = Take(); }
  void TakeScreenShotAfter() { screenShotTextureAfter = Take(); }
  void SetBeforeTexture(Shot beforeTexture) { screenShotTextureBefore = std::move(beforeTexture); }
  Shot GetScreenShot() const;  // a fresh one, not kept
  virtual void UpdateFinishPanel();
  void OnButtonClickShowScreenShot();  // takes the one after anew, and shows it a little later
  void OnCreate() override { instance = this; }

 protected:
  virtual Shot Take() const;

 private:
  Shot screenShotTextureBefore, screenShotTextureAfter;
  Shot shownBefore, shownAfter;  // as long as the panel shows them
};

class CaptureScreenshotHandASMR {
 public:
  // What the camera sees, transparent around it; null without a display.
  static std::shared_ptr<Texture> SimpleCaptureTransparentScreenshot(const Camera& cam, int width,
                                                                     int height);
  // The same by comparing the picture on black with that on white, which is right also for cameras
  // that leave no transparency behind.
  static std::shared_ptr<Texture> CaptureTransparentScreenshot(Camera& cam, int width, int height);
  static Pixels Compare(const Pixels& onBlack, const Pixels& onWhite);
};
