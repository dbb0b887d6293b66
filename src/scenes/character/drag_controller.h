#pragma once
// Moves a tool of the character scene: a press anywhere off the controls takes it, and it may tilt.
#include "treatment/grip.h"

class DragController : public Grip {
 public:
  enum class Tilt {
    Side,      // eases toward the side of the screen on which the tool is
    Place,     // by as many degrees as it is off the middle, and `speed` more
    Movement,  // with the finger's way to the left and right
  };
  bool isRotationEnable = false;
  Tilt tilt = Tilt::Side;
  float maxRotation = 20, minRotation = -42;
  float speed = 8;

  static void Describe(auto& d) {
    Grip::Describe(d);
    d.Field("isRotationEnable", &DragController::isRotationEnable);
    d.Field("tilt", &DragController::tilt);
    d.Field("maxRotation", &DragController::maxRotation);
    d.Field("minRotation", &DragController::minRotation);
    d.Field("speed", &DragController::speed);
  }

 protected:
  void Carried() override;

 private:
  void TiltToSide(const Box& view);
  float _rotationZ = 0;
};
template <>
inline const EnumNames<DragController::Tilt> namesOf<DragController::Tilt> = {
    {"Side", DragController::Tilt::Side},
    {"Place", DragController::Tilt::Place},
    {"Movement", DragController::Tilt::Movement}};
