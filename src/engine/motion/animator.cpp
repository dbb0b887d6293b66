/*
 * Moves clips on in time and writes their pose to the owner's objects. Animators::Step turns the
 * clock into passed seconds for a running animator; Advance walks through that time from event to
 * event, while Show writes the pose and Tell makes the calls. Begin switches clips and counts up
 * `plays`, by which Advance and Show notice that a handler has begun something else beneath them.
 * Show calls Bind when `isBound` is false, so the places a clip starts from are read at its first
 * pose, not at Begin. The clip sets belong to Animators, and an animator merely points into them.
 */
#include "engine/motion/animator.h"

#include <algorithm>
#include <cmath>

#include "engine/base/log.h"
#include "engine/sprite/looks.h"
#include "engine/world/world.h"

namespace {
// Seconds by which a moment may be missed and still count as reached, so that summed frame times
// do not skip past an event or key through rounding.
constexpr double kRounding = 1e-6;

Argument ArgumentOf(const ClipEvent& event) {
  return event.with ? Argument(*event.with) : Argument();
}
}  // namespace

// ---- what plays

const ClipSet& Animator::Set() {
  if (!set) set = &Owner().Home().animators->Clips(clips);
  return *set;
}

const Clip* Animator::Find(std::string_view name) {
  const Clip* found = Set().Find(name);
  // Of a missing file nothing is found; that was told when it was read.
  if (!found && !set->clips.empty()) {
    LogError("clips '" + clips + "' on " + Owner().Path() + ": " +
             UnknownName("clip", name, set->Names()));
  }
  return found;
}

// With `samePlaces` and the same clip the starts are kept: a turn by 20 begun at 0 and played anew
// at 10 still ends at 20, not 30. `shown` goes back to -1 so that pictures and switches are
// written again.
void Animator::Begin(const Clip& next, double at, bool samePlaces) {
  if (!samePlaces || clip != &next) isBound = false;
  for (Bound& track : bound) {
    track.shown = -1;
    if (!track.object) isBound = false;  // there may be another by now
  }
  clip = &next;
  time = at;
  until = Owner().Home().now;
  nextEvent = 0;
  ended = false;
  ++plays;
}

// After its end a clip is bound afresh: a move by 1 that went from 0 to 1 then goes from 1 to 2.
void Animator::Play(std::string name) {
  if (const Clip* next = Find(name)) Begin(*next, 0, !ended);
}

void Animator::PlayAt(std::string_view name, float part) {
  const Clip* next = Find(name);
  if (!next) return;
  // A loop takes the fraction, so 1.25 means 0.25 and 1 means the beginning; without a loop 1.25
  // means the end.
  const double at = (next->loop ? part - std::floor(part) : Clamp01(part)) * next->seconds;
  constexpr double kSame = 1e-4;
  // Asked for the moment it is already at, the clip keeps its exact time and its place among the
  // events, so none is told twice. Otherwise events up to `at` are passed over, except from 0,
  // where an event at 0 is still told.
  const bool goesOn = next == clip && std::abs(at - time) < kSame;
  const size_t told = nextEvent;
  Begin(*next, goesOn ? time : at, true);
  if (goesOn) {
    nextEvent = told;
  } else if (at > 0) {
    while (nextEvent < next->events.size() && next->events[nextEvent].at <= at) ++nextEvent;
  }
}

void Animator::SetBool(std::string_view name, bool on) {
  // A clip that has ended still gives its name in State, so turning it on again does nothing. Past
  // this line, `on` being false means that clip is the current one, hence `set` is there and has
  // clips.
  if (on == (State() == name) || name.empty()) return;
  if (on) Play(std::string(name));
  else Begin(set->clips[set->start], 0, false);
}

