/*
 * Shows a thing's sprites a second time at an offset. Copy chooses and sorts them once, while Draw
 * reads their colour and transform afresh, so the ghost follows later changes to these but not
 * sprites added since.
 */
#include "engine/sprite/ghost.h"

#include <algorithm>
#include <glm/ext/matrix_transform.hpp>
#include <tuple>

#include "engine/world/world.h"

void Ghost::Copy(const Object& thing, const Object* on, const Object* off) {
  const auto isSeen = [&](const Sprite* sprite) {
    if (!sprite->Enabled() || sprite->mask != MaskUse::None) return false;
    // Walks up to `thing` but doesn't test it, so an inactive thing can still have a ghost.
    for (const Object* at = &sprite->Owner(); at != &thing; at = at->Parent()) {
      if (at == off || (!at->ActiveSelf() && at != on)) return false;
    }
    return true;
  };
  pictures.clear();
  for (Sprite* sprite : thing.GetAllBelow<Sprite>()) {
    if (isSeen(sprite)) pictures.push_back(sprite);
  }
  const auto& layers = Owner().Home().sortingLayers;
  std::ranges::sort(pictures, {}, [&layers](const Ref<Sprite>& one) {
    // A layer missing from the list is found at its end and sorts last.
    return std::tuple(std::ranges::find(layers, one->layer), one->order, one->number);
  });
}

void Ghost::Draw(Painter& painter) {
  const mat4 there = glm::translate(mat4(1), vec3(beside, 0));
  for (const Ref<Sprite>& one : pictures) {
    // The sprite may have been destroyed since Copy.
    if (!one) continue;
    Colour pale = one->colour;
    pale.a *= strength;
    one->DrawAt(painter, there * one->Owner().ToWorld(), pale);
  }
}
