/*
 * Waits for the press, uncovers what is beneath, then moves the thing off in two strokes.
 */
#include "scenes/character/press_away.h"

namespace {
constexpr float kStroke = 0.5f;
}

Routine PressAway::Script() {
  co_await Arrive();
  co_await Press(thing);
  Play(sound);
  for (const Ref<Object>& hidden : beneath) hidden->SetActive(true);
  // Both offsets count from here: from (2, 50) the defaults lead to (2, 55), then (32, 60).
  const vec2 worn = Flat(thing->Owner().Position());
  co_await Move(*thing, worn + lifted, kStroke);
  co_await Move(*thing, worn + away, kStroke);
  thing->Owner().SetActive(false);
  Cheer(thing);
}
