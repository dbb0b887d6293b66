#pragma once
// The hand that shows what to do: it taps a thing, or glides from there to here, again and again.
// At most one is seen, and it is no larger when the camera is near. Scripts show it by their word
// Hint. It ends where the finger must be, so that who does as it does gets on. When the player
// leaves a tool lying that has more to do (errand.h), the hand comes by itself and leads it to what
// is left, until he takes it.
//
//   <IndicationManager/>
//
// Hints that are objects of the scene (templates/hints) are seen as long as a Shown lives, see
// shown.h.
#include <string>

#include "services/sole_instance.h"
#include "treatment/thing.h"

class Errand;

class IndicationManager : public Sole<IndicationManager> {
 public:
  std::string handIndicationPrefab = "hints/hand";  // the hand's template
  static void Describe(auto& d) {
    d.Field("handIndicationPrefab", &IndicationManager::handIndicationPrefab);
  }

  void PlayIndication(Thing at, Thing to = nullptr);
  void StopIndication();
  void OnLateFrame() override;

 private:
  void ShowHand(const Object& at);
  Routine Lead(Ref<Object> at, Ref<Object> to);
  void RemindOfErrand();
  Routine LeadOn(const Errand* errand);
  Ref<Object> lastIndicationHand;
  bool reminds = false;   // it has come by itself
  float isLeftLying = 0;  // seconds
};
