#pragma once
// A tool is drawn right under something while this lives, as a blade under the skin.
//
//   const Beneath skin(blade, callus);
#include <string>
#include <vector>

#include "engine/sprite/sprite.h"
#include "treatment/thing.h"

class Beneath {
 public:
  Beneath(Thing tool, Thing thing) {
    const Sprite* cover = thing->GetBelow<Sprite>();
    for (Sprite* sprite : tool->GetAllBelow<Sprite>()) {
      before.push_back({sprite, sprite->layer, sprite->order});
      if (cover) sprite->layer = cover->layer, sprite->order = cover->order - 1;
    }
  }
  ~Beneath() {
    for (const Before& was : before) {
      if (was.sprite) was.sprite->layer = was.layer, was.sprite->order = was.order;
    }
  }
  Beneath(const Beneath&) = delete;

 private:
  struct Before {
    Ref<Sprite> sprite;
    std::string layer;
    int order;
  };
  std::vector<Before> before;
};
