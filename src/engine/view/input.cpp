/*
 * Turns the events that came in between frames into one steady state per frame. The Touch calls
 * and Key only queue; BeginFrame ages the touches and replays the queue through Take. An event
 * that would hide a beginning or an end is put off to the next frame, with whatever follows of the
 * same finger.
 */
#include "engine/view/input.h"

#include <algorithm>
#include <cctype>

#include "engine/view/camera.h"
#include "engine/world/world.h"

namespace {
vec2 ToWorld(vec2 place) {
  const Camera* camera = Camera::Main();
  return camera ? camera->ToWorld(place) : place / World::Live().unit;
}

char Capital(char key) { return char(std::toupper(static_cast<unsigned char>(key))); }
}  // namespace

vec2 Input::WorldPlace() const { return ToWorld(place); }
vec2 Input::WorldPlacePressed() const { return ToWorld(pressed); }

vec2 Input::WorldMoved() const {
  // Both points go through the present camera, so its own movement doesn't count.
  return moved == vec2(0) ? vec2(0) : ToWorld(place) - ToWorld(place - moved);
}

bool Input::KeyDown(char key) const { return keys.find(Capital(key)) != keys.npos; }

void Input::TouchDown(long id, vec2 at) { waiting.push_back({Happening::Touching, id, at}); }
void Input::TouchMove(long id, vec2 at) { waiting.push_back({Happening::Moving, id, at}); }
void Input::TouchUp(long id, vec2 at, bool cancelled) {
  waiting.push_back({cancelled ? Happening::Cancelling : Happening::Leaving, id, at});
}
void Input::Key(char key) { waitingKeys += Capital(key); }

void Input::BeginFrame() {
  std::erase_if(touches, [](const Touch& touch) { return touch.Left(); });
  for (Touch& touch : touches) touch.phase = TouchPhase::Stationary;
  down = up = false;
  const vec2 before = place;

  keys = std::exchange(waitingKeys, "");
  std::vector<Happening> later;
  for (const Happening& next : std::exchange(waiting, {})) {
    // Once something of a finger waits, all that follows of it waits too.
    const bool follows = std::any_of(later.begin(), later.end(),
                                     [&](const Happening& held) { return held.id == next.id; });
    // Down, move and up within one frame: the down is taken, the move must wait behind it and the
    // up behind the move; the next frame takes both.
    if (follows || !Take(next)) later.push_back(next);
  }
  waiting = std::move(later);
  // A fresh press may lie far from the last one, and that jump is no movement.
  moved = down || !(held || up) ? vec2(0) : place - before;
}

bool Input::Take(const Happening& next) {
  Touch* touch = FindTouch(next.id);
  if (next.kind == Happening::Touching) {
    if (touch && !touch->Left()) return true;  // its end got lost; it simply goes on
    if (ignoresNew) return true;
    // This finger's last touch, or the pointer's end, is to be seen for this frame first.
    if (touch || up) return false;
    touches.push_back({next.id, TouchPhase::Began, next.place});
    if (!held) {
      pointer = next.id;
      place = pressed = next.place;
      down = held = true;
      ++pressNumber;
    }
    return true;
  }
  if (!touch || touch->Left()) return true;  // of a finger that never touched
  if (touch->phase == TouchPhase::Began) return false;
  const bool changed = touch->place != next.place;
  touch->place = next.place;
  if (next.kind == Happening::Moving) {
    if (changed) touch->phase = TouchPhase::Moved;
  } else {
    touch->phase = next.kind == Happening::Leaving ? TouchPhase::Ended : TouchPhase::Cancelled;
  }
  // pointer keeps its old number after the end, so held has to be asked too.
  if (held && pointer == next.id) {
    place = next.place;
    if (touch->Left()) {
      held = false;
      up = true;
    }
  }
  return true;
}

// The result points into touches and holds only until that list changes.
Touch* Input::FindTouch(long id) {
  const auto found = std::find_if(touches.begin(), touches.end(),
                                  [&](const Touch& touch) { return touch.id == id; });
  return found == touches.end() ? nullptr : &*found;
}
