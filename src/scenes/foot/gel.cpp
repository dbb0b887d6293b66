/*
 * Drives a gel treatment in two steps. First a tube presses a blob out at each point while the
 * finger holds; then the finger rubs the blobs through two forms and a tissue wipes off the third.
 * GellForm slows the rubbing to visible steps and can fade a sore sprite along with it.
 */
#include "scenes/foot/gel.h"

#include "engine/world/world.h"

namespace {
constexpr float kTakesPlace = 1, kTilt = 22, kLeaves = 1, kHeals = 0.2f;
constexpr vec2 kAtItsEnd{0.7f, -0.7f};  // so that the tube is seen
}  // namespace

Routine GellController_FootASMR::Script() {
  co_await Pick(tray, "gel-tube");
  co_await BringIn(GellTube);
  co_await OpenCap(cap);
  co_await TreatAll(GellTube, CollisionPoints, &GellController_FootASMR::PressOut);
  SendOut(GellTube);
  co_await Seconds(kLeaves);
}

// The number picks both the point and the blob, so CollisionPoints and Gells must be in the same
// order and Gells at least as long.
Routine GellController_FootASMR::PressOut(int number) {
  const Ref<Animator> gel = Gells[number];
  VibrateSoftly();
  // Runs beside the Reach below and takes as long, so the tube arrives tilted.
  Turn(*GellTube, kTilt, kTakesPlace).Easing(Ease::Linear);
  co_await Reach(GellTube, CollisionPoints[number], kTakesPlace);
  gel->Owner().SetActive(true);
  gel->SetEnabled(true);
  // Started before Scrub, which takes the blob's animator along with the tube's clip.
  gel->Play("Grow");
  const Scrubbing how{.way = kHold,
                      .sound = "pour-gel",
                      .hint = Gesture("hold", GellTube, kAtItsEnd),
                      .along = {gel}};
  co_await Scrub(GellTube->Get<Animator>(), "Gell_Point_Animation", how);
  co_await Turn(*GellTube, 0, kTakesPlace).Easing(Ease::Linear);
}

// Contact is reported again and again, so after a step that changed value, further contact is
// ignored until its fade is over. Example: with fadeSeconds 0.5, a step at second 3 sets seenAt to
// 3.5. With step 0.25, heals goes from 1 to 0.75 meanwhile, and the next step reads its alpha
// after that.
void GellForm::OnContactStay(Collider& tool) {
  const double now = Owner().Home().now;
  if (now < seenAt) return;
  const float before = value;
  RubFade::OnContactStay(tool);
  if (value == before) return;
  seenAt = now + fadeSeconds;
  if (heals) Fade(*heals, Clamp01(heals->colour.a - step), fadeSeconds);
}

Routine GellExpandController_FootASMR::Script() {
  // Only the first form is switched on here.
  for (const Ref<RubFade>& blob : GellFirtForm) blob->Owner().SetActive(true);
  co_await BringIn(finger);
  co_await WipeAll(finger, GellFirtForm);
  co_await WipeAll(finger, GellSecondForm);
  SendOut(finger);
  co_await BringIn(Tissue);
  co_await WipeAll(Tissue, GellThirdForm);
  Cheer(Wound);
  SendOut(Tissue);
  co_await Seconds(kLeaves);
}

void GellExpandController_FootASMR::Ended() { Fade(*Wound, 0, kHeals); }
