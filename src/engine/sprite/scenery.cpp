/*
 * Keeps one entry for each drawn thing and packs its layer, order and number into a single
 * sortable key. Sorted renews the keys at each call, so changed layers or orders need no notice.
 * Each Drawn holds its index among the entries, which Add, Remove and Sorted must keep right.
 */
#include "engine/sprite/scenery.h"

#include <algorithm>

#include "engine/sprite/masks.h"
#include "engine/sprite/sprite.h"

namespace {

// An unknown layer counts as the first.
uint64_t LayerIndex(const std::vector<std::string>& layers, const std::string& name) {
  for (size_t i = 0; i < layers.size(); ++i) {
    if (layers[i] == name) return i;
  }
  return 0;
}

uint64_t PlaceOf(const Drawn& drawn, const std::vector<std::string>& layers) {
  constexpr int kFurthest = 1 << 23;
  const uint64_t order = std::clamp(drawn.order, -kFurthest, kFurthest - 1) + kFurthest;
  // The layer fills the top 8 bits, the order the next 24, so a higher layer beats any order.
  // Order 0 is stored as 8388608, which keeps negative orders below it.
  return LayerIndex(layers, drawn.layer) << 56 | order << 32 | drawn.number;
}

}  // namespace

Scenery& Scenery::Live() {
  static Scenery scenery;
  return scenery;
}

const std::vector<Scenery::Entry>& Scenery::Sorted(const std::vector<std::string>& layers) {
  bool sorted = true;
  uint64_t last = 0;
  for (Entry& entry : entries) {
    entry.place = PlaceOf(*entry.drawn, layers);
    sorted &= last <= entry.place;
    last = entry.place;
  }
  if (sorted) return entries;
  std::ranges::sort(entries, {}, &Entry::place);
  for (size_t i = 0; i < entries.size(); ++i) entries[i].drawn->entry = i;
  return entries;
}

const Object* Scenery::GroupOf(const Object& object) const {
  if (groups.empty()) return nullptr;
  for (const Object* at = &object; at; at = at->Parent()) {
    for (const MaskGroup* group : groups) {
      if (&group->Owner() == at) return at;
    }
  }
  return nullptr;
}

void Scenery::Add(Drawn& drawn) {
  drawn.entry = entries.size();
  entries.push_back({0, &drawn, dynamic_cast<Sprite*>(&drawn), dynamic_cast<Stroke*>(&drawn)});
}

void Scenery::Remove(Drawn& drawn) {
  // The last one takes its place until all are sorted again.
  entries[drawn.entry] = entries.back();
  // When the removed one is itself the last, both lines change nothing and only the pop counts.
  entries[drawn.entry].drawn->entry = drawn.entry;
  entries.pop_back();
}
