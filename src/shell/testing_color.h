#pragma once
// The plainest painter: a finger drags a brush over a picture, and where it goes its stamp colours
// the picture. Beside it stand the sprite that is painted and its collider.
#include <memory>

#include "engine/sprite/pixel_painter.h"
#include "engine/sprite/sprite.h"
#include "engine/world/component.h"

class TestingColor : public Component {
 public:
  static inline Ref<TestingColor> ca;

  Colour selectedColor{1, 0, 0, 1};
  Ref<Object> burshDrag;                  // with a collider
  const Picture* dummyTexture = nullptr;  // the brush's stamp: its fully opaque pixels paint
  static void Describe(auto& d) {
    d.Field("selectedColor", &TestingColor::selectedColor);
    d.Field("burshDrag", &TestingColor::burshDrag);
    d.Field("dummyTexture", &TestingColor::dummyTexture);
  }

  void ChangeColorTool(Colour temp) { selectedColor = temp; }
  void EatIt(vec2 worldPlace);  // stamps once
  int TotalPixel() const { return painter->Wanted(); }
  bool IsDone() const { return pixelCountStop; }

  void OnEnable() override { ca = this; }
  void OnStart() override;
  void OnFrame() override;

 private:
  void Paint();

  std::unique_ptr<PixelPainter> painter;
  std::unique_ptr<PaintStamp> stamp;
  bool detected = false;  // the finger holds the brush
  bool pixelCountStop = false;
};
