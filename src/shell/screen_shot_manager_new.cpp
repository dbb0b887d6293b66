/*
 * Takes the before and after pictures with a transparent background and puts them on the finish
 * panel. Take picks the method: one pass that asks the camera for transparency, or two passes
 * whose difference gives the alpha. Pictures are stored first and reach the panel only through
 * UpdateFinishPanel.
 */
#include "shell/screen_shot_manager_new.h"

#include <algorithm>

namespace {
constexpr float kShownAfter = 2;
}

ScreenShotManagerNew::Shot ScreenShotManagerNew::Take() const {
  return UseSimple ? CaptureScreenshotHandASMR::CaptureTransparentScreenshot(*cam, width, height)
                   : GetScreenShot();
}

ScreenShotManagerNew::Shot ScreenShotManagerNew::GetScreenShot() const {
  return CaptureScreenshotHandASMR::SimpleCaptureTransparentScreenshot(*cam, width, height);
}

void ScreenShotManagerNew::UpdateFinishPanel() {
  const auto show = [](const Shot& shot, Shot& shown, const Ref<Image>& image) {
    // A missing picture or image leaves the panel's side as it was.
    if (!shot || !image) return;
    image->picture = shot->WholePicture("screenshot");
    // Replaced only after the image has its new picture, so the old texture is held until it is no
    // longer shown.
    shown = shot;
  };
  show(screenShotTextureBefore, shownBefore, finishPanelImageBefore);
  show(screenShotTextureAfter, shownAfter, finishPanelImageAfter);
}

void ScreenShotManagerNew::OnButtonClickShowScreenShot() {
  TakeScreenShotAfter();
  After(kShownAfter, [this] { UpdateFinishPanel(); });
}

std::shared_ptr<Texture> CaptureScreenshotHandASMR::SimpleCaptureTransparentScreenshot(
    const Camera& cam, int width, int height) {
  return cam.TakePicture(width, height, true);
}

std::shared_ptr<Texture> CaptureScreenshotHandASMR::CaptureTransparentScreenshot(Camera& cam,
                                                                                 int width,
                                                                                 int height) {
  const Colour before = cam.background;
  cam.background = {0, 0, 0, 1};
  const auto onBlack = cam.TakePicture(width, height);
  cam.background = {1, 1, 1, 1};
  const auto onWhite = cam.TakePicture(width, height);
  // Restored before the null check, so a failed picture does not leave the camera with a white
  // background.
  cam.background = before;
  if (!onBlack || !onWhite) return nullptr;
  return std::make_shared<Texture>(Compare(onBlack->Read(), onWhite->Read()));
}

Pixels CaptureScreenshotHandASMR::Compare(const Pixels& onBlack, const Pixels& onWhite) {
  // What is seen on black is the colour times its alpha, as pictures are kept anyway.
  Pixels result = onBlack;
  // Both pictures must have the same size, as the loop runs over the black one and reads the white
  // one at the same index.
  for (size_t i = 0; i < result.rgba.size(); i += 4) {
    // Red alone gives the alpha: 100 on black and 227 on white differ by 127, so alpha is 128.
    // Equal values give 255, and the bound at 0 keeps alpha from passing 255.
    const int alpha = 255 - std::max(0, onWhite.rgba[i] - onBlack.rgba[i]);
    result.rgba[i + 3] = uint8_t(alpha);
    // Colours already multiplied by alpha cannot exceed it, so rounding differences are cut off
    // here.
    for (size_t c = i; c < i + 3; ++c)
      result.rgba[c] = uint8_t(std::min<int>(result.rgba[c], alpha));
  }
  return result;
}
