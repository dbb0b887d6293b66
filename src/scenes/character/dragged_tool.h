#pragma once
// The life that all dragged tools of the character scene share: it slides in, shows its hints, is
// dragged to spots of its id, is lent to each for its script, and goes home after the last.
//
//   frozen and coming in -> free -> (at a spot) -> free -> ... -> going home -> activityEnd
#include "engine/motion/tween.h"
#include "engine/touch/contacts.h"
#include "engine/world/component.h"
#include "scenes/character/activities.h"
#include "treatment/grip.h"

class DraggedTool : public Component, public IActivityController {
 public:
  vec3 startPosition{0};           // waits here for the player
  float toolAnimationTime = 0.5f;  // the way in, and home
  float activityEndDelayTime = 0;  // before it goes home
  ActivitiesEnum activityId = ActivitiesEnum::PimplePinch;
  std::string arrivalSound = "tool-arrives";
  std::vector<Ref<Object>> indication;  // hints shown until the end
  Ref<Object> gesture;                  // shows the way until it is first taken
  Event<> activityStart, activityEnd;   // activityEnd also tells the nearest ActivityLoader above

  static void Describe(auto& d) {
    d.Field("startPosition", &DraggedTool::startPosition);
    d.Field("toolAnimationTime", &DraggedTool::toolAnimationTime);
    d.Field("activityEndDelayTime", &DraggedTool::activityEndDelayTime);
    d.Field("activityId", &DraggedTool::activityId);
    d.Field("arrivalSound", &DraggedTool::arrivalSound);
    d.Field("indication", &DraggedTool::indication);
    d.Field("gesture", &DraggedTool::gesture);
    d.Field("activityStart", &DraggedTool::activityStart);
    d.Field("activityEnd", &DraggedTool::activityEnd);
    d.Operation("StartActivity", &DraggedTool::StartActivity);
    d.Operation("ReContinueActivity", &DraggedTool::ReContinueActivity);
    d.Operation("EndActivity", &DraggedTool::EndActivity);
  }

  virtual void StartActivity();
  void ReContinueActivity() override;
  void EndActivity() override;  // once; it is frozen before the way home

  void OnCreate() override;
  void OnStart() override;
  void OnContactEnter(Collider& other) override;

 protected:
  virtual void OnStartActivityCompleted();  // free: collider on, hints shown, pupils follow
  virtual void PlayIndication();
  virtual void PlayEyeBallAnimation();  // the pupils look at the tool
  virtual void Ending() {}              // as EndActivity begins
  virtual void OnActivityEnded();       // home: tells the runner
  void Freeze(bool on);                 // frozen it is neither dragged nor touches spots
  void HideGesture();

  vec3 defaultPosition{0};  // rests here, out of sight: where its template puts it
  bool ended = false;
};
