#pragma once
// An animator plays clips on its object and what lies below it: places, turns, sizes, alphas,
// fills, pictures, switches, and events that call an operation by name on the components beside it,
// also on disabled ones. How clips are written stands in clip.h.
//
// Disabled, the pose stays; enabled again, it goes on where it was. At speed 0 a frame is held.
// Each event is told once a round, in order, however long the frames are; the pose is then that of
// the event. A handler may disable its animator, hold it, play something else or destroy the
// object: nothing more of the clip happens until it goes on. Once a clip has ended, its things are
// free.
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/motion/clip.h"
#include "engine/world/component.h"

class World;

class Animator : public Component {
 public:
  std::string clips;  // the file in assets/clips
  float speed = 1;

  static void Describe(auto& d) {
    d.Field("clips", &Animator::clips);
    d.Field("speed", &Animator::speed);
    d.Operation("Play", &Animator::Play);
  }

  // From its beginning; an unknown name is logged and changes nothing. When it is off, the clip
  // waits for it to be enabled. What a clip moves `by` some way starts where it stands; a clip that
  // is played anew before its end starts from the same places.
  void Play(std::string clip);
  // From that part (0 to 1); events before it are left out.
  void PlayAt(std::string_view clip, float part);
  // Plays the clip of that name when it turns on, the default one when it turns off.
  void SetBool(std::string_view name, bool on);
  void SetClips(std::string file);  // another set at run time; its default clip plays
  std::string State() const;        // the clip's name; empty when there is none
  float Part() const;               // of the current round, 0 to 1; 1 when the clip has ended
  bool IsPlaying() const;           // on, not held, and not at the clip's end

  void OnCreate() override;
  void OnEnable() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 private:
  friend class Animators;
  struct Bound {  // what a track of the clip writes to
    Ref<Object> object;
    Ref<Component> look;
    float* number = nullptr;  // inside the look
    const Picture** picture = nullptr;
    vec3 start{0};
    int shown = -1;  // the last key of a track that jumps
  };

  // Who takes a clip's call; null when nobody beside it does.
  Component* Receiver(std::string_view call) const;
  const ClipSet& Set();
  const Clip* Find(std::string_view name);
  void Begin(const Clip& next, double at, bool samePlaces);
  void Bind();
  void Show();
  void Advance(double seconds);
  void Tell(const ClipEvent& event);

  const ClipSet* set = nullptr;  // kept by the world's animators
  const Clip* clip = nullptr;
  std::vector<Bound> bound;
  bool isBound = false, ended = false;
  double time = 0;   // in this round of the clip
  double until = 0;  // up to where it has played, on the game's clock
  size_t nextEvent = 0;
  int plays = 0;  // how often something was begun
};

// All animators of the world.
class Animators {
 public:
  void Step(const World& world, float realSeconds);  // all that run, in order of creation
  const ClipSet& Clips(const std::string& file);     // read once

 private:
  friend class Animator;
  void TellOnce(const std::string& error);

  std::vector<Ref<Animator>> all;
  std::map<std::string, ClipSet> sets;
  std::set<std::string> told;
};
