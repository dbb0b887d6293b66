#include "treatment/tool_tray.h"

#include "engine/view/camera.h"
#include "engine/world/world.h"

namespace {
constexpr vec2 kShown{0, -710}, kAway{1080, -710};  // on the view
}

Ref<PressSpot> ToolTray::Bring(std::string_view item) {
  const Ref<PressSpot> icon = Owner().Find(item)->Get<PressSpot>();
  for (Object* child : Owner().Children()) {
    if (child->Get<PressSpot>()) child->SetActive(icon == child->Get<PressSpot>());
  }
  const Camera& camera = *Camera::Main();
  Owner().SetScale(size * camera.Size() * Owner().Home().unit / (kViewSize.y / 2));
  Owner().SetWorldPosition(camera.ToWorld(kAway));
  Owner().SetActive(true);
  slide.Stop();
  slide = MoveWorld(*this, camera.ToWorld(kShown), slideSeconds).Easing(Ease::OutBack);
  return icon;
}

void ToolTray::PutAway() {
  slide.Stop();
  slide = MoveWorld(*this, Camera::Main()->ToWorld(kAway), slideSeconds).Easing(Ease::InBack);
  slide.Then(this, [this] { Owner().SetActive(false); });
}
