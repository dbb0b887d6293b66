/*
 * Takes the rings off in list order, each awaited to its end before the next.
 */
#include "scenes/character/rings.h"

Routine Character5RingsController::Script() {
  for (const RingData& ring : ringData) co_await TakeOff(&ring);
}

Routine Character5RingsController::TakeOff(const RingData* ring) {
  const View nearIt{.place = ring->cameraPosition, .size = ring->cameraSize};
  PanTo(nearIt);
  co_await Arrive();
  {
    // The block ends the marker at the press, before the sound and clip.
    const Marker marker(ring->ringObject);
    co_await Press(ring->ringObject);
  }
  Play("ringRemoveSound");
  co_await PlayClip(ring->ringObject->Get<Animator>(), ring->animationName);
  ring->ringObject->Owner().SetActive(false);
}
