#pragma once
// Soap leaves bubbles all over a dirty hand; the shower takes them off, and the dirt with them.
#include "treatment/step.h"

class DirtController_Hand : public Step {
 public:
  Ref<Object> bubbles;  // places, each with a TouchSpot
  Ref<Sprite> dirt;
  int coinsAtLevel = 13;  // its place in the menu
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("bubbles", &DirtController_Hand::bubbles);
    d.Field("dirt", &DirtController_Hand::dirt);
    d.Field("coinsAtLevel", &DirtController_Hand::coinsAtLevel);
  }

 protected:
  Routine Script() override;
  void Ended() override;

 private:
  std::vector<Ref<TouchSpot>> Places() const;
  void Foam(Object& bubble);
  void Rinse(Object& bubble);
  float fadeEndValue = 1;  // of the dirt
};
