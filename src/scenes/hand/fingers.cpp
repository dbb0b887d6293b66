/*
 * Treats a swollen finger, a broken one and one with a tight ring. The first two share
 * BandageStep: after their own treatment they put a bandage on, wait for a tap and send it flying.
 * Much of the work is swapping ready-made objects, such as the carried bandage for the applied one
 * or the whole ring for the cut one, so each Ended puts right what an early end would leave
 * showing.
 */
#include "scenes/hand/fingers.h"

#include "engine/touch/contacts.h"

namespace {
constexpr float kBandageShows = 1;
constexpr float kThumbBandageFlies = 1, kThumbBandageY = 10;
constexpr float kBreaks = 0.6f, kFingerBandageFlies = 2;
constexpr vec3 kBreakStrength{0.15f, 0.1f, 0};
constexpr vec2 kFingerBandageGoes{-4.01f, 9.649f};
constexpr vec2 kBelowFinger{0.4f, -1.1f};
constexpr float kRingPops = 0.2f, kRingGrows = 1.2f, kRingFalls = 2, kCutterLeaves = 1;
}  // namespace

Routine BandageStep::PutOnBandage() {
  bandageTray->ComeIn();
  co_await BringIn(bandage);
  co_await Touch(bandage, finger);
  Play("EyePatchPlace");
  VibrateSoftly();
  bandage->Owner().SetActive(false);
  bandageTray->GoOut();
  co_await FadeIn(applied, kBandageShows);
  // The sores vanish only after the bandage has faded in fully, so the player does not see them
  // go.
  for (const Ref<Object>& sore : hidesUnder) sore->SetActive(false);
}

Routine BandageStep::TapOffBandage() {
  co_await Press(applied->Get<PressSpot>());
  Play("EyePatchRemove");
  VibrateSoftly();
}

void BandageStep::Ended() {
  HandStep::Ended();
  // The tray has normally been sent out already; this covers an end before the bandage was placed.
  if (bandageTray->Owner().ActiveSelf()) bandageTray->GoOut();
}

Routine SwellFingerActiviyController_HandASMR::Treat() {
  co_await BringIn(Needle);
  co_await Touch(Needle, swelling);
  co_await Prick(Needle, &swelling->Owner(), dot);
  co_await SqueezeOut(&swelling->Owner(), dot);
  co_await PutOnBandage();
  co_await TapOffBandage();
  // Not awaited, so Treat returns while the bandage is still flying.
  MoveY(*applied, kThumbBandageY, kThumbBandageFlies);
}

void SwellFingerActiviyController_HandASMR::Ended() {
  BandageStep::Ended();
  // SqueezeOut hides the dot too, but the step can end between the prick and the squeeze.
  dot->SetActive(false);
}

Routine BrokenFinger_FrontHandASMR::Treat() {
  ShowBroken(true);
  // The shake runs on while the sound starts and the gesture is set up.
  Shake(*brokenFingerAnimator, kBreaks, kBreakStrength);
  Play("Finger Breaks");
  VibrateSoftly();
  const Scrubbing straighten{.way = kRight,
                             .sound = "Finger Mends",
                             .hint = Gesture("right", brokenFingerAnimator, kBelowFinger)};
  co_await Scrub(brokenFingerAnimator, "brokenfinger", straighten);
  Cheer(brokenFingerAnimator);
  co_await PutOnBandage();
  co_await TapOffBandage();
  // The healthy finger is swapped in before the bandage moves off and uncovers it.
  ShowBroken(false);
  co_await Move(*applied, kFingerBandageGoes, kFingerBandageFlies);
}

void BrokenFinger_FrontHandASMR::ShowBroken(bool broken) {
  BrokenHand->SetActive(broken);
  for (const Ref<Object>& part : healthy) part->SetActive(!broken);
}

void BrokenFinger_FrontHandASMR::Ended() {
  BandageStep::Ended();
  applied->SetActive(false);
  ShowBroken(false);
}

Routine RingCutter_FrontHandASMR::Treat() {
  co_await BringIn(cutter);
  co_await Touch(cutter, Ring);
  Ring->Owner().SetActive(false);
  CuttedRing->SetActive(true);
  open->SetActive(false);
  CutterClosed->SetActive(true);
  Play("Ring Snaps");
  VibrateSoftly();
  // OutBack overshoots 1.2 times the size before settling there, which gives the snap its pop.
  co_await Scale(*CuttedRing, CuttedRing->Scale() * kRingGrows, kRingPops).Easing(Ease::OutBack);
  LetFall(CuttedRing);
  CuttedRing->Get<FallingBody>()->gravity = kRingFalls;
  SendOut(cutter);
  co_await Seconds(kCutterLeaves);
}
