/*
 * Has a blush chosen, powders the cheeks in one or two rounds and then offers the choice again.
 * Powder serves both rounds; brush, kit and the part within the layer and hint names are what
 * differs.
 */
#include "scenes/character/blush.h"

#include "engine/base/log.h"

namespace {
constexpr float kEnough = 0.9f;
}

Routine BlushManager::Script() {
  PanTo(defaultView);
  co_await Choose();
  // Awaited, unlike the first pan, so the brush comes only when the view is there.
  co_await PanTo(view);
  co_await Powder(blushBrush, blushKit, "base");
  if (Has("blush-#-shine")) co_await Powder(shineBrush, shineKit, "shine");
  co_await ChooseAnew();
}

Routine BlushManager::Powder(Ref<HeldTool> brush, Ref<Object> kit, std::string part) {
  const std::string layer = "blush-#-" + part;
  const std::vector<std::string> colours{layer};
  co_await Dip(brush, kit, colours);
  co_await Paint(brush, layer, "hint-blush-" + part, kEnough);
  Log("Progress " + std::to_string(1 - rubbedShare));
  SendOut(brush);
}
