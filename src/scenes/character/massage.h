#pragma once
// Three hands massage character 1's face, one after the other, while a finger is down. Then the
// screen turns black for a moment, and there she is.
#include "engine/motion/animator.h"
#include "engine/sound/sound.h"
#include "scenes/character/activities.h"

class FaceMassageController : public Component, public IActivityController {
 public:
  // Each hand's clip calls for the next hand when it ends; the last one's ends the activity.
  Ref<Object> firstHandMassage, secondHandMassage, thirdHandMassage;
  vec3 startPosition1{0}, startPosition2{0}, startPosition3{0};  // where they massage
  Ref<Object> indication1;                                       // of the first and the third hand
  Ref<Object> indication2;
  Ref<AudioSource> handMassageSound;
  std::string arrivalSound = "tool-arrives";
  Event<> activityStart, activityEnd;  // activityEnd also tells the nearest ActivityLoader above

  static void Describe(auto& d) {
    d.Field("firstHandMassage", &FaceMassageController::firstHandMassage);
    d.Field("secondHandMassage", &FaceMassageController::secondHandMassage);
    d.Field("thirdHandMassage", &FaceMassageController::thirdHandMassage);
    d.Field("startPosition1", &FaceMassageController::startPosition1);
    d.Field("startPosition2", &FaceMassageController::startPosition2);
    d.Field("startPosition3", &FaceMassageController::startPosition3);
    d.Field("indication1", &FaceMassageController::indication1);
    d.Field("indication2", &FaceMassageController::indication2);
    d.Field("handMassageSound", &FaceMassageController::handMassageSound);
    d.Field("arrivalSound", &FaceMassageController::arrivalSound);
    d.Field("activityStart", &FaceMassageController::activityStart);
    d.Field("activityEnd", &FaceMassageController::activityEnd);
    d.Operation("LoadSecondHandMassage", &FaceMassageController::LoadSecondHandMassage);
    d.Operation("LoadThirdHandMassage", &FaceMassageController::LoadThirdHandMassage);
    d.Operation("EndActivity", &FaceMassageController::EndActivity);
  }

  void StartActivity();
  void LoadSecondHandMassage();
  void LoadThirdHandMassage();
  void ReContinueActivity() override {}
  void EndActivity() override;

  void OnStart() override;
  void OnFrame() override;

 private:
  struct Hand {
    Ref<Object> hand, indication;
  };
  void BringHand(Ref<Object> hand, vec3 to, Ref<Object> hint, Ease ease);
  void Massage(bool on);                             // the finger is down, or has lifted
  void EnableDisableFaceDarknessAnimation(bool on);  // cream and skin move along
  void ShowHerAnew();                                // while the screen is black
  Hand active;                                       // none while one comes or goes
  vec3 defaultPosition{0};                           // the third hand's, out of sight
  bool ended = false, wasHeld = false;
};
