/*
 * Pulls out each ring, presses its holes together and wipes off the dirt before the next ring is
 * begun; glue follows once for all. PullOut destroys the ring, so its data serve for one run.
 */
#include "scenes/face/rings.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kMove = 0.5f, kShakes = 2, kOffScreen = 15;
constexpr float kCloses = 1;
}  // namespace

Routine FacePiercingManager::Script() {
  for (const PiercingData& piercing : piercingData) {
    co_await PullOut(&piercing);
    co_await PressTogether(&piercing);
    co_await WipeOff(std::vector<Ref<RubFade>>(1, piercing.dirtyLayer));
  }
  co_await Repair(&repairGlueData);
}

Routine FacePiercingManager::PullOut(const PiercingData* piercing) {
  const Ref<HeldTool> tweezers = Tool("FacePiercingTweezerDrag");
  const Ref<Object> ring = &piercing->ring->Owner();
  co_await BringIn(tweezers);
  {
    const Pulse pulse(ring);
    co_await Touch(tweezers, piercing->ring);
  }
  {
    co_await Reach(tweezers, ring, kMove);
    co_await PlayClip(tweezers->Get<Animator>(), "Grip");
    tweezers->Hang(*ring);
    PlayTweens(tweezers->Owner(), "Tweezer Shaking Animation");
    co_await Seconds(kShakes);
    // Relative to where the tweezers are: a plunkingWay of (1, 2) takes them and the hanging ring
    // 1 along x and 2 along y.
    co_await Move(*tweezers, piercing->plunkingWay, kMove).Relative();
  }
  Cheer(ring);
  co_await Move(*tweezers, tweezers->home, kMove);
  co_await MoveX(*tweezers, kOffScreen, kMove);
  // Destroyed only when it is off the screen, and before the tweezers open.
  ring->Destroy();
  Open(tweezers);
  SendOut(tweezers);
}

Routine FacePiercingManager::PressTogether(const PiercingData* piercing) {
  co_await Squeeze(piercing->indication, 2);
  VibrateSoftly();
  const LoopingSound oozing("Mucus Letting");
  // The closed holes are shown at once, while the open ones take 1 s to shrink.
  piercing->thirdPinHole->SetActive(true);
  piercing->fourthPinHole->SetActive(true);
  Scale(*piercing->firstPinHole, 0, kCloses);
  Scale(*piercing->secondPinHole, 0, kCloses);
  Scale(*piercing->dirtyLayer, 1, kCloses);
  co_await Seconds(kCloses);
}
