/*
 * Pulls each stuck thing out of the lips with tweezers, lays it on the tray, and then puts the
 * mask on. The tweezers and the tray serve the whole loop and leave before the mask comes. Guards
 * in inner blocks end the pulse, the close-up and the sound at the right moment.
 */
#include "scenes/face/lips.h"

#include "engine/base/log.h"
#include "engine/motion/tween.h"

namespace {
constexpr float kCloseUp = 3.6f, kTakesPlace = 0.2f;
constexpr float kMaskSettles = 0.5f, kMaskStays = 1.5f;
}  // namespace

Routine LipsInjuryManager::Script() {
  const Ref<HeldTool> tweezers = Tool("FacePimpleTweezerDrag");
  const Ref<Tray> tray = TheTray();
  tray->ComeIn();
  co_await BringIn(tweezers);
  for (size_t i = 0; i < injuryObjects.size(); ++i) {
    // Clips are numbered from 1: index 0 plays "Lips-Injury-1" and
    // "Lips_Injury_Tweezer_Animation_1", so the order of injuryObjects must fit the clips.
    co_await PullOut(tweezers, injuryObjects[i], std::to_string(i + 1));
    co_await LayDown(tweezers, injuryObjects[i], tray);
    Open(tweezers);
  }
  SendOut(tweezers);
  co_await tray->GoOut();
  Log("Load Next Lips Mask Activity");
  co_await PutOnMask();
}

Routine LipsInjuryManager::PullOut(Ref<HeldTool> tweezers, Ref<TouchSpot> injury,
                                   std::string number) {
  const Ref<Object> thing = &injury->Owner();
  {
    const Pulse pulse(thing);
    co_await Touch(tweezers, injury);
  }
  Vibrate();
  {
    const CloseUp near(View{.size = kCloseUp});
    const LoopingSound pulling("Remove Stuck Worm in Skin");
    co_await Reach(tweezers, thing->Parent(), kTakesPlace);
    co_await PlayClip(tweezers->Get<Animator>(), "Grip");
    thing->Get<Animator>()->SetEnabled(true);
    // Not awaited, so that the thing and the tweezers move together; the tweezers' clip sets how
    // long this takes.
    thing->Get<Animator>()->Play("Lips-Injury-" + number);
    co_await PlayClip(tweezers->Get<Animator>(), "Lips_Injury_Tweezer_Animation_" + number);
  }
  // Stopped before it hangs on the tweezers, so that its own clip no longer moves it.
  thing->Get<Animator>()->SetEnabled(false);
  Cheer(thing);
  tweezers->Hang(*thing);
}

Routine LipsInjuryManager::PutOnMask() {
  co_await BringIn(lipsMaskTool);
  co_await Touch(lipsMaskTool, lipsMask, nullptr);
  co_await Move(*lipsMaskTool, lipsMaskPosition, kMaskSettles);
  upLipsLayer->SetActive(false);  // under the mask
  downLipsLayer->SetActive(false);
  Cheer(lipsMask);
  co_await Seconds(kMaskStays);
}
