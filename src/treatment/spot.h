#pragma once
// A place that waits for the finger or for a tool, but only while it is armed; else neither feels
// it. Without a collider of its own it gets a box around its picture.
#include "engine/world/component.h"

class Spot : public Component {
 public:
  virtual void Arm();
  virtual void Disarm();
  bool IsArmed() const { return armed; }
  vec2 Place() const;  // its middle; in the world

  void OnCreate() override;

 protected:
  bool armed = false;

 private:
  void SwitchColliders();
};
