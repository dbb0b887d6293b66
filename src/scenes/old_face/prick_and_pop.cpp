/*
 * Works in two rounds: the needle visits the pimples that have a `pricked` spot, then Pop() takes
 * the whole list in its order. Treat() fills `waiting` and `spots` side by side, so the number
 * given to Prick() finds the pimple of that spot.
 */
#include "scenes/old_face/prick_and_pop.h"

#include "engine/base/log.h"

namespace {
constexpr float kReaches = 0.5f, kPricks = 0.5f, kSwells = 0.5f, kPops = 0.5f, kGoes = 0.5f;
constexpr vec2 kBeforeIt{0.5f, -0.7f};
}  // namespace

Routine PrickAndPop::Treat() {
  // Pointers left from an earlier run would shift the numbers.
  waiting.clear();
  std::vector<Ref<TouchSpot>> spots;
  for (const OldFacePimple& pimple : pimples) {
    // Of three pimples where the second has no spot, `waiting` holds the first and third, and
    // number 1 means the third.
    if (!pimple.pricked) continue;
    waiting.push_back(&pimple);
    spots.push_back(pimple.pricked);
  }
  co_await BringIn(needle);
  co_await TreatAll(needle, spots, &PrickAndPop::Prick);
  Log(title + " Activity is Completed");
  SendOut(needle);
  co_await Seconds(kGoes);
  Log(title + "-MultiTouch Activity is Started");
  for (const OldFacePimple& pimple : pimples) co_await Pop(&pimple);
}

Routine PrickAndPop::Prick(int number) {
  const OldFacePimple* pimple = waiting[number];
  const auto near = Near(pimple->pimpleLayer);
  // First to a point beside the pimple, then straight in.
  co_await Reach(needle, pimple->pimpleLayer, kReaches, kBeforeIt);
  co_await Reach(needle, pimple->pimpleLayer, kPricks);
  Play("Needle in Pimple");
  co_await GrowIn(pimple->pimpleDotLayer, kSwells);
  Cheer(pimple->pimpleLayer);
}

Routine PrickAndPop::Pop(const OldFacePimple* pimple) {
  hint->SetWorldPosition(Flat(pimple->pimpleLayer->WorldPosition()));
  co_await Squeeze(hint);
  VibrateSoftly();
  Play("Pimple Pop");
  Scale(*pimple->pimpleLayer, 0, kPops);
  if (pimple->pimpleLayer2) Scale(*pimple->pimpleLayer2, 0, kPops);
  if (pimple->pimpleDotLayer->Active()) Scale(*pimple->pimpleDotLayer, 0, kPops);
  co_await GrowIn(pimple->pimpleDirtLayer, kPops);
  co_await Fade(*pimple->pimpleDirtLayer, 0, kPops);
  // The shrinking wasn't awaited, but takes 0.5 s, and the splash took 1 s: it is over by now.
  pimple->pimpleLayer->SetActive(false);
  pimple->pimpleDirtLayer->SetActive(false);
}
