#pragma once
// A stick with warm wax is led to a nostril and pulls its hair out.
#include "scenes/character/module_step.h"

class Character5NoseWax : public ModuleStep {
 public:
  Ref<TouchSpot> nostril;
  Ref<Object> hair, wax, pulledWax;  // the wax as it sticks there, and as it comes off
  vec2 cameraPos{0};                 // near the nose
  float cameraSize = 9;
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("nostril", &Character5NoseWax::nostril);
    d.Field("hair", &Character5NoseWax::hair);
    d.Field("wax", &Character5NoseWax::wax);
    d.Field("pulledWax", &Character5NoseWax::pulledWax);
    d.Field("cameraPos", &Character5NoseWax::cameraPos);
    d.Field("cameraSize", &Character5NoseWax::cameraSize);
  }

 protected:
  Routine Script() override;
};
