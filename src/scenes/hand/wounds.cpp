/*
 * Clears wounds with tweezers or a knife. The tweezers treat plugs and worms as one list of
 * targets, and TakeOut tells from the number which kind it has. The knife goes through its layers
 * strictly in order, each touched, cut and dropped before the next can be touched.
 */
#include "scenes/hand/wounds.h"

#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"

namespace {
constexpr float kTakesPlace = 0.2f, kJumps = 0.1f;
constexpr int kVibrations = 5;
constexpr float kCutSpeed = 0.5f, kFalls = 2;

// Where the blade begins: at the layer's left edge.
vec2 LeftEdge(const Object& layer) { return {-BoundsOf(layer).Size().x * 0.35f, 0}; }
}  // namespace

Routine BackWoundTweezerColliderController_HandASMR::Treat() {
  std::vector<Ref<TouchSpot>> all;
  for (const PimpleInformation_HandASMR& one : plugs) all.push_back(one.plug);
  // The plugs must come first, in their own order, because TakeOut works back from the position in
  // this list.
  all.insert(all.end(), worms.begin(), worms.end());
  co_await BringIn(tweezers);
  co_await TreatAll(tweezers, all, &BackWoundTweezerColliderController_HandASMR::TakeOut);
  SendOut(tweezers);
}

Routine BackWoundTweezerColliderController_HandASMR::TakeOut(int number) {
  // With three plugs, number 2 gives -1 and means the last plug, while number 4 gives 1 and means
  // the second worm.
  const int worm = number - int(plugs.size());
  const Ref<Object> thing = &(worm < 0 ? plugs[number].plug : worms[worm])->Owner();
  const Ref<Animator> arms = tweezers->Get<Animator>();
  if (worm < 0) {
    // The pointer leads into the vector, so plugs must not grow or shrink while PullPlug runs.
    co_await PullPlug(&plugs[number]);
  } else {  // they close on the way: the finger goes on with it
    co_await Reach(tweezers, thing, kTakesPlace);
    arms->SetEnabled(true);
    arms->Play("Grip");
  }
  Play("Squeeze Worm");
  VibrateSoftly();
  co_await Collect(tweezers, thing, dish);
  // The lip goes after the plug has been collected, and not every plug has one.
  if (worm < 0 && plugs[number].lip) plugs[number].lip->SetActive(false);
}

Routine BackWoundTweezerColliderController_HandASMR::PullPlug(
    const PimpleInformation_HandASMR* info) {
  const Ref<Object> plug = &info->plug->Owner();
  co_await Reach(tweezers, plug, kTakesPlace);
  co_await PlayClip(tweezers->Get<Animator>(), "Grip");
  co_await Squeeze(Gesture("tap", tweezers));
  Play("Remove Stuck Worm in Skin");
  VibrateSoftly();
  Shake(*plug, shakeSeconds, info->vibrationOffset, kVibrations);
  // The plug shakes with the same strength, length and count as the tweezers, so the two seem to
  // hold on to each other.
  co_await Shake(*tweezers, shakeSeconds, info->vibrationOffset, kVibrations);
  plug->Get<Sprite>()->picture = woundPimpleSelected;
  // Plug and tweezers jump by the same offset in the same time, which keeps the grip closed though
  // neither hangs on the other yet.
  MoveWorld(*tweezers, Flat(tweezers->Owner().WorldPosition()) + info->pimpleOffset, kJumps);
  co_await MoveWorld(*plug, Flat(plug->WorldPosition()) + info->pimpleOffset, kJumps);
}

Routine WoundKnifeController::Treat() {
  co_await BringIn(knife);
  for (const Ref<TouchSpot>& layer : layers) {
    co_await Touch(knife, layer);
    co_await Cut(&layer->Owner());
  }
  SendOut(knife);
}

Routine WoundKnifeController::Cut(Ref<Object> layer) {
  // For a layer 2 wide this is an offset of -0.7, which Reach applies so that the cut to the right
  // starts on the left.
  const vec2 edge = LeftEdge(*layer);
  co_await Reach(knife, layer, kTakesPlace, edge);
  const Ref<Animator> blade = knife->Get<Animator>();
  blade->Play("Cut");
  const Scrubbing cut{.way = kRight,
                      .speed = kCutSpeed,
                      .runsOn = true,
                      .sound = "Knife",
                      .hint = Gesture("right", knife),
                      .along = {blade}};
  co_await Scrub(layer->Get<Animator>(), "Cut", cut);
  blade->SetEnabled(false);
  VibrateSoftly();
  LetFall(layer);
  // The body is looked up after LetFall, and its gravity is then set for this layer alone.
  layer->Get<FallingBody>()->gravity = kFalls;
}
