#pragma once
// The picture behind a level, by the level's place in the menu.
#include <vector>

#include "engine/control/controls.h"
#include "engine/world/component.h"

class Bg : public Component {
 public:
  Ref<Image> bg;
  std::vector<const Picture*> bgSprites;  // one for each level of the menu
  static void Describe(auto& d) {
    d.Field("bg", &Bg::bg);
    d.Field("bgSprites", &Bg::bgSprites);
  }
  void OnCreate() override;
};
