#pragma once
// A picture in the world. Sprites are drawn by sorting layer, order, then a number given at
// creation.
#include <memory>

#include "engine/picture/picture.h"
#include "engine/sprite/drawn.h"

class Jelly;
class ScratchSurface;
class Shine;
struct Look;

enum class MaskUse { None, Inside, Outside };
template <>
inline const EnumNames<MaskUse> namesOf<MaskUse> = {
    {"None", MaskUse::None}, {"Inside", MaskUse::Inside}, {"Outside", MaskUse::Outside}};

class Sprite : public Drawn {
 public:
  Sprite();
  ~Sprite() override;

  const Picture* picture = nullptr;
  Colour colour;  // tint; its alpha may be set beyond 0..1 and is clamped in drawing
  bool flipX = false, flipY = false;
  MaskUse mask = MaskUse::None;
  float fill = 1;    // the share that is drawn, from the left
  float unit = 100;  // drawing units to a world unit; the scene's, set by its file
  vec2 shift{0};     // from the object's origin to the picture's centre, world units

  static void Describe(auto& d) {
    d.Field("picture", &Sprite::picture);
    d.Field("colour", &Sprite::colour);
    d.Field("flipX", &Sprite::flipX);
    d.Field("flipY", &Sprite::flipY);
    d.Field("layer", &Sprite::layer);
    d.Field("order", &Sprite::order);
    d.Field("mask", &Sprite::mask);
    d.Field("fill", &Sprite::fill);
    d.Field("shift", &Sprite::shift);
  }

  vec2 Size() const;     // in the object's own space, world units
  Box LocalBox() const;  // the picture's place in the object's own space; flips mirror it
                         // about the object's origin
  Box Bounds() const;    // in the world
  void Draw(Painter& painter) override;
  void DrawAt(Painter& painter, const mat4& place, Colour tint) const;
  // What the components beside it do to its look.
  void AddEffects(Look& look);

 private:
  void LookBeside();
  Ref<Jelly> jelly;
  Ref<ScratchSurface> scratch;
  Ref<Shine> shine;
  size_t componentsSeen = 0;
  Ref<Component> lastSeen;        // not its address, at which a new one may lie
  std::unique_ptr<Texture> seen;  // of the scratch surface
  unsigned seenVersion = 0;
};

// Pictures of that drawing keep the order in which they were drawn, whatever template brought them:
// for a person whose wounds and clothes come from files of their own. Only on the sorting layer
// "Default".
void LayAsDrawn(Object& tree, std::string_view drawing);
