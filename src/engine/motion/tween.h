#pragma once
// Tweens: a value led from where it is to where it should be.
//
//   Move(tool, work, 0.5f).Easing(Ease::OutBack).After(0.2f).Then(this, &Tool::Arrive);
//
// The start value is read at the first update after the delay. Several on one property run together
// and the later created writes last; one on a single axis leaves the others free. They go on while
// their target is switched off and end silently when it is destroyed. One of 0 s completes at the
// next tween update. Those of a full-screen object go on in real time, while game time stands
// still.
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/maths.h"
#include "engine/world/callback.h"
#include "engine/world/component.h"

class World;

enum class Ease {
  OutQuad,
  Linear,
  InQuad,
  InOutQuad,
  OutBack,
  InBack,
  InOutBack,
  OutBounce,
  OutElastic
};
template <>
inline const EnumNames<Ease> namesOf<Ease> = {
    {"OutQuad", Ease::OutQuad},      {"Linear", Ease::Linear},
    {"InQuad", Ease::InQuad},        {"InOutQuad", Ease::InOutQuad},
    {"OutBack", Ease::OutBack},      {"InBack", Ease::InBack},
    {"InOutBack", Ease::InOutBack},  {"OutBounce", Ease::OutBounce},
    {"OutElastic", Ease::OutElastic}};
float Eased(Ease ease, float part);

enum class Loop {
  None,
  Restart,
  PingPong,
  Incremental
};  // incremental: each round adds to the last
template <>
inline const EnumNames<Loop> namesOf<Loop> = {{"None", Loop::None},
                                              {"Restart", Loop::Restart},
                                              {"PingPong", Loop::PingPong},
                                              {"Incremental", Loop::Incremental}};

struct TweenState;

// A running tween. Dropping the handle does not end it.
class Tween {
 public:
  Tween() = default;
  explicit Tween(std::shared_ptr<TweenState> state) : state(std::move(state)) {}
  Tween& Easing(Ease ease);  // quadratic out when not told
  Tween& After(float seconds);
  Tween& Loops(int rounds, Loop kind);  // -1: without end
  Tween& Relative();                    // the goal counts from where the target stands at the start
  Tween& Named(std::string id);
  Tween& EachStep(Callback<float> step);  // after each write, with the eased part 0 to 1
  Tween& Then(Action done);               // once, after the last value is written
  template <std::derived_from<Referable> T, class F>
  Tween& Then(T* owner, F f) {
    return Then(Action(owner, std::move(f)));
  }
  template <std::derived_from<Referable> T, class F>
  Tween& EachStep(T* owner, F f) {
    return EachStep(Callback<float>(owner, std::move(f)));
  }

  // Completing: the last value is written and Then runs. One without end just stops. A stopped
  // shake leaves its target where it began.
  void Stop(bool complete = false);
  void Rewind();  // stops it and writes the value it started from
  void Pause();
  void Resume();
  bool Running() const;  // also while it is paused or waits for its delay

 private:
  friend class TweenAnimation;
  std::shared_ptr<TweenState> state;
};

// What a tween moves or fades: an object, or a component and its object. Tweens::Stop with that
// component then stops it too.
struct TweenTarget {
  TweenTarget(Object& object) : object(object) {}
  TweenTarget(Component& component) : object(component.Owner()), component(&component) {}
  Object& object;
  Component* component = nullptr;
};

// ---- places; two numbers leave the depth as it is
Tween Move(TweenTarget target, vec3 to, float seconds);  // local
Tween Move(TweenTarget target, vec2 to, float seconds);
Tween MoveX(TweenTarget target, float to, float seconds);
Tween MoveY(TweenTarget target, float to, float seconds);
Tween MoveWorld(TweenTarget target, vec3 to, float seconds);
Tween MoveWorld(TweenTarget target, vec2 to, float seconds);
// Local Euler angles, the shortest way on each axis.
Tween Turn(TweenTarget target, vec3 to, float seconds);
Tween Turn(TweenTarget target, float z, float seconds);       // about z only
Tween TurnFully(TweenTarget target, vec3 by, float seconds);  // by the whole angle, also over 360
Tween Scale(TweenTarget target, vec3 to, float seconds);
Tween Scale(TweenTarget target, vec2 to, float seconds);
Tween Scale(TweenTarget target, float uniform, float seconds);
Tween ScaleX(TweenTarget target, float to, float seconds);
Tween ScaleY(TweenTarget target, float to, float seconds);
// In arcs of that height, evenly along the way.
Tween Jump(TweenTarget target, vec3 to, float height, int jumps, float seconds);  // local
Tween JumpWorld(TweenTarget target, vec3 to, float height, int jumps, float seconds);
// Swings about its place and ends there, also when another shake runs already. `strength`: how far
// on each axis; `vibrations`: swings a second; `randomness`: 0 swings evenly, 90 never twice alike;
// `fade` lets the swings die out.
Tween Shake(TweenTarget target, float seconds, vec3 strength, int vibrations = 10,
            float randomness = 90, bool fade = true);
// ---- looks; of the given component, or of the first on the object that has them
// Of a Sprite, Stroke, Image, Text or CanvasGroup.
Tween Fade(TweenTarget picture, float alpha, float seconds);
Tween Tint(TweenTarget picture, Colour to, float seconds);  // its alpha stays
Tween Fill(TweenTarget picture, float to, float seconds);   // 0 to 1
Tween Zoom(TweenTarget camera, float size, float seconds);  // the camera's half height
// ---- anything; ends with its owner
Tween Value(Referable& owner, float from, float to, float seconds, Callback<float> write);

