/*
 * Takes shards out of the skin one after another. Treat brings the tweezers in, gives the shards
 * to TreatAll with PullOut as the work on each, and sends the tweezers out afterwards. PullOut
 * grips a shard, lets the finger loosen it and has it collected in the dish.
 */
#include "treatment/glass.h"

#include "engine/sprite/effects.h"

namespace {
constexpr float kTakesPlace = 1, kTurnsBack = 0.3f, kGripSpeed = 0.5f;

void Wobble(const Ref<TouchSpot>& shard, bool on) {
  if (Jelly* jelly = shard->Get<Jelly>()) jelly->SetEnabled(on);
}
}  // namespace

Routine GlassStep::Treat() {
  std::vector<Ref<TouchSpot>> shards;
  for (const GlassInfo_GlassWoundRepairing& one : GlassWounds) {
    // PullOut uses its number as an index into GlassWounds, so the shards go in the same order.
    shards.push_back(one.shard);
    Wobble(one.shard, true);
  }
  co_await BringIn(Tweezer);
  co_await TreatAll(Tweezer, shards, &GlassStep::PullOut);
  SendOut(Tweezer);
}

Routine GlassStep::PullOut(int number) {
  const GlassInfo_GlassWoundRepairing* one = &GlassWounds[number];
  const Ref<Animator> arms = Tweezer->Get<Animator>();
  Wobble(one->shard, false);
  Play("Tweezer Pick Up Items");
  VibrateSoftly();
  // Not awaited: it turns during the reach below, which is given the same time.
  Turn(*Tweezer, one->tweezerRot, kTakesPlace).Easing(Ease::Linear);
  co_await Reach(Tweezer, one->shard, kTakesPlace).Easing(Ease::Linear);
  arms->speed = kGripSpeed;
  co_await PlayClip(arms, "Grip");
  arms->speed = 1;
  arms->Play("Loosen");
  const Scrubbing loosen{.way = sideways ? kSideways : kHold,
                         .speed = speed,
                         .sound = "Remove Stuck Worm in Skin",
                         .hint = Gesture(sideways ? "sideways" : "hold", Tweezer),
                         .along = {arms}};
  co_await Scrub(one->shard->Get<Animator>(), "Loosen", loosen);
  arms->SetEnabled(false);
  Play("Remove Dirt Single");
  VibrateSoftly();
  one->wound->SetEnabled(true);
  one->wound->Play("Relax");
  // Not awaited either, so the shard can be collected meanwhile.
  Turn(*Tweezer, 0, kTurnsBack);
  co_await Collect(Tweezer, one->shard, dish);
  Play("Glass Drops on Tray");
}
