/*
 * Runs a clipper over its stops after one touch, dropping a piece of hair at each while the old
 * hair thins over the new.
 */
#include "scenes/makeover/clipper.h"

namespace {
constexpr float kReaches = 0.5f, kCuts = 0.4f, kThinner = 0.16f, kFades = 0.5f;
}

Routine HairCuttingController::Script() {
  co_await BringIn(Machine);
  co_await Touch(Machine, hair);
  const LoopingSound buzzing("Trimmer");
  NewHairCut->SetActive(true);  // it shows through
  // Not awaited: with five stops it thins for 2.5 seconds as the cutting goes on.
  Fade(*DuplicateHairCut, kThinner, kFades * PrefabPos.size()).Easing(Ease::Linear);
  for (size_t i = 0; i < PrefabPos.size(); ++i) {
    co_await Reach(Machine, PrefabPos[i], kReaches);
    VibrateSoftly();
    // Pieces and stops share an index, so prefab needs at least as many entries as PrefabPos.
    prefab[i]->SetActive(true);
    LetFall(prefab[i]);
    co_await Shake(*Machine, kCuts, vec3(0.08f, 0.08f, 0), 14);
  }
  co_await Fade(*DuplicateHairCut, 0, kFades);
  Cheer(NewHairCut);
}

void HairCuttingController::Ended() {
  DuplicateHairCut->SetActive(false);
  NewHairCut->SetActive(true);
}
