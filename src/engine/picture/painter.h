#pragma once
// The brush of everything that is seen: pictures and plain boxes, drawn in the order of the calls
// and collected into few batches. It works the same without a display and then shows nothing.
//
// Two kinds of things get to draw:
//   - in the world: derive from Drawn (drawn.h) and override Draw(Painter&); the world's units.
//   - over the world: Controls::Draw(Painter&), once a frame; the units of the 1080 x 1920 view,
//   its
//     centre 0, y up.
//
// A thing is drawn as a box in a space of its own, y up, with a matrix from there (ToWorld(),
// usually).
//   painter.Draw(*picture, Owner().ToWorld(), Box::Around({0, 0}, Size()), colour);
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "engine/base/maths.h"
#include "engine/picture/picture.h"

class Texture;
struct Sheet;
enum class FillWay;  // controls.h

class Painter {
 public:
  Painter();
  ~Painter();
  Painter(const Painter&) = delete;

  // Colours are tints, not premultiplied; their parts are brought into 0..1.
  void Draw(const Picture& picture, const mat4& place, Box box, Colour colour = {});
  // The same for what is always upright or turned about its own centre: particles.
  void Draw(const Picture& picture, vec2 centre, vec2 size, float turn, Colour colour = {});
  // A part of a texture (0 to 1, from its top left corner): letters.
  void DrawPart(Texture& texture, Box part, const mat4& place, Box box, Colour colour = {});
  // Its middle stretches to the box; its ends keep their form, at one unit of the box for a drawing
  // unit.
  void DrawStretched(const Picture& picture, const mat4& place, Box box, Colour colour = {});
  // Only a share of the picture, 0 to 1, from one side or clockwise from the top.
  void DrawFilled(const Picture& picture, const mat4& place, Box box, Colour colour, float share,
                  FillWay way);
  void DrawBox(const mat4& place, Box box, Colour colour);  // plain

  // Until PopClip only what lies inside the box is drawn; the box may be turned. Clips add up.
  void PushClip(const mat4& place, Box box);
  void PopClip();

  // A convex shape with its own place in the texture for each corner. Null: plain colour.
  struct Corner {
    vec2 place, part;
  };
  void DrawShape(Texture* texture, std::span<const Corner> corners, Colour colour = {});

 private:
  friend class Cover;
  friend class Drawing2D;
  friend class WorldView;
  std::unique_ptr<Sheet> sheet;
};
