#pragma once
// Touch anywhere, and the boil at the swollen eye lets its pus out.
#include "scenes/character/activities.h"

class PimplePusController : public Component, public IActivityController {
 public:
  bool touchDetection = true;  // waits for the touch
  std::string animationName;   // the clip that follows it
  Event<> activityEnd;         // also tells the nearest ActivityLoader above
  static void Describe(auto& d) {
    d.Field("touchDetection", &PimplePusController::touchDetection);
    d.Field("animationName", &PimplePusController::animationName);
    d.Field("activityEnd", &PimplePusController::activityEnd);
  }

  void ReContinueActivity() override {}
  void EndActivity() override;

  void OnStart() override;
  void OnFrame() override;

 private:
  void PlayIndication();
  void PusDetection();
  bool ended = false;
};
