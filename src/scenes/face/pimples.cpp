/*
 * Treats the pimples one after another with the same tweezers, then empties the tray and closes
 * the holes with glue. PullOut leaves the pus hanging on the tweezers, which is what LayDown needs
 * next.
 */
#include "scenes/face/pimples.h"

namespace {
constexpr float kTakesPlace = 0.2f;
}

Routine FacePimpleManager::Script() {
  const Ref<HeldTool> tweezers = Tool("FacePimpleTweezerDrag");
  TheTray()->ComeIn();
  co_await BringIn(tweezers);
  for (size_t i = 0; i < facePimpleData.size(); ++i) {
    co_await PullOut(tweezers, &facePimpleData[i]);
    co_await LayDown(tweezers, facePimpleData[i].pus, TheTray());
    Open(tweezers);
  }
  SendOut(tweezers);
  co_await EmptyTray();
  co_await Repair(&repairGlueData);
}

// The pointer leads into facePimpleData, which must not grow or shrink while the script runs.
Routine FacePimpleManager::PullOut(Ref<HeldTool> tweezers, const FacePimpleData* pimple) {
  Object& place = *pimple->bonesPimpleLayer->Owner().Parent();
  {
    const Pulse pulse(place);
    co_await Touch(tweezers, pimple->bonesPimpleLayer, place);
  }
  Vibrate();
  {
    const CloseUp closeUp(View{.size = zoom});
    const LoopingSound oozing("Mucus Letting");
    co_await Reach(tweezers, place, kTakesPlace);
    co_await PlayClip(tweezers->Get<Animator>(), "Grip");
    // Cap, pus and mask change without a wait between them, so no gap is seen.
    pimple->pusLayer->SetActive(false);
    pimple->pus->SetActive(true);
    pimple->mask->SetActive(true);
    // With clip "Face_Puc" this is "Face_Puc_Animation", and the tweezers play
    // "Face_Puc_Tweezer_Animation" beside it.
    pimple->pus->Get<Animator>()->Play(clip + "_Animation");
    co_await PlayClip(tweezers->Get<Animator>(), clip + "_Tweezer_Animation");
  }
  pimple->bonesPimpleLayer->Owner().SetActive(false);
  pimple->mask->SetActive(false);
  pimple->pus->Get<Animator>()->SetEnabled(false);
  Cheer(place);
  tweezers->Hang(*pimple->pus);
}
