#include "treatment/painted_part.h"

#include "engine/sprite/sprite.h"
#include "treatment/held_tool.h"
#include "treatment/tray.h"

namespace {
constexpr float kSolid = 0.5f;  // pixels of the stamp that paint
}

std::vector<vec2> UntilOneIsPainted(const std::vector<Ref<PaintedPart>>& parts) {
  std::vector<vec2> middles;
  for (const Ref<PaintedPart>& part : parts) {
    if (part->Painter().Painted() > 0) return {};
    middles.push_back(BoundsOf(part->Owner()).Centre());
  }
  return middles;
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

void PaintedPart::OnDestroy() {
  if (Sprite* sprite = Get<Sprite>()) sprite->picture = bare;
}

void PaintedPart::Paint(const HeldTool& brush, Colour colour) {
  if (!brush.IsHeld()) {
    last.reset();
    return;
  }
  const vec2 tip = painter->PixelAt(*Get<Sprite>(), Flat(brush.tip->WorldPosition()));
  painter->Stamp(*print, last.value_or(tip), tip, colour);
  last = tip;
}
