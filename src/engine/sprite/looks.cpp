/*
 * Tries a component against each type that has the wanted look and returns the address of the
 * field itself, so callers read and write it in place. The address is good only as long as the
 * component lives.
 */
#include "engine/sprite/looks.h"

#include "engine/control/controls.h"
#include "engine/sprite/masks.h"
#include "engine/sprite/sprite.h"

Colour* ColourOf(Component& component) {
  if (auto* sprite = dynamic_cast<Sprite*>(&component)) return &sprite->colour;
  if (auto* image = dynamic_cast<Image*>(&component)) return &image->colour;
  if (auto* text = dynamic_cast<Text*>(&component)) return &text->colour;
  if (auto* stroke = dynamic_cast<Stroke*>(&component)) return &stroke->colour;
  return nullptr;
}

float* AlphaOf(Component& component) {
  // A CanvasGroup has an alpha without a colour; for the others this is the `a` of what ColourOf
  // returns, so the two overlap.
  if (auto* group = dynamic_cast<CanvasGroup*>(&component)) return &group->alpha;
  Colour* colour = ColourOf(component);
  return colour ? &colour->a : nullptr;
}

float* FillOf(Component& component) {
  if (auto* sprite = dynamic_cast<Sprite*>(&component)) return &sprite->fill;
  if (auto* image = dynamic_cast<Image*>(&component)) return &image->fill;
  return nullptr;
}

const Picture** PictureOf(Component& component) {
  if (auto* sprite = dynamic_cast<Sprite*>(&component)) return &sprite->picture;
  if (auto* image = dynamic_cast<Image*>(&component)) return &image->picture;
  return nullptr;
}
