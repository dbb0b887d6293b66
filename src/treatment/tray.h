#pragma once
// A dish for what was pulled out. With a TouchSpot beside it, it waits for the tool that brings
// something.
#include "engine/component.h"

class Tray : public Component {
 public:
  float restX = 1.46f, awayX = 10;  // local
  float slideSeconds = 0.5f;
  static void Describe(auto& d) {
    d.Field("restX", &Tray::restX);
    d.Field("awayX", &Tray::awayX);
    d.Field("slideSeconds", &Tray::slideSeconds);
  }

  // The thing lies there from now on, drawn over the tray.
  void Put(Object& thing, vec3 place, float turn);
  // It slides out of sight, loses what lies in it, and comes back.
  Routine Empty();

 private:
  std::vector<Ref<Object>> things;
};
