#pragma once
// Small ads that lie over the game without stopping it: banners and medium rectangles.
#include <string>

#include "engine/control/controls.h"
#include "engine/world/component.h"

enum class AdPlace {
  TopLeft,
  TopCenter,
  TopRight,
  Centered,
  CenterLeft,
  CenterRight,
  BottomLeft,
  BottomCenter,
  BottomRight
};
template <>
inline const EnumNames<AdPlace> namesOf<AdPlace> = {
    {"TopLeft", AdPlace::TopLeft},        {"TopCenter", AdPlace::TopCenter},
    {"TopRight", AdPlace::TopRight},      {"Centered", AdPlace::Centered},
    {"CenterLeft", AdPlace::CenterLeft},  {"CenterRight", AdPlace::CenterRight},
    {"BottomLeft", AdPlace::BottomLeft},  {"BottomCenter", AdPlace::BottomCenter},
    {"BottomRight", AdPlace::BottomRight}};

// The top of the templates "banner-ad" and "rectangle-ad". It stays when scenes change.
class AdCard : public Component {
 public:
  Ref<Image> card;  // what is seen and pressed
  Action onClick;
  static void Describe(auto& d) {
    d.Field("card", &AdCard::card);
    d.Operation("Click", &AdCard::Click);
  }
  void Click() { onClick(); }

  // Hidden at first. A width of 0 is the template's own.
  static Ref<AdCard> Make(const std::string& templateName, AdPlace place, float width = 0);
};
