/*
 * Cuts skin off wounds and pulls eggs out of them. Both skin steps share Cut, in which the
 * player's swipe runs one clip on blade and skin together. One step calls it in a fixed loop; the
 * other gives TreatAll a list of touch spots and a routine for each, whose number indexes
 * SkinLayers too, so both lists must keep one order. Eggs go the same way through PullOut.
 */
#include "scenes/foot/wounds.h"

#include "engine/sprite/sprite.h"

namespace {
constexpr float kTakesPlace = 1, kReturns = 1, kTurnsBack = 0.3f, kReaches = 0.5f;
constexpr float kOutOfSight = 15, kLeaves = 1;
constexpr float kShakes = 0.8f, kSways = 0.1f, kNestCloses = 0.4f, kLifts = 1, kLiftedBy = 0.7f;
constexpr int kVibrations = 5;
}  // namespace

std::vector<Ref<TouchSpot>> SkinStep::Skins() const {
  std::vector<Ref<TouchSpot>> skins;
  for (const SkinLayer& layer : SkinLayers) skins.push_back(layer.skin);
  return skins;
}

Routine SkinStep::Cut(int number) {
  // This pointer is kept across waits, so SkinLayers must not grow or shrink while a cut runs.
  const SkinLayer* layer = &SkinLayers[number];
  const Ref<Animator> opening = layer->skin->Get<Animator>();
  VibrateSoftly();
  // Lives until Cut ends, so it still holds while the blade turns back.
  const Beneath under(Blade, layer->skin);
  // Not awaited: the blade turns while it travels, and both take kTakesPlace.
  Turn(*Blade, layer->turn, kTakesPlace);
  co_await Reach(Blade, layer->skin, kTakesPlace, layer->edge);
  opening->SetEnabled(true);
  opening->Play(layer->clip);
  const Direction& direction = DirectionOf(layer->direction);
  const Scrubbing how{.way = direction.way,
                      .runsOn = true,
                      .sound = "blade",
                      .hint = Gesture(direction.gesture, gesturesAt ? gesturesAt : Thing(Blade)),
                      .along = {opening}};
  co_await Scrub(Blade->Get<Animator>(), layer->clip, how);
  co_await Turn(*Blade, 0, kTurnsBack);
}

// ---- one after another

Routine SkineRemovalController_FootASMR::Script() {
  co_await BringIn(Blade);
  for (int i = 0; i < int(SkinLayers.size()); ++i) {
    co_await Touch(Blade, SkinLayers[i].skin);
    co_await Cut(i);
    SkinLayers[i].skin->Owner().SetActive(false);
    // Skipped after the last layer, where SendOut takes the blade away instead.
    if (i + 1 < int(SkinLayers.size())) co_await Move(*Blade, Blade->home, kReturns);
  }
  SendOut(Blade);
  co_await Seconds(kLeaves);
  co_await Reward(false);
}

// ---- in any order

Routine SkinRemovalWound2_FootASMR::Script() {
  // Starts the count afresh, since the object may keep it from an earlier run.
  LayerCounter = 0;
  const std::vector<Ref<TouchSpot>> skins = Skins();
  co_await BringIn(Blade);
  co_await TreatAll(Blade, skins, &SkinRemovalWound2_FootASMR::CutAndPull);
}

Routine SkinRemovalWound2_FootASMR::CutAndPull(int number) {
  const Ref<Object> skin = &SkinLayers[number].skin->Owner();
  co_await Cut(number);
  SendOut(Blade);
  co_await BringIn(Tweezer);
  co_await Reach(Tweezer, skin, kReaches);
  co_await PlayClip(Tweezer->Get<Animator>(), "Grip");
  Tweezer->Hang(*skin);
  const Ref<Object> right = Gesture("right", gesturesAt ? gesturesAt : Thing(Tweezer));
  co_await Swipe(kRight, right);
  Play("peel");
  VibrateSoftly();
  co_await MoveX(*Tweezer, kOutOfSight, kLeaves);
  skin->SetActive(false);
  SendOut(Tweezer);
  Open(Tweezer);
  // The blade went out for the tweezers and must return for the next layer. With three layers it
  // comes back at counts 1 and 2, and stays away at 3.
  if (++LayerCounter < int(SkinLayers.size())) co_await BringIn(Blade);
}

// ---- eggs

Routine TweezerForWounds_FootASMR::Script() {
  std::vector<Ref<TouchSpot>> eggs;
  for (const EggInformationWound_FootASMR& one : Eggs) eggs.push_back(one.egg);
  co_await BringIn(Tweezer);
  co_await TreatAll(Tweezer, eggs, &TweezerForWounds_FootASMR::PullOut);
  SendOut(Tweezer);
  if (paysCoins) co_await Reward();
}

Routine TweezerForWounds_FootASMR::PullOut(int number) {
  const EggInformationWound_FootASMR* one = &Eggs[number];
  const Ref<Object> egg = &one->egg->Owner();
  const Direction& direction = DirectionOf(one->direction);
  VibrateSoftly();
  co_await Reach(Tweezer, egg, kReaches);
  co_await PlayClip(Tweezer->Get<Animator>(), "TweezerAnimationForBigWounds");
  const Ref<Object> pull = Gesture(direction.gesture, gesturesAt ? gesturesAt : Thing(Tweezer));
  co_await Swipe(kHold, pull);
  VibrateSoftly();
  {
    // The inner block ends the looping sound as soon as the shaking is over.
    const LoopingSound pulling("pull-stuck");
    // The sway follows the pull: an along of (0, 1) gives (0, 0.1) here and a lift of (0, 0.7)
    // below.
    co_await Shake(*Tweezer, kShakes, vec3(direction.along * kSways, 0), kVibrations);
  }
  egg->Get<Sprite>()->picture = EggSprite;
  egg->SetTurn(one->turn);
  Tweezer->Hang(*egg);
  // Not awaited, so the nest is gone in 0.4 seconds while the egg is still being lifted.
  Fade(*one->nest, 0, kNestCloses);
  Play("pop-2");
  co_await PutOnDish(Tweezer, egg, direction.along * kLiftedBy, kLifts);
}
