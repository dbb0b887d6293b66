/*
 * Paints both lips with one stick, which can take its colour only after Choose, because the layer
 * it is mixed from bears the chosen number.
 */
#include "scenes/character/lipstick.h"

namespace {
constexpr float kEnough = 0.8f;
}

Routine LipstickManager::Script() {
  PanTo(defaultView);
  co_await Choose();
  TakeColour(mainLipstick, "lips-#-upper");
  co_await PanTo(view);
  co_await BringIn(lipstick);
  Play("lipStickOpen");
  co_await PlayClip(lipstick->Get<Animator>(), "Open");
  co_await Paint(lipstick, "lips-#-upper", "hint-upper-lip", kEnough);
  co_await Paint(lipstick, "lips-#-lower", "hint-lower-lip", kEnough);
  SendOut(lipstick);
  co_await ChooseAnew();
}
