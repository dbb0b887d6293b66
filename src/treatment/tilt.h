#pragma once
// Beside a Grip: the tool leans while it is carried.
//
//   <HeldTool .../> <Tilt most="15" least="-15"/>
#include "engine/world/component.h"

class Tilt : public Component {
 public:
  enum class Toward {
    Side,      // eases toward the side of the screen on which the tool is
    Place,     // by as many degrees as it is off the middle, and `speed` more
    Movement,  // with the finger's way to the left and right
  };
  Toward toward = Toward::Side;
  float most = 15, least = -15;  // degrees
  float speed = 8;

  static void Describe(auto& d) {
    d.Field("toward", &Tilt::toward);
    d.Field("most", &Tilt::most);
    d.Field("least", &Tilt::least);
    d.Field("speed", &Tilt::speed);
  }
  void OnFrame() override;
};
template <>
inline const EnumNames<Tilt::Toward> namesOf<Tilt::Toward> = {{"Side", Tilt::Toward::Side},
                                                              {"Place", Tilt::Toward::Place},
                                                              {"Movement", Tilt::Toward::Movement}};
