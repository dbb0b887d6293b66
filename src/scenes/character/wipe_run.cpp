/*
 * Swaps the listed objects, brings the tool in and has the patches rubbed away, one by one or all
 * together, with a ring routine for each. Ended then hides what the patches belong to.
 */
#include "scenes/character/wipe_run.h"

#include "engine/base/log.h"

Routine WipeRun::Script() {
  for (const Ref<Object>& thing : off) thing->SetActive(false);
  for (const Ref<Object>& thing : on) thing->SetActive(true);
  co_await BringIn(tool);
  const Armed inHand(tool);
  std::vector<Routine> rings;
  if (inOrder) {
    for (const Ref<RubFade>& patch : patches) {
      rings.push_back(MarkUntilDone(patch));
      co_await Wipe(tool, patch);
    }
  } else {
    for (const Ref<RubFade>& patch : patches) rings.push_back(MarkUntilDone(patch));
    co_await WipeAll(tool, patches);
  }
  if (!endLog.empty()) Log(endLog);
  Cheer(tool);
}

Routine WipeRun::MarkUntilDone(Ref<RubFade> patch) {
  const Marker ring(patch);
  // A reference that has become null counts as done, so the ring doesn't wait for a patch that no
  // longer exists.
  const Until isDone{[patch] { return !patch || patch->IsDone(); }};
  co_await isDone;
}

// Also when it was skipped.
void WipeRun::Ended() {
  for (const Ref<RubFade>& patch : patches) patch->Owner().SetActive(false);
  ModuleStep::Ended();
}
