#pragma once
// The hand that shows what to do: it taps a thing, or glides from there to here, again and again.
// At most one is seen, and it is no larger when the camera is near. Scripts show it by their word
// Hint.
//
//   <IndicationManager/>
//
// Hints that are objects of the scene (templates/hints) are seen as long as a Shown lives, see
// shown.h.
#include <string>

#include "services/sole_instance.h"
#include "treatment/thing.h"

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
  Routine Lead(Ref<Object> at, Ref<Object> to);
  Ref<Object> lastIndicationHand;
};
