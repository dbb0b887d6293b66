/*
 * Plays three treatments of the eyes: a swelling is popped and dressed, crumbs are wiped away, and
 * lenses fly from their box into the eyes. Each Treat waits for the player's touch or tap and then
 * plays the moves that follow. Where an object seems to travel to the eye, one object flies there
 * and another, already in place, is switched on as the first goes.
 */
#include "scenes/old_face/eye_care.h"

namespace {
constexpr float kPops = 0.5f, kFlies = 0.5f, kPresses = 0.1f, kClock = 3, kSlidesOff = 0.5f;
constexpr float kBeside = 20;  // out of the picture
constexpr float kReaches = 0.5f, kWipes = 1.5f;
constexpr float kLidOpens = 1, kLensRests = 0.25f;
constexpr vec2 kLidGoes{0, 1.1f};
}  // namespace

// ---- the swollen eye

Routine SwellEyeController::Treat() {
  co_await Pop();
  for (const EyeDressing& dressing : dressings) co_await LayOn(&dressing);
  co_await WaitOnClock(kClock);
  // The slides are not awaited, so all dressings leave together. The pause below lasts as long as
  // a slide, and only then are they switched off.
  for (const EyeDressing& dressing : dressings) MoveX(*dressing.onEye, kBeside, kSlidesOff);
  Cheer(swellEye);
  co_await Seconds(kSlidesOff);
  for (const EyeDressing& dressing : dressings) dressing.onEye->SetActive(false);
}

Routine SwellEyeController::Pop() {
  co_await Squeeze(pinchIndication);
  VibrateSoftly();
  Play("Pimple Pop");
  // The swelling shrinks while the splash grows, both in the same half second.
  Scale(*swellEye, 0, kPops);
  co_await GrowIn(splash, kPops);
  co_await Fade(*splash, 0, kPops);
  swellEye->SetActive(false);
  splash->SetActive(false);
}

Routine SwellEyeController::LayOn(const EyeDressing* dressing) {
  const Ref<PressSpot> tool = dressing->tool;
  const Ref<Object> onEye = dressing->onEye;
  tool->Owner().SetActive(true);
  PlayTweens(tool->Owner(), "Come In");
  co_await Arrive();
  co_await Press(tool);
  Play("buttonClickOrItemSelect");
  // The piece from the tray flies to where onEye lies and is then exchanged for it on the spot.
  co_await MoveWorld(*tool, Flat(onEye->WorldPosition()), kFlies);
  Play("Patch On");
  onEye->SetActive(true);
  tool->Owner().SetActive(false);
  co_await Seconds(kPresses);
}

// ---- crumbs

Routine Cotton_Bud_Controller::Treat() {
  // With dirts the player wipes them off one by one, and place and crumbs are not used. Without
  // them the player only leads the bud to the place, and it wipes by itself while the crumbs fade.
  if (!dirts.empty()) {
    co_await BringIn(tool);
    co_await WipeAll(tool, dirts);
    co_return;
  }
  co_await BringIn(tool);
  co_await Touch(tool, place);
  co_await Reach(tool, place, kReaches);
  const LoopingSound wiping("Cotton Bud Cleaning");
  Fade(*crumbs, 0, kWipes);
  co_await PlayClip(tool->Get<Animator>(), "Wipe");
  Cheer(place);
}

// ---- lenses

Routine Eye_Lens_Change_Controller::Treat() {
  const Visit visit(box, "Lens Box");
  co_await Arrive();
  co_await Press(box);
  VibrateSoftly();
  Play("buttonClickOrItemSelect");
  for (const BoxedLens& lens : lenses) co_await PutIn(&lens);
}

Routine Eye_Lens_Change_Controller::PutIn(const BoxedLens* lens) {
  const Ref<Object> inBox = lens->lens, lid = lens->lid, eye = lens->newEye;
  Play("Lens Cap");
  Fade(*lid, 0, kLidOpens).Easing(Ease::InQuad);
  co_await Move(*lid, Flat(lid->Position()) + kLidGoes, kLidOpens);
  co_await Seconds(kLensRests);
  Play("buttonClickOrItemSelect");
  Play("Contact Lens");
  // The lens reaches the eye at the width of the picture that replaces it: 40 wide in the box and
  // 60 on the eye give a scale of 1.5.
  const float size = eye->Get<Sprite>()->Size().x / inBox->Get<Sprite>()->Size().x;
  Scale(*inBox, size, kFlies).Easing(Ease::InBack);
  co_await MoveWorld(*inBox, Flat(eye->WorldPosition()), kFlies).Easing(Ease::InBack);
  // All three switches happen without a wait between them, so the eye is never seen empty.
  eye->SetActive(true);
  inBox->SetActive(false);
  lens->oldEye->SetActive(false);
  if (heartParticles) {
    heartParticles->Owner().SetWorldPosition(Flat(eye->WorldPosition()));
    heartParticles->Play();
  }
  co_await Seconds(kLensRests);
}
