#include "scenes/character/wipe_run.h"

#include "engine/base/log.h"

Routine WipeRun::Script() {
  Log("Activity Start");
  for (const Ref<Object>& thing : off) thing->SetActive(false);
  for (const Ref<Object>& thing : on) thing->SetActive(true);
  co_await BringIn(tool, patches.front());
  const Armed inHand(tool);
  if (inOrder) {
    for (const Ref<RubFade>& patch : patches) co_await Wipe(tool, patch);
  } else {
    co_await WipeAll(tool, patches);
  }
  Cheer(tool);
}

// Also when it was skipped.
void WipeRun::Ended() {
  for (const Ref<RubFade>& patch : patches) patch->Owner().SetActive(false);
  ModuleStep::Ended();
}
