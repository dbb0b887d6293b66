/*
 * Leads the comb to the patches through TreatAll, which gets Comb as the routine for one patch.
 * Comb thins that patch's flakes, and after the last patch Script sends the comb out and fades
 * every layer to nothing.
 */
#include "scenes/character/comb.h"

namespace {
constexpr float kOnItsWay = 0.5f;
constexpr float kThinner = 0.45f;  // is left of a patch that was combed
constexpr float kFades = 1;
}  // namespace

Routine Character11CombController::Script() {
  co_await BringIn(tool);
  co_await TreatAll(tool, dandruffColliders, &Character11CombController::Comb);
  SendOut(tool);
  co_await Seconds(kOnItsWay);
  for (const Ref<Object>& flakes : dandruffLayer) Fade(*flakes, 0, kFades);
  co_await Seconds(kFades);
}

Routine Character11CombController::Comb(int patch) {
  const Ref<TouchSpot> spot = dandruffColliders[patch];
  Turn(*tool, spot->Owner().WorldTurn(), kOnItsWay);
  co_await Reach(tool, spot, kOnItsWay);
  Play("combSound");
  // The layer is found by the number of its collider, so both lists must keep the same order; at()
  // throws if the layer is absent.
  Fade(*dandruffLayer.at(patch), kThinner, kFades);
  co_await PlayClip(tool->Get<Animator>(), clip);
  Cheer(spot);
  Turn(*tool, 0, kOnItsWay);
  tool->GlideHome();
}
