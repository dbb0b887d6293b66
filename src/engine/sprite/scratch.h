#pragma once
// A scratch surface: the sprite beside it is wiped off, or painted in, under a soft round brush
// while the finger is down. It counts on the CPU, so it behaves the same without a display.
// Switched off it takes nothing more and the picture stays as far wiped or painted as it was.
#include <vector>

#include "engine/picture/picture.h"
#include "engine/world/component.h"

class Sprite;

class ScratchSurface : public Component {
 public:
  enum class Mode { Wipe, Paint };
  Mode mode = Mode::Wipe;   // the picture vanishes, or appears
  Ref<Object> brush;        // the marker on the tool; without one the finger itself
  float brushSize = 1;      // world units across
  bool needsFinger = true;  // a tool that moves by itself rubs nothing
  // A picture may stick out past what it lies on, as foam past a face. What is outside this circle,
  // in the world, goes with the rim beside it, too. 0: nothing sticks out.
  vec2 middle{0};
  float rim = 0;

  static void Describe(auto& d) {
    d.Field("mode", &ScratchSurface::mode);
    d.Field("brush", &ScratchSurface::brush);
    d.Field("brushSize", &ScratchSurface::brushSize);
    d.Field("needsFinger", &ScratchSurface::needsFinger);
  }

  // The touched share of the picture, 0 to 1; -1 until it was first touched. Only what the picture
  // covers counts, each place by how solid it is there.
  float Touched() const;
  // The share of the picture that is seen; -1 until it was first touched.
  float Seen() const;
  // Where the most of it is left: all that has so much of the fullest place; in the world.
  std::vector<vec2> Untouched(float nearlyAsFull = 0.7f) const;
  void Reset();                  // as it was at the start
  void FinishAll();              // wholly wiped, or wholly painted
  void Rub(vec2 from, vec2 to);  // world; what the brush does as it moves

  // How much is seen of each cell of the picture, 0 to 255: top row first, over the picture's
  // whole rectangle before the sprite flips it. Whoever draws the sprite multiplies it by this,
  // also while the surface is switched off. No two states of any surfaces have the same version.
  struct Map {
    int columns = 0, rows = 0;  // 0: no picture yet
    unsigned version = 0;
    const unsigned char* cells = nullptr;
  };
  Map SeenMap();

  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnLateFrame() override;

 private:
  void LayOut();   // the cells, once there is a picture
  void Measure();  // which cells the picture covers, anew when it changes
  struct Grid;
  Grid InWorld() const;
  vec2 OnRim(vec2 place) const;  // beside it; the place itself when that is not outside
  void Changed();

  Ref<Sprite> sprite;
  const Picture* measured = nullptr;
  int columns = 0, rows = 0;
  std::vector<unsigned char> covered;  // how much of the brush each cell got, 0 to 255
  std::vector<unsigned char> shape;    // how solid the picture is there
  std::vector<unsigned char> seen;     // for drawing, made when asked for
  long touchedSum = 0, wholeSum = 0;
  unsigned version = 0, seenVersion = 0;
  Mode seenMode = Mode::Wipe;
  bool touchedOnce = false, rubbing = false, hadBrush = false;
  vec2 last{0};
};
template <>
inline const EnumNames<ScratchSurface::Mode> namesOf<ScratchSurface::Mode> = {
    {"Wipe", ScratchSurface::Mode::Wipe}, {"Paint", ScratchSurface::Mode::Paint}};
