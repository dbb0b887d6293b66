#include "scenes/face/red_hair.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kDotHeals = 1.1f;
}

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
    const Lent lent(tweezers, *hair->Parent());
    const LoopingSound pulling("Remove Stuck Worm in Skin");
    Fade(*redHairObject, 0, kDotHeals);
    hair->Get<Animator>()->SetEnabled(true);
    hair->Get<Animator>()->Play("Face_Hair_Animation");
    co_await PlayClip(tweezers->Get<Animator>(), "Face_Hair_Tweezer_Animation");
  }
  hair->Get<Animator>()->SetEnabled(false);
  Cheer(hair);
  tweezers->Hang(*hair);
  co_await LayDown(tweezers, hair, TheTray());
  SendOut(tweezers);
  co_await EmptyTray();
}
