#include "scenes/character/place_run.h"

Routine PlaceRun::Script() {
  if (tool) {
    co_await BringIn(tool, place);
    co_await LeadTo(place);
    if (staysThere) Play(sound);
    co_await Reach(tool, place);
  }
  co_await Work();
  Cheer(place ? Thing(place) : Thing(changes.front()));
}

Routine PlaceRun::Work() {
  std::vector<std::unique_ptr<Shown>> seen;
  for (const Ref<Object>& thing : atWork) seen.push_back(std::make_unique<Shown>(thing));
  if (staysThere) tool->Owner().SetActive(false);
  const LoopingSound heard(staysThere ? "" : sound);
  for (const Ref<Animator>& one : changes) {
    one->SetEnabled(true);
    one->Play(clip);
  }
  co_await PlayClip(changes.front(), clip);
}

Routine HoldRun::Work() {
  for (const Ref<Animator>& one : changes) one->Play(clip);
  Scrubbing how{.way = kHold, .sound = sound, .hint = indication, .newPress = bool(tool)};
  how.along.assign(changes.begin() + 1, changes.end());
  std::vector<std::unique_ptr<Shown>> there;
  for (const Ref<Object>& hand : hands) there.push_back(std::make_unique<Shown>(hand));
  Routine seen = ShowAtWork();
  co_await Scrub(changes.front(), clip, how);
  seen.Stop();
}

Routine HoldRun::ShowAtWork() {
  const auto show = [this](bool works) {
    for (const Ref<Object>& thing : atWork) {
      if (thing) thing->SetActive(works);  // the level may be gone
    }
  };
  const AtLast atRest([show] { show(false); });
  for (;;) {
    show(!indication->Active());
    co_await NextFrame();
  }
}
