/*
 * Pulls glass shards out with tweezers. Treat sets every shard wobbling and passes them to
 * TreatAll, which runs PullOut with a number that indexes GlassWounds. One Animator on the
 * tweezers plays Grip, Loosen and Open in turn, so its speed and enabled state carry over between
 * them.
 */
#include "scenes/hand/glass.h"

#include "engine/sprite/effects.h"

namespace {
constexpr float kTakesPlace = 1, kTurnsBack = 0.3f;
constexpr float kGripSpeed = 0.5f, kHoldSpeed = 2.5f;
}  // namespace

Routine GlassPluckingController_FrontHand::Treat() {
  std::vector<Ref<TouchSpot>> shards;
  for (const GlassInfo_GlassWoundRepairing& one : GlassWounds) {
    shards.push_back(one.shard);
    one.shard->Get<Jelly>()->SetEnabled(true);
  }
  // Needs at least one shard, as front is read.
  co_await BringIn(Tweezer, shards.front());
  co_await TreatAll(Tweezer, shards, &GlassPluckingController_FrontHand::PullOut);
  SendOut(Tweezer);
}

Routine GlassPluckingController_FrontHand::PullOut(int number) {
  const GlassInfo_GlassWoundRepairing* info = &GlassWounds[number];
  const Ref<Object> shard = &info->shard->Owner();
  const Ref<Animator> grip = Tweezer->Get<Animator>();
  shard->Get<Jelly>()->SetEnabled(false);
  // Turning and reaching share duration and easing, so the tweezers arrive just as they reach
  // their angle.
  Turn(*Tweezer, info->tweezerRot, kTakesPlace).Easing(Ease::Linear);
  co_await Reach(Tweezer, shard, kTakesPlace).Easing(Ease::Linear);
  grip->speed = kGripSpeed;
  co_await PlayClip(grip, "Grip");
  // Back to normal, or the later clips would inherit the half speed of the grip.
  grip->speed = 1;
  grip->Play("Loosen");
  const Scrubbing loosen{.way = kHold,
                         .speed = kHoldSpeed,
                         .sound = "Remove Stuck Worm in Skin",
                         .hint = FirstGesture("hold", shard, kBesideIt),
                         .along = {grip}};
  co_await Scrub(shard->Get<Animator>(), "Loosen", loosen);
  grip->SetEnabled(false);
  Play("Remove Dirt Single");
  Vibrate();
  // The wound is optional; a shard without one is simply removed.
  if (info->wound) info->wound->SetEnabled(true);
  if (info->wound) info->wound->Play("Relax");
  Tweezer->Hang(*shard);
  Turn(*Tweezer, 0, kTurnsBack);
  co_await Collect(Tweezer, shard);
  Play("Glass Drops on Tray");
  co_await PlayClip(grip, "Open");
}
