/*
 * Lays the strip on the nose, shows the placed mask instead of it, waits for a press and plays the
 * peeling. Two objects stand for one strip: the held tool until it lies there, placedMask from
 * then on.
 */
#include "scenes/face/nose.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kZoomSize = 3.5f, kZoom = 0.5f, kGlides = 1;
}

Routine NoseMaskManager::Script() {
  co_await BringIn(noseMaskTool);
  co_await Touch(noseMaskTool, noseMaskDetector, nullptr);
  co_await Lay(noseMaskTool);
  Object& mask = placedMask->Owner();
  mask.SetActive(true);
  Cheer(mask);
  co_await Press(placedMask);
  {
    const LoopingSound peeling("Remove Stuck Worm in Skin");
    co_await PlayClip(mask.Get<Animator>(), "Nose_Mask_Animation");
  }
  mask.SetActive(false);
}

Routine NoseMaskManager::Lay(Ref<HeldTool> strip) {
  // Lasts until Lay returns, so the camera is free again before the mask is pressed.
  const CloseUp closeUp(View{.size = kZoomSize});
  co_await Seconds(kZoom);
  co_await MoveWorld(*strip, Flat(noseMaskDetector->Owner().WorldPosition()), kGlides);
  SendOut(strip);
  strip->Owner().SetActive(false);
}
