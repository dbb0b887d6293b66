/*
 * Draws the sprites and strokes of the live scenery through one projection. Gather puts running
 * strokes and masks into layers, Update brings the layers' covers up to date, and only then does
 * the main pass walk the sorted entries and cut them with those covers. Layers outlive the frame,
 * so their covers keep what was drawn.
 */
#include "engine/view/world_view.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/sprite/masks.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"

namespace {

constexpr int kHighestMask = 960;  // pixels; masks have soft edges and need no more

bool DrawnAsOne(const Stroke& a, const Stroke& b) {
  return a.colour == b.colour && a.order == b.order && a.layer == b.layer;
}

void Report(const Drawn& drawn) {
  // Only for use within a catch block: the bare throw raises the exception in hand again, for
  // Guarded to deal with.
  Guarded(drawn.KindName() + " on " + drawn.Owner().Path(), [] { throw; });
}

}  // namespace

void WorldView::Draw(Painter& painter, const World& world, const Projection& view,
                     const Sheet::Pass& place) {
  Sheet& sheet = *painter.sheet;
  const auto& entries = Scenery::Live().Sorted(world.sortingLayers);
  Gather(entries);
  Update(groups, painter, view, place, std::min(place.height, kHighestMask));
  Update(lines, painter, view, place, place.height);

  sheet.Begin(place, view);
  sprites = 0;
  const auto& layers = world.sortingLayers;
  const auto front = upTo.empty() ? layers.end() : std::ranges::find(layers, upTo);
  for (const Scenery::Entry& entry : entries) {
    if (!entry.drawn->Running()) continue;
    // Entries are sorted by layer, so the first one beyond upTo ends the walk. With an empty or
    // unknown upTo nothing is left out.
    if (front != layers.end() &&
        std::find(front + 1, layers.end(), entry.drawn->layer) != layers.end())
      break;
    Look look;
    if (entry.sprite) {
      ++sprites;
      Sprite& sprite = *entry.sprite;
      if (sprite.mask != MaskUse::None) {
        const void* key = Scenery::Live().GroupOf(sprite.Owner());
        const auto group = std::ranges::find(groups, key, &Layer::key);
        const bool inside = sprite.mask == MaskUse::Inside;
        if (group != groups.end()) {
          // Inside takes the cover as it is, outside one minus it: a cover of 0.25 shows 0.25 or
          // 0.75 of the sprite.
          look.stencil = {&group->cover->surface, inside ? 0.0f : 1.0f, inside ? 1.0f : -1.0f};
        } else if (inside) {
          // No mask, no inside; a sprite for the outside is drawn whole instead.
          continue;
        }
      }
      if (sprite.Owner().Components().size() > 1) sprite.AddEffects(look);
    } else if (entry.stroke) {
      if (!entry.stroke->asMask) DrawLine(sheet, painter, *entry.stroke);
      continue;
    }
    sheet.SetLook(look);
    try {
      entry.drawn->Draw(painter);
    } catch (...) {
      Report(*entry.drawn);
    }
  }
  sheet.SetLook({});
}

WorldView::Layer& WorldView::LayerOf(std::vector<Layer>& layers, const void* key) {
  const auto known = std::ranges::find(layers, key, &Layer::key);
  if (known != layers.end()) return *known;
  // This may move the list's storage, so references from earlier calls for it end here.
  layers.push_back({key, nullptr, {}, {}});
  return layers.back();
}

void WorldView::Gather(const std::vector<Scenery::Entry>& entries) {
  for (auto* layers : {&groups, &lines}) {
    for (Layer& layer : *layers) {
      // The covers stay; a layer that gathers nothing is erased below, with its cover.
      layer.strokes.clear();
      layer.masks.clear();
    }
  }
  const Scenery& scenery = Scenery::Live();
  for (SpriteMask* mask : scenery.masks) {
    if (mask->Running()) LayerOf(groups, scenery.GroupOf(mask->Owner())).masks.push_back(mask);
  }
  const Stroke* before = nullptr;  // the line that the next stroke may go on with
  Layer* line = nullptr;
  for (const Scenery::Entry& entry : entries) {
    Stroke* stroke = entry.stroke;
    if (!entry.drawn->Running()) continue;
    if (stroke && stroke->asMask) {
      LayerOf(groups, scenery.GroupOf(stroke->Owner())).strokes.push_back(stroke);
    } else if (stroke) {
      // Neighbours that look alike form one line, keyed by the first. A sprite or mask stroke in
      // between starts a new one; a stroke that isn't running does not.
      if (!before || !DrawnAsOne(*before, *stroke)) line = &LayerOf(lines, stroke);
      line->strokes.push_back(stroke);
    }
    before = stroke && !stroke->asMask ? stroke : nullptr;
  }
  for (auto* layers : {&groups, &lines}) {
    std::erase_if(*layers, [](const Layer& layer) { return layer.Empty(); });
    // Cover walks strokes and drawn lines side by side by number.
    for (Layer& layer : *layers) std::ranges::sort(layer.strokes, {}, &Stroke::number);
  }
}

void WorldView::Update(std::vector<Layer>& layers, Painter& painter, const Projection& view,
                       const Sheet::Pass& place, int height) {
  // A place of 1080 x 1920 with height 960 gives 540.
  const int width = std::max(1, place.width * height / std::max(1, place.height));
  for (Layer& layer : layers) {
    if (!layer.cover || layer.cover->surface.width != width ||
        layer.cover->surface.height != height) {
      layer.cover = std::make_unique<Cover>(width, height);
    }
    layer.cover->Update(painter, view, layer.strokes, layer.masks);
  }
}

// The first stroke of a line draws all of it, in one even colour.
void WorldView::DrawLine(Sheet& sheet, Painter& painter, const Stroke& first) {
  // Later strokes of the line are no layer's key and draw nothing.
  const auto line = std::ranges::find(lines, static_cast<const void*>(&first), &Layer::key);
  if (line == lines.end()) return;
  Look look;
  look.stencil = {&line->cover->surface, 0, 1};
  sheet.SetLook(look);
  painter.DrawBox(mat4(1), line->cover->strokesBounds, first.colour);
}
