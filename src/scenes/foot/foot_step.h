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
Way WayOf(MoveDirection direction);
vec2 Along(MoveDirection direction);  // of length 1

class FootStep : public Step {
 protected:
  // The dish comes for what the tool holds, and takes it out of the picture: it would cover the
  // ankle.
  Routine PutOnDish(Ref<HeldTool> tool, Ref<Object> thing);
  static void Open(Ref<HeldTool> tool);  // it lets go; nobody waits for that
  // The player takes it off; the tube is in the picture already.
  Routine OpenCap(Ref<PressSpot> cap);
  Routine Reward(bool withCheer = true);  // coins
  // One of the scene's gestures ("right", "hold" ...), to be seen so far beside that place, where
  // it hides neither the tool nor the spot.
  Ref<Object> Gesture(const std::string& name, Thing at, vec2 beside = {-1.2f, -1.2f}) const;
  Ref<Object> Gesture(MoveDirection direction, Thing at) const;
  Ref<Object> FirstGesture(const std::string& name, Thing at);  // the first time only
  void Ended() override;

 private:
  Ref<Tray> Dish() const;
  bool knowsDish = false, knowsGesture = false;
};
