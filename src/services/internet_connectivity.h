#pragma once
// Try Again on the panel that says that there is no internet.
#include "engine/world/component.h"

class InternetConnectivity : public Component {
 public:
  Ref<Object> advice, stillNone;  // what it says at first, and after a press that did not help
  static void Describe(auto& d) {
    d.Field("advice", &InternetConnectivity::advice);
    d.Field("stillNone", &InternetConnectivity::stillNone);
    d.Operation("OnTryAgainButtonPressed", &InternetConnectivity::OnTryAgainButtonPressed);
  }
  void OnTryAgainButtonPressed();
  void OnEnable() override { Say(false); }

 private:
  void Say(bool triedAgain);
};
