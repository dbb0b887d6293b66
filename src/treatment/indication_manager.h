#pragma once
// Shows the player what to do. It follows from his errand (errand.h): no script calls it. A hand
// takes the tool, which goes along as a pale copy, its tip to the spot or over what is to be
// rubbed; or it taps what is to be pressed. What is new is shown at once. The hand goes while the
// finger works, and comes back to whoever hesitates.
//
//   <IndicationManager/>
#include <string>

#include "engine/sprite/ghost.h"
#include "services/sole_instance.h"
#include "treatment/errand.h"

class IndicationManager : public Sole<IndicationManager> {
 public:
  std::string handIndicationPrefab = "hints/hand", tapIndicationPrefab = "hints/tap";
  static void Describe(auto& d) {
    d.Field("handIndicationPrefab", &IndicationManager::handIndicationPrefab);
    d.Field("tapIndicationPrefab", &IndicationManager::tapIndicationPrefab);
  }
  bool Shows() const { return lastIndicationHand || shownGesture; }
  void OnLateFrame() override;
  void OnDisable() override { Hide(); }

 private:
  bool IsFingerAtWork(const Errand& errand);
  void Show(const Errand& errand);
  void Lead(const Errand& errand);
  void Hide();

  int number = 0;   // of the errand
  float rests = 0;  // seconds that the finger has
  vec2 restsAt{0};  // on the view
  Ref<Object> lastIndicationHand, shownGesture;
  Ref<Ghost> ghost;
  std::vector<vec2> way, hands;  // see Errand; and where the hand then is
  float gone = 0;                // seconds on it
};
