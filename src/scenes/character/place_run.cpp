/*
 * Leads a tool to its place, then lets Work play the clip and hold the script until it is over.
 * Without a tool it goes straight to Work, and without a place it cheers at the first animator.
 */
#include "scenes/character/place_run.h"

Routine PlaceRun::Script() {
  if (tool) {
    co_await BringIn(tool);
    co_await LeadTo(place);
    // Heard once for a thing that stays; a carried tool has its loop in Work.
    if (staysThere) Play(sound);
    const Shown running(tool->inHand);  // on its way, too
    co_await Reach(tool, place);
  }
  co_await Work();
  Cheer(place ? Thing(place) : Thing(changes.front()));
}

Routine PlaceRun::Work() {
  const Shown seen(atWork);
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
  Scrubbing how{.way = kHold, .sound = sound, .atWork = atWork, .hint = indication};
  // The first animator is scrubbed itself, so of three only two go along.
  how.along.assign(changes.begin() + 1, changes.end());
  std::vector<std::unique_ptr<Shown>> there;
  for (const Ref<Object>& hand : hands) there.push_back(std::make_unique<Shown>(hand));
  co_await Scrub(changes.front(), clip, how);
}
