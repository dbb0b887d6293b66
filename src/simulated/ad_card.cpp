/*
 * Makes the card of a small ad from a template and lays it at one of nine places in the view. The
 * card is returned hidden and survives scene changes, so whoever asked for it has to show it and
 * later destroy it.
 */
#include "simulated/ad_card.h"

#include <stdexcept>

#include "engine/base/log.h"
#include "engine/world/world.h"

namespace {
// -1, 0 or 1 on each axis, y up.
vec2 SideOf(AdPlace place) {
  switch (place) {
    case AdPlace::TopLeft:
      return {-1, 1};
    case AdPlace::TopCenter:
      return {0, 1};
    case AdPlace::TopRight:
      return {1, 1};
    case AdPlace::Centered:
      return {0, 0};
    case AdPlace::CenterLeft:
      return {-1, 0};
    case AdPlace::CenterRight:
      return {1, 0};
    case AdPlace::BottomLeft:
      return {-1, -1};
    case AdPlace::BottomCenter:
      return {0, -1};
    case AdPlace::BottomRight:
      return {1, -1};
  }
  // Reached only by a number cast to AdPlace that is none of its values.
  throw std::out_of_range("no such place for an ad: " + std::to_string(int(place)));
}
}  // namespace

Ref<AdCard> AdCard::Make(const std::string& templateName, AdPlace place, float width) {
  Object* top = World::Live().Instantiate(templateName);
  AdCard* made = top ? top->Get<AdCard>() : nullptr;
  if (!made || !made->card) {
    LogError("The template '" + templateName + "' has no AdCard with its card");
    // A template without a usable card must not leave its instance behind in the world.
    if (top) top->Destroy();
    return nullptr;
  }
  top->KeepAcrossScenes();
  top->SetActive(false);
  Image& card = *made->card;
  if (width > 0) card.size.x = width;
  // Half the free room, towards the chosen side. In a view 1000 wide, a card 200 wide goes to x
  // -400 on the left, 0 in the middle and 400 on the right. The width must be set before this, as
  // the place depends on it.
  card.Owner().SetPosition(SideOf(place) * (kViewSize - card.size) * 0.5f);
  return made;
}
