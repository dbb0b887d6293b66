#pragma once
// Beside a Sprite: it takes the colour of a brush that is led over it, as a nail takes polish. The
// colour stays within the picture's shape, and as long as the part itself.
//
//   <object picture="nail-paint-1"><PaintedPart stamp="tools-makeup:paint-stamp"/></object>
//
//   for (;;) {                                       // in a script, once a frame
//     for (const Ref<PaintedPart>& nail : nails) nail->Paint(*brush, red);
//     co_await NextFrame();
//   }
#include <memory>
#include <optional>
#include <vector>

#include "engine/sprite/pixel_painter.h"
#include "engine/world/component.h"

class HeldTool;
class PaintedPart;

// Up the largest of those that have no colour yet, in the world: a hand leads there (errand.h).
std::vector<vec2> WhatIsBare(std::vector<Ref<PaintedPart>> parts);

class PaintedPart : public Component {
 public:
  const Picture* stamp = nullptr;  // what the brush's tip prints
  // Clear: nothing is seen where no colour is.
  PixelPainter::Start start = PixelPainter::Start::Clear;
  static void Describe(auto& d) {
    d.Field("stamp", &PaintedPart::stamp);
    d.Field("start", &PaintedPart::start);
  }

  void Paint(const HeldTool& brush, Colour colour);  // where its tip went since the last frame
  void Clear();                                      // unpainted again
  std::vector<vec2> Bare() const;                    // where colour is missing, in the world
  PixelPainter& Painter() { return *painter; }       // how much is done
  void OnCreate() override;
  void OnDestroy() override;

 private:
  std::unique_ptr<PixelPainter> painter;
  std::unique_ptr<PaintStamp> print;
  const Picture* bare = nullptr;
  std::optional<vec2> last;  // of the brush that is held
};
template <>
inline const EnumNames<PixelPainter::Start> namesOf<PixelPainter::Start> = {
    {"Clear", PixelPainter::Start::Clear}, {"AsItIs", PixelPainter::Start::AsItIs}};
