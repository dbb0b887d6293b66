#pragma once
// What the treatments of a foot have in common.
#include "scenes/foot/activity_controller.h"
#include "treatment/step.h"

// Which way skin is cut, or an egg is pulled.
enum class MoveDirection { Up, Down, Left, Right, UpOrDown };
template <>
inline const EnumNames<MoveDirection> namesOf<MoveDirection> = {
    {"Up", MoveDirection::Up},
    {"Down", MoveDirection::Down},
    {"Left", MoveDirection::Left},
    {"Right", MoveDirection::Right},
    {"UpOrDown", MoveDirection::UpOrDown}};

struct Direction {
  Way way;
  vec2 along;  // of length 1
  const char* gesture;
};
const Direction& DirectionOf(MoveDirection direction);

class FootStep : public Step {
 protected:
  // The tool lifts what it holds, while the dish comes. Then the player lays it there, and the dish
  // takes it out of the picture: it would cover the ankle.
  Routine PutOnDish(Ref<HeldTool> tool, Ref<Object> thing, vec2 lift, float seconds);
  // The player takes it off; the tube is in the picture already.
  Routine OpenCap(Ref<PressSpot> cap);
  Routine Reward(bool withCheer = true);  // coins
  void Ended() override;

 private:
  Ref<Tray> Dish() const;
};
