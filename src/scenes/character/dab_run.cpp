#include "scenes/character/dab_run.h"

#include "engine/sprite/sprite.h"

Routine DabRun::Script() {
  co_await BringIn(tool, dabs.front());
  co_await TreatAll(tool, dabs, &DabRun::PressOut);
}

Routine DabRun::PressOut(int number) {
  const Ref<TouchSpot> dab = dabs[number];
  co_await Reach(tool, dab);
  Play(sound);
  co_await PlayClip(tool->Get<Animator>(), clip);
  dab->Get<Sprite>()->colour.a = 1;
  Cheer(dab);
}
