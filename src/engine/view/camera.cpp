/*
 * Lets a component look at the world: while enabled it stands in the live Scenery's list, where
 * Main finds it. The conversions rest on the owner's world position and on Size, half the seen
 * height in world units.
 */
#include "engine/view/camera.h"

#include <algorithm>

#include "engine/picture/texture.h"
#include "engine/sprite/scenery.h"
#include "engine/view/drawing.h"
#include "engine/world/world.h"

void Camera::OnEnable() { Scenery::Live().cameras.push_back(this); }
void Camera::OnDisable() { std::erase(Scenery::Live().cameras, this); }

Camera* Camera::Main() {
  for (Camera* camera : Scenery::Live().cameras) {
    // Of several running main cameras, the first in the list wins.
    if (camera->main && camera->Running()) return camera;
  }
  return nullptr;
}

// With size 0 and 100 view units to a world unit, this gives 1920 / 2 / 100 = 9.6.
float Camera::Size() const { return size > 0 ? size : kViewSize.y / 2 / Owner().Home().unit; }

Box Camera::View() const {
  const float height = 2 * Size();
  return Box::Around(Flat(Owner().WorldPosition()), {height * kAspect, height});
}

vec2 Camera::ToWorld(vec2 viewPlace) const {
  return Flat(Owner().WorldPosition()) + viewPlace * (2 * Size() / kViewSize.y);
}

vec2 Camera::ToView(vec2 worldPoint) const {
  return (worldPoint - Flat(Owner().WorldPosition())) * (kViewSize.y / (2 * Size()));
}

std::shared_ptr<Texture> Camera::TakePicture(int width, int height, bool transparent) const {
  Drawing2D* drawing = Drawing2D::Live();
  if (!drawing) return nullptr;
  return std::make_shared<Texture>(
      drawing->DrawCamera(Owner().Home(), *this, width, height, transparent));
}
