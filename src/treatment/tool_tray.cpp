/*
 * Slides the tray in with one PressSpot child on, and switches the tray itself off once it has
 * slid out.
 */
#include "treatment/tool_tray.h"

#include "treatment/foot_of_view.h"

Ref<PressSpot> ToolTray::Bring(std::string_view item) {
  const Ref<PressSpot> icon = Owner().Find(item)->Get<PressSpot>();
  for (Object* child : Owner().Children()) {
    if (child->Get<PressSpot>()) child->SetActive(icon == child->Get<PressSpot>());
  }
  // The tray has one slide at a time; an earlier one would go on moving it.
  slide.Stop();
  slide = ComeToFoot(Owner(), size, slideSeconds);
  return icon;
}

void ToolTray::PutAway() {
  for (Object* child : Owner().Children()) {
    const PressSpot* icon = child->Get<PressSpot>();
    if (icon && icon->WasPressed()) child->SetActive(false);  // it was taken
  }
  slide.Stop();
  slide = LeaveFoot(Owner(), slideSeconds);
  slide.Then(this, [this] { Owner().SetActive(false); });
}
