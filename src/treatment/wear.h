#pragma once
// A person's hair, dress, lips and so on are drawn in several looks, each of one or more layers
// that are named alike: "hair-own-front", "hair-1-back", "hair-1-front", "hair-prize-front". She
// wears one of them; the # stands where they differ:
//
//   Wear(*person, "hair-#", 3);
//   Wear(*person, "lashes-#-open", "own");
#include <string>
#include <string_view>

#include "engine/world/object.h"

// A look that is not drawn changes nothing.
void Wear(Object& person, std::string_view family, std::string_view look);
inline void Wear(Object& person, std::string_view family, int look) {
  Wear(person, family, std::to_string(look));
}
