#include "treatment/tray.h"

#include "engine/sprite.h"
#include "engine/tween.h"

void Tray::Put(Object& thing, vec3 place, float turn) {
  thing.SetParent(&Owner());
  thing.SetPosition(place);
  thing.SetTurn(turn);
  const Sprite* dish = Owner().GetBelow<Sprite>();
  for (Sprite* sprite : thing.GetAllBelow<Sprite>()) {
    if (dish) sprite->layer = dish->layer, sprite->order = dish->order + 1;
  }
  things.push_back(&thing);
}

Routine Tray::Empty() {
  MoveX(*this, awayX, slideSeconds);
  co_await Seconds(slideSeconds);
  for (const Ref<Object>& thing : things) {
    if (thing) thing->Destroy();
  }
  things.clear();
  MoveX(*this, restX, slideSeconds);
  co_await Seconds(slideSeconds);
}
