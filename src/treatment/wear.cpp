/*
 * Switches one look of a family on and its other looks off, going by the names of the layers.
 */
#include "treatment/wear.h"

#include <algorithm>
#include <vector>

#include "engine/sprite/sprite.h"

namespace {
// Which look of the family the layer belongs to; empty when it is none of it.
std::string_view LookOf(std::string_view layer, std::string_view family) {
  const size_t place = family.find('#');
  const std::string_view end = family.substr(place + 1);
  if (!layer.starts_with(family.substr(0, place))) return {};
  layer.remove_prefix(place);
  // For "hair-1-back" and "hair-#" the rest is "1-back": look "1", part "-back", end empty, so it
  // belongs. For "lashes-#-open" the part must be "-open" or go on with another dash; "-opened"
  // does not count.
  const std::string_view look = layer.substr(0, layer.find('-'));
  const std::string_view part = layer.substr(look.size());
  return part == end || (part.starts_with(end) && part[end.size()] == '-') ? look : "";
}
}  // namespace

void Wear(Object& person, std::string_view family, std::string_view look) {
  std::vector<Object*> layers;
  for (const Sprite* sprite : person.GetAllBelow<Sprite>()) {
    if (!LookOf(sprite->Name(), family).empty()) layers.push_back(&sprite->Owner());
  }
  const auto isChosen = [&](const Object* layer) { return LookOf(layer->name, family) == look; };
  if (std::ranges::none_of(layers, isChosen)) return;
  for (Object* layer : layers) layer->SetActive(isChosen(layer));
}
