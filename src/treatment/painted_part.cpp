/*
 * Lets a sprite show a painter's result instead of its own picture and stamps the brush's way into
 * it frame by frame. OnCreate makes the painter that the other methods rely on, and OnDestroy puts
 * the first picture back. The last tip position links one frame's stamp to the next.
 */
#include "treatment/painted_part.h"

#include <algorithm>

#include "engine/sprite/sprite.h"
#include "treatment/held_tool.h"
#include "treatment/tray.h"

namespace {
constexpr float kSolid = 0.5f;   // pixels of the stamp that paint
constexpr float kStroke = 0.3f;  // of its height, from the middle
constexpr int kApart = 8;        // pixels; so fine is what a hand shows
}  // namespace

std::vector<vec2> WhatIsBare(std::vector<Ref<PaintedPart>> parts) {
  // The list is taken by value because it is thinned here; one stamped spot is enough to drop a
  // part.
  std::erase_if(parts, [](const Ref<PaintedPart>& part) { return part->Painter().Painted() > 0; });
  if (parts.empty()) return {};
  const auto height = [](const Ref<PaintedPart>& part) { return BoundsOf(part->Owner()).Size().y; };
  const Box largest = BoundsOf((*std::ranges::max_element(parts, {}, height))->Owner());
  // For a part 2 high this is 0.6, so the hand goes from 0.6 below the middle to 0.6 above it.
  const vec2 up{0, largest.Size().y * kStroke};
  return {largest.Centre() - up, largest.Centre() + up};
}

void PaintedPart::OnCreate() {
  const Sprite* sprite = Get<Sprite>();
  if (!sprite || !sprite->picture || !stamp) return Destroy();  // the file's fault was told
  bare = sprite->picture;
  print = std::make_unique<PaintStamp>(*stamp, kSolid);
  painter = std::make_unique<PixelPainter>(*bare, start, PixelPainter::Reach::Shape);
  Get<Sprite>()->picture = &painter->Result();
}

void PaintedPart::Clear() {
  painter->Clear();
  last.reset();
}

std::vector<vec2> PaintedPart::Bare() const {
  std::vector<vec2> places = painter->Missing(kApart);
  for (vec2& place : places) place = painter->WorldAt(*Get<Sprite>(), place);
  return places;
}

void PaintedPart::OnDestroy() {
  // The sprite points at a picture that belongs to the painter and goes with it.
  if (Sprite* sprite = Get<Sprite>()) sprite->picture = bare;
}

void PaintedPart::Paint(const HeldTool& brush, Colour colour) {
  if (!brush.IsHeld()) {
    // Forgotten on release, or the next stroke would be joined to this one by a line.
    last.reset();
    return;
  }
  const vec2 tip = painter->PixelAt(*Get<Sprite>(), Flat(brush.tip->WorldPosition()));
  // The first frame of a stroke has no last place, so it starts and ends at the tip.
  painter->Stamp(*print, last.value_or(tip), tip, colour);
  last = tip;
}
