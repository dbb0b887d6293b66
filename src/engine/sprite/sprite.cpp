/*
 * Works out where a sprite's picture lies, hands it to the painter, and gathers what the jelly,
 * shine and scratch surface beside it do to its look. LocalBox is the base for both the world
 * bounds and the drawing. AddEffects is what looks up those components; DrawAt only reads the
 * jelly found there, so a wobble shows once AddEffects has run.
 */
#include "engine/sprite/sprite.h"

#include <glm/common.hpp>
#include <utility>

#include "engine/picture/art.h"
#include "engine/picture/painter.h"
#include "engine/picture/sheet.h"
#include "engine/picture/texture.h"
#include "engine/sprite/effects.h"
#include "engine/sprite/scratch.h"
#include "engine/world/world.h"

Sprite::Sprite() = default;
Sprite::~Sprite() = default;

vec2 Sprite::Size() const { return picture ? picture->size / unit : vec2(0); }

Box Sprite::LocalBox() const {
  const vec2 centre{flipX ? -shift.x : shift.x, flipY ? -shift.y : shift.y};
  return Box::Around(centre, Size());
}

Box Sprite::Bounds() const {
  const Box box = LocalBox();
  const mat4& place = Owner().ToWorld();
  const vec2 centre = vec2(place * vec4(box.Centre(), 0, 1)), half = box.Size() * 0.5f;
  // The upright box around a turned one: each axis adds its absolute share. A 2 by 2 sprite turned
  // by 45 degrees reaches 0.71 + 0.71 = 1.41 each way.
  const vec2 reach = glm::abs(vec2(place[0])) * half.x + glm::abs(vec2(place[1])) * half.y;
  return {centre - reach, centre + reach};
}

void Sprite::Draw(Painter& painter) { DrawAt(painter, Owner().ToWorld(), colour); }

void Sprite::DrawAt(Painter& painter, const mat4& place, Colour tint) const {
  if (!picture || !picture->texture || tint.a <= 0 || fill <= 0) return;
  Box part = picture->part, box = LocalBox();
  if (flipX) std::swap(part.low.x, part.high.x);
  if (flipY) std::swap(part.low.y, part.high.y);
  if (jelly && jelly->Running()) box = jelly->Wobble(box);
  if (fill < 1) {
    // Comes after the flips, so the cut is from the left as drawn. For a flipped picture low.x is
    // its right edge, and fill 0.25 keeps the quarter beside that edge.
    part.high.x = glm::mix(part.low.x, part.high.x, fill);
    box.high.x = glm::mix(box.low.x, box.high.x, fill);
  }
  painter.DrawPart(*picture->texture, part, place, box, tint);
}

void Sprite::AddEffects(Look& look) {
  LookBeside();
  if (!picture) return;
  if (shine && shine->Running()) {
    look.shine = shine->Place();
    look.picture = picture->part;
  }
  if (!scratch) return;
  const ScratchSurface::Map map = scratch->SeenMap();
  if (map.columns <= 0 || map.rows <= 0) return;
  if (!seen || seen->width != map.columns || seen->height != map.rows) {
    seen = std::make_unique<Texture>(Pixels{map.columns, map.rows, {}});
    // Any version but the map's will do: it makes the new texture get filled below.
    seenVersion = map.version - 1;
  }
  if (seenVersion != map.version) {
    seenVersion = map.version;
    uint8_t* pixel = seen->Write().rgba.data();
    for (int i = 0; i < map.columns * map.rows; ++i, pixel += 4) pixel[0] = pixel[3] = map.cells[i];
  }
  look.seen = seen.get();
  look.picture = picture->part;
}

void Sprite::LookBeside() {
  const auto& components = Owner().Components();
  // Spares the three lookups while the count and the last component are unchanged. The owner has
  // at least this sprite, so back() is valid.
  if (components.size() == componentsSeen && lastSeen == components.back()) return;
  componentsSeen = components.size();
  lastSeen = components.back();
  jelly = Get<Jelly>();
  scratch = Get<ScratchSurface>();
  shine = Get<Shine>();
}

void LayAsDrawn(Object& tree, std::string_view drawing) {
  const Drawing* drawn = tree.Home().art->Find(drawing);
  if (!drawn) return;
  for (Sprite* sprite : tree.GetAllBelow<Sprite>()) {
    if (!sprite->picture || sprite->layer != "Default") continue;
    const std::string_view name = sprite->picture->name;
    if (name.substr(0, name.find(':')) != drawing) continue;
    // The order is the picture's index in the drawing: the fourth picture gets 3. Orders set
    // before are overwritten.
    sprite->order = int(drawn->FindPicture(sprite->picture->Id()) - drawn->pictures.data());
  }
}
