/*
 * Frames a treatment with log lines for its begin and end, and lends it a close-up and a growing
 * picture.
 */
#include "scenes/old_face/old_face_step.h"

#include "engine/base/log.h"

Routine OldFaceStep::Script() {
  Log((begins.empty() ? title : begins) + " Activity is Started");
  return Treat();
}

void OldFaceStep::Ended() { Log(title + " Activity is Completed"); }

std::optional<CloseUp> OldFaceStep::Near(Thing spot) const {
  if (zoom <= 0) return std::nullopt;
  return std::optional<CloseUp>(std::in_place, spot, zoom);
}

Tween OldFaceStep::GrowIn(Thing picture, float seconds) {
  // Flattened before it is switched on, so it isn't seen at full size first.
  picture->SetScale(vec3(0, 0, 1));
  picture->SetActive(true);
  return Scale(*picture, 1, seconds).Easing(Ease::OutBack);
}
