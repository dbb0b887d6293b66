#pragma once
// The treated hand is dressed up: a bracelet, a ring and a tattoo, one of each.
#include "scenes/hand/hand_step.h"

class AccessorieController_HandASMR : public HandStep {
 public:
  std::vector<Ref<Object>> bracelets, rings, tattoos;         // worn
  std::vector<Choice> braceletIcons, ringIcons, tattooIcons;  // in the same order
  static void Describe(auto& d) {
    HandStep::Describe(d);
    d.Field("bracelets", &AccessorieController_HandASMR::bracelets);
    d.Field("rings", &AccessorieController_HandASMR::rings);
    d.Field("tattoos", &AccessorieController_HandASMR::tattoos);
    d.Field("braceletIcons", &AccessorieController_HandASMR::braceletIcons);
    d.Field("ringIcons", &AccessorieController_HandASMR::ringIcons);
    d.Field("tattooIcons", &AccessorieController_HandASMR::tattooIcons);
  }

 protected:
  Routine Treat() override;
  Routine PickOne(const std::vector<Choice>* icons, const std::vector<Ref<Object>>* items);
  void Wear(int number);

 private:
  const std::vector<Ref<Object>>* items = nullptr;  // of the row that is offered
};
