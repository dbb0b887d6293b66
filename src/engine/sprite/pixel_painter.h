#pragma once
// A pixel painter holds a copy of a picture into which a brush stamps colour, pixel by pixel: nail
// polish, the parts of a tattoo. It has no finger of its own; whoever owns it says where to stamp.
//
//   painter = std::make_unique<PixelPainter>(*sprite->picture);
//   sprite->picture = &painter->Result();
//   painter->Stamp(stamp, painter->PixelAt(*sprite, input.WorldPlace()), red);
//   if (painter->Share() > 0.73f) ...
#include <memory>
#include <vector>

#include "engine/base/maths.h"
#include "engine/picture/picture.h"
#include "engine/picture/texture.h"

class Sprite;

// A brush's print: those of its pixels that paint.
class PaintStamp {
 public:
  // The picture's pixels that are at least this solid, 0 to 1.
  explicit PaintStamp(const Picture& picture, float solid = 1);
  explicit PaintStamp(const Pixels& pixels, float solid = 1);

 private:
  friend class PixelPainter;
  struct Run {
    int row, from, to;  // rows from the bottom; `to` is one past the last pixel
  };
  int width, height;
  std::vector<Run> runs;
};

class PixelPainter {
 public:
  enum class Start { Clear, AsItIs };
  enum class Reach {
    Everywhere,  // also on the see-through pixels around the picture's shape
    Shape        // where the picture is at least half solid, as soft as its edge
  };
  explicit PixelPainter(const Picture& picture, Start start = Start::Clear,
                        Reach reach = Reach::Everywhere);
  PixelPainter(const PixelPainter&) = delete;

  // What a sprite shows in place of the picture. It lives as long as the painter.
  const Picture& Result() const { return result; }

  // The stamp's middle at a place in pixels from the lower left corner. Places are rounded up, and
  // column 0 and row 0 take no colour. The changes go to the graphics memory once, when next drawn.
  void Stamp(const PaintStamp& stamp, vec2 place, Colour colour);
  // All along a stroke, so that a quick one has no gaps.
  void Stamp(const PaintStamp& stamp, vec2 from, vec2 to, Colour colour);
  // Where a point of the world lies, in pixels, on a sprite that shows the result.
  vec2 PixelAt(const Sprite& sprite, vec2 worldPoint) const;
  vec2 WorldAt(const Sprite& sprite, vec2 pixel) const;
  std::vector<vec2> Missing(int apart) const;  // pixels without colour, one in so many

  int Wanted() const { return wanted; }    // pixels of the picture that can take colour
  int Painted() const { return painted; }  // those of them that have taken colour
  float Share() const { return wanted ? float(painted) / float(wanted) : 0; }
  int CountSolid();  // pixels of the result that are fully opaque now
  void Clear();      // as at the start

 private:
  enum class Pixel : unsigned char { Empty, Wanted, Painted };
  Pixels start;
  std::vector<Pixel> states;
  std::vector<unsigned char> takes;  // how much colour each pixel takes, 0 to 255
  Texture texture;
  Picture result;
  int wanted = 0, painted = 0;
};