void Animator::SetClips(std::string file) {
  clips = std::move(file);
  set = nullptr;
  clip = nullptr;
  isBound = false;
  // Begin is not reached when the new set is empty, so the count goes up here as well; an Advance
  // under way then stops before it uses the null `clip`.
  ++plays;
  if (!Set().clips.empty()) Begin(set->clips[set->start], 0, false);
}

std::string Animator::State() const { return clip ? clip->name : ""; }

float Animator::Part() const {
  if (!clip) return 0;
  if (ended) return 1;
  return clip->seconds > 0 ? Clamp01(float(time / clip->seconds)) : 0;
}

bool Animator::IsPlaying() const { return clip && !ended && speed > 0 && Running(); }

void Animator::OnCreate() {
  Owner().Home().animators->all.push_back(this);
  if (!clip && !clips.empty() && !Set().clips.empty()) Begin(set->clips[set->start], 0, false);
}

// Time spent disabled is left out, so the clip does not leap ahead.
void Animator::OnEnable() { until = Owner().Home().now; }

// ---- the pose

void Animator::Bind() {
  isBound = true;
  bound.assign(clip->tracks.size(), {});
  for (size_t i = 0; i < bound.size(); ++i) {
    const ClipTrack& track = clip->tracks[i];
    Bound& to = bound[i];
    Object* object = Owner().Find(track.object);
    if (!object) {
      Owner().Home().animators->TellOnce(track.where + ": '" + Owner().Path() + "' has no '" +
                                         track.object + "'");
      // The entry stays without an object and Show passes over it; the next Begin clears `isBound`
      // so that the object is sought again.
      continue;
    }
    // Keeps the component beside the pointer into it, because Show tests `look` before it writes
    // through that pointer.
    const auto look = [&](auto of) {
      to.look = FirstWith(*object, of);
      return to.look ? of(*to.look) : nullptr;
    };
    to.object = object;
    switch (track.property) {
      case ClipProperty::Place:
        to.start = object->Position();
        break;
      case ClipProperty::Turn:
        to.start = object->Turn();
        break;
      case ClipProperty::Scale:
        to.start = object->Scale();
        break;
      case ClipProperty::Alpha:
        to.number = look(AlphaOf);
        break;
      case ClipProperty::Fill:
        to.number = look(FillOf);
        break;
      case ClipProperty::Picture:
        to.picture = look(PictureOf);
        break;
      case ClipProperty::On:
        break;
    }
    if (to.number) to.start = vec3(*to.number);
  }
}

void Animator::Show() {
  if (!isBound) Bind();
  const int play = plays;
  for (size_t i = 0; i < bound.size(); ++i) {
    const ClipTrack& track = clip->tracks[i];
    Bound& to = bound[i];
    if (!to.object) continue;
    const float at = float(time);
    if (track.Jumps()) {
      const int key = track.KeyAt(at + float(kRounding));
      // Written when the key changes, not at each pose, so others may switch the thing between
      // keys. Before the first key it is left as it is.
      if (key == to.shown) continue;
      to.shown = key;
      if (key < 0) continue;
      if (track.property == ClipProperty::Picture) {
        if (to.look) *to.picture = track.keys[key].picture;
        continue;
      }
      to.object->SetActive(track.keys[key].value.x != 0);
      if (plays != play) return;  // what came to life began another clip
      continue;
    }
    const vec3 value = track.At(at, to.start);
    switch (track.property) {
      case ClipProperty::Place:
        to.object->SetPosition(value);
        break;
      case ClipProperty::Turn:
        to.object->SetTurn(value);
        break;
      case ClipProperty::Scale:
        to.object->SetScale(value);
        break;
      default:
        if (to.look) *to.number = value.x;
    }
  }
}

// ---- the run

