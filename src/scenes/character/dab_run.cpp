/*
 * Passes PressOut to TreatAll, which runs it for a dab by its number: the tool reaches the dab,
 * plays its clip, and the dab fades in.
 */
#include "scenes/character/dab_run.h"

#include "engine/sprite/sprite.h"

namespace {
constexpr float kOnItsWay = 0.5f;
constexpr float kSeen = 0.5f, kSoaksIn = 1;
}  // namespace

Routine DabRun::Script() {
  co_await BringIn(tool);
  co_await TreatAll(tool, dabs, &DabRun::PressOut);
}

Routine DabRun::PressOut(int number) {
  const Ref<TouchSpot> dab = dabs[number];
  if (restTurn) Turn(*tool, 0, kOnItsWay);
  co_await Reach(tool, dab, kOnItsWay, offset);
  Play(sound);
  // Above 0 the clip and the fade overlap; at 0 the clip must end before the dab appears.
  if (comesSeconds > 0) tool->Get<Animator>()->Play(clip);  // it comes while the tool works
  else co_await PlayClip(tool->Get<Animator>(), clip);
  co_await Fade(*dab, 1, comesSeconds);
  Cheer(dab);
  if (heals) {
    // The search starts at the parent, so the dab fades along with the sores beside it.
    for (Sprite* sore : dab->Owner().Parent()->GetAllBelow<Sprite>())
      Fade(*sore, 0, kSoaksIn).After(kSeen);
  }
  if (restTurn) co_await Turn(*tool, restTurn, kOnItsWay);
}
