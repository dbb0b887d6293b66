/*
 * Pulls the one hair with tweezers, lays it on the tray and empties that. The script is a single
 * run without a loop, and its blocks bound the pulse and the pulling sound.
 */
#include "scenes/face/red_hair.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kTakesPlace = 0.2f, kDotHeals = 1.1f;
constexpr vec2 kGrip{0.55f, 0.22f};  // from the dot
}  // namespace

Routine FaceHairManager::Script() {
  const Ref<HeldTool> tweezers = Tool("FaceTweezerDrag");
  const Ref<Object> hair = &redHair->Owner();
  TheTray()->ComeIn();
  co_await BringIn(tweezers);
  {
    const Pulse pulse(*hair->Parent());
    co_await Touch(tweezers, redHair, hair->Parent());
  }
  Vibrate();
  {
    const LoopingSound pulling("Remove Stuck Worm in Skin");
    co_await Reach(tweezers, hair, kTakesPlace, kGrip);
    co_await PlayClip(tweezers->Get<Animator>(), "Grip");
    // Not awaited: the dot fades for 1.1 s while hair and tweezers play their clips.
    Fade(*redHairObject, 0, kDotHeals);
    hair->Get<Animator>()->SetEnabled(true);
    hair->Get<Animator>()->Play("Face_Hair_Animation");
    co_await PlayClip(tweezers->Get<Animator>(), "Face_Hair_Tweezer_Animation");
  }
  // Off before the hair hangs on the tweezers, so that its clip no longer moves it.
  hair->Get<Animator>()->SetEnabled(false);
  Cheer(hair);
  tweezers->Hang(*hair);
  co_await LayDown(tweezers, hair, TheTray());
  Open(tweezers);
  SendOut(tweezers);
  co_await EmptyTray();
}