void Animator::Advance(double seconds) {
  const int play = plays;
  const auto interrupted = [&] { return plays != play || !Running(); };
  while (speed > 0) {
    const bool event = nextEvent < clip->events.size();
    const double next = event ? clip->events[nextEvent].at : clip->seconds;
    if (time + seconds * speed + kRounding < next) {
      time += seconds * speed;
      break;
    }
    // With kRounding a moment can be reached slightly before its time; the outer max keeps the
    // seconds left from going below 0 and the clip from running backwards.
    seconds = std::max(0.0, seconds - std::max(0.0, next - time) / speed);
    time = std::max(time, next);
    if (event) {
      Show();
      if (interrupted()) return;
      // `nextEvent` moves on before the call: a handler that disables the animator does not get
      // the event again later, and the 0 set by a Begin inside the handler stays.
      Tell(clip->events[nextEvent++]);
      if (interrupted()) return;
    } else if (clip->loop) {
      // Nothing is bound again here, so a turn by 20 starts each round from the same angle instead
      // of adding up.
      time = 0;
      nextEvent = 0;
    } else {
      ended = true;
      Show();
      // What a handler began during Show goes before `then`.
      if (!interrupted() && !clip->then.empty()) Play(clip->then);
      return;
    }
  }
  Show();
}

// Takes the first in the owner's order. Tell and OnCheck share it, so the checker judges by the
// same rule as the run.
Component* Animator::Receiver(std::string_view call) const {
  for (Component* component : Owner().Components()) {
    if (component->Alive() && component->Type().FindOperation(call)) return component;
  }
  return nullptr;
}

void Animator::Tell(const ClipEvent& event) {
  Component* receiver = Receiver(event.call);
  if (!receiver) {
    Owner().Home().animators->TellOnce(event.where + ": clip '" + event.clip + "' calls '" +
                                       event.call + "', which nothing on " + Owner().Path() +
                                       " knows");
    return;
  }
  Guarded("clip '" + event.clip + "' calling " + event.call,
          [&] { receiver->Run(event.call, ArgumentOf(event)); });
}

// ---- all of them

const ClipSet& Animators::Clips(const std::string& file) {
  const auto known = sets.find(file);
  if (known != sets.end()) return known->second;
  const auto path = World::Live().options.assets / "clips" / (file + ".xml");
  return sets.emplace(file, ReadClips(DataNode::Load(path), file)).first->second;
}

void Animators::TellOnce(const std::string& error) {
  if (told.insert(error).second) LogError(error);
}

void Animators::Step(const World& world, float realSeconds) {
  // OnCreate may add to `all` while handlers run, so the count is fixed and entries are reached by
  // index; newcomers wait for the next step.
  const size_t count = all.size();
  for (size_t i = 0; i < count; ++i) {
    Animator* animator = all[i].Get();
    if (!animator || !animator->clip || animator->ended || !animator->Running()) continue;
    if (!world.Takes(*animator)) {
      // Not started yet: it is seen in its first pose, and events wait until all beside it have
      // started.
      if (!world.fullScreen && !animator->isBound) animator->Show();
      continue;
    }
    // Moving `until` back makes up for it: with both clocks at 10 and 0.02 real seconds it becomes
    // 9.98, so 0.02 s are played.
    if (world.fullScreen) animator->until -= realSeconds;  // the game's clock stands still
    const double passed = world.now - animator->until;
    animator->until = world.now;
    animator->Advance(passed);
  }
  std::erase_if(all, [](const Ref<Animator>& animator) { return !animator; });
}

// ---- for the scene checker

// Calls without receiver, objects that are not there.
void Animator::OnCheck(std::vector<std::string>& faults) const {
  for (const Clip& clip : Owner().Home().animators->Clips(clips).clips) {
    for (const ClipEvent& event : clip.events) {
      if (Receiver(event.call)) continue;
      faults.push_back(event.where + ": clip '" + clip.name + "' calls '" + event.call +
                       "', which nothing beside it knows");
    }
    for (const ClipTrack& track : clip.tracks) {
      if (!Owner().Find(track.object)) {
        faults.push_back(track.where + ": there is no '" + track.object + "'");
      }
    }
  }
}
