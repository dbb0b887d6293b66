/*
 * Slides a tray between two places fixed on the view, which are turned into world places once, as
 * each move starts.
 */
#include "treatment/foot_of_view.h"

#include "engine/view/camera.h"
#include "engine/world/world.h"

namespace {
constexpr vec2 kShown{0, -710}, kAway{1080, -710};  // on the view
}

Tween ComeToFoot(Object& tray, float size, float seconds) {
  const Camera& camera = *Camera::Main();
  // The scale grows with the camera's size: at half the size the tray is half as large in the
  // world, and so looks the same.
  tray.SetScale(size * camera.Size() * tray.Home().unit / (kViewSize.y / 2));
  tray.SetWorldPosition(camera.ToWorld(kAway));
  // Switched on only once it is scaled and placed, so that it is not seen where it lay before.
  tray.SetActive(true);
  return MoveWorld(tray, camera.ToWorld(kShown), seconds).Easing(Ease::OutBack);
}

Tween LeaveFoot(Object& tray, float seconds) {
  return MoveWorld(tray, Camera::Main()->ToWorld(kAway), seconds).Easing(Ease::InBack);
}
