#pragma once
// Brings the scene's camera near the face and back. A place at the face's edge it follows so far
// that it is seen.
#include "engine/callback.h"
#include "engine/maths.h"
#include "services/sole_instance.h"

class CameraTransitionManager : public Sole<CameraTransitionManager> {
 public:
  void DoCameraPosition(float size, float duration, Action onComplete = {}, vec2 seen = vec2(0));
  void ResetCameraPosition();
};
