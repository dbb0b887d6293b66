#include "scenes/hand/hand_step.h"

#include "engine/sprite/effects.h"
#include "engine/world/world.h"

namespace {
constexpr float kComesNear = 1;
}

Routine HandStep::Script() {
  knowsGesture = knowsDish = false;
  if (view.size > 0) co_await PanTo(view, kComesNear);
  if (!icon.empty()) co_await Pick(tray, icon);
  if (dish) dish->ComeIn();
  co_await Treat();
  if (dish) co_await dish->GoOut();
  if (paysCoins) co_await PayCoins();
}

void HandStep::Ended() {
  if (dish && dish->Owner().ActiveSelf()) dish->GoOut();
}

Ref<Object> HandStep::Gesture(const std::string& name, Thing at, vec2 beside) const {
  const Ref<Object> hint = Owner().Home().Find("/Gestures/" + name);
  hint->SetWorldPosition(BoundsOf(*at).Centre() + beside);
  return hint;
}

Ref<Object> HandStep::FirstGesture(const std::string& name, Thing at, vec2 beside) {
  return std::exchange(knowsGesture, true) ? nullptr : Gesture(name, at, beside);
}

Routine HandStep::Collect(Ref<HeldTool> tool, Ref<Object> thing) {
  tool->Hang(*thing);
  if (!std::exchange(knowsDish, true)) Hint(tool, dish);
  co_await LayDown(tool, thing, dish);
  Vibrate();
  Play("Things Drop on Tray");
}

void HandStep::MakeShine(const std::vector<Ref<TouchSpot>>& spots) {
  for (const Ref<TouchSpot>& spot : spots) Shine::SetBelow(spot->Owner(), true);
}
