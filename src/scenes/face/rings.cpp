#include "scenes/face/rings.h"

#include "engine/tween.h"
#include "treatment/shown.h"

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
  co_await BringIn(tweezers, "Tweezer", "Tweezer Face Hair", ring);
  {
    const Pulse pulse(*ring);
    const Marker marker(*ring);
    co_await Touch(tweezers, piercing->ring);
  }
  {
    const Lent lent(tweezers->Owner(), *ring->Parent());
    Move(*tweezers, shakingPoint, kMove);
    co_await Seconds(kMove);
    tweezers->Hang(*ring);
    PlayTweens(tweezers->Owner(), "Tweezer Shaking Animation");
    co_await Seconds(kShakes);
    Move(*tweezers, piercing->plunkingPoint, kMove);
    co_await Seconds(kMove);
  }
  Cheer(*ring);
  Move(*tweezers, tweezers->home, kMove);
  co_await Seconds(kMove);
  MoveX(*tweezers, kOffScreen, kMove);
  co_await Seconds(kMove);
  ring->Destroy();
  SendOut(tweezers);
}

Routine FacePiercingManager::PressTogether(const PiercingData* piercing) {
  {
    const Shown hand(piercing->indication);
    co_await Squeeze(2);
  }
  VibrateSoftly();
  const LoopingSound oozing("Mucus Letting");
  piercing->thirdPinHole->SetActive(true);
  piercing->fourthPinHole->SetActive(true);
  Scale(*piercing->firstPinHole, 0, kCloses);
  Scale(*piercing->secondPinHole, 0, kCloses);
  Scale(*piercing->dirtyLayer, 1, kCloses);
  co_await Seconds(kCloses);
}
