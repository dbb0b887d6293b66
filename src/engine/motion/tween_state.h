#pragma once
// What a running tween remembers.
#include "engine/motion/tween.h"

class Camera;

struct TweenState {
  enum class What { Nothing, Place, WorldPlace, Turn, Scale, Colour, Number, Call };
  enum class Way { Straight, ShortestTurn, Jump, Shake };

  // ---- as it was ordered
  Ref<Referable> target;     // it ends silently with this
  Ref<Object> object;        // of the target; empty when that is neither object nor component
  Ref<Component> orderedBy;  // the component that was named as target
  std::string id;
  What what = What::Nothing;
  Way way = Way::Straight;
  bool axes[3] = {true, true, true};  // those that it writes
  float* number = nullptr;            // inside the target
  Colour* colour = nullptr;
  Callback<float> write;
  vec3 from{0}, to{0};
  bool relative = false;
  Ease ease = Ease::OutQuad;
  float seconds = 0, delay = 0;
  int rounds = 1;
  Loop loop = Loop::None;
  float height = 0;  // of jumps
  int jumps = 1;
  vec3 strength{0};  // of a shake
  int swings = 2;
  float randomness = 90;
  bool fade = true;
  unsigned seed = 0;
  Callback<float> step;
  Action done;

  // ---- as it runs
  double start = 0;   // on the game's clock, before the delay
  double heldAt = 0;  // how far it was when it was paused
  bool paused = false, begun = false, over = false;
  vec3 lastWritten{0};

  bool WithoutEnd() const { return rounds < 0; }
  bool IsShake() const { return way == Way::Shake; }
  vec3 Read() const;
  void Write(vec3 value);
  void ReadStart();                  // once, at the first update
  void Show(int round, float part);  // writes the value there and tells the step callback
  void Finish();                     // the last value, then what comes after
  void PutBackShake();               // to where it began, unless something else moved it since
  void DropCallbacks();

 private:
  vec3 At(int round, float part, float eased) const;
  vec3 Swing(float part) const;
};
