#pragma once
// A dish for what was pulled out. With a TouchSpot beside it, it waits for the tool that brings
// something. It may stand at `awayX` and come with that tool, or at the foot of the view, wherever
// the camera is.
//
//   <Tray slots="slots/*"/> <TouchSpot/>
//   <object name="slots"><repeat n="1..10"><object at="mark:tray-slot-{n}"/></repeat></object>
#include <vector>

#include "engine/base/maths.h"
#include "engine/world/component.h"

Box BoundsOf(const Object& thing);  // of all its pictures that are on; in the world

class Tray : public Component {
 public:
  std::vector<Ref<Object>> slots;  // in the order in which they are filled
  vec2 slotSize{1, 0.7f};          // local
  float restX = 1.46f, awayX = 10;
  float slideSeconds = 0.5f;
  float sizeAtFoot = 0;  // on the screen, to its drawing; 0: it stands where it is placed
  static void Describe(auto& d) {
    d.Field("slots", &Tray::slots);
    d.Field("slotSize", &Tray::slotSize);
    d.Field("restX", &Tray::restX);
    d.Field("awayX", &Tray::awayX);
    d.Field("slideSeconds", &Tray::slideSeconds);
    d.Field("sizeAtFoot", &Tray::sizeAtFoot);
  }

  Object& FreeSlot() const;  // the last one when all are full
  // It lies in the free slot from now on, turned and made smaller until it fits.
  void Put(Object& thing);
  void ComeIn();    // empty
  Routine GoOut();  // with all that lies in it

 private:
  void Empty();
};