// A goal in data: three numbers, two that leave the depth as it is, or one that means what its kind
// of tween needs.
struct TweenGoal : vec3 {
  TweenGoal(vec3 value = vec3(0)) : vec3(value) {}
  TweenGoal(float x, float y, float z) : vec3(x, y, z) {}
  int numbers = 3;
};
void ReadValue(TweenGoal& into, const Reading& r);

// A tween set up in scene data. It plays when started so; PlayTweens starts it again from where its
// target stands, delay included, whenever code asks by its id.
class TweenAnimation : public Component {
 public:
  enum class Kind {
    Move,
    MoveX,
    MoveY,
    MoveWorld,
    Turn,
    TurnFully,
    Scale,
    ScaleX,
    ScaleY,
    Fade,
    Fill,
    Zoom,
    Shake
  };
  std::string id;
  Kind kind = Kind::Move;
  TweenGoal to;  // fades, fills, zooms, single axes: one number; turns: one is about z
  bool relative = false;
  bool fromGiven = false;  // start at `from` instead of where it stands; it is there at once
  TweenGoal from;
  float seconds = 0.5f, delay = 0;
  Ease ease = Ease::OutQuad;
  int rounds = 0;  // -1: without end; 0: one, or without end when there is a `loop`
  Loop loop = Loop::None;
  int vibrations = 10;        // a second, of a shake
  bool playOnEnable = false;  // one without end goes back to its start when it is disabled
  Event<> onEnd;

  static void Describe(auto& d) {
    d.Field("id", &TweenAnimation::id);
    d.Field("kind", &TweenAnimation::kind);
    d.Field("to", &TweenAnimation::to);
    d.Field("relative", &TweenAnimation::relative);
    d.Field("from", &TweenAnimation::from);
    d.Field("fromGiven", &TweenAnimation::fromGiven);
    d.Field("seconds", &TweenAnimation::seconds);
    d.Field("delay", &TweenAnimation::delay);
    d.Field("ease", &TweenAnimation::ease);
    d.Field("rounds", &TweenAnimation::rounds);
    d.Field("loop", &TweenAnimation::loop);
    d.Field("vibrations", &TweenAnimation::vibrations);
    d.Field("playOnEnable", &TweenAnimation::playOnEnable);
    d.Field("onEnd", &TweenAnimation::onEnd);
    d.Operation("Play", &TweenAnimation::Play);
    d.Operation("StopTween", &TweenAnimation::StopTween);
    d.Operation("Pause", &TweenAnimation::Pause);
    d.Operation("Resume", &TweenAnimation::Resume);
  }
  void Play();  // anew, delay included
  void StopTween();
  void Pause();
  void Resume();  // goes on where it paused; one that does not run starts
  void OnEnable() override;
  void OnDisable() override;

 private:
  Tween Start(const TweenGoal& goal, float length);
  bool WithoutEnd() const { return rounds < 0 || (rounds == 0 && loop != Loop::None); }
  Tween running;
};
template <>
inline const EnumNames<TweenAnimation::Kind> namesOf<TweenAnimation::Kind> = {
    {"Move", TweenAnimation::Kind::Move},     {"MoveX", TweenAnimation::Kind::MoveX},
    {"MoveY", TweenAnimation::Kind::MoveY},   {"MoveWorld", TweenAnimation::Kind::MoveWorld},
    {"Turn", TweenAnimation::Kind::Turn},     {"TurnFully", TweenAnimation::Kind::TurnFully},
    {"Scale", TweenAnimation::Kind::Scale},   {"ScaleX", TweenAnimation::Kind::ScaleX},
    {"ScaleY", TweenAnimation::Kind::ScaleY}, {"Fade", TweenAnimation::Kind::Fade},
    {"Fill", TweenAnimation::Kind::Fill},     {"Zoom", TweenAnimation::Kind::Zoom},
    {"Shake", TweenAnimation::Kind::Shake}};

// The object's tweens of that id, all of them when the id is empty. False: there are none.
bool PlayTweens(Object& on, std::string_view id = {});  // anew, from where the target stands
bool PauseTweens(Object& on, std::string_view id = {});
bool ResumeTweens(Object& on, std::string_view id = {});  // those that do not run start
bool StopTweens(Object& on, std::string_view id = {});

// All tweens of the world.
class Tweens {
 public:
  ~Tweens();
  void Step(const World& world, float realSeconds);  // all of them, in order of creation
  void Stop(const Referable& target,
            bool complete = false);  // an object's (its components' too) or a component's
  void StopPlace(const Object& target,
                 bool complete = false);  // only what moves, turns or scales it
  void StopNamed(std::string_view id, bool complete = false);
  void StopAll(bool complete = false);
  void Add(std::shared_ptr<TweenState> state);
  int Count() const;

 private:
  template <class Which>
  void StopThose(bool complete, Which which);
  void Begin(TweenState& state);
  void Tidy();

  std::vector<std::shared_ptr<TweenState>> running;
  int inside = 0;  // how many walks over the list are under way; it only grows meanwhile
};
