#pragma once
// The menu's loading bar: it fills in 3 seconds, shows an interstitial at half way when one was
// asked for, and then does what the last screen left for it; with nothing left the menu is seen.
#include "engine/control/controls.h"
#include "engine/world/component.h"

class LoadingCanvas : public Component {
 public:
  static inline Ref<LoadingCanvas> instance;  // empty until the bar was shown once
  // What to do when the bar is full. Only who leads to the menu sets and clears it.
  static Action& LoadingEvent();

  Ref<Image> fillbar;
  static void Describe(auto& d) {
    d.Field("fillbar", &LoadingCanvas::fillbar);
    d.Operation("StartLoading", &LoadingCanvas::StartLoading);
  }
  void StartLoading();  // by itself whenever it is shown

  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnUpdateValue(float value);
  void OnCompletedLoading();
  void Hide();

  float loadValue = 0;
  bool oneTimeAdShow = false;  // half way has not been reached
};
