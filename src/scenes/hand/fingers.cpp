#include "scenes/hand/fingers.h"

#include "engine/touch/contacts.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kTakesPlace = 0.2f, kShrinks = 1, kBandageShows = 1;
constexpr float kThumbBandageFlies = 1, kThumbBandageY = 10;
constexpr float kFingerBandageFlies = 2;
constexpr vec2 kFingerBandageGoes{-4.01f, 9.649f};
constexpr float kRingPops = 0.2f, kRingGrows = 1.2f, kRingFalls = 2, kCutterLeaves = 1;
}  // namespace

Routine BandageStep::PutOnBandage() {
  dish->ComeIn();
  co_await BringIn(bandage, finger);
  {
    const Marker marker(finger);
    co_await Touch(bandage, finger);
  }
  Play("EyePatchPlace");
  Vibrate();
  bandage->Owner().SetActive(false);
  dish->GoOut();
  applied->SetActive(true);
  Fade(*applied, 0, 0);
  co_await Fade(*applied, 1, kBandageShows);
  for (const Ref<Object>& sore : hidesUnder) sore->SetActive(false);
}

Routine BandageStep::TapOffBandage() {
  Hint(applied);
  co_await Press(applied->Get<PressSpot>());
  Play("EyePatchRemove");
  Vibrate();
}

Routine SwellFingerActiviyController_HandASMR::Treat() {
  co_await BringIn(Needle, swelling);
  {
    const Marker marker(swelling);
    co_await Touch(Needle, swelling);
  }
  const Ref<Object> pimple = &swelling->Owner();
  co_await Reach(Needle, pimple, kTakesPlace);
  co_await PlayClip(Needle->Get<Animator>(), "Prick");
  Play("Needle in Pimple");
  Vibrate();
  dot->SetActive(true);
  SendOut(Needle);
  {
    const Shown hint(Gesture("pinch", pimple));
    co_await Squeeze();
  }
  Play("pimpleSqueezeSound");
  Vibrate();
  dot->SetActive(false);
  ParticlesHandler::Play(&ParticlesHandler::pussParticles, pimple);
  co_await Scale(*pimple, 0, kShrinks).Easing(Ease::Linear);
  co_await PutOnBandage();
  co_await TapOffBandage();
  MoveY(*applied, kThumbBandageY, kThumbBandageFlies);
}

void SwellFingerActiviyController_HandASMR::Ended() {
  BandageStep::Ended();
  dot->SetActive(false);
}

Routine BrokenFinger_FrontHandASMR::Treat() {
  ShowBroken(true);
  Play("Finger Breaks");
  Vibrate();
  const Scrubbing straighten{
      .way = kRight, .sound = "Finger Mends", .hint = Gesture("right", brokenFingerAnimator)};
  co_await Scrub(brokenFingerAnimator, "brokenfinger", straighten);
  Cheer(brokenFingerAnimator);
  co_await PutOnBandage();
  co_await TapOffBandage();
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
  co_await BringIn(cutter, Ring);
  {
    const Marker marker(Ring);
    co_await Touch(cutter, Ring);
  }
  Ring->Owner().SetActive(false);
  CuttedRing->SetActive(true);
  open->SetActive(false);
  CutterClosed->SetActive(true);
  Play("Ring Snaps");
  Vibrate();
  co_await Scale(*CuttedRing, CuttedRing->Scale() * kRingGrows, kRingPops).Easing(Ease::OutBack);
  LetFall(CuttedRing);
  CuttedRing->Get<FallingBody>()->gravity = kRingFalls;
  SendOut(cutter);
  co_await Seconds(kCutterLeaves);
}
