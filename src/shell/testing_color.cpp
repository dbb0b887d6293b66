/*
 * Paints a picture while a finger drags a brush over it. The start puts a painter's result in
 * place of the sprite's picture and cuts a stamp from the dummy texture. After that each frame
 * first checks how much is painted, then reads the single finger: a touch may take hold of the
 * brush, a move carries it, and both try to paint; lifting sends a held brush home.
 */
#include "shell/testing_color.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "shell/touch_utility.h"

using MultiColor::Utility;

namespace {
constexpr vec3 kBrushHome{-2.6f, -0.3f, 0};
constexpr float kLowest = -5, kHighest = 9;  // where the brush may go
constexpr int kDonePercent = 73;
}  // namespace

void TestingColor::OnStart() {
  Sprite& sprite = *Get<Sprite>();
  painter = std::make_unique<PixelPainter>(*sprite.picture);
  // The painter has to be made from the sprite's own picture before the sprite is switched to the
  // result. From here on the sprite shows what the stamps change.
  sprite.picture = &painter->Result();
  stamp = std::make_unique<PaintStamp>(*dummyTexture);
  burshDrag->SetPosition(vec3(Flat(burshDrag->Position()), 0));
  burshDrag->SetActive(true);
}

void TestingColor::OnFrame() {
  // Done above 73 percent: of 10000 wanted pixels, 7300 are not enough and 7301 are. The flag
  // keeps this from being logged again.
  if (!pixelCountStop && painter->Painted() > painter->Wanted() / 100 * kDonePercent) {
    Log("done");
    pixelCountStop = true;
  }
  if (!Utility::isTouched()) return;
  const vec2 place = Utility::getPositionVector2();
  switch (Utility::getTouched_Phase2D(0)) {
    case TouchPhase::Began:
      detected = burshDrag->Active() && Utility::isClicked_2D(*burshDrag);
      Paint();
      break;
    case TouchPhase::Moved:
      if (detected && burshDrag->Active()) {
        // Only the height is limited: a finger at y 12 leaves the brush at 9. The depth is that of
        // the painted object.
        burshDrag->SetWorldPosition(
            vec3(place.x, std::clamp(place.y, kLowest, kHighest), Owner().WorldPosition().z));
      }
      Paint();
      break;
    case TouchPhase::Ended:
    case TouchPhase::Cancelled:
      if (detected) burshDrag->SetWorldPosition(kBrushHome);
      detected = false;
      break;
    case TouchPhase::Stationary:
      break;
  }
}

void TestingColor::Paint() {
  const Collider* own = Get<Collider>();
  const Collider* brush = burshDrag->Get<Collider>();
  const vec2 place = Utility::getPositionVector2();
  // Holding the brush is not asked for here. The finger must be on the picture's collider and the
  // bounds of brush and picture must overlap.
  if (own->Holds(place) && own->Bounds().Overlaps(brush->Bounds())) EatIt(place);
}

void TestingColor::EatIt(vec2 worldPlace) {
  painter->Stamp(*stamp, painter->PixelAt(*Get<Sprite>(), worldPlace), selectedColor);
}
