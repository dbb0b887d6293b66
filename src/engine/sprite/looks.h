#pragma once
// What can be faded, tinted, filled and given another picture, whatever kind of component it is.
#include "engine/picture/picture.h"
#include "engine/world/component.h"

// Null where the component has none.
float* AlphaOf(Component& component);             // Sprite, Stroke, Image, Text, CanvasGroup
Colour* ColourOf(Component& component);           // Sprite, Stroke, Image, Text
float* FillOf(Component& component);              // Sprite, Image
const Picture** PictureOf(Component& component);  // Sprite, Image

// The first component of the object that has it; `of` is one of the functions above.
template <class Of>
Component* FirstWith(const Object& object, Of of) {
  for (Component* component : object.Components()) {
    if (component->Alive() && of(*component)) return component;
  }
  return nullptr;
}
